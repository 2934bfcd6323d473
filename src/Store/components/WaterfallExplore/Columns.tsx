// The two columns of the feed, each a list of its own. Only the host scrolls them, both together.

import { memo, type ReactElement, useDeferredValue, useMemo, useRef, useState } from 'react';
import {
  Animated,
  type FlatList,
  type LayoutChangeEvent,
  type ListRenderItemInfo,
  Platform,
  View,
  type ViewProps,
} from 'react-native';
import OVActivityIndicator from 'src/Common/components/NativeView/OVActivityIndicator';
import OVPullRefreshControl from 'src/Common/components/NativeView/OVPullRefreshControl';
import { nativeDriver } from 'src/Common/kit/device';
import { viewTag } from 'src/Common/kit/viewTag';
import type { User } from 'src/Common/NativeModelManager/records';
import { calcPaddingHorizontal20 } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import PagedFlatList from 'src/Core/Components/PagedFlatList';
import { useDimensionInfo, useRNAppId } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { createExposureRecheck } from 'src/Core/hooks/useExposureRecheck';
import type { ScrollEvent } from 'src/Core/utils/sendScrollEvent';
import { LEFT, RIGHT, type Side } from './distributeItems';
import type { ExploreFeed, FeedState } from './ExploreFeed';
import FeedCard, { type SharedCardProps } from './FeedCard';
import { parseExploreListData } from './feedData';
import { useBalancedColumns } from './hooks/useBalancedColumns';
import { useColumnReports } from './hooks/useColumnReports';
import { useDoubleLayerHeader } from './hooks/useDoubleLayerHeader';
import type { ExploreItem } from './interface';
import { cardWidthFor, feedStyles } from './styles';
import { WaterfallExploreLogScope } from './utils';

/** Number of cards at the top of each column that always stay mounted. */
const FIRST_CARDS = 12;
/** Height in points of a low card. The first render has only as many cards as fill the screen. */
const MIN_CARD_HEIGHT = 200;

/** Number of screen heights that stay mounted: the visible one, two above and two below. */
const WINDOW_SIZE = 5;

const recheckExposure = createExposureRecheck(WaterfallExploreLogScope);

/** The last row of each column. `distribution` changes when the items are distributed again. */
interface Spacer {
  /**
   * Taken from a counter, so it differs between any two distributions, also across columns.
   */
  distribution: number;
}

type Row = ExploreItem | Spacer;

/**
 * Lives outside the components and only grows, so a remounted column cannot reuse the key of an
 * earlier spacer.
 */
let distributions = 0;

/**
 * The spacer's list key stays the same for every distribution. The changing key sits on the view
 * inside the row.
 */
const keyOf = (row: Row) => ('distribution' in row ? 'spacer' : String(row.itemId));

/** A view that reports its height and its native tag. The host needs both. */
function MeasuredView({
  onHeight,
  ...props
}: ViewProps & { onHeight?: (height: number, tag: number) => void }) {
  const view = useRef<View>(null);
  // The tag is read at layout time, when the ref has been set. A missing height counts as 0.
  const onLayout = ({ nativeEvent }: LayoutChangeEvent) =>
    onHeight?.(nativeEvent.layout.height || 0, viewTag(view.current));
  // Without `collapsable={false}` Android may drop a view that only arranges its children, and
  // there would be no native view to take a tag from. The props after the spread win over the
  // caller's.
  return <View {...props} ref={view} collapsable={false} onLayout={onLayout} />;
}

/**
 * `Animated.event` with the native driver works only on an animated component. The cast brings
 * back the generic row type, which the wrapper loses.
 */
const AnimatedList = Animated.createAnimatedComponent(PagedFlatList) as unknown as typeof PagedFlatList;

interface ColumnProps {
  side: Side;
  items: ExploreItem[];
  users: User[];
  shared: SharedCardProps;
  /**
   * The height to give the spacer row. The height it is then laid out with goes back through
   * `onSpacerHeight`.
   */
  spacerHeight: number;
  /**
   * False only applies a style. The list stays mounted and keeps its rows.
   */
  visible: boolean;
  header?: ReactElement;
  refreshControl?: ReactElement<{ refreshing: boolean }>;
  reports: ReturnType<typeof useColumnReports>;
  onScroll: (event: ScrollEvent) => void;
  onContentHeight: (side: Side, height: number) => void;
  onSpacerHeight: (side: Side, height: number) => void;
}

