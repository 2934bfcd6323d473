/*
 * Draws the top of the listening history page: the free time card and, below it, a row of three
 * statistics. `Head` turns the wallet's numbers into texts and `Statistic` lays each one out, with
 * smaller type on narrow screens. The page passes `HEAD_HEIGHT` to its list together with the
 * head.
 */
import { type ImageSourcePropType, View } from 'react-native';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import type { AppInfo } from 'src/Common/hostRecords';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import BusinessUtils from 'src/Core/BusinessUtils';
import { splitMinutes, startedMinutes } from 'src/Core/BusinessUtils/times';
import { FontWeightBold } from 'src/Core/Constant';
import { useDimensionInfo } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import FreeTimeCard from 'src/Core/TimeWallet/FreeTimeCard';
import type { TimeWalletInfo } from 'src/Core/TimeWallet/records';

/**
 * Nothing here measures the head, so this number has to follow every change to the height of the
 * row or of the card above it.
 */
export const HEAD_HEIGHT = 189;

function timeText(seconds: number | undefined): string {
  // Zero hours are left out, but minutes are kept even at 0: 2 hours and 5 minutes give "2 时 5 分",
  // 0 hours and 0 minutes give "0 分".
  const { hours, minutes } = splitMinutes(startedMinutes(seconds));
  return `${hours > 0 ? `${hours} 时 ` : ''}${minutes} 分`;
}

interface StatisticProps {
  icon: ImageSourcePropType;
  imageKey: string;
  /**
   * Mixes digits and units in one string. The digits are picked out when it is drawn, to give them
   * a larger font.
   */
  value: string;
  caption: string;
}

function Statistic({ icon, imageKey, value, caption }: StatisticProps) {
  const styles = useEStyleSheetFix(sheet);
  // A width of exactly 375 still gets the normal sizes.
  const isNarrow = useDimensionInfo().width < 375;
  return (
    <View style={styles.card}>
      <LKImage imageKey={imageKey} source={icon} style={styles.icon} />
      <LKText numberOfLines={1} style={[styles.value, isNarrow && styles.narrowValue]}>
        {BusinessUtils.formatTextWithNumber(value, [styles.number, isNarrow && styles.narrowNumber])}
      </LKText>
      <LKText numberOfLines={1} style={[styles.caption, isNarrow && styles.narrowCaption]}>
        {caption}
      </LKText>
    </View>
  );
}

export default function Head({ wallet, appInfo }: { wallet: TimeWalletInfo; appInfo: AppInfo }) {
  const styles = useEStyleSheetFix(sheet);
  // `useDimensionInfo` is called inside the style below. It is a hook, so no early return may be
  // put before it.
  return (
    <View style={{ marginHorizontal: calcPaddingHorizontal(useDimensionInfo().width) }}>
      <FreeTimeCard appInfo={appInfo} timeWalletData={wallet} />
      <View style={styles.row}>
        <Statistic
          icon={require('assets/icon_mylistening_duration.png')}
          imageKey="duration"
          value={timeText(wallet.totalListenSeconds)}
          caption="累计收听时长"
        />
        <Statistic
          icon={require('assets/icon_mylistening_days.png')}
          imageKey="iconDays"
          value={`${wallet.totalListenDays ?? 0} 天`}
          caption="累计收听天数"
        />
        <Statistic
          icon={require('assets/icon_mylistening_week.png')}
          imageKey="iconWeek"
          value={timeText(wallet.weekListenSeconds)}
          caption="本周收听时长"
        />
      </View>
    </View>
  );
}

/**
 * The content of a card has to fit into the row's height of 101. Vertical padding takes 24, the
 * icon 28, the value 7 + 21 and the caption 4 + 16 - 2, which makes 98. The narrow styles come
 * later in the style arrays, so they override just the properties they name.
 */
const sheet = EStyleSheet.create({
  row: { height: 101, flexDirection: 'row', gap: 12 },
  // No padding on the right, because four digits of hours need the space.
  card: {
    flex: 1,
    padding: 12,
    paddingRight: 0,
    borderRadius: 12,
    backgroundColor: BaseColorsFunc(Colour.card),
  },
  icon: { width: 28, height: 28 },
  value: {
    marginTop: 7,
    fontSize: 10,
    lineHeight: 19,
    height: 21,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.text),
  },
  narrowValue: { marginTop: 8 },
  number: { fontFamily: 'DIN-Medium', fontSize: 16, fontWeight: 'normal' },
  narrowNumber: { fontSize: 13 },
  caption: {
    marginTop: 4,
    marginBottom: -2,
    fontSize: 12,
    lineHeight: 16,
    color: BaseColorsFunc(Colour.hint),
  },
  narrowCaption: { marginTop: 5, fontSize: 10, lineHeight: 13 },
});
