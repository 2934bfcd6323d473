// A long list that reuses the views of rows that have scrolled out of sight.
//
// - `dataProvider` contains the rows. Replace it, never modify it. A row renders again if `rowHasChanged`
//   returns true for it. If most rows have changed, the list calls `onEndReached` again.
// - `layoutProvider` returns the type and the size of each row. With `forceNonDeterministicRendering` the
//   sizes are estimates, and rows are measured after they have rendered.
// - `extendedState` contains everything else that `rowRenderer` reads. All rows render again when one of its
//   fields changes.
// - State inside a row stays when the row's view is reused for another item. Store it by the item's id, or
//   outside the row.
// - A new `layoutProvider` scrolls the first visible row to the top. If you create one for each page of data,
//   set its `shouldRefreshWithAnchoring` to false, or the list jumps.
// - If you know the list's size, pass it as `layoutSize`, so that the first render already shows rows.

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
import { NEAR_END } from '../../listEnd';
import { HORIZONTAL_ROW } from '../horizontalRow';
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
  /** For animations that follow the scroll offset. */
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
  /** Whether to lay the rows out again when the list's size changes. */
  canChangeSize?: boolean;
  forceNonDeterministicRendering?: boolean;
  initialRenderIndex?: number;
  /** How far outside the visible part rows are rendered, in points. */
  renderAheadOffset?: number;
  /** Padding before the first row and after the last, in points. */
  spaceBefore?: number;
  spaceAfter?: number;
  onScroll?: (event: NativeSyntheticEvent<NativeScrollEvent>, offsetX: number, offsetY: number) => void;
  /**
   * Called once when the end is reached. Called again when rows are added or replaced, and when the viewer
   * scrolls back to the end or drags the list there.
   */
  onEndReached?: () => void;
  /** Distance from the end for `onEndReached`, as a share of the visible length. */
  onEndReachedThreshold?: number;
  onVisibleIndicesChanged?: (all: number[], now: number[], notNow: number[]) => void;
  /** Animates rows to their new positions when others are added or removed. Needs stable ids. */
  optimizeForInsertDeleteAnimations?: boolean;
  /** Replaces the animation of `optimizeForInsertDeleteAnimations`. */
  itemAnimator?: BaseItemAnimator;
  /** Indexes of the rows that stay at the top until the next one replaces them, in ascending order. */
  stickyHeaderIndices?: number[];
  /** Distance in points from the list's top edge at which sticky rows stay. */
  stickyHeaderTop?: number;
  /** Renders the sticky copy of a row, if it differs from the row itself. */
  overrideRowRenderer?: RowRenderer<Row>;
  /** More props for the scroll view. */
  scrollViewProps?: Omit<ScrollViewProps, 'onScroll'>;
  ref?: Ref<RecyclerListHandle>;
}

type List = RecyclerListView<RecyclerListViewProps, never>;

/**
 * The instance of this class gets the methods of `RecyclerListHandle`, and is what a ref to the list
 * contains. `Animated.createAnimatedComponent` needs a component instance there, and throws on a plain
 * object.
 */
class Root extends Component<{ children: ReactNode }> {
  override render() {
    return this.props.children;
  }
}

/**
 * Returns a layout provider for the library, and a function that must be called with the list's size across
 * the scroll direction. A new size creates a new provider, because measured rows keep their width as long as
 * the provider is the same. The library also modifies the provider, so it never gets the caller's own.
 */
function useOwnProvider(
  provider: BaseLayoutProvider,
  hasRows: boolean,
): [BaseLayoutProvider, (across: number) => void] {
  const measured = useRef<number>(undefined);
  const [changes, setChanges] = useState(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each new size needs a new provider
  const own = useMemo(() => Object.create(provider) as BaseLayoutProvider, [provider, changes]);
  // The library throws if there is no row to scroll to.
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
  onEndReachedThreshold = NEAR_END,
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
  const rendered = useRef({ rows: dataProvider, version: 0 });
  const hasRows = rendered.current.rows.getSize() > 0 && dataProvider.getSize() > 0;
  const [layoutProvider, measure] = useOwnProvider(rest.layoutProvider, hasRows);
  const root = useRef<Root>(null);
  const list = useRef<List>(null);
  const pinnedRow = useRef<PinnedRowHandle>(null);
  const [isNewEnd] = useState(createEndDetector);
  const [animator] = useState(() => new RowAnimator());
  const rowState = useStableRecord(extendedState);

  animator.beginRender(dataProvider);
  useLayoutEffect(() => {
    const { rows, version } = rendered.current;
    rendered.current = { rows: dataProvider, version: hasNewEnd(rows, dataProvider) ? version + 1 : version };
    animator.endRender();
  });

  useImperativeHandle(ref, () => {
    const handle: RecyclerListHandle = {
      scrollToIndex: (index, animated) => {
        // The row may have been removed since the caller looked it up.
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

  const handlePosition = (wasDragged = false) => {
    if (!list.current) {
      return;
    }
    const offset = list.current.getCurrentScrollOffset();
    if (stickyHeaderIndices) {
      const getRowLayout = (index: number) => list.current?.getLayout(index);
      pinnedRow.current?.show(
        findPinned(stickyHeaderIndices, getRowLayout, offset - spaceBefore, stickyHeaderTop),
      );
    }
    if (onEndReached) {
      const content = list.current.getContentDimension();
      const size = list.current.getRenderedSize();
      const state = {
        rows: dataProvider.getSize(),
        version: rendered.current.version,
        length: spaceBefore + (isHorizontal ? content.width : content.height) + spaceAfter,
        visible: isHorizontal ? size.width : size.height,
        offset,
      };
      if (isNewEnd(state, onEndReachedThreshold, wasDragged)) {
        onEndReached();
      }
    }
  };
  useEffect(() => handlePosition());

  // The library ignores the padding, so the first visible rows count as invisible: render them ahead.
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
      // The library reads this prop only at the first render. `onLayout` sets the final value.
      renderAheadOffset={rest.layoutSize && !rest.initialRenderIndex ? 0 : ahead}
      itemAnimator={itemAnimator ?? (optimizeForInsertDeleteAnimations ? animator : undefined)}
      renderItemContainer={renderRowFrame as RecyclerListViewProps['renderItemContainer']}
      suppressBoundedSizeException
      scrollViewProps={{
        ...(isHorizontal && HORIZONTAL_ROW),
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
          handlePosition();
        },
        onContentSizeChange: (width: number, height: number) => {
          onContentSizeChange?.(width, height);
          scrollViewProps?.onContentSizeChange?.(width, height);
          handlePosition();
        },
        onScrollEndDrag: (event: NativeSyntheticEvent<NativeScrollEvent>) => {
          onScrollEndDrag?.(event);
          scrollViewProps?.onScrollEndDrag?.(event);
          handlePosition(true);
        },
      }}
      onScroll={(event, offsetX, offsetY) => {
        onScroll?.(event as unknown as NativeSyntheticEvent<NativeScrollEvent>, offsetX, offsetY);
        handlePosition();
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
