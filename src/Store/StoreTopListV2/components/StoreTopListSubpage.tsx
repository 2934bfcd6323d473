/*
 * Draws one list of cards as a grid that loads further pages on reaching its end. The hook
 * supplies the cards, which are cut into rows by screen width, and each row becomes one list
 * element. Scroll events, layout and a small scroll handle go out through the callbacks of
 * `ListBinding`, so the owner can follow and move this list. Until there are rows to draw, a
 * placeholder gets the hook's whole result instead.
 */
import { memo, useCallback, useMemo } from 'react';
import { type FlatList, type ListRenderItemInfo, StyleSheet } from 'react-native';
import type { Id } from 'src/Common/hostRecords';
import { animConfig, animHeightRange } from 'src/Core/Components/GradientListHeader/metrics';
import LoadMoreFooterView from 'src/Core/Components/LoadMoreFooterView';
import { AuthorStringType } from 'src/Core/Components/MultiColumnsCardList/MultiColumnsCard';
import MultiColumnsCardsItem from 'src/Core/Components/MultiColumnsCardList/MultiColumnsCardsItem';
import {
  calcColumns,
  calcColumnWidth,
  splitDataToFixMultiColumns,
} from 'src/Core/Components/MultiColumnsCardList/MultiColumnsHelper';
import type { CardExposureRecord, CardItem } from 'src/Core/Components/MultiColumnsCardList/records';
import PagedFlatList from 'src/Core/Components/PagedFlatList';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { createExposureRecheck } from 'src/Core/hooks/useExposureRecheck';
import { whenSeen } from 'src/Core/OssLog/listReports';
import type { Identity } from 'src/Core/OssLog/writeReport';
import { OvCatogoryActionReport } from 'src/Core/protos/category/OssReportCategoryAction';
import { OvCategoryAction, OvCategoryItemtype, OvCategoryScene } from 'src/Core/protos/reports';
import type { ListBinding } from 'src/Store/common/useAlignedPager';
import { StoreTopListV2Scope } from '../constants';
import { headerMetrics } from '../header';
import { useStoreTopListData } from '../hooks/useStoreTopListData';
import ListPlaceholder from './ListPlaceholder';

interface Props extends ListBinding {
  id: Id;
  /** Undefined if the list has no tags, and therefore only one page. */
  tabTitle?: string;
}

/**
 * Made once at module level, so every mounted page shares it. The rows pass the same scope in
 * `logConfig`, which ties them to this recheck.
 */
const recheckExposure = createExposureRecheck(StoreTopListV2Scope);

/**
 * Builds the click and exposure handlers for one list. Both end in `report` and differ only in the
 * action they pass.
 */
function cardReports(identity: Identity, module: string) {
  const report = (action: OvCategoryAction, { topicInfo, albumInfo }: CardItem, indexOfPage: number) => {
    // A card with neither record has no id to send, so it is logged and not reported.
    if (!topicInfo && !albumInfo) {
      console.log('[StoreTopListV2] unknown card');
      return;
    }
    // The topic wins if a card carries both records: type and id are then both taken from
    // `topicInfo`, so the two always match.
    OvCatogoryActionReport(identity, {
      scene: OvCategoryScene.ov_subcategory_list,
      action,
      module,
      itemtype: topicInfo ? OvCategoryItemtype.ov_category_topic : OvCategoryItemtype.ov_category_book,
      itemid: topicInfo ? topicInfo.topicId : albumInfo?.albumId,
      indexOfPage,
    });
  };
  return {
    onClickCard: (item: CardItem, index: number) =>
      report(OvCategoryAction.ov_category_click_item, item, index),
    onExposureCard: whenSeen(StoreTopListV2Scope, ({ data, index }: CardExposureRecord) =>
      report(OvCategoryAction.ov_category_exposure_item, data, index),
    ),
  };
}

