/*
 * Draws the page: a waiting view until there is a wallet, then a scrolling list with the bonus,
 * the free time and, if there are any, the weekly offers. The wallet, the app info and the
 * prepared gifts come from `useWelfareLibraryData` and are handed down. Its `syncTimeWalletData`
 * has two users: this component calls it when the viewer returns to the page, and the offer card
 * calls it after a claim.
 */
import { useRef } from 'react';
import { ScrollView, View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import withEmptyViewWrapper from 'src/Common/components/EmptyView/EmptyViewWrapper';
import NavigationBar from 'src/Common/components/NavigationBar/NavigationBar';
import { useMountEvent } from 'src/Common/screens';
import EStyleSheet from 'src/Common/styleSheet';
import { useHostEvent } from 'src/Common/useHostEvent';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal, kListPaddingBottom } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { FontWeightBold, ModuleName } from 'src/Core/Constant';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { useTopBarBackgroundEvent } from 'src/Core/hooks/useTopBarBackgroundEvent';
import FreeTimeSection from 'src/Core/TimeWallet/FreeTimeCard';
import { openJournal } from 'src/Core/TimeWallet/journalLink';
import { hasOffers } from 'src/Core/TimeWallet/offers';
import { useWelfareLibraryData } from '../hooks/useWelfareLibraryData';
import NewcomersBonusItem from './NewcomersBonusItem';
import TimeExchangeItem from './TimeExchangeItem';

const moduleName = ModuleName.memberBonusShareToGet;

/**
 * The wrapped component draws nothing, because the wrapper is needed just for its loading and
 * retry view. It is created outside the component to keep one type; otherwise React would mount it
 * anew at every render.
 */
const Waiting = withEmptyViewWrapper(() => null);

export default function WelfareLibraryList() {
  const styles = useEStyleSheetFix(sheet);
  const { rnAppId, darkMode, width, statusBarHeight, navigationBarHeight, insetBottom } = useNativeProps();
  const { timeWalletData, loadAllData, emptyViewStatus, syncTimeWalletData, appInfo, exchangeData } =
    useWelfareLibraryData();
  const [externalData, onScrollOffset] = useTopBarBackgroundEvent(rnAppId, moduleName, 0);
  // The list leaves this height free itself. With a status bar of 44 and a navigation bar of 44,
  // its content starts at 88 + 12 = 100 points.
  const barHeight = statusBarHeight + navigationBarHeight;
  // A ref, because a change of it must not cause a render.
  const wasExposed = useRef(false);

  useMountEvent(rnAppId, moduleName);
  useHostEvent('ExposedPage', rnAppId, ({ isExposed }) => {
    // The first exposure belongs to opening the page and needs no refresh. For the sequence shown,
    // hidden, shown, only the third event refreshes the wallet.
    if (isExposed && wasExposed.current) {
      syncTimeWalletData();
    }
    // Must come after the check above, or the first exposure would refresh too. `||=` keeps the
    // value true when the page is hidden.
    wasExposed.current ||= Boolean(isExposed);
  });

  // The choice depends on the data and not on the status, so a wallet that is on the screen stays
  // there when a later request fails and the status changes.
  return (
    <View style={styles.page}>
      {!timeWalletData ? (
        <Waiting emptyViewLoadingStatus={emptyViewStatus} emptyViewRetry={loadAllData} />
      ) : (
        <ScrollView
          contentContainerStyle={{
            paddingTop: barHeight + 12,
            paddingBottom: insetBottom + kListPaddingBottom,
            paddingHorizontal: calcPaddingHorizontal(width),
          }}
          showsVerticalScrollIndicator={false}
          scrollEventThrottle={16}
          onScroll={({ nativeEvent }) => onScrollOffset(nativeEvent.contentOffset.y)}
          externalData={externalData}
        >
          <NewcomersBonusItem freeMember={timeWalletData.freeMember} />
          <FreeTimeSection appInfo={appInfo} timeWalletData={timeWalletData} />
          {hasOffers(timeWalletData) && (
            <TimeExchangeItem
              timeWalletData={timeWalletData}
              loadTimeWalletData={syncTimeWalletData}
              appInfo={appInfo}
              exchangeData={exchangeData}
            />
          )}
        </ScrollView>
      )}
      <NavigationBar
        height={barHeight}
        navigationBarHeight={navigationBarHeight}
        darkMode={darkMode}
        color={styles.page.backgroundColor}
        showBackButton
        titleNode={<LKText style={styles.title}>收听兑时长</LKText>}
        rightItemsNode={
          <CustomTouchable hitSlop={10} accessibilityRole="button" onPress={openJournal}>
            <LKText style={styles.journal}>明细</LKText>
          </CustomTouchable>
        }
      />
    </View>
  );
}

/**
 * The page's background colour is also passed to the navigation bar, so both change together.
 */
const sheet = EStyleSheet.create({
  page: { flex: 1, backgroundColor: BaseColorsFunc(Colour.page) },
  title: { fontSize: 17, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.author) },
  journal: { fontSize: 15, color: BaseColorsFunc(Colour.label) },
});
