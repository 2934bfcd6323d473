/*
 * Lays out the cards below the header in a fixed order: podcasts, membership, activities, follow.
 * It takes the records, switches and red points as props, and assigns the points for activities
 * and follow to their cards. Taps on the follow card and on most activities pass a login check
 * before their link opens. The podcast and membership cards handle their own taps.
 */
import BridgeManager from 'src/Common/BridgeManager';
import { SchemeAction } from 'src/Core/Constant';
import { logFailure } from 'src/Core/utils/async';
import { sameId } from 'src/Core/utils/ids';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import { followLine, followTab, podcastMode } from '../domain/cards';
import type { Activity, Features, MemberInfo, MineInfo, RedPoints } from '../domain/records';
import { withDigits } from './digits';
import MineCard from './MineCard';
import MineMemberItem from './MineMemberItem';
import MinePodcastItem from './MinePodcastItem';

/**
 * Typed as unknown so that includes() accepts an activity id of any type.
 */
const ACTIVITIES_WITHOUT_LOGIN: readonly unknown[] = ['memberBonusShareToGet'];

interface Props extends Features, RedPoints {
  mineInfoData?: MineInfo;
  memberInfoData?: MemberInfo;
}

/** Opens the link, unless the viewer has to log in first. */
function openAfterLogin(link: string, params?: object): void {
  // A true result means the viewer was asked to log in. The link is then dropped, not opened after
  // the login, so the card has to be tapped again.
  logFailure(
    BridgeManager.showGuestOrAccountLoginAlert().then(
      (wasPrompted) => wasPrompted || BridgeManager.navigateToURL(link, params),
    ),
    '[Mine] the login check failed',
  );
}

function openActivity({ id = '', scheme }: Activity): void {
  // An activity without a link is for display only: its tap is not passed to the host either.
  if (!scheme) {
    return;
  }
  // Comes before the login check, so a tap that only leads to the login prompt is passed on as
  // well.
  BridgeManager.onMineItemClick({ itemType: 'activity', itemKey: id });
  if (ACTIVITIES_WITHOUT_LOGIN.includes(id)) {
    BridgeManager.navigateToURL(scheme);
  } else {
    openAfterLogin(scheme);
  }
}

/** The cards below the header. */
export default function MineListItem(props: Props) {
  const { mineInfoData, timeWalletRedPoint } = props;
  // The wallet's point carries no id and goes to the first activity, whatever that is. The other
  // points are matched by id, so a point for playHistory appears on that card at any position.
  const hasRedPoint = ({ id }: Activity, index: number) =>
    (index === 0 && Boolean(timeWalletRedPoint)) ||
    withoutNulls(props.activitiesRedPoint).some(({ activityId }) => sameId(activityId, id));
  // The podcast card waits for the record and is left out if podcastMode gives no mode. The
  // membership and follow cards are drawn even without data.
  return (
    <>
      {mineInfoData && !props.featureDisableApplyPodcast && podcastMode(mineInfoData) ? (
        <MinePodcastItem
          mineInfoData={mineInfoData}
          featurePodcastProfileAuthorVid={props.featurePodcastProfileAuthorVid}
        />
      ) : null}
      <MineMemberItem member={props.memberInfoData} texts={mineInfoData?.subscriptionInfo} />
      {withoutNulls(mineInfoData?.activities).map((activity, index) => (
        <MineCard
          key={activity.id ?? index}
          name={String(activity.id ?? '')}
          icon={require('assets/icon_me_welfare.png')}
          iconUrl={activity.icon}
          title={activity.name}
          hasRedPoint={hasRedPoint(activity, index)}
          line={withDigits(activity.desc)}
          button={withDigits(activity.buttonDesc, 'DIN-Medium')}
          onPress={() => openActivity(activity)}
        />
      ))}
      <MineCard
        name="Follow"
        icon={require('assets/icon_me_follow.png')}
        title="关注"
        hasRedPoint={Boolean(props.followRedPoint)}
        line={withDigits(followLine(mineInfoData))}
        onPress={() => openAfterLogin(SchemeAction.friendList, { tab: followTab(mineInfoData, props) })}
      />
    </>
  );
}
