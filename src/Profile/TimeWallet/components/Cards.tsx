/*
 * Draws the upper cards of the time wallet: the two listening totals, and below them the free
 * time. `Totals` turns the wallet's numbers into texts and hands them to two `Total` tiles.
 * `FreeTime` depends mainly on the app info: a member gets a gradient card, others get the daily
 * gain and the native timer circle. Paddings, margins and number sizes of the tiles shrink on
 * narrow containers.
 */
import { memo } from 'react';
import { type ImageSourcePropType, View } from 'react-native';
import LinearGradient from 'react-native-linear-gradient';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import OVListeningTimerCircleView from 'src/Common/components/NativeView/OVListeningTimerCircleView';
import type { AppInfo } from 'src/Common/hostRecords';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import BusinessUtils from 'src/Core/BusinessUtils';
import { fullMinutes, splitMinutes } from 'src/Core/BusinessUtils/times';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import type { TimeWalletInfo } from 'src/Core/TimeWallet/records';

/**
 * One tile of the totals. `value` mixes digits and units in one string; `formatTextWithNumber`
 * receives the number style separately, so callers pass plain text such as 12 天. The caption
 * serves as the image key too.
 */
function Total({ icon, value, caption }: { icon: ImageSourcePropType; value: string; caption: string }) {
  const styles = useEStyleSheetFix(sheet);
  return (
    <View style={styles.total}>
      <LKImage imageKey={caption} source={icon} style={styles.icon} />
      <View style={styles.totalTexts}>
        <LKText numberOfLines={1} style={styles.value}>
          {BusinessUtils.formatTextWithNumber(value, styles.number)}
        </LKText>
        <LKText numberOfLines={1} style={styles.caption}>
          {caption}
        </LKText>
      </View>
    </View>
  );
}

/**
 * The seconds are reduced to minutes first and then split, so 3 hours and 5 minutes read 3 时 5 分.
 * A missing count of days shows as 0 天.
 */
export const Totals = memo(({ data }: { data: TimeWalletInfo }) => {
  const styles = useEStyleSheetFix(sheet);
  const { hours, minutes } = splitMinutes(fullMinutes(data.totalListenSeconds));
  return (
    <View style={styles.totals}>
      <Total
        icon={require('assets/icon_mylistening_duration.png')}
        value={`${hours} 时 ${minutes} 分`}
        caption="累计收听时长"
      />
      <Total
        icon={require('assets/icon_mylistening_days.png')}
        value={`${data.totalListenDays ?? 0} 天`}
        caption="累计收听天数"
      />
    </View>
  );
});

/**
 * The member check comes first and returns early, so a member sees neither the hint nor the timer
 * circle. App info without `memberInfo` counts as no membership, which is also the state before
 * the host has answered.
 */
export const FreeTime = memo(({ hints, appInfo }: { hints?: string; appInfo: AppInfo }) => {
  const styles = useEStyleSheetFix(sheet);
  if (appInfo.memberInfo?.isMember) {
    return (
      <LinearGradient
        colors={['#FFC052', '#FF117E']}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 1 }}
        style={styles.member}
      >
        <LKText style={styles.memberTitle}>你是会员 · 拥有无限时长</LKText>
        <LKImage
          imageKey="memberCard"
          source={require('assets/img_member_card.png')}
          style={styles.memberCard}
        />
      </LinearGradient>
    );
  }
  // A hint from the wallet wins; a missing or empty one falls back to a built text with 10 minutes
  // for guests and 90 for others. While `isGuest` is still unknown, the text says 90.
  const dailyGain = hints || `每天均可获得 ${appInfo.isGuest ? 10 : 90} 分钟免费时长`;
  return (
    <View style={styles.free}>
      <LKText style={styles.dailyGain}>{BusinessUtils.formatTextWithNumber(dailyGain)}</LKText>
      <LKText style={styles.remark}>免费试听会员专享内容不消耗免费时长</LKText>
      <OVListeningTimerCircleView style={styles.circle} />
    </View>
  );
});

/**
 * A function and not a constant, so the container width is read at the time of the call. The limit
 * is exclusive: 374 is narrow, 375 is not.
 */
const isNarrow = () => EStyleSheet.value('$containerWidth') < 375;

const sheet = EStyleSheet.create({
  totals: { height: 80, flexDirection: 'row', gap: 15 },
  total: {
    flex: 1,
    // Wrapped in a function, like the icon margin and the number size below, so the width is not
    // read while this object is being built. A container of 360 gives 10, one of 375 gives 14.
    paddingLeft: () => (isNarrow() ? 10 : 14),
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 12,
    backgroundColor: BaseColorsFunc(Colour.card),
  },
  icon: { width: 28, height: 28, marginRight: () => (isNarrow() ? 6 : 10) },
  totalTexts: { flex: 1 },
  value: { fontSize: 10, lineHeight: 22, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.text) },
  number: { fontFamily: 'DIN-Medium', fontSize: () => (isNarrow() ? 15 : 18), fontWeight: 'normal' },
  caption: { marginTop: 2, fontSize: 12, lineHeight: 16, color: BaseColorsFunc(Colour.subtitle) },
  member: { height: 196, marginTop: 15, borderRadius: 12, alignItems: 'center', justifyContent: 'center' },
  memberTitle: { fontSize: 18, lineHeight: 26, fontWeight: FontWeightBold, color: 'white' },
  memberCard: { width: 200, height: 90, marginTop: 20 },
  free: {
    marginTop: 15,
    paddingVertical: 24,
    paddingHorizontal: 16,
    borderRadius: 12,
    alignItems: 'center',
    backgroundColor: BaseColorsFunc(Colour.card),
  },
  dailyGain: {
    fontSize: 17,
    lineHeight: 24,
    fontWeight: FontWeightBold,
    textAlign: 'center',
    color: BaseColorsFunc(Colour.text),
  },
  remark: {
    marginTop: 4,
    fontSize: 12,
    lineHeight: 17,
    textAlign: 'center',
    color: BaseColorsFunc(Colour.subtitle),
  },
  circle: { width: 184, height: 184, marginTop: 20 },
});
