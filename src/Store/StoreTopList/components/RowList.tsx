import { type ReactNode, type Ref, useImperativeHandle, useMemo, useRef } from 'react';
import { Animated, type LayoutChangeEvent, type StyleProp, type ViewStyle } from 'react-native';
import { DataProvider, type Dimension, LayoutProvider } from 'recyclerlistview';
import LKRecyclerListView, { type RecyclerListHandle } from 'src/Common/components/LKRecyclerListView';
import type { Id } from 'src/Common/hostRecords';
import type { SectionLogConfig } from 'src/Core/AlbumInfoLayout/utils/sectionLog';
import { ModuleName } from 'src/Core/Constant';
import { useDimensionInfo } from 'src/Core/context/NativePropsContext';
import type { ScrollEvent } from 'src/Core/utils/sendScrollEvent';
import type { AlignedList } from 'src/Store/common/useAlignedPager';
import type { LoadMoreStatus } from '../domain/records';
import styles from '../styles';
import { LoadMoreFooter } from './LoadMoreFooter';

/** What all rows of a page have in common. A change of a field renders all rows again. */
export interface RowAppearance {
  logConfig: SectionLogConfig;
  darkMode: boolean;
  rnAppId: Id;
}

/** The props of `AlbumInfoLinearItem` that are the same on all pages. */
export const rowProps = ({ logConfig, darkMode, rnAppId }: RowAppearance, id: string | undefined) => ({
  darkMode,
  coverTouchable: false,
  logConfig: { ...logConfig, logKey: `${ModuleName.storeTopList}_${id}_${rnAppId}` },
});

interface RowListProps<Row> {
  rows: Row[];
  rowHeight: number;
  renderRow: (row: Row, index: number) => ReactNode;
  appearance: RowAppearance;
  spaceBefore: number;
  spaceAfter: number;
  /** Minimum height of the content, so that even a short list can collapse the header. */
  minHeight?: number;
  loadMoreStatus: LoadMoreStatus;
  /** Called near the end of the list, and by a tap on the retry footer. */
  onLoadMore: () => void;
  listViewRef?: Ref<AlignedList>;
  /** May be a native `Animated.event`. */
  onScroll?: (event: ScrollEvent) => void;
  onScrollBeginDrag?: () => void;
  onScrollToTop?: () => void;
  onScrollEnd?: () => void;
  onListLayout?: (event: LayoutChangeEvent) => void;
  style?: StyleProp<ViewStyle>;
}

const List = Animated.createAnimatedComponent(LKRecyclerListView) as unknown as typeof LKRecyclerListView;

const noRows = new DataProvider((one, other) => one !== other);

/** A paged list whose rows are all equally high. */
export default function RowList<Row>(props: RowListProps<Row>) {
  const { rows, rowHeight, renderRow, minHeight, loadMoreStatus, onLoadMore, onScrollEnd } = props;
  const { width, height } = useDimensionInfo();
  const list = useRef<RecyclerListHandle>(null);
  useImperativeHandle(
    props.listViewRef,
    () => ({ scrollTo: (offset, animated) => list.current?.scrollToOffset(0, offset, animated) }),
    [],
  );
  const dataProvider = useMemo(() => noRows.cloneWithRows(rows), [rows]);
  const layoutProvider = useMemo(
    () =>
      new LayoutProvider(
        () => 'row',
        (_kind, size: Dimension) => Object.assign(size, { width, height: rowHeight }),
      ),
    [width, rowHeight],
  );
  return (
    <List<Row>
      ref={list}
      testID="ViewID_TopListRows"
      style={[styles.fill, props.style]}
      contentContainerStyle={{ minHeight }}
      // Until the list has been measured, it renders only the rows that fit below `spaceBefore`.
      layoutSize={{ width, height: height - props.spaceBefore }}
      dataProvider={dataProvider}
      layoutProvider={layoutProvider}
      rowRenderer={(_kind, row, index) => renderRow(row, index)}
      extendedState={props.appearance}
      renderFooter={() => <LoadMoreFooter status={loadMoreStatus} onRetry={onLoadMore} />}
      spaceBefore={props.spaceBefore}
      spaceAfter={props.spaceAfter}
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={props.onScroll}
      onScrollBeginDrag={props.onScrollBeginDrag}
      onScrollToTop={props.onScrollToTop}
      onScrollEndDrag={onScrollEnd}
      onMomentumScrollEnd={onScrollEnd}
      onLayout={props.onListLayout}
      onEndReached={onLoadMore}
    />
  );
}
