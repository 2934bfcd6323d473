import { type RefObject, useCallback, useMemo, useRef, useState } from 'react';
import type { SectionList } from 'react-native';
import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import { useSendingModelEvent } from 'src/Common/NativeModelManager/plugins/SendingModelEvent';
import {
  SendingState,
  SendingType,
} from 'src/Common/NativeModelManager/plugins/SendingModelEvent/iSendingInterface';
import type { Review } from 'src/Common/NativeModelManager/records';
import { useHostEvent } from 'src/Common/useHostEvent';
import { useLatestRef } from 'src/Common/useLatestRef';
import commentUtil from 'src/Core/CommentList/commentUtil';
import { addLocalComment, useEntities } from 'src/Core/CommentList/entities';
import { ManageType } from 'src/Core/CommentList/ManagePanel';
import { type CommentListItem, CommentListItemType } from 'src/Core/CommentList/types';
import { useRNAppId } from 'src/Core/context/NativePropsContext';
import { DataLoadingState, useNetworkData } from 'src/Core/hooks/useNetworkData';
import { IReviewType } from 'src/Core/Interface/iCommunity';
import { logFailure } from 'src/Core/utils/async';
import { sameId } from 'src/Core/utils/ids';
import { type CommentOrder, SORT_KEYS } from '../commentOrder';
import { pollForNewReview } from '../pollForNewReview';
import { type CommentListInput, useCommentPages } from './useCommentPages';

/** Milliseconds until the server has applied a pin or unpin. */
const REFRESH_DELAY = 400;
/** Scroll offset in points for a new comment when there are only pinned comments above it. */
const BELOW_PINNED = 1000;

function isOnTrack({ review }: Review, trackId?: string): boolean {
  return sameId(review?.trackInfo?.trackId ?? (review as { trackId?: string } | undefined)?.trackId, trackId);
}

/**
 * The rows of a track's comment list and everything that changes them. Nothing is requested until `fetchData`
 * is called.
 */
