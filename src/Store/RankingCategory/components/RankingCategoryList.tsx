/*
 * Shows a ranking as a recycling list of cards under a header that collapses on scroll.
 * `RankingCategoryList` gets the data from `useRankingCategoryData` and shows a status page until
 * there is some, then hands it to `RankedAlbums`. Reaching the end of the list calls
 * `loadMoreData`, and the longer response comes back down as `categoryData`. Scrolling feeds one
 * offset that drives the header, and each card is wrapped so that exposures and clicks are
 * reported through the same function.
 */
import { useCallback, useMemo } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { LayoutProvider } from 'recyclerlistview';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import LKRecyclerListView from 'src/Common/components/LKRecyclerListView';
import LogReportWrapper, { onThrottleScroll } from 'src/Common/components/LogReportWrapper';
import type { HostProps } from 'src/Common/hostProps';
import { useMountEvent } from 'src/Common/screens';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal20 } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { getTheme } from 'src/Core/BusinessUtils/colors';
import GradientListHeader, {
  type HeaderStyleConfig,
  styleConfigDefault,
} from 'src/Core/Components/GradientListHeader';
import LoadMoreFooterView from 'src/Core/Components/LoadMoreFooterView';
import { ModuleName } from 'src/Core/Constant';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { useCollapseProgress } from 'src/Core/hooks/useCollapseProgress';
import { useDataProvider } from 'src/Core/hooks/useDataProvider';
import { OvCommRecommendOssLog } from 'src/Core/OssLog/OvCommRecommendOssLog';
import { CommAction, ItemType, OvRecomScene } from 'src/Core/protos/reports';
import { sendScrollEvent } from 'src/Core/utils/sendScrollEvent';
import StatusPage from 'src/Store/common/StatusPage';
import { barsHeight, useViewport } from 'src/Store/common/useScreen';
import { useRankingCategoryData } from '../api/useRankingCategoryData';
import { RankingCategoryListScope } from '../constants';
import {
  albumsOf,
  hasMoreOf,
  rankingColours,
  type StoreTopListResponse,
  type TopListAlbumEntry,
} from '../topList';
import RankingCategoryItem, { RankCardGap, RankCardHeight } from './RankingCategoryItem';

const moduleName = ModuleName.rankingCategory;

const headerStyleConfig = (): HeaderStyleConfig => ({
  ...styleConfigDefault,
  titleMarginTop: 8,
  titleFontSize: 28,
  titleFontWeight: Platform.OS === 'ios' ? '900' : 'bold',
  titleLineHeightTop: 34,
  colorBg: null,
  radiusHeight: 0,
});

interface RankedAlbumsProps {
  categoryData: StoreTopListResponse;
  loadMoreData: () => void;
}

/**
 * Exists only while there is data, so its hooks, including `useMountEvent`, do not run while the
 * status page is shown.
 */
