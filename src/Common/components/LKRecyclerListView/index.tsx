// The list that recycles its rows.
//
// - `dataProvider` holds the rows and is replaced, never changed; a row is drawn again when its `rowHasChanged` says so.
// - `layoutProvider` gives each row's kind and size. Sizes are taken as exact; with `forceNonDeterministicRendering` they
//   are estimates, and rows are measured once drawn.
// - What `rowRenderer` reads besides the row goes into `extendedState`: when one of its fields changes, all rows are drawn
//   again.
// - After a new `layoutProvider` the first visible row stands at the top, which suits a new width. One that is made anew
//   with the data needs `shouldRefreshWithAnchoring = false`, or the list jumps with each page.
// - State inside a row outlives its item: the row's components are reused for other items. Key such state by the item's
//   id, or keep it outside the row.
// - Unchanged rows must stay unchanged for `rowHasChanged`. When most rows change, the list counts as replaced and reports
//   its end again.
// - A screen that knows the list's size gives it as `layoutSize`: the first draw then has the visible rows, and the
//   rows ahead of them follow after the first layout.

import {
  Component,
  type ReactNode,
  type Ref,
  useCallback,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import {
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import {
  type BaseDataProvider,
  type BaseItemAnimator,
  type BaseLayoutProvider,
  type Dimension,
  RecyclerListView,
  type RecyclerListViewProps,
} from 'recyclerlistview';
import { createEndDetector, hasNewEnd } from './endDetector';
import { findPinned } from './findPinned';
import { PinnedRow, type PinnedRowHandle } from './PinnedRow';
import { RowAnimator } from './rowAnimator';
import { renderRowFrame } from './rowFrame';
import { useStableRecord } from './useStableRecord';

type RowRenderer<Row> = (kind: string | number, row: Row, index: number, extendedState?: object) => ReactNode;

export interface RecyclerListHandle {
  scrollToIndex(index: number, animated?: boolean): void;
  scrollToOffset(x: number, y: number, animated?: boolean): void;
  scrollToTop(animated?: boolean): void;
  scrollToEnd(animated?: boolean): void;
  getCurrentScrollOffset(): number;
  /** For animations that follow the scrolling. */
  getScrollableNode(): number | null;
}

interface LKRecyclerListViewProps<Row> extends Omit<ScrollViewProps, 'children' | 'horizontal' | 'onScroll'> {
  dataProvider: BaseDataProvider;
  layoutProvider: BaseLayoutProvider;
  rowRenderer: RowRenderer<Row>;
  extendedState?: object;
  renderFooter?: () => ReactNode;
  isHorizontal?: boolean;
  layoutSize?: Dimension;
  /** Whether the list follows changes of its own size. */
  canChangeSize?: boolean;
  forceNonDeterministicRendering?: boolean;
  initialRenderIndex?: number;
  /** How far outside the visible part rows are drawn, in points. */
  renderAheadOffset?: number;
  /** Free space before the first row and after the last. */
  spaceBefore?: number;
  spaceAfter?: number;
  onScroll?: (event: NativeSyntheticEvent<NativeScrollEvent>, offsetX: number, offsetY: number) => void;
  /**
   * Called once for each number of rows, and again when the rows are replaced, or when the viewer comes back to the end or
   * drags the list there.
   */
  onEndReached?: () => void;
  /** Distance from the end that triggers `onEndReached`: up to 1 a share of the visible length, above 1 points. */
  onEndReachedThreshold?: number;
  onVisibleIndicesChanged?: (all: number[], now: number[], notNow: number[]) => void;
  /** Rows glide to their new places when others come or go. The data provider must have stable ids. */
  optimizeForInsertDeleteAnimations?: boolean;
  /** A custom animator for the rows. */
  itemAnimator?: BaseItemAnimator;
  /** Rows that stay at the top, in ascending order, each until the next one takes its place. */
  stickyHeaderIndices?: number[];
  /** Distance in points from the list's top edge at which sticky rows stay. */
  stickyHeaderTop?: number;
  /** Draws the copy that stays, if it looks different from the row. */
  overrideRowRenderer?: RowRenderer<Row>;
  /** Further properties of the scroll view. */
  scrollViewProps?: Omit<ScrollViewProps, 'onScroll'>;
  ref?: Ref<RecyclerListHandle>;
}

type List = RecyclerListView<RecyclerListViewProps, never>;

/**
 * Its instance carries the list's handle. The animated wrapper looks up the native view of what a ref holds, which works
 * for a component's instance and throws for a plain object.
 */
class Root extends Component<{ children: ReactNode }> {
  override render() {
    return this.props.children;
  }
}

/**
 * Rows that have been measured keep their width for as long as the layout provider stays, and screens replace theirs
 * when the window changes, which is before the list does. So a list that has changed takes another one by itself.
 * The library writes to the provider it is given, so it always gets a derived one and the caller's stays as it is.
 */
function useOwnProvider(
  provider: BaseLayoutProvider,
  hasRows: boolean,
): [BaseLayoutProvider, (across: number) => void] {
  const measured = useRef<number>(undefined);
  const [changes, setChanges] = useState(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each change of size needs a provider of a new identity
  const own = useMemo(() => Object.create(provider) as BaseLayoutProvider, [provider, changes]);
  // Anchoring needs a row to hold in place; the library throws when there is none.
  own.shouldRefreshWithAnchoring = hasRows && provider.shouldRefreshWithAnchoring;
  const measure = useCallback((across: number) => {
    if (measured.current !== undefined && measured.current !== across) {
      setChanges((before) => before + 1);
    }
    measured.current = across;
  }, []);
  return [own, measure];
}

export default function LKRecyclerListView<Row>({
  ref,
  style,
  extendedState,
  spaceBefore = 0,
  spaceAfter = 0,
  renderAheadOffset = 250,
  canChangeSize = true,
  onScroll,
  onScrollEndDrag,
  onLayout,
  onContentSizeChange,
  onEndReached,
  onEndReachedThreshold = 0.5,
  optimizeForInsertDeleteAnimations = false,
  itemAnimator,
  stickyHeaderIndices,
  stickyHeaderTop = 0,
  overrideRowRenderer,
  contentContainerStyle,
  scrollViewProps,
  ...rest
}: LKRecyclerListViewProps<Row>) {
  const { dataProvider, rowRenderer, isHorizontal = false } = rest;
  const drawn = useRef({ rows: dataProvider, version: 0 });
  const hasRows = drawn.current.rows.getSize() > 0 && dataProvider.getSize() > 0;
  const [layoutProvider, measure] = useOwnProvider(rest.layoutProvider, hasRows);
  const root = useRef<Root>(null);
  const list = useRef<List>(null);
  const pinnedRow = useRef<PinnedRowHandle>(null);
  const [isNewEnd] = useState(createEndDetector);
  const [animator] = useState(() => new RowAnimator());
  const rowState = useStableRecord(extendedState);

  animator.beginDraw(dataProvider);
  useLayoutEffect(() => {
    const { rows, version } = drawn.current;
    drawn.current = { rows: dataProvider, version: hasNewEnd(rows, dataProvider) ? version + 1 : version };
    animator.endDraw();
  });

  useImperativeHandle(ref, () => {
    const handle: RecyclerListHandle = {
      scrollToIndex: (index, animated) => {
        // A row may have gone since the caller looked for it.
        if (list.current?.getLayout(index)) {
          list.current.scrollToIndex(index, animated);
        }
      },
      scrollToOffset: (x, y, animated) => list.current?.scrollToOffset(x, y, animated),
      scrollToTop: (animated) => list.current?.scrollToTop(animated),
      scrollToEnd: (animated = false) => list.current?.getNativeScrollRef()?.scrollToEnd({ animated }),
      getCurrentScrollOffset: () => list.current?.getCurrentScrollOffset() ?? 0,
      getScrollableNode: () => list.current?.getScrollableNode() ?? null,
    };
    return Object.assign(root.current as Root, handle);
  }, []);

  const follow = (wasDragged = false) => {
    if (!list.current) {
      return;
    }
    const offset = list.current.getCurrentScrollOffset();
    if (stickyHeaderIndices) {
      const placeOf = (index: number) => list.current?.getLayout(index);
      pinnedRow.current?.show(
        findPinned(stickyHeaderIndices, placeOf, offset - spaceBefore, stickyHeaderTop),
      );
    }
    if (onEndReached) {
      const content = list.current.getContentDimension();
      const size = list.current.getRenderedSize();
      const state = {
        rows: dataProvider.getSize(),
        version: drawn.current.version,
        length: spaceBefore + (isHorizontal ? content.width : content.height) + spaceAfter,
        visible: isHorizontal ? size.width : size.height,
        offset,
      };
      if (isNewEnd(state, onEndReachedThreshold, wasDragged)) {
        onEndReached();
      }
    }
  };
  useEffect(() => follow());

  // Space before the rows shifts them down, out of the part that the library takes for visible.
  const ahead = Math.max(renderAheadOffset, spaceBefore);
  const recycler = (
    <RecyclerListView
      {...rest}
      layoutProvider={layoutProvider}
      ref={list}
      style={stickyHeaderIndices ? styles.whole : (style as object)}
      rowRenderer={rowRenderer as RecyclerListViewProps['rowRenderer']}
      renderFooter={rest.renderFooter as RecyclerListViewProps['renderFooter']}
      extendedState={rowState}
      canChangeSize={canChangeSize}
      // The library reads this prop only once.
      renderAheadOffset={rest.layoutSize && !rest.initialRenderIndex ? 0 : ahead}
      itemAnimator={itemAnimator ?? (optimizeForInsertDeleteAnimations ? animator : undefined)}
      renderItemContainer={renderRowFrame as RecyclerListViewProps['renderItemContainer']}
      suppressBoundedSizeException
      scrollViewProps={{
        ...scrollViewProps,
        contentContainerStyle: [
          isHorizontal
            ? { paddingLeft: spaceBefore, paddingRight: spaceAfter }
            : { paddingTop: spaceBefore, paddingBottom: spaceAfter },
          contentContainerStyle,
          scrollViewProps?.contentContainerStyle,
        ],
        onLayout: (event: LayoutChangeEvent) => {
          const { width, height } = event.nativeEvent.layout;
          if (rest.forceNonDeterministicRendering) {
            measure(isHorizontal ? height : width);
          }
          if (list.current && list.current.getCurrentRenderAheadOffset() !== ahead) {
            list.current.updateRenderAheadOffset(ahead);
          }
          onLayout?.(event);
          scrollViewProps?.onLayout?.(event);
          follow();
        },
        onContentSizeChange: (width: number, height: number) => {
          onContentSizeChange?.(width, height);
          scrollViewProps?.onContentSizeChange?.(width, height);
          follow();
        },
        onScrollEndDrag: (event: NativeSyntheticEvent<NativeScrollEvent>) => {
          onScrollEndDrag?.(event);
          scrollViewProps?.onScrollEndDrag?.(event);
          follow(true);
        },
      }}
      onScroll={(event, offsetX, offsetY) => {
        onScroll?.(event as unknown as NativeSyntheticEvent<NativeScrollEvent>, offsetX, offsetY);
        follow();
      }}
    />
  );
  if (!stickyHeaderIndices) {
    return <Root ref={root}>{recycler}</Root>;
  }
  const renderPinned = (index: number) =>
    (overrideRowRenderer ?? rowRenderer)(
      layoutProvider.getLayoutTypeForIndex(index),
      dataProvider.getDataForIndex(index),
      index,
      rowState,
    );
  return (
    <Root ref={root}>
      <View style={[styles.whole, style as StyleProp<ViewStyle>]}>
        {recycler}
        <PinnedRow ref={pinnedRow} top={stickyHeaderTop} renderRow={renderPinned} />
      </View>
    </Root>
  );
}

const styles = StyleSheet.create({ whole: { flex: 1 } });
