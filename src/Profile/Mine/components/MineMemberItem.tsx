/*
 * Shows the membership card. Its title is worked out from the member record and the current time,
 * and its second line is either the server's text or, while the red point is on, the number of
 * trial cards. The red point depends on the record and on a stored mark, which is read again for a
 * new record. A tap stores the mark and then opens the member page.
 */
import { type ReactNode, useEffect, useReducer, useState } from 'react';
import { StyleSheet } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import LKStorage from 'src/Common/LKStorage';
import { useLatestRef } from 'src/Common/useLatestRef';
import { LKHairSpace, SchemeAction } from 'src/Core/Constant';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { useWhenSeen } from 'src/Core/hooks/useWhenSeen';
import { OvCommonReport } from 'src/Core/protos/common/OssReportCommon';
import { useLatestRequest } from 'src/Core/utils/async';
import { hasUnusedTrialCards, type MemberTitle, memberTitle } from '../domain/cards';
import type { MemberInfo, MineInfo } from '../domain/records';
import { withDigits } from './digits';
import MineCard from './MineCard';

/** Storage key: whether the card has been tapped. The red point for trial cards is then never shown again. */
const RED_POINT_KEY = 'MEMBER_ITEM_RED_POINT_SHOW';

function useTrialRedPoint(member: MemberInfo | undefined): [isOn: boolean, dismiss: () => void] {
  const [isOn, setOn] = useState(false);
  const reads = useLatestRequest();
  const { vid, appVersion } = useNativeProps();
  // Held in a ref so that the report below uses current values without being sent again when they
  // change.
  const identity = useLatestRef({ vid, appVersion });

  useEffect(() => {
    if (member) {
      // A newer record makes the reads of older ones void, so a slow read cannot decide by an
      // outdated record.
      const isLatest = reads.begin();
      // Nothing stored counts as not tapped. If the read fails, the point stays as it was.
      LKStorage.getObject(RED_POINT_KEY).then(
        (wasTapped) => isLatest() && setOn(!wasTapped && hasUnusedTrialCards(member)),
        (error) => console.log('[Mine] reading the red point failed', error),
      );
    }
  }, [member, reads]);

  // Runs when the point turns on. A later read that finds it still on changes no state and sends
  // no second report.
  useEffect(() => {
    if (isOn) {
      OvCommonReport(identity.current, { scene: 'experience_card_red_dot', action: 'exposure' });
    }
  }, [isOn]);

  const dismiss = () => {
    // A read that started before the tap would show the red point again.
    reads.cancel();
    LKStorage.setObject(RED_POINT_KEY, true);
    setOn(false);
  };
  return [isOn, dismiss];
}

/** The tab can stay mounted for days, so the title is computed again each time the tab is shown. */
function useMemberTitle(member: MemberInfo | undefined): MemberTitle | undefined {
  const { rnAppId } = useNativeProps();
  // The count itself is never used; changing it is what forces the render.
  const [, renderAgain] = useReducer((count: number) => count + 1, 0);
  useWhenSeen(rnAppId, renderAgain);
  return member && memberTitle(member, Date.now());
}

/**
 * The kinds of title are told apart by the field they have: days left, a monthly price, or
 * otherwise a plain text.
 */
function renderTitle(title: MemberTitle): ReactNode {
  if ('daysLeft' in title) {
    return (
      <LKText>
        会员 · 剩余<LKText style={styles.days}>{`${LKHairSpace}${title.daysLeft}${LKHairSpace}`}</LKText>天
      </LKText>
    );
  }
  if ('monthlyPrice' in title) {
    return (
      <>
        <LKText style={styles.price}>{title.monthlyPrice}</LKText>
        <LKText style={styles.unit}> 元/月</LKText>
      </>
    );
  }
  return title.text;
}

export default function MineMemberItem({
  member,
  texts,
}: {
  member?: MemberInfo;
  texts: MineInfo['subscriptionInfo'];
}) {
  const [hasRedPoint, dismissRedPoint] = useTrialRedPoint(member);
  const title = useMemberTitle(member);
  const cardProps = { name: 'Member', icon: require('assets/icon_me_member.png') };
  // Until the record is there, the card is an empty frame with its icon and no tap handler. The
  // hooks have to stay above this return.
  if (!member || !title) {
    return <MineCard {...cardProps} />;
  }
  // Two cards give 7天会员体验卡 · 2张. This line disappears together with the red point, after which the
  // server's text is shown.
  const trialCards = `7天会员体验卡 · ${member.experienceCard?.experienceCardNum ?? 0}张`;
  return (
    <MineCard
      {...cardProps}
      title={renderTitle(title)}
      hasRedPoint={hasRedPoint}
      line={withDigits(hasRedPoint ? trialCards : texts?.desc)}
      button={texts?.buttonText}
      onPress={() => {
        // The button has no handler of its own, so a tap on it comes through here too.
        dismissRedPoint();
        BridgeManager.navigateToURL(SchemeAction.member);
      }}
    />
  );
}

const styles = StyleSheet.create({
  days: { fontFamily: 'DIN-Medium', fontSize: 16 },
  price: { fontFamily: 'DIN-Medium', fontSize: 22 },
  unit: { fontSize: 11 },
});