export function useCommentListData(
  input: CommentListInput,
  list: RefObject<SectionList<CommentListItem> | null>,
  order: CommentOrder,
) {
  const { trackId } = input;
  const rnAppId = useRNAppId();
  const pages = useCommentPages(input, order, rnAppId);
  const { template, target, replyTotals } = pages;
  const [unfoldReviewIds, setUnfoldReviewIds] = useState<string[]>([]);
  const [debugSendingStatus, setDebugSendingStatus] = useState<Record<string, number | undefined> | null>(
    null,
  );

  const [reviews, isReadingLatest, setReviewExtra] = useEntities('review', template.reviews);
  const [hotReviews, isReadingHot] = useEntities('review', template.hotReviews);
  const [topReviews, isReadingPinned] = useEntities('review', template.topReviews);
  const [[targetEntity]] = useEntities('review', target ? [target.localId] : []);
  const [extraComments] = useEntities('comment', pages.replyIds);

  // The target comment is taken from the answer, because the entity loses it as soon as another answer
  // contains the review.
  const targetReview = useMemo(
    () =>
      targetEntity && isOnTrack(targetEntity, trackId)
        ? {
            ...targetEntity,
            reviewComment: { ...targetEntity.reviewComment, targetComment: target?.targetComment },
          }
        : undefined,
    [targetEntity, target, trackId],
  );
  const commentListData = useMemo(
    () => ({ ...template, reviews, hotReviews, topReviews }),
    [template, reviews, hotReviews, topReviews],
  );
  const [targetReviewExist, targetReviewIndex, targetCommentIndex, flattenReviews] = useMemo(
    () =>
      commentUtil.flattenCommentListData({
        data: commentListData,
        sortKeyOf: SORT_KEYS[order],
        backendFlatten: true,
        unfoldReviewIds,
        extraCommentsObj: { extraComments, totals: replyTotals },
        targetReview,
      }),
    [commentListData, order, unfoldReviewIds, extraComments, replyTotals, targetReview],
  );
  const isEmpty = flattenReviews.length === 0;
  const latest = useLatestRef({ pages, trackId, isEmpty });

  const scrollOffset = useRef(0);
  /** Local id of a comment that has been sent and may be missing in the list. */
  const sentReview = useRef<string>(undefined);

  const [fetchData, loadState] = useNetworkData(
    // biome-ignore lint/correctness/useExhaustiveDependencies: the list loads anew when `fetchData` changes
    useCallback(() => {
      setUnfoldReviewIds([]);
      sentReview.current = undefined;
      return latest.current.pages.load();
    }, [order]),
  );

  const [isDataReady, setIsDataReady] = useState(false);
  const isRead = !isReadingLatest && !isReadingHot && !isReadingPinned;
  const isSettled = isRead && (loadState === DataLoadingState.Finished || !isEmpty);
  if (!isDataReady && isSettled) {
    setIsDataReady(true);
  }
  // Not `isDataReady`, which stays true while the next track's comments load.
  const emptyViewState: LoadingStatus =
    loadState === DataLoadingState.Failed ? 'fail' : isEmpty && !isSettled ? 'loading' : 'idle';

  const loadMore = () => {
    const last = flattenReviews.findLast(({ type }) => type === CommentListItemType.Review);
    return pages.loadNextPage(last?.reviewDetail);
  };

  const scrollToTop = useCallback(() => {
    if (!latest.current.isEmpty) {
      list.current?.scrollToLocation({ sectionIndex: 0, itemIndex: 0 });
    }
  }, [list]);

  const handleManageReviewToTop = useCallback(
    (type: ManageType) => {
      if (type === ManageType.Pin) {
        scrollToTop();
      }
      // Not cancelled when the list closes, so that the next visit starts with the new order.
      setTimeout(() => {
        if (latest.current.trackId === trackId) {
          logFailure(latest.current.pages.refreshFirstPage(), 'refreshFirstPage err');
        }
      }, REFRESH_DELAY);
    },
    [scrollToTop, trackId],
  );

  const isListed = (localId: string) =>
    latest.current.pages.template.reviews?.some((id) => sameId(id, localId)) === true;

  const showNewReview = (localId: string) => {
    if ([...reviews, ...hotReviews].some(({ isDel }) => !isDel)) {
      scrollToTop();
    } else {
      list.current?.getScrollResponder()?.scrollTo({ y: BELOW_PINNED });
    }
    const isCurrent = pages.currentVisit();
    pollForNewReview(
      async () => Boolean((await pages.refreshFirstPage())?.reviews?.length),
      () => isCurrent() && !isListed(localId),
    );
  };

  /**
   * The poll may have ended before the server had the comment. A refresh takes the further pages away, so it waits
   * until a viewer who is reading them is back at the top.
   */
  const showSentReview = () => {
    const isReading = scrollOffset.current > 0 && latest.current.pages.pagedTo !== undefined;
    if (sentReview.current && !isReading) {
      if (!isListed(sentReview.current)) {
        logFailure(pages.refreshFirstPage(), 'refreshFirstPage err');
      }
      sentReview.current = undefined;
    }
  };

  const followScrolling = (offset: number) => {
    scrollOffset.current = offset;
    showSentReview();
  };

  const showNewReply = async (localId: string) => {
    const isCurrent = pages.currentVisit();
    const localReviewId = (await addLocalComment(localId, rnAppId, setReviewExtra))?.localReviewId;
    // Expands the review's replies, because the new one could be among the hidden ones.
    if (localReviewId && isCurrent()) {
      setUnfoldReviewIds((ids) => [...ids, localReviewId]);
    }
  };

  useSendingModelEvent();
  useHostEvent('SendStateChange', ({ _localId, type, state, reviewType, trackId: sentTo }) => {
    if (!_localId) {
      return;
    }
    setDebugSendingStatus((status) => ({ ...status, [_localId]: state }));
    if (!sameId(sentTo, trackId)) {
      return;
    }
    if (type === SendingType.Review && reviewType === IReviewType.TrackComment) {
      if (state === SendingState.Create) {
        showNewReview(_localId);
      } else if (state === SendingState.Success) {
        sentReview.current = _localId;
        showSentReview();
      }
    } else if (type === SendingType.Comment && state === SendingState.Create) {
      logFailure(showNewReply(_localId), 'selectObjects error');
    }
  });
  useHostEvent('NativeModelUpdate', ({ type, action, localId }) => {
    if (type === 'review' && action === 'delete' && sameId(localId?.[0], target?.localId)) {
      pages.clearTarget();
    }
  });

  return {
    fetchData,
    loadMore,
    hasMore: pages.hasMore,
    loadingMore: pages.loadingMore,
    flattenReviews,
    targetReviewIndex,
    targetCommentIndex,
    targetReviewExist,
    commentListData,
    targetReview,
    isDataReady,
    emptyViewIsEmpty: isEmpty,
    emptyViewState,
    showEmptyView: emptyViewState !== 'idle' || isEmpty,
    fetchReviewSubComments: pages.fetchReviewSubComments,
    unfoldReviewIds,
    setUnfoldReviewIds,
    debugSendingStatus,
    scrollToTop,
    followScrolling,
    handleManageReviewToTop,
  };
}