/**
 * Renders the cards of one side with the spacer as the last row, and passes the measured heights
 * up. The page margin is padding on the outer side only, so the two columns mirror each other.
 */
function Column(props: ColumnProps) {
  const { side, items, users, shared, spacerHeight, reports, onSpacerHeight } = props;
  const styles = useEStyleSheetFix(feedStyles);
  const list = useRef<FlatList<Row>>(null);
  // The memo ties the number to the `items` array. Without it every render would give the spacer a
  // new key, and so remount and measure it again.
  const rows = useMemo<Row[]>(() => [...items, { distribution: ++distributions }], [items]);
  const isLeft = side === LEFT;
  const { width, height, insetTop, insetBottom } = shared.logConfig;
  // The second argument is the value for the first render; React then renders again with 12. With
  // a height of 844 and a top inset of 44, the first render has 800 / 200 = 4 cards.
  const firstCards = useDeferredValue(FIRST_CARDS, Math.ceil((height - insetTop) / MIN_CARD_HEIGHT));
  const padding = { paddingTop: insetTop, paddingBottom: insetBottom };
  const outerSide = calcPaddingHorizontal20(width);

  const renderRow = ({ item: row, index }: ListRenderItemInfo<Row>) =>
    'distribution' in row ? (
      // The key remounts the spacer with each distribution. It is then measured again, even at the same size.
      <MeasuredView
        key={row.distribution}
        style={{ height: spacerHeight }}
        onHeight={(height, tag) => {
          onSpacerHeight(side, height);
          reports.spacer(side, height, tag);
        }}
      />
    ) : (
      <View style={isLeft ? styles.leftCell : styles.rightCell}>
        <FeedCard item={row} cardIndex={index} users={users} shared={shared} />
      </View>
    );

  return (
    <View style={[styles.column, !props.visible && styles.hiddenColumn]}>
      <AnimatedList
        ref={list}
        testID={`ViewID_WaterfallExploreColumn${side}`}
        style={styles.list}
        contentContainerStyle={[padding, isLeft ? { paddingLeft: outerSide } : { paddingRight: outerSide }]}
        data={rows}
        keyExtractor={keyOf}
        renderItem={renderRow}
        initialNumToRender={firstCards}
        maxToRenderPerBatch={2}
        windowSize={WINDOW_SIZE}
        showsVerticalScrollIndicator={false}
        // An iPhone ignores a tap on the status bar if both columns answer it. The host moves the right one along.
        scrollsToTop={isLeft}
        ListHeaderComponent={props.header}
        ListFooterComponent={
          <MeasuredView
            style={[styles.footer, isLeft ? styles.leftFooter : styles.rightFooter]}
            onHeight={isLeft ? reports.footer : undefined}
          >
            <OVActivityIndicator style={styles.spinner} />
          </MeasuredView>
        }
        refreshControl={props.refreshControl}
        scrollEventThrottle={16}
        onScroll={props.onScroll}
        onEndReached={shared.feed.loadMore}
        onContentSizeChange={(_width, height) => {
          // The report needs the tag of the native scroll view as well as the height, while the
          // balancing needs the height alone.
          reports.contentSize(side, height, viewTag(list.current?.getNativeScrollRef() as View | null));
          props.onContentHeight(side, height);
        }}
      />
    </View>
  );
}

interface ColumnsProps {
  feed: ExploreFeed;
  state: FeedState;
  insetTop: number;
  /**
   * If false, the header hook gets `undefined` in place of the page's `subList`.
   */
  showsEntries: boolean;
  onScroll: (event: ScrollEvent) => void;
}

/**
 * Parses the page into items, has them dealt into two arrays with a spacer height for each, and
 * draws one `Column` per array. The heights that the columns measure return to
 * `useBalancedColumns`, which closes the loop.
 */
