/*
 * Shows one category's albums under a header that the page draws itself. `createClassifyList` owns
 * the rows, the selection and the loading status, and the page subscribes to it; chips and filter
 * options call `select` on it, and the new state comes back through the subscription. The header
 * lies over the list, so its measured heights become the space before the first row, and
 * `useCollapsibleChips` moves it with the scroll offset. The body therefore waits until the chips
 * and filters that exist have been measured.
 */
import { useEffect, useMemo, useState, useSyncExternalStore } from 'react';
import { Animated, Pressable, View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import EmptyView from 'src/Common/components/EmptyView/EmptyView';
import NavigationBar from 'src/Common/components/NavigationBar/NavigationBar';
import { hairline } from 'src/Common/kit/device';
import EStyleSheet from 'src/Common/styleSheet';
import { useLatestRef } from 'src/Common/useLatestRef';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import AlbumInfoLinearItem, { AlbumInfoLinearItemHeight } from 'src/Core/AlbumInfoLayout/AlbumInfoLinearItem';
import PageSpinner from 'src/Core/Components/PageSpinner';
import { ModuleName } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { ItemDataType } from 'src/Core/Interface/iEntity';
import { OvCategoryAction, OvCategoryItemtype, OvCategoryScene } from 'src/Core/protos/reports';
import type { recommendItem } from 'src/Core/RecommendListSections/records';
import OVCategoryOssLog from '../common/OVCategoryOssLog';
import { useCollapsibleChips } from '../common/useCollapsibleChips';
import { usePageLogConfig } from '../common/usePageLogConfig';
import { OssLogStoreTopList0Scope } from '../constants';
import { createClassifyList } from '../domain/classifyList';
import type { TopListPageProps } from '../domain/pageProps';
import { type Choices, sumsOf } from '../domain/selection';
import ClassifyTitle from './ClassifyTitle';
import { RetryFooter } from './LoadMoreFooter';
import RowList, { rowProps } from './RowList';
import SecondaryClassificationList from './SecondaryClassificationList';
import SortCataoryChildList from './SortCataoryChildList';
import SortCataoryList from './SortCataoryList';

type Props = TopListPageProps & { categoryId: string };

/**
 * No row has this index, so `filterRows[CLOSED]` is undefined and neither options nor mask are
 * shown.
 */
const CLOSED = -1;
/**
 * The name of the chip for the whole category; the title then shows the category's name instead.
 */
const WHOLE_CATEGORY = '全部';

function useClassifyList({ categoryId, categoryState }: Props) {
  // The initializer runs once per mount, so a later `categoryId` or `categoryState` does not
  // create a new list.
  const [list] = useState(() => createClassifyList(categoryId, categoryState));
  const { albumList, filterList, recommendTags, sortMethod, totalCount } = categoryState;
  // biome-ignore lint/correctness/useExhaustiveDependencies: new data in the store reloads the selection.
  useEffect(() => {
    list.loadFirstPage();
    // React also runs this before the effect repeats, so the list must be able to load again after
    // `stop`.
    return list.stop;
  }, [list, albumList, filterList, recommendTags, sortMethod, totalCount]);
  // Both functions are passed without their object and so must not rely on `this`. `getState` has
  // to return the same object until something changes, or React would render again and again.
  return { list, ...useSyncExternalStore(list.subscribe, list.getState) };
}

/** The albums of a category, with chips for its secondary categories and a row of filters. */
export default function ClassifyDetailPage(props: Props) {
  const { categoryId, rnAppId, darkMode, width, height, insetBottom, navigationBarHeight } = props;
  const styles = useEStyleSheetFix(sheet);
  const classifyName = props.categoryState.title ?? '';
  const barHeight = props.statusBarHeight + navigationBarHeight;
  const { list, albums, tags, filterRows, loadMoreStatus, isOutstanding } = useClassifyList(props);
  const [secondaryName, setSecondaryName] = useState('');
  // Maps the index of a filter row to the index of its chosen option.
  const [selectedChildIndexs, setSelectedChildIndexs] = useState<Choices>({});
  const [showingIndex, setShowingIndex] = useState(CLOSED);
  const [chipsHeight, setChipsHeight] = useState(0);
  const [filtersHeight, setFiltersHeight] = useState(0);
  const chips = useCollapsibleChips(chipsHeight);
  const isEmpty = albums.length === 0;

  useEffect(() => {
    // The page draws its own navigation bar, so the host's bar has to go.
    BridgeManager.setNativeProps({
      rnAppId,
      moduleName: ModuleName.storeTopList,
      props: { hideNavigationBar: true },
    });
  }, [rnAppId]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs only when the list becomes empty.
  useEffect(() => {
    // An empty page unmounts the list, and no scroll event would bring a header that had moved up
    // back into place.
    if (isEmpty) {
      chips.resetOffset();
    }
  }, [isEmpty]);

  const closeOptions = () => setShowingIndex(CLOSED);
  const clickTag = (id: string, name: string) => {
    setSecondaryName(name);
    closeOptions();
    chips.scrollToTop();
    chips.close();
    // A chip with an empty id stands for the whole category.
    list.select({ id: id || categoryId });
  };
  const clickFilterChild = (_option: unknown, index: number) => {
    // The new choices are kept in a local value because the state still holds the old ones until
    // the next render. With row 1 open, option 2 adds `{ 1: 2 }`; if that option's id is 8,
    // `sumsOf` adds 8 to the filter.
    const choices = { ...selectedChildIndexs, [showingIndex]: index };
    setSelectedChildIndexs(choices);
    closeOptions();
    chips.scrollToTop();
    list.select(sumsOf(filterRows, choices));
  };

  const row = `NewStoreTopList3_${categoryId}`;
  // The inset is replaced by the height of the page's own bar, status bar included.
  const logConfig = usePageLogConfig(
    { ...props, insetTop: barHeight },
    OssLogStoreTopList0Scope,
    categoryId,
    row,
  );
  // Keeps one object across renders, such as those caused by opening a filter, so that rows can
  // compare it by identity.
  const appearance = useMemo(() => ({ logConfig, darkMode, rnAppId }), [logConfig, darkMode, rnAppId]);
  // A ref, because rows do not get new callbacks when another secondary category is chosen.
  const module = useLatestRef(`${classifyName}_${secondaryName}`);
  // The outer call fixes the action and the inner one receives the row. Positions are reported
  // from 1, so index 0 becomes 1.
  const reportAlbum = (action: OvCategoryAction) => (itemid: string, index: number) =>
    OVCategoryOssLog({
      scene: OvCategoryScene.ov_subcategory_list,
      module: module.current,
      itemtype: OvCategoryItemtype.ov_category_book,
      itemid,
      action,
      indexOfPage: index + 1,
    });
  const renderAlbum = ({ albumInfo, albumInfoExtra }: recommendItem, index: number) => (
    <AlbumInfoLinearItem
      {...rowProps(appearance, albumInfo?.albumId)}
      style={styles.row}
      dataType={ItemDataType.album}
      albumData={{ albumInfo, hints: '', utm: '' }}
      listenCount={albumInfoExtra?.listenCount ?? 0}
      ossLogId={albumInfo?.albumId}
      ossLogIndex={index}
      exposureAlbumOssLogCallback={reportAlbum(OvCategoryAction.ov_category_exposure_item)}
      clickAlbumOssLogCallback={reportAlbum(OvCategoryAction.ov_category_click_item)}
    />
  );

  // A height measured earlier for the filters counts only while there are filter rows.
  const headerHeight = chipsHeight + (filterRows.length > 0 ? filtersHeight : 0);
  // A part that is present must have reported a height above 0, while an absent part needs none.
  // With chips but no filters, `chipsHeight` alone decides.
  const isMeasured = (tags.length === 0 || chipsHeight > 0) && (filterRows.length === 0 || filtersHeight > 0);
  // With a bar of 88, chips of 100 and filters of 40 points, the first row starts at 88 + 140 + 4
  // = 232.
  const spaceBefore = barHeight + headerHeight + 4;
  const renderBody = () => {
    // This check comes before the one for an empty list, so the page does not claim to be empty
    // while an answer is outstanding.
    if (isEmpty && isOutstanding) {
      return <PageSpinner />;
    }
    // The header is rendered outside the body, so its layout events still arrive and end this
    // state. Without the wait, rows would first appear under the header and then jump.
    if (!isMeasured) {
      return null;
    }
    // An empty list has either failed or really has no albums. `loadMore` serves as the retry
    // here, because after a failed first page it requests that page again.
    if (isEmpty) {
      return (
        <View style={[styles.empty, { marginTop: spaceBefore, marginBottom: insetBottom }]}>
          {loadMoreStatus === 'fail' ? (
            <RetryFooter onRetry={list.loadMore} />
          ) : (
            <EmptyView config={{ title: '无内容，去看看其他分类吧' }} />
          )}
        </View>
      );
    }
    // A drag or a tap that scrolls to the top closes chips that were opened from the title, so
    // they do not stay over the moving rows.
    return (
      <RowList
        listViewRef={chips.list}
        rows={albums}
        rowHeight={AlbumInfoLinearItemHeight}
        renderRow={renderAlbum}
        appearance={appearance}
        spaceBefore={spaceBefore}
        spaceAfter={insetBottom}
        loadMoreStatus={loadMoreStatus}
        onLoadMore={list.loadMore}
        onScroll={chips.onScroll}
        onScrollBeginDrag={chips.close}
        onScrollToTop={chips.close}
      />
    );
  };

  const openRow = filterRows[showingIndex];
  // The extra height makes up for the upward shift, so that the mask still reaches the bottom.
  // With a bar of 88, a page of 812 and chips of 100, the overlay is 912 high; moved up by 101 it
  // ends at 899, below the page's edge.
  const overlay = {
    top: barHeight + chips.drop,
    height: height + chipsHeight,
    transform: [{ translateY: chips.translateY }],
  };
  // The order of the children is the drawing order. The header lies over the list, the plain strip
  // behind the bar hides chips that slide up, and the navigation bar comes last to stay visible
  // and tappable.
  return (
    <View style={styles.page}>
      {renderBody()}
      <Animated.View pointerEvents="box-none" style={[styles.across, overlay]}>
        {tags.length > 0 && (
          <View
            style={styles.chips}
            onLayout={({ nativeEvent }) => setChipsHeight(nativeEvent.layout.height)}
          >
            <SecondaryClassificationList
              width={width}
              recommendTags={tags}
              clickTag={clickTag}
              classifyName={classifyName}
              categoryId={categoryId}
              countPerRow={tags.length === 3 ? 3 : 4}
            />
          </View>
        )}
        {filterRows.length > 0 && (
          <View
            style={styles.background}
            onLayout={({ nativeEvent }) => setFiltersHeight(nativeEvent.layout.height)}
          >
            <View style={[styles.separator, styles.insetSeparator]} />
            <SortCataoryList
              width={width}
              filterList={filterRows}
              onClickFilter={(_row, index) => setShowingIndex(index === showingIndex ? CLOSED : index)}
              selectedChildIndexs={selectedChildIndexs}
              showingIndex={showingIndex}
              darkMode={darkMode}
            />
            <View style={styles.separator} />
          </View>
        )}
        <SortCataoryChildList
          width={width}
          filterChilds={openRow?.filter}
          clickFilterChild={clickFilterChild}
          selectedChildIndex={selectedChildIndexs[showingIndex]}
          filterId={showingIndex}
          classifyName={classifyName}
          secondaryClassifyName={secondaryName}
        />
        {openRow && (
          <Pressable
            style={styles.mask}
            accessibilityLabel="收起选项"
            onPressIn={closeOptions}
            onPress={closeOptions}
          />
        )}
      </Animated.View>
      <View style={[styles.across, styles.background, { height: barHeight }]} />
      <NavigationBar
        height={barHeight}
        navigationBarHeight={navigationBarHeight}
        darkMode={darkMode}
        presentMode={props.presentMode}
        presentStyle={props.presentStyle}
        showBackButton
        titleNode={
          <ClassifyTitle
            title={secondaryName && secondaryName !== WHOLE_CATEGORY ? secondaryName : classifyName}
            showsArrow={chips.isPastChips}
            isOpen={chips.isOpen}
            darkMode={darkMode}
            onPress={chips.toggle}
          />
        }
      />
    </View>
  );
}

/**
 * `across` sets `top` to 0, but `overlay` follows it in the style array and wins. `mask` fills
 * whatever height the chips, filters and options leave in the overlay.
 */
const sheet = EStyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: BaseColorsFunc(Colour.page) },
  background: { backgroundColor: BaseColorsFunc(Colour.page) },
  across: { position: 'absolute', top: 0, left: 0, right: 0 },
  chips: { paddingBottom: 10, backgroundColor: BaseColorsFunc(Colour.page) },
  separator: { height: () => hairline(), backgroundColor: BaseColorsFunc(Colour.barLine) },
  insetSeparator: { marginHorizontal: 20 },
  mask: { flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  row: { paddingHorizontal: 16 },
  empty: { flex: 1, justifyContent: 'center' },
});
