/*
 * Joins the data of the me tab with its layout. useMineInfoData supplies the load status and the
 * records; depending on them the screen is either an empty view with a retry or a scrolling list
 * of header and cards. The scroll offset goes to the top bar hook, and the data that the hook
 * returns is handed to the scroll view.
 */
import { useRef } from 'react';
import { ScrollView, View } from 'react-native';
import withEmptyViewWrapper from 'src/Common/components/EmptyView/EmptyViewWrapper';
import { useMountEvent } from 'src/Common/screens';
import EStyleSheet from 'src/Common/styleSheet';
import { useHostEvent } from 'src/Common/useHostEvent';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal20 } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { ModuleName } from 'src/Core/Constant';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { useTopBarBackgroundEvent } from 'src/Core/hooks/useTopBarBackgroundEvent';
import { useMineInfoData } from '../domain/useMineInfoData';
import MineHeaderItem from './MineHeaderItem';
import MineListItem from './MineListItem';

/** Index of the me tab in the host's tab bar. */
const TAB_INDEX = 2;

/**
 * Created once at module level. Inside the component it would be a new component type on every
 * render, and React would mount it anew each time.
 */
const BlankOrEmptyView = withEmptyViewWrapper(() => <View />);

export default function MineList() {
  const styles = useEStyleSheetFix(sheet);
  const { vid, rnAppId, width, statusBarHeight, navigationBarHeight, insetBottom } = useNativeProps();
  // The rest of the hook's result goes to MineListItem as it is, so a field added there reaches
  // the cards without a change here.
  const { isGuest, emptyViewStatus, handleAllData, ...cards } = useMineInfoData(vid, rnAppId);
  useMountEvent(rnAppId, ModuleName.mine);
  const [externalData, onScrollOffset] = useTopBarBackgroundEvent(rnAppId, ModuleName.mine, 0);

  const scrollView = useRef<ScrollView>(null);
  useHostEvent('TabBarDidSelected', ({ curTabIndex, preTabIndex }) => {
    // Both indexes are 2 when the tab is tapped while it is already open. Coming from another tab,
    // such as 0 to 2, keeps the scroll position.
    if (curTabIndex === TAB_INDEX && preTabIndex === TAB_INDEX) {
      scrollView.current?.scrollTo({ y: 0, animated: true });
    }
  });

  // A missing record shows the empty view whatever the status is, so the list below can rely on
  // having one. Once a record is there, any status other than loading leaves the list on screen.
  return (
    <View style={styles.page}>
      {emptyViewStatus === 'loading' || !cards.mineInfoData ? (
        <BlankOrEmptyView emptyViewLoadingStatus={emptyViewStatus} emptyViewRetry={handleAllData} />
      ) : (
        <ScrollView
          ref={scrollView}
          testID="mineList"
          style={styles.page}
          contentContainerStyle={{
            paddingTop: statusBarHeight + navigationBarHeight,
            paddingBottom: insetBottom,
            paddingHorizontal: calcPaddingHorizontal20(width),
          }}
          showsVerticalScrollIndicator={false}
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={16}
          onScroll={({ nativeEvent }) => onScrollOffset(nativeEvent.contentOffset.y)}
          externalData={externalData}
        >
          <MineHeaderItem isGuest={isGuest} userInfo={cards.mineInfoData.userInfo} />
          <MineListItem {...cards} />
        </ScrollView>
      )}
    </View>
  );
}

const sheet = EStyleSheet.create({
  page: { flex: 1, backgroundColor: BaseColorsFunc(Colour.page) },
});