function Columns({ feed, state, insetTop, showsEntries, onScroll }: ColumnsProps) {
  const { data, refreshing, visible, exposed, forceOssLogReportCount } = state;
  const styles = useEStyleSheetFix(feedStyles);
  const { width, height, insetBottom } = useDimensionInfo();
  const reports = useColumnReports(useRNAppId());
  // Memoized on `data`, so a change of `refreshing` or `visible` leaves `items` and `users` the
  // same arrays.
  const [, items, users] = useMemo(() => parseExploreListData(data), [data]);
  const { dealt, spacers, onContentHeight, onSpacerHeight } = useBalancedColumns(items, visible);
  // The initializer runs once. The scroll mapping and the header must hold the same value object
  // for the whole life of the component.
  const [scrollOffsetY] = useState(() => new Animated.Value(0));
  const header = useDoubleLayerHeader(scrollOffsetY, showsEntries ? data?.subList : undefined);

  // Stays the same object while only other state changes, such as `refreshing`, so the cards do
  // not get a new `shared` prop for that.
  const shared = useMemo<SharedCardProps>(
    () => ({
      feed,
      exposed,
      forceOssLogReportCount,
      cardWidth: cardWidthFor(width),
      logConfig: { width, height, insetTop, insetBottom },
    }),
    [feed, exposed, forceOssLogReportCount, width, height, insetTop, insetBottom],
  );

  // Only the left list drives `scrollOffsetY`. Both lists scroll together, so one source is enough
  // for the header, and the right list calls the plain listener.
  const scrollHandlers = useMemo(() => {
    // Runs for scroll events of either column, so the consumers must accept the same offset twice.
    const listener = (event: ScrollEvent) => {
      onScroll(event);
      recheckExposure();
      reports.scrolled(event.nativeEvent.contentOffset.y);
    };
    const mapping = [{ nativeEvent: { contentOffset: { y: scrollOffsetY } } }];
    return {
      [LEFT]: Animated.event(mapping, { useNativeDriver: nativeDriver(), listener }),
      [RIGHT]: listener,
    };
  }, [onScroll, reports, scrollOffsetY]);

  // All refresh controls share these props, including `onRefresh`. The feed therefore has to
  // tolerate several calls for one refresh, which it does by ignoring calls while one is running.
  const pull = { refreshing, onRefresh: feed.onRefresh, insetTop: insetTop - 17, targetRefreshOffset: 64 };
  // Both lists move down for a refresh. Only the right one shows a spinner, at its inner edge.
  const controlOf = (side: Side) => (
    <OVPullRefreshControl
      {...pull}
      isWrapper={false}
      topOffset={26}
      {...(side === LEFT ? { style: styles.transparent } : { forceWidthValue: 0.1, bringToFront: true })}
    />
  );
  // Called as a function, not used as a component. As a component it would have a new identity on
  // each render, and both lists would be remounted and lose their scroll position.
  const column = (side: Side, columnHeader: ReactElement | undefined) => (
    <Column
      side={side}
      items={dealt[side]}
      users={users}
      shared={shared}
      spacerHeight={spacers[side]}
      visible={visible}
      header={columnHeader}
      refreshControl={Platform.OS === 'ios' ? controlOf(side) : undefined}
      reports={reports}
      onScroll={scrollHandlers[side]}
      onContentHeight={onContentHeight}
      onSpacerHeight={onSpacerHeight}
    />
  );

  // The touchable header layer comes last among the siblings, so it lies above both columns.
  return (
    <OVPullRefreshControl {...pull} isWrapper style={styles.page}>
      <View style={styles.columns} collapsable={false}>
        {column(LEFT, header.RenderDisplayHeaderLayer1)}
        {column(RIGHT, header.RenderDisplayHeaderLayer2)}
        {header.RenderTouchableHeaderLayer}
      </View>
    </OVPullRefreshControl>
  );
}

/**
 * `feed` is one long-lived object and `state` is replaced only when a field changes, so a parent's
 * render with the same props is skipped here.
 */
export default memo(Columns);
