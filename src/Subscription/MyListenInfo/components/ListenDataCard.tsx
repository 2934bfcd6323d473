/*
 * Draws the card with the total listening time and the total number of days, each with a line
 * about the current week, and lets the viewer share the week as an image. Seconds from the wallet
 * go through roughTime, which returns a number with its unit, and Figure lays these out as a
 * column. The week's time is converted once, and its count decides what both columns say about the
 * week. The frame around the card reports that it was seen, while share reports the tap on the
 * button.
 */
import { Platform, View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import type { AppInfo } from 'src/Common/hostRecords';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal20 } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import BusinessUtils from 'src/Core/BusinessUtils';
import { splitMinutes, startedMinutes } from 'src/Core/BusinessUtils/times';
import { BundleName, FontWeightBold, ModuleName } from 'src/Core/Constant';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { BorderRadius } from 'src/Core/PlayHistory/rows';
import { CommAction } from 'src/Core/protos/reports';
import type { TimeWalletInfo } from 'src/Core/TimeWallet/records';
import { commonSpace, HeaderHeight, HeaderHeightTopSpace } from '../constant';
import { reportCard } from '../utils/logs';
import { CardExposure } from './Exposure';

/** Returns whole hours, or minutes if it is less than an hour. */
function roughTime(seconds: number | undefined): { count: number; unit: string } {
  // Rounding up to started minutes comes before the split, so 7141 s become 120 minutes and then 2
  // hours, not 1. Minutes beyond the whole hours are dropped: 5400 s are 90 minutes and show as 1
  // hour. Below an hour the minutes themselves are shown, so 59 s give 1 minute.
  const { hours, minutes } = splitMinutes(startedMinutes(seconds));
  return hours > 0 ? { count: hours, unit: '小时' } : { count: minutes, unit: '分钟' };
}

interface FigureProps {
  caption: string;
  count: number;
  unit: string;
  /**
   * Without this text, or with an empty one, the column ends after the figure.
   */
  weekLine?: string;
  /**
   * Share of the card's width in relation to the other column: with 200 and 111 the listening time
   * gets about 64 percent.
   */
  flex: number;
}

function Figure({ caption, count, unit, weekLine, flex }: FigureProps) {
  // The sheet is declared at the end of the module. That works because a component renders only
  // after the whole module has run.
  const styles = useEStyleSheetFix(sheet);
  return (
    <View style={{ flex }}>
      <LKText style={styles.caption}>{caption}</LKText>
      <View style={styles.figure}>
        <LKText style={styles.count}>{count}</LKText>
        <LKText style={styles.unit}>{unit}</LKText>
      </View>
      {weekLine ? (
        <LKText numberOfLines={1} style={styles.week}>
          {BusinessUtils.formatTextWithNumber(weekLine, { fontFamily: 'DIN' })}
        </LKText>
      ) : null}
    </View>
  );
}

export default function ListenDataCard({ wallet, appInfo }: { wallet: TimeWalletInfo; appInfo: AppInfo }) {
  const styles = useEStyleSheetFix(sheet);
  const nativeProps = useNativeProps();
  // A count of 0 means that nothing was heard this week. Then the first column says so and the
  // second leaves out its line, even if the wallet has a value for weeklyDay.
  const week = roughTime(wallet.weekListenSeconds);

  // The image is made by the host from a separate bundle, so this method only sends an event that
  // names the bundle, the screen and the size.
  function share() {
    // Precedes the check for guests, so their tap gets the same feedback.
    BridgeManager.shake();
    // A guest is asked to log in and leaves the method here: no image is requested and no click is
    // reported.
    if (appInfo.isGuest) {
      BridgeManager.showGuestLoginAlert();
      return;
    }
    // The other screen does not share the state of this one, so the user travels along as an
    // initial property. A missing user is sent as null.
    BridgeManager.onJSEvent({
      rnAppId: nativeProps.rnAppId,
      moduleName: ModuleName.myListenInfoList,
      eventName: 'SharePageAsImage',
      data: {
        bundleName: BundleName.shareWeeklyInfoAsImage,
        moduleName: ModuleName.shareWeeklyInfoAsImage,
        shareInitialProperties: { userInfo: appInfo.user ?? null },
        styleManager: { borderRadius: 20, width: 375, height: 485 },
      },
    });
    reportCard(nativeProps, CommAction.comm_action_rowclick, 'listen_summary');
  }

  // The first column gets its count and unit from the spread result of roughTime. The second has a
  // fixed unit, and missing day counts appear as 0.
  return (
    <CardExposure card="listen_summary">
      <View style={[styles.card, { marginHorizontal: calcPaddingHorizontal20(nativeProps.width) }]}>
        <View style={styles.titleLine}>
          <LKImage
            imageKey="listenTabDataIcon"
            source={require('assets/icon_listentab_data.png')}
            style={styles.icon}
          />
          <LKText style={styles.title}>收听数据</LKText>
          <CustomTouchable hitSlop={6} accessibilityRole="button" accessibilityLabel="分享" onPress={share}>
            <LKImage
              imageKey="listenTabShareIcon"
              source={require('assets/icon_listentab_share.png')}
              style={styles.share}
            />
          </CustomTouchable>
        </View>
        <View style={styles.columns}>
          <Figure
            flex={200}
            caption="总收听时长"
            {...roughTime(wallet.totalListenSeconds)}
            weekLine={week.count > 0 ? `本周收听 ${week.count} ${week.unit}` : '本周尚未开始收听'}
          />
          <Figure
            flex={111}
            caption="总收听天数"
            count={wallet.totalListenDays ?? 0}
            unit="天"
            weekLine={week.count > 0 ? `本周收听 ${wallet.weeklyDay ?? 0} 天` : undefined}
          />
        </View>
      </View>
    </CardExposure>
  );
}

/**
 * The card's height and top margin come from constants because PlayHistory adds up the same two to
 * tell the list how high its head is. Changing either here alone would put the rows in the wrong
 * place.
 */
const sheet = EStyleSheet.create({
  card: {
    height: HeaderHeight,
    marginTop: HeaderHeightTopSpace,
    padding: commonSpace,
    borderRadius: BorderRadius,
    backgroundColor: BaseColorsFunc(Colour.card),
  },
  titleLine: { marginBottom: 20, flexDirection: 'row', alignItems: 'center' },
  icon: { width: 24, height: 24, marginRight: 8 },
  title: { flex: 1, fontSize: 16, lineHeight: 24, fontWeight: '600', color: BaseColorsFunc(Colour.text) },
  share: { width: 18, height: 18, tintColor: BaseColorsFunc(Colour.label) },
  columns: { flexDirection: 'row' },
  caption: { marginBottom: 8, fontSize: 12, lineHeight: 17, color: BaseColorsFunc(Colour.subtitle) },
  figure: { flexDirection: 'row', alignItems: 'center' },
  count: {
    fontFamily: 'SharpGroteskMedium18',
    fontSize: 28,
    lineHeight: 40,
    color: BaseColorsFunc(Colour.title),
  },
  unit: {
    // The row centres the small unit beside the much larger digits, so this offset moves it down
    // towards their foot. As a function it reads the platform when it is called, not when the
    // module loads.
    top: () => (Platform.OS === 'android' ? 5 : 3),
    marginHorizontal: 2,
    fontSize: 12,
    lineHeight: 17,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.title),
  },
  week: { fontSize: 12, lineHeight: 17, color: BaseColorsFunc(Colour.author) },
});
