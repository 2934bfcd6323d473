/*
 * Shows cards in a vertical list that loads further pages at its end. The screen's width
 * determines the number of columns and the card width, and the items are padded with placeholders
 * to whole rows before the list gets them. Each cell is then drawn by GridCard, which passes taps
 * and exposures to the caller's handlers.
 */
import { type Ref, useCallback, useMemo } from 'react';
import {
  type FlatList,
  type ListRenderItemInfo,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  StyleSheet,
} from 'react-native';
import { useStableRecord } from 'src/Common/components/LKRecyclerListView/useStableRecord';
import type { Id } from 'src/Common/hostRecords';
import { calcPaddingHorizontal } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import LoadMoreFooterView from 'src/Core/Components/LoadMoreFooterView';
import PagedFlatList from 'src/Core/Components/PagedFlatList';
import { useDimensionInfo } from 'src/Core/context/NativePropsContext';
import GridCard, { type GridKind } from './GridCard';
import {
  calcColumns,
  calcColumnWidth,
  fillDataWithPlaceholder,
  type Placeholder,
} from './MultiColumnsHelper';
import type { CardHandlers, CardItem, CardLogConfig } from './records';

type Cell = CardItem | Placeholder;

interface MultiColumnsBaseListViewProps extends CardHandlers {
  data: {
    dataList?: CardItem[] | null;
    hasMore?: boolean;
    loadMore?: () => void;
    onScroll?: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
  };
  rnAppId?: Id;
  /** A ref to the list, for scrolling it. */
  flatListRef?: Ref<FlatList<Cell>>;
  /** Top padding in points. Defaults to the height of the screen's bars. */
  insetTop?: number;
  paddingHorizontal?: number;
  logConfig?: CardLogConfig;
}

const KIND: GridKind = {
  name: 'MultiColumnsBaseListView',
  logName: 'ColumnsBaseList',
  fillsTopics: false,
};

/**
 * Number of cards in the first render. The list counts rows, so this is divided by the columns and
 * rounded up: 3 rows for two columns, 2 rows for four.
 */
const FIRST_CARDS = 6;

/**
 * The index tells apart two cells with the same album. Placeholders and items without an album
 * have the index alone as their key.
 */
const keyOf = (item: Cell, index: number): string => `${(item as CardItem).albumInfo?.albumId ?? ''}${index}`;

/** A list of cards with further pages, in as many columns as fit on the screen. */
export default function MultiColumnsBaseListView(props: MultiColumnsBaseListViewProps) {
  const { data, rnAppId, flatListRef, onClickCard, onExposureCard, additionalClickParams } = props;
  console.log('rnAppId', rnAppId);
  const screen = useDimensionInfo();
  const columns = calcColumns(screen);
  // Gets the padding as passed, possibly undefined. The helper then falls back to the same
  // `calcPaddingHorizontal` as the next line, so card width and row padding agree.
  const cardWidth = calcColumnWidth(screen, props.paddingHorizontal);
  const paddingHorizontal = props.paddingHorizontal ?? calcPaddingHorizontal(screen.width);
  // A passed 0 is kept. With a status bar of 47 and a navigation bar of 44 the default is 91.
  const paddingTop = props.insetTop ?? screen.statusBarHeight + screen.navigationBarHeight;
  const logConfig = useStableRecord(props.logConfig);
  const { dataList, hasMore, onScroll } = data;
  // Undefined on the last page, which turns off both the loading at the end of the list and the
  // footer.
  const loadMore = hasMore ? data.loadMore : undefined;
  // Seven items on three columns become nine cells. A null or empty list comes back as it is.
  const cells = useMemo(() => fillDataWithPlaceholder(dataList, screen), [dataList, screen]);

  // GridCard is memoized, so handlers that the caller creates anew on each render make every
  // visible cell render again.
  const renderCard = useCallback(
    ({ item, index }: ListRenderItemInfo<Cell>) => (
      <GridCard
        kind={KIND}
        item={item}
        index={index}
        cardWidth={cardWidth}
        logConfig={logConfig}
        onClickCard={onClickCard}
        onExposureCard={onExposureCard}
        additionalClickParams={additionalClickParams}
      />
    ),
    [cardWidth, logConfig, onClickCard, onExposureCard, additionalClickParams],
  );

  return (
    <PagedFlatList<Cell>
      // A FlatList cannot change `numColumns`, so the key remounts it.
      key={columns}
      ref={flatListRef}
      style={styles.list}
      contentContainerStyle={[styles.content, { paddingTop, paddingBottom: screen.insetBottom }]}
      columnWrapperStyle={[styles.row, { width: screen.width, paddingHorizontal }]}
      showsVerticalScrollIndicator={false}
      numColumns={columns}
      data={cells}
      keyExtractor={keyOf}
      renderItem={renderCard}
      initialNumToRender={Math.ceil(FIRST_CARDS / columns)}
      scrollEventThrottle={16}
      onScroll={onScroll}
      onEndReached={() => loadMore?.()}
      ListFooterComponent={loadMore && LoadMoreFooterView}
    />
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { alignItems: 'center' },
  row: { justifyContent: 'space-between' },
});