function RankedAlbums({ categoryData, loadMoreData }: RankedAlbumsProps) {
  const { rnAppId, vid, appVersion, darkMode, dimensionInfo } = useNativeProps();
  const { width, height, presentMode, presentStyle, statusBarHeight, navigationBarHeight } = dimensionInfo;
  useMountEvent(rnAppId, moduleName);
  // Taken off twice: as padding above the list and from the list's height. With a height of 800
  // and bars of 90 the list gets 710, so its end stays on the screen.
  const bars = barsHeight(dimensionInfo);
  const viewport = useViewport(dimensionInfo, dimensionInfo.insetTop);
  // The light theme's colours depend on the first album. Further pages are appended after it and
  // so do not change the tint of a list that already has albums.
  const colours = rankingColours(categoryData, darkMode);
  const title = categoryData.title ?? '';

  // One object for the lifetime of the component. A new one on each render would make the
  // `animConfig` memo below recalculate every time.
  const styleConfig = useMemo(headerStyleConfig, []);
  const animConfig = useMemo(
    () => GradientListHeader.animConfig(presentMode, presentStyle, styleConfig),
    [presentMode, presentStyle, styleConfig],
  );
  // Serves both as the distance over which the header collapses and as the space before the first
  // card, so the list starts clear of the expanded header.
  const [headerHeight] = animConfig.tabTopNoSubTitle;
  const { offset, progress } = useCollapseProgress(headerHeight);

  // Rows are compared by identity. `appendPage` puts the existing entries into a new array without
  // cloning them, so loading a page need not count the earlier rows as changed.
  const dataProvider = useDataProvider(albumsOf(categoryData), (one, other) => one !== other);
  // `LayoutProvider` expects the size object to be changed in place, which `Object.assign` does.
  // Each row takes 120 + 12 = 132 points; the card fills the first 120 and the rest is the gap
  // below it. The provider is replaced only when the width changes.
  const layoutProvider = useMemo(
    () =>
      new LayoutProvider(
        () => 'card',
        (_type, size) => Object.assign(size, { width, height: RankCardHeight + RankCardGap }),
      ),
    [width],
  );

  // Shared by clicks and exposures, which differ only in `action`. `indexOfPage` counts from 0,
  // and the ranking's title identifies the row.
  const report = useCallback(
    (action: CommAction, { album, utm }: TopListAlbumEntry, indexOfPage: number) =>
      OvCommRecommendOssLog(
        { vid, appVersion },
        {
          action,
          itemid: album?.albumId,
          itemtype: ItemType.album,
          row: 'novellist',
          rowid: title,
          scene: OvRecomScene.recom_novellist,
          indexOfPage,
          utm,
        },
      ),
    [vid, appVersion, title],
  );
  // Stable as long as `report` is, so the memoised cards are not rendered again for a new
  // callback.
  const reportClick = useCallback(
    (item: TopListAlbumEntry, index: number) => report(CommAction.comm_action_click, item, index),
    [report],
  );

  // The row is as wide as the list, so the card is inset here: if the padding comes to 20 at a
  // width of 375, the card is 335 wide and starts at 20. The function uses `viewport` and
  // `report`, which are not part of the row data and are therefore also passed to the list as
  // `extendedState`. An exposure is reported only when the wrapper says that the card is visible.
  const renderCard = (_type: unknown, item: TopListAlbumEntry, index: number) => (
    <LogReportWrapper
      style={{
        width: width - 2 * calcPaddingHorizontal20(width),
        marginLeft: calcPaddingHorizontal20(width),
      }}
      logKey={item.album?.albumId ?? ''}
      logScope={RankingCategoryListScope}
      logData={{ item, index }}
      logConfig={viewport}
      handleExposureReport={(_scope, _data, visible) =>
        visible && report(CommAction.comm_action_exposure, item, index)
      }
    >
      <RankingCategoryItem
        cardIndex={index}
        albumItem={item}
        totalListenCount={item.listenCount}
        onAfterClickItem={reportClick}
      />
    </LogReportWrapper>
  );

  return (
    // The tinted background is half transparent, so it needs a white one below it.
    <View style={styles.paper}>
      <View style={[styles.fill, { paddingTop: bars, backgroundColor: colours.background }]}>
        <LKRecyclerListView<TopListAlbumEntry>
          style={styles.fill}
          layoutSize={{ width, height: height - bars }}
          dataProvider={dataProvider}
          layoutProvider={layoutProvider}
          rowRenderer={renderCard}
          extendedState={{ viewport, report }}
          renderFooter={() => hasMoreOf(categoryData) && <LoadMoreFooterView />}
          spaceBefore={headerHeight}
          spaceAfter={viewport.insetBottom}
          showsVerticalScrollIndicator={false}
          onEndReached={loadMoreData}
          onScroll={(event) => {
            // `useCollapseProgress` derives the header's `progress` from this offset. The scope
            // passed on the next line is the one the cards carry as `logScope`; keep the two
            // equal.
            offset.setValue(event.nativeEvent.contentOffset.y);
            onThrottleScroll(RankingCategoryListScope);
            sendScrollEvent(rnAppId, moduleName, event);
          }}
        />
      </View>
      <GradientListHeader
        insetTop={bars}
        statusBarHeight={statusBarHeight}
        navigationBarHeight={navigationBarHeight}
        presentMode={presentMode}
        presentStyle={presentStyle}
        contentWidth={width}
        styleConfig={styleConfig}
        animConfig={animConfig}
        animateValue={progress}
        titleNode={<LKText style={{ color: colours.text }}>{title}</LKText>}
        gradientColors={null}
        showBackButton
        backButtonTintColor={colours.text}
        radiusAreaInnerStyle={{ backgroundColor: themeColors(getTheme(darkMode), Colour.page) }}
      />
    </View>
  );
}

export interface RankingCategoryProps extends HostProps {
  /** Id of the ranking. */
  id?: string | number;
}

/** A ranked list of albums, tinted with a colour of the first cover. */
export default function RankingCategoryList({ id }: RankingCategoryProps) {
  const { vid, dimensionInfo } = useNativeProps();
  // A numeric id and its string form ask for the same ranking, and `??` keeps an id of 0 as "0". A
  // missing id becomes an empty string, for which the hook requests nothing and stays at
  // "loading".
  const { categoryData, loadData, loadMoreData, emptyViewLoadingStatus } = useRankingCategoryData(
    vid,
    String(id ?? ''),
  );
  // Depends on whether a response exists, not on its length: a response without albums still shows
  // the header and an empty list.
  return categoryData ? (
    <RankedAlbums categoryData={categoryData} loadMoreData={loadMoreData} />
  ) : (
    <StatusPage dimensions={dimensionInfo} status={emptyViewLoadingStatus} onRetry={loadData} />
  );
}

const styles = StyleSheet.create({
  paper: { flex: 1, backgroundColor: '#fff' },
  fill: { flex: 1 },
});