/** Loads a list and shows its cards in a grid. */
function StoreTopListSubpage({ id, tabTitle = '', listViewRef, onScroll, onScrollEnd, onListLayout }: Props) {
  const { vid, appVersion, rnAppId, width, height, insetBottom, ...screen } = useNativeProps();
  // Height covered by the bars at the top. It is used for the exposure area of the rows and for
  // the minimum content height below.
  const insetTop = screen.statusBarHeight + screen.navigationBarHeight;
  const data = useStoreTopListData(id, rnAppId);
  const { storeTopList, hasMore } = data;
  const items = storeTopList?.items;
  // Memoised so that `data` of the list keeps its identity until the items or the width change.
  const rows = useMemo(() => splitDataToFixMultiColumns(items, { width }), [items, width]);
  // A list titled `A` on tab `B` reports as `A_B`, and without a tab as `A_`. Before the title is
  // loaded the part in front of the underscore is empty, so the handlers are rebuilt once it
  // arrives.
  const module = `${storeTopList?.title ?? ''}_${tabTitle}`;
  const reports = useMemo(() => cardReports({ vid, appVersion }, module), [vid, appVersion, module]);

  // React calls a ref callback again, with null and then the list, whenever the callback's
  // identity changes. The stable callback avoids that. On unmount the null is passed on, so the
  // owner does not keep a handle to a list that is gone.
  const setListRef = useCallback(
    (list: FlatList<CardItem[]> | null) =>
      listViewRef(list && { scrollTo: (offset, animated) => list.scrollToOffset({ offset, animated }) }),
    [listViewRef],
  );
  // `index` counts rows, not cards. Whatever the row reads from outside must be in the
  // dependencies, or rows would keep old handlers or sizes.
  const renderRow = useCallback(
    ({ item, index }: ListRenderItemInfo<CardItem[]>) => (
      <MultiColumnsCardsItem
        {...reports}
        cardItems={item}
        itemIndex={index}
        columnCount={calcColumns({ width })}
        columnWidth={calcColumnWidth({ width })}
        authorStringType={AuthorStringType.Default}
        logConfig={{ key: '', scope: StoreTopListV2Scope, insetTop, insetBottom }}
      />
    ),
    [reports, width, insetTop, insetBottom],
  );

  const loadMore = () => hasMore && data.fetchLoadMoreStoreTopList();

  // This return must stay below all hooks, because React needs the same hooks in the same order on
  // each render.
  if (!items || !rows) {
    return <ListPlaceholder data={data} />;
  }
  const config = animConfig(screen.presentMode, screen.presentStyle, headerMetrics());
  // With a height of 800, an inset of 80 and a header of 120 that collapses to 50, `minHeight` is
  // 800 - 80 + 120 - 50 = 790. In a list 720 high that leaves 70 to scroll, just the header's
  // change. With 20 items and more to come it is 810.
  const [expanded, collapsed] = animHeightRange('', data.tabTexts, config);
  return (
    <PagedFlatList
      ref={setListRef}
      testID="ViewID_TopListCards"
      style={styles.list}
      contentContainerStyle={{
        paddingTop: expanded + 2,
        paddingBottom: insetBottom,
        // Lets a short list scroll until the header has collapsed. The height must grow with each page,
        // because the list reports its end again only after its content has changed in size.
        minHeight: height - insetTop + expanded - collapsed + (hasMore ? items.length : 0),
      }}
      data={rows}
      keyExtractor={(_row, index) => String(index)}
      renderItem={renderRow}
      ListFooterComponent={hasMore ? LoadMoreFooterView : null}
      initialNumToRender={12}
      windowSize={5}
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={(event) => {
        onScroll(event);
        recheckExposure();
      }}
      onScrollEndDrag={onScrollEnd}
      onMomentumScrollEnd={onScrollEnd}
      onLayout={onListLayout}
      onEndReached={loadMore}
    />
  );
}

export default memo(StoreTopListSubpage);

const styles = StyleSheet.create({ list: { flex: 1 } });
