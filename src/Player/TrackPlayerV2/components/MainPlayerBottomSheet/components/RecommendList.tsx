/*
 * Lists recommendations as rows of cards in a recycling list, where one list entry is a whole row.
 * The rows come from `useRelatedRecommendTemplate`, pass through the data provider and are split
 * into cards by `renderRow`. Layout, scrolling and changes of visibility trigger a check of the
 * log scope, and the wrappers around the cards pass what was seen to `reports`. Taps go to the
 * same object.
 */
import { useCallback, useEffect, useMemo, useRef } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet, View } from 'react-native';
import { type Dimension, LayoutProvider } from 'recyclerlistview';
import EmptyView from 'src/Common/components/EmptyView/EmptyView';
import LKRecyclerListView, { type RecyclerListHandle } from 'src/Common/components/LKRecyclerListView';
import LogReportWrapper, { onThrottleScroll } from 'src/Common/components/LogReportWrapper';
import type { AlbumInfo, TrackInfo } from 'src/Common/NativeModelManager/records';
import { calcPaddingHorizontal20 } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { ModalIndicatorHeight } from 'src/Core/Components/BottomModal';
import LoadMoreFooterView from 'src/Core/Components/LoadMoreFooterView';
import {
  MultiColumnsCardPadding,
  MultiColumnsSpacing,
} from 'src/Core/Components/MultiColumnsCardList/MultiColumnsConstants';
import {
  calcColumns,
  calcColumnWidth,
  fillDataWithPlaceholder,
  isPlaceholderData,
} from 'src/Core/Components/MultiColumnsCardList/MultiColumnsHelper';
import { ModuleName } from 'src/Core/Constant';
import { useDimensionInfo, useRNAppId } from 'src/Core/context/NativePropsContext';
import { useDataProvider } from 'src/Core/hooks/useDataProvider';
import TopicCard from 'src/Core/TopicCard';
import { sameId } from 'src/Core/utils/ids';
import { sendScrollEventUnlessPulled } from 'src/Core/utils/sendScrollEvent';
import type { RelatedItem } from '../../../api';
import { LOADING, useRelatedRecommendTemplate } from '../../../hooks/useRelatedRecommendTemplate';
import PlayerRetry from '../../PlayerRetry';
import { CommentFooterHeight } from './PlayerBottomModal';
import RecommendAlbumCard from './RecommendAlbumCard';
import { idOf, isTopic, type ShownCard, useRecommendReports } from './useRecommendReports';

/**
 * The wrappers around the cards and the `onThrottleScroll` calls must use the same scope, as it is
 * what links them.
 */
export const RecommendListItemLogScope = 'RecommendList_Item';

/** Milliseconds after which the pager has reached the page that was tapped in the switch. */
const SLIDE_TIME = 600;
const ABOVE_FIRST_ROW = 20;
/**
 * Added to the bottom inset: an inset of 34 gives 66 points below the last row.
 */
const BELOW_LAST_ROW = 32;
/** Estimated height in points of a card without its cover, used until the card has been measured. */
const HEIGHT_WITHOUT_COVER = 138;

export interface RecommendListProps {
  albumInfo: AlbumInfo;
  /**
   * This and `playlistId` are used only for the reports, not for choosing the recommendations.
   */
  trackInfo?: TrackInfo | null;
  playlistId?: string;
  onScroll?(event: NativeSyntheticEvent<NativeScrollEvent>): void;
  /** True while the pager shows this page. */
  isVisible?: boolean;
}

/**
 * Compares the items by identity. A new array with the same item objects counts as unchanged,
 * while a copied item counts as changed.
 */
const hasRowChanged = (one: RelatedItem[], other: RelatedItem[]) =>
  one.length !== other.length || one.some((item, place) => item !== other[place]);

