/*
 * Shows the whole review page as one virtualised list: the review, the tab bar, then the comments,
 * likes or a notice of the current tab. The data hook supplies a flat array of tagged items, and
 * `renderItem` picks a component by tag. Row events travel back through callbacks of constant
 * identity that look up the newest props when they are called. Scroll events drive the top bar,
 * the host's scroll reports and the condition for loading further pages. Row indexes from the data
 * hook count from the first row after the header items, so they are shifted before they are used
 * on the list.
 */
import { useMemo, useRef, useState } from 'react';
import { type FlatList, type ListRenderItem, View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import { useLatestRef } from 'src/Common/useLatestRef';
import { calcPaddingHorizontal } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import CommentListContentItem, {
  type ReplyRequest,
  type RowAppearance,
} from 'src/Core/CommentList/CommentListContentItem';
import CommentListFoldItem from 'src/Core/CommentList/CommentListFoldItem';
import { isContentRow, rowKey } from 'src/Core/CommentList/rows';
import { type CommentListItem, CommentListItemType } from 'src/Core/CommentList/types';
import { useScrollToTarget } from 'src/Core/CommentList/useScrollToTarget';
import LoadMoreFooterView from 'src/Core/Components/LoadMoreFooterView';
import PagedFlatList from 'src/Core/Components/PagedFlatList';
import StatusView from 'src/Core/Components/StatusView';
import { ModuleName } from 'src/Core/Constant';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { useTopBarBackgroundEvent } from 'src/Core/hooks/useTopBarBackgroundEvent';
import { openProfile } from 'src/Core/utils/openProfile';
import { sendScrollEventUnlessPulled } from 'src/Core/utils/sendScrollEvent';
import { COMMENTS_TAB } from '../hooks/useReviewCommentList';
import type { PageItem, ReviewDetailData } from '../hooks/useReviewDetailData';
import sheet from '../styles';
import ReviewDetailContent from './ReviewDetailContent';
import ReviewDetailLike from './ReviewDetailLike';
import ReviewDetailTabBar from './ReviewDetailTabBar';

interface ReviewDetailListProps {
  /**
   * Items, paging state and setters of the page. The list holds no comments or likes of its own.
   */
  data: ReviewDetailData;
  /** Height in points that the top bar covers. `bottomInset` is the same for the bottom bar. */
  topInset: number;
  bottomInset: number;
  /**
   * Receives the request that a content row creates when it is pressed.
   */
  onReply: (request: ReplyRequest) => void;
  onDelete: () => void;
  onReportAccuse: () => void;
}

/** Number of items before the rows of a tab: the review and the tabs. */
const HEADER_ITEMS = 2;
/**
 * Shared by all comment rows. A constant object outside the component keeps this prop equal
 * between renders.
 */
const ROW_APPEARANCE: RowAppearance = { fontSize: 15, lineHeight: 22, textGap: 6, isInTrackList: false };
/** Additional side padding of comment rows, in points. */
const ROW_INSET = 4;

/**
 * Comments use the key of their row, and likes use the user's `vid`. A like without one falls back
 * to its position, such as `Like_at_5`. Other items use their type as the key, so each of those
 * types may occur only once in the data.
 */
function keyOf(item: PageItem, index: number): string {
  if (item.itemType === 'Comment') {
    return rowKey(item.item);
  }
  return item.itemType === 'Like' ? `Like_${item.item.vid ?? `at_${index}`}` : item.itemType;
}

/** Callbacks that stay the same, for memoised rows. */
function useRowActions(props: ReviewDetailListProps) {
  // The ref is what lets the memo below have no dependencies: the callbacks read `latest.current`
  // at the time of the call, so they don't act on props from an old render.
  const latest = useLatestRef(props);
  return useMemo(
    () => ({
      reply: (request: ReplyRequest) => latest.current.onReply(request),
      remove: () => latest.current.onDelete(),
      report: () => latest.current.onReportAccuse(),
      // Handles a press on a fold row. Replies that are already loaded only need to be unfolded,
      // while `CommentFoldMore` also requests more of them from the server.
      unfold({ type, reviewId, localId, parentCommentId, maxIdx }: CommentListItem) {
        const { data } = latest.current;
        // Both ids are needed before anything changes, so an incomplete row neither unfolds nor
        // loads.
        if (!reviewId || !localId) {
          console.error('no reviewId to detail');
          return;
        }
        // Runs for each fold type, so that newly fetched replies don't arrive under a parent that
        // is still folded. The updater form keeps ids added by other presses before the next
        // render.
        if (parentCommentId) {
          data.setUnfoldReviewIds((ids) => [...ids, parentCommentId]);
        }
        // `maxIdx` tells the server from where to continue with the replies.
        if (type === CommentListItemType.CommentFoldMore) {
          data.loadMoreSubCommentList(localId, maxIdx);
        }
      },
    }),
    [],
  );
}

export default function ReviewDetailList(props: ReviewDetailListProps) {
  const { data, topInset, bottomInset } = props;
  // Position among the rows of the tab, without the header items; a negative value means there is
  // no target.
  const { targetIndex } = data;
  const styles = useEStyleSheetFix(sheet);
  const { vid, rnAppId, width, darkMode, rnDebug } = useNativeProps();
  const list = useRef<FlatList<PageItem>>(null);
  // True while the list is below its top position. It gates both paging and the footer, and turns
  // false again when the user returns to the top.
  const [hasScrolled, setHasScrolled] = useState(false);
  const [externalData, onScrollOffset] = useTopBarBackgroundEvent(rnAppId, ModuleName.reviewDetail, 0);
  const actions = useRowActions(props);
  const sideInset = calcPaddingHorizontal(width);
  // A list may report its end right after layout if the rows don't fill the screen. Requiring a
  // scroll first prevents that report from loading a page nobody asked for.
  const loadMore = () => hasScrolled && data.hasMore && data.loadMoreCommentList();

  // Scrolls the row before the target to just below the bar.
  const targetScrolling = useScrollToTarget(targetIndex, {
    // Example: target 3 is list item 5, so the list scrolls to item 4. For target 0 this gives
    // item 1, the tab bar. `viewOffset` keeps the row out from under the top bar.
    toRow: (index) =>
      list.current?.scrollToIndex({ index: index + HEADER_ITEMS - 1, viewOffset: topInset, animated: true }),
    toOffset: (offset) => list.current?.scrollToOffset({ offset, animated: false }),
  });

  // Rows are either content (a comment or reply) or a fold control. Both get the same side inset,
  // so that they line up.
  const renderRow = (row: CommentListItem, isTarget: boolean) =>
    isContentRow(row) ? (
      <CommentListContentItem
        flattenReview={row}
        appearance={ROW_APPEARANCE}
        width={width}
        insetHorizontal={sideInset + ROW_INSET}
        curVid={vid}
        rnAppId={rnAppId}
        darkMode={darkMode}
        targetId={isTarget ? row.comment?.commentId : ''}
        onClickAvatar={openProfile}
        onClickContent={actions.reply}
        rnDebug={rnDebug}
      />
    ) : (
      <CommentListFoldItem
        flattenReview={row}
        sideInset={sideInset + ROW_INSET}
        isRuled
        darkMode={darkMode}
        onPress={actions.unfold}
      />
    );

  const renderItem: ListRenderItem<PageItem> = ({ item, index }) => {
    // The sign check matters: without it, a target of -1 plus two header items would match index
    // 1, and -2 would match index 0.
    const isTarget = targetIndex >= 0 && index === targetIndex + HEADER_ITEMS;
    switch (item.itemType) {
      case 'Body':
        return (
          <ReviewDetailContent
            review={item.reviewDetail?.review}
            width={width}
            selfVid={vid}
            source={item.source}
            darkMode={darkMode}
            onDelete={actions.remove}
            onReportAccuse={actions.report}
          />
        );
      case 'TabBar':
        return (
          <ReviewDetailTabBar
            tabBarData={data.tabBarData}
            onTabChange={data.setCurrentTab}
            style={styles.tabBar}
          />
        );
      case 'Comment':
        return renderRow(item.item, isTarget);
      // Rows other than the target get 0, which the like row treats as no highlight.
      case 'Like':
        return (
          <ReviewDetailLike user={item.item} targetVid={isTarget ? item.item.vid : 0} darkMode={darkMode} />
        );
      // Stands in for the rows of a tab. With status `idle` there is nothing to load and the
      // item's own text is shown; any other status goes to the status view, whose retry reloads
      // the comments.
      case 'Empty':
        return (
          <View style={styles.emptyTab}>
            {item.status === 'idle' ? (
              <LKText style={styles.noticeText}>{item.text}</LKText>
            ) : (
              <StatusView isInline status={item.status} onRetry={data.reloadComments} />
            )}
          </View>
        );
    }
  };

  // The insets are content padding, not margins, so rows can scroll beneath the bars.
  // `targetScrolling` is spread last, so its handlers win over props of the same name above it.
  return (
    <PagedFlatList
      ref={list}
      style={styles.page}
      contentContainerStyle={{ paddingTop: topInset, paddingBottom: bottomInset }}
      data={data.pageData}
      keyExtractor={keyOf}
      renderItem={renderItem}
      initialNumToRender={20}
      windowSize={7}
      removeClippedSubviews
      showsVerticalScrollIndicator={false}
      externalData={externalData}
      ListFooterComponent={
        data.hasMore && hasScrolled && data.currentTab === COMMENTS_TAB ? LoadMoreFooterView : null
      }
      onEndReached={loadMore}
      onScroll={(event) => {
        const { y } = event.nativeEvent.contentOffset;
        // Runs for each scroll event, but React skips the update while the boolean stays the same.
        // A negative offset, as when the list is pulled down, counts as not scrolled.
        setHasScrolled(y > 0);
        onScrollOffset(y);
        sendScrollEventUnlessPulled(rnAppId, ModuleName.reviewDetail, event);
      }}
      {...targetScrolling}
    />
  );
}
