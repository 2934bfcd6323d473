/*
 * Draws the card of weekly offers and connects every row to one claim flow. The rows come from the
 * wallet through `offersOf`, and a tap hands the offer to `useClaim`, which remembers it, prepares
 * the share data and opens the sheet through `modalRef`. The sheet gives the viewer's choice back
 * to the same hook, so rows, sheet and share panel work on one shared state. After a claim the
 * hook calls `loadTimeWalletData`, and the rows change when new wallet data arrive from the
 * parent.
 */
import { View } from 'react-native';
import LinearGradient from 'react-native-linear-gradient';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import LogReportWrapper from 'src/Common/components/LogReportWrapper';
import type { AppInfo } from 'src/Common/hostRecords';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour, themeColors } from 'src/Common/utils/ThemeManager';
import BusinessUtils from 'src/Core/BusinessUtils';
import SharePanel, { VisibleItemType } from 'src/Core/Components/SharePanel';
import { FontWeightBold } from 'src/Core/Constant';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import OfferButton from 'src/Core/TimeWallet/OfferButton';
import { offerState, offerSubtitle, offersOf, offerTitle } from 'src/Core/TimeWallet/offers';
import type { TimeWalletInfo, WeeklyExchangeItem } from 'src/Core/TimeWallet/records';
import { TimeExchangeItemScope } from '../constant';
import { useClaim } from '../hooks/useClaim';
import type { ExchangeData } from '../hooks/useWelfareLibraryData';
import { reportedItemId, reportedStates, TimeExchangeItemOssReport } from '../utils';
import TimeExchangeModePanel from './TimeExchangeModePanel';

interface Props {
  timeWalletData: TimeWalletInfo;
  /**
   * Gets the offer after a successful claim, so that it can be marked as claimed at once. It gets
   * nothing after a refused claim, when the wallet just has to be read again.
   */
  loadTimeWalletData: (claimed?: WeeklyExchangeItem) => void;
  appInfo: AppInfo;
  /**
   * A ref that is filled in the background. `useClaim` reads it at the moment of a tap, so a gift
   * that arrives after this card was drawn is still found.
   */
  exchangeData: ExchangeData;
}

/**
 * Declared outside the component, so that the panel gets the same array at every render.
 */
const shareTargets = [VisibleItemType.Mivo, VisibleItemType.Vimmel];

/** The weekly offers, and the sheets for claiming them. */
export default function TimeExchangeItem({
  timeWalletData,
  loadTimeWalletData,
  appInfo,
  exchangeData,
}: Props) {
  const styles = useEStyleSheetFix(sheet);
  const { vid, darkMode, width, height, insetTop, insetBottom } = useNativeProps();
  const appVersion = appInfo.version ?? '';
  // Called once for the whole list and not once per row: there is a single sheet, and it belongs
  // to the offer tapped last.
  const claim = useClaim(exchangeData, appVersion, loadTimeWalletData);

  // Calls for a row that leaves the view are dropped. A claimable offer is reported with
  // `commFieldOne` '1', a claimed one with '2'.
  function reportExposure(_scope: string, item: WeeklyExchangeItem, visible: boolean) {
    if (visible) {
      TimeExchangeItemOssReport(vid, appVersion, {
        itemid: reportedItemId(item),
        action: 'exposure',
        scene: 'time_exchange',
        commFieldOne: reportedStates[offerState(item)],
      });
    }
  }

  // The share panel is mounted as soon as share data exist. `useClaim` refuses to share without
  // them, so the panel is there when the event that opens it is emitted.
  return (
    <View style={styles.card}>
      <LinearGradient
        colors={['#EB607B', '#AB4CE4']}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 1 }}
        style={styles.band}
      >
        <LKText style={styles.bandTitle}>收听兑时长</LKText>
      </LinearGradient>
      <View style={styles.rows}>
        {offersOf(timeWalletData).map((item, index) => (
          <LogReportWrapper
            // biome-ignore lint/suspicious/noArrayIndexKey: `itemIdx` can be missing
            key={index}
            style={styles.row}
            logKey={String(item.itemIdx)}
            logScope={TimeExchangeItemScope}
            logData={item}
            logConfig={{ width, height, insetTop, insetBottom }}
            handleExposureReport={reportExposure}
          >
            <View style={styles.texts}>
              <LKText numberOfLines={1} style={styles.title}>
                {BusinessUtils.formatTextWithNumber(offerTitle(item))}
              </LKText>
              <LKText numberOfLines={2} style={styles.subtitle}>
                {BusinessUtils.formatTextWithNumber(offerSubtitle(item))}
              </LKText>
            </View>
            <OfferButton
              item={item}
              claimText="领取"
              pendingColour={Colour.author}
              digitStyle={styles.missingMinutes}
              onClaim={claim.showExchangeTimePanel}
            />
          </LogReportWrapper>
        ))}
      </View>
      {claim.shareData && (
        <SharePanel
          shareData={claim.shareData}
          darkMode={darkMode}
          itemsVisible={shareTargets}
          didClickedShare={claim.handleDidClickedShare}
        />
      )}
      <TimeExchangeModePanel
        item={claim.item}
        modalRef={claim.modalRef}
        onClickShare={claim.handleClickShare}
        onClickWatchAD={claim.handleClickWatchAD}
      />
    </View>
  );
}

/**
 * At normal font scale the texts of a row need at most 17 + 4 + 2 × 20 = 61 points, which fits the
 * fixed row height of 74. A larger line height or a third line needs a higher row.
 */
const sheet = EStyleSheet.create({
  card: {
    marginBottom: 16,
    borderRadius: 12,
    overflow: 'hidden',
    // Passed as a function, so that the style sheet decides when `$theme` is read. A plain
    // expression would read it once, while the module loads.
    backgroundColor: () => (EStyleSheet.value('$theme') === 'dark' ? 'rgba(38, 38, 38, 1)' : 'white'),
  },
  band: { height: 60, paddingHorizontal: 16, justifyContent: 'center' },
  bandTitle: { fontSize: 20, fontWeight: '600', color: themeColors('white', Colour.textOnColour) },
  rows: { paddingHorizontal: 16 },
  row: { height: 74, flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1 },
  title: { fontSize: 12, lineHeight: 17, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.hint) },
  subtitle: {
    marginTop: 4,
    fontSize: 14,
    lineHeight: 20,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.title),
  },
  missingMinutes: { fontFamily: 'DIN-Bold' },
});