export default function RecommendList({ isVisible = true, ...props }: RecommendListProps) {
  const { albumInfo, onScroll } = props;
  const rnAppId = useRNAppId();
  const window = useDimensionInfo();
  const { width, height, insetTop, insetBottom, statusBarHeight, navigationBarHeight } = window;
  const recommendations = useRelatedRecommendTemplate(albumInfo.albumId ?? '', 'fupingv2', true);
  const { displayRecommendList, loadState, hasMore, loadingMore, loadMore } = recommendations;
  // `isVisible` was taken out of the props to give it a default, so it is put back here with that
  // default applied.
  const reports = useRecommendReports({ ...props, isVisible });

  // biome-ignore lint/correctness/useExhaustiveDependencies: another page changes what is visible
  useEffect(() => {
    // Checks at once and again when the slide is over, since the cards move on the screen until
    // then. The cleanup drops the second check if the visibility changes again or the list goes
    // away.
    onThrottleScroll(RecommendListItemLogScope);
    const timer = setTimeout(() => onThrottleScroll(RecommendListItemLogScope), SLIDE_TIME);
    return () => clearTimeout(timer);
  }, [isVisible]);

  const list = useRef<RecyclerListHandle>(null);
  // Starts with the first album, so mounting does not scroll. It is a ref because a change of it
  // has nothing to draw.
  const listedAlbumId = useRef(albumInfo.albumId);
  useEffect(() => {
    // `sameId` is used because an id can come as a string or a number. With `!==`, a change from
    // "1" to 1 would throw the listener back to the top.
    if (!sameId(albumInfo.albumId, listedAlbumId.current)) {
      listedAlbumId.current = albumInfo.albumId;
      list.current?.scrollToTop();
    }
  }, [albumInfo.albumId]);

  const columns = calcColumns(window);
  const padding = calcPaddingHorizontal20(width);
  const cardWidth = calcColumnWidth(window, padding);
  const dataProvider = useDataProvider(displayRecommendList, hasRowChanged);
  // The height is only an estimate: the cover's side, which is the card's width less its padding,
  // plus the texts and the gap below the row. A width of 170, a padding of 10 and a gap of 12
  // would give 170 + 138 - 20 + 12 = 300. The provider is memoised because a new one makes the
  // list lay out its rows again.
  const layoutProvider = useMemo(
    () =>
      new LayoutProvider(
        () => 'row',
        (_kind, size: Dimension) => {
          size.width = width;
          size.height = cardWidth + HEIGHT_WITHOUT_COVER - 2 * MultiColumnsCardPadding + MultiColumnsSpacing;
        },
      ),
    [width, cardWidth],
  );
  const logConfig = useMemo(
    () => ({ width, height, insetTop, insetBottom, intersectPercent: 0.5 }),
    [width, height, insetTop, insetBottom],
  );

  // Each scroll event has three receivers: the owner's handler, the log scope and the sender that
  // works with this page's `rnAppId`.
  const follow = useCallback(
    (event: NativeSyntheticEvent<NativeScrollEvent>) => {
      onScroll?.(event);
      onThrottleScroll(RecommendListItemLogScope);
      sendScrollEventUnlessPulled(rnAppId, ModuleName.trackPlayer, event);
    },
    [onScroll, rnAppId],
  );

  // Topics are sorted out first. Another item needs both its album and the album's extra record.
  // Otherwise the result is null, and `renderRow` then adds no wrapper, so nothing is reported as
  // seen for it.
  const renderCard = (shown: ShownCard) => {
    const { recommendItem: item, index } = shown;
    const { albumInfo: album, albumInfoExtra, trackInfo } = item;
    if (isTopic(item)) {
      return (
        <TopicCard
          item={item}
          cardIndex={index}
          cardWidth={cardWidth}
          recommendStyle
          style={styles.card}
          multiAlbumTextContainerStyle={styles.topicTexts}
          onClickCard={() => reports.reportClick(shown)}
        />
      );
    }
    return album && albumInfoExtra ? (
      <RecommendAlbumCard
        albumInfo={album}
        albumInfoExtra={albumInfoExtra}
        trackInfo={trackInfo}
        cardWidth={cardWidth}
        onItemClick={() => reports.reportClick(shown)}
      />
    ) : null;
  };

  const renderRow = (_kind: unknown, row: RelatedItem[], rowIndex: number) => (
    <View style={[styles.row, { paddingHorizontal: padding }]}>
      {fillDataWithPlaceholder(row, window).map((entry, place) => {
        // Position in the whole list, counted from 0. With three columns, place 1 of row 2 has
        // index 7.
        const index = rowIndex * columns + place;
        // An empty view as wide as a card holds the free place. Without it, `space-between` would
        // push the second of two cards in a three-column row to the right edge.
        if (isPlaceholderData(entry)) {
          // biome-ignore lint/suspicious/noArrayIndexKey: recycled rows reuse the view at each position
          return <View key={place} style={{ width: cardWidth, height: 1 }} />;
        }
        const shown = { recommendItem: entry as RelatedItem, index };
        const card = renderCard(shown);
        // The log key contains `isVisible`, so the same card has a different key once the page is
        // shown or hidden.
        return (
          card && (
            <LogReportWrapper
              // biome-ignore lint/suspicious/noArrayIndexKey: recycled rows reuse the view at each position
              key={place}
              logKey={`RelatedRecommend_${idOf(shown.recommendItem)}_${isVisible}`}
              logScope={RecommendListItemLogScope}
              logData={shown}
              logConfig={logConfig}
              handleExposureReport={reports.reportSeen}
            >
              {card}
            </LogReportWrapper>
          )
        );
      })}
    </View>
  );

  // An empty list that is still loading does not end up here but shows the list with its footer.
  // This return must stay below the hooks, because React needs them to run in the same order in
  // each render.
  if (displayRecommendList.length === 0 && loadState !== LOADING) {
    return recommendations.hasFailed ? (
      <PlayerRetry status="fail" onRetry={recommendations.retry} />
    ) : (
      <EmptyView config={{ title: '暂无数据' }} titleStyle={styles.emptyTitle} />
    );
  }
  // `forceNonDeterministicRendering` lets the rows take their real height in place of the
  // estimate. `extendedState` names the values that the rows use besides their own data, so that
  // they render again when one changes.
  return (
    <LKRecyclerListView<RelatedItem[]>
      ref={list}
      style={{
        flex: 1,
        minHeight:
          height - navigationBarHeight - statusBarHeight - ModalIndicatorHeight - CommentFooterHeight,
      }}
      layoutSize={{ width, height }}
      dataProvider={dataProvider}
      layoutProvider={layoutProvider}
      forceNonDeterministicRendering
      rowRenderer={renderRow}
      extendedState={{ logConfig, reports, cardWidth, isVisible }}
      renderFooter={() => (loadState === LOADING || hasMore ? <LoadMoreFooterView /> : null)}
      spaceBefore={ABOVE_FIRST_ROW}
      spaceAfter={insetBottom + BELOW_LAST_ROW}
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={16}
      onLayout={() => onThrottleScroll(RecommendListItemLogScope)}
      onScroll={follow}
      onEndReached={() => {
        // The end can be reached again while a page is still loading. The second condition keeps
        // that from asking for the next page twice.
        if (hasMore && !loadingMore) {
          loadMore();
        }
      }}
      onEndReachedThreshold={0.2}
    />
  );
}

/**
 * The space below a row is the same constant that the layout provider adds to its estimate.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', paddingBottom: MultiColumnsSpacing },
  card: { flexGrow: 1 },
  topicTexts: { backgroundColor: 'rgba(255, 255, 255, 0.15)' },
  emptyTitle: { color: 'rgba(230, 230, 230, 1)' },
});
