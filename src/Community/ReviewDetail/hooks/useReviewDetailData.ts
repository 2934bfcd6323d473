/*
 * Loads one review and turns it, its comments and its likes into a flat list of page items, with
 * the flags for loading, failure and deletion. `syncData` asks the server for the review, and the
 * local id in the answer selects the record to read from the host's store, so the review on the
 * page comes from that store and not from the answer itself. The comments are built into a tree
 * and then flattened into rows. The current tab decides whether these rows or the likes follow the
 * body and the tab bar.
 */
import { useMemo, useState } from 'react';
import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import type { HostProps } from 'src/Common/hostProps';
import type { Id } from 'src/Common/hostRecords';
import { useNativeModel } from 'src/Common/NativeModelManager';
import type { Comment, Review, User } from 'src/Common/NativeModelManager/records';
import { useHostEvent } from 'src/Common/useHostEvent';
import { useLatestRef } from 'src/Common/useLatestRef';
import type { CommentListItem } from 'src/Core/CommentList/types';
import { DataLoadingState, useNetworkData } from 'src/Core/hooks/useNetworkData';
import { sameId } from 'src/Core/utils/ids';
import { fetchReviewDetail } from '../api';
import { buildCommentTree, countComments, flattenCommentTree, topLevelIdOf } from '../commentTree';
import { COMMENTS_TAB, useReviewCommentList } from './useReviewCommentList';
import { useReviewLikeList } from './useReviewLikeList';

export interface ReviewDetailProps extends HostProps {
  reviewId?: string;
  /**
   * Key of the review in the host's store. With it a stored review can be shown before the server
   * has answered. Otherwise the key is known only from the answer.
   */
  localId?: Id;
  /** An `IReviewDetailSource`. */
  source?: string;
  /** Server id of the comment to scroll to. `targetParentCommentId` is its parent's. */
  targetCommentId?: string;
  targetParentCommentId?: string;
  /** Id of the user to scroll to in the likes. */
  targetVid?: Id;
}

export type PageItem =
  | { itemType: 'Body'; reviewDetail?: Review | null; source?: string }
  | { itemType: 'TabBar' }
  | { itemType: 'Comment'; item: CommentListItem }
  | { itemType: 'Like'; item: User }
  /** Replaces the rows if there are none. */
  | { itemType: 'Empty'; text: string; status: LoadingStatus };

/**
 * Must differ from `COMMENTS_TAB`, because the rows, the active tab and the target are all chosen
 * by comparing with these two values.
 */
const LIKES_TAB = 1;
/** Part of the error message if the review has been deleted on the server. */
const DELETED_CODE = '-2031';

/** A review with its comments and likes, as items of the page. `syncData` starts loading. */
export function useReviewDetailData(
  props: Omit<ReviewDetailProps, 'vid' | 'rnAppId'> & { vid: Id; rnAppId: Id },
) {
  const { vid, rnAppId, reviewId, source, targetCommentId, targetParentCommentId } = props;
  const givenLocalId = String(props.localId ?? '');
  // An absent or non-numeric id becomes 0, which means that there is no user to scroll to. An id
  // of '42' becomes 42 and makes the page open on the likes.
  const targetVid = Number(props.targetVid) || 0;
  const [localReviewId, setLocalReviewId] = useState(givenLocalId);
  const [currentTab, setCurrentTab] = useState(targetVid > 0 ? LIKES_TAB : COMMENTS_TAB);
  const [isRemoteDelete, setIsRemoteDelete] = useState(false);
  /** True if the server has no such review. The host's store may still have it. */
  const [isRemoteEmpty, setIsRemoteEmpty] = useState(false);
  // Only ever set to true, so the review stays deleted for as long as the page is mounted.
  const [isRemoved, setIsRemoved] = useState(false);
  const [unfoldReviewIds, setUnfoldReviewIds] = useState<string[]>([]);

  const [reviewDetail, readsReview, setReviewExtra] = useNativeModel('review', localReviewId);
  // `unfoldParent` is a hoisted function, so it can be passed before its declaration. It must not
  // be called during this call, because it reads `latest`, a constant that is only initialised
  // further down.
  const comments = useReviewCommentList(
    rnAppId,
    reviewId,
    setReviewExtra,
    setCurrentTab,
    targetCommentId,
    targetParentCommentId,
    unfoldParent,
  );
  const { commentList, fetchedReplies, targetComment, targetSubComment } = comments;
  const [viewer] = useNativeModel('user', vid ? String(vid) : '');
  const { likes, isLike, likesCount = 0 } = reviewDetail?.reviewLike ?? {};
  const { likeList } = useReviewLikeList(likes, Boolean(isLike), viewer);

  const [syncData, loadState] = useNetworkData(async () => {
    if (!reviewId) {
      setIsRemoteEmpty(true);
      return false;
    }
    // Not awaited, so the request for the review does not wait for the comment ids.
    comments.loadCommentIdList();
    try {
      const answer = await fetchReviewDetail(reviewId);
      // Both parts are required. An answer with a review but no local id could not be looked up in
      // the store, so it is treated like an answer without a review.
      if (answer?.review && answer._localId) {
        setLocalReviewId(answer._localId);
        // Takes the id from the answer, because `localReviewId` in this closure still has the
        // value from before `setLocalReviewId`.
        comments.fetchCommentList(answer._localId);
      } else {
        setIsRemoteEmpty(true);
        console.error('[ReviewDetail] fetchReviewDetail malformed data');
      }
    } catch (error) {
      // A deleted review is recognised only by the text of the message. It does not count as a
      // failed load: the flag is set and the function returns true. Other errors are thrown again
      // so that `useNetworkData` learns of them, but the comments are requested first if the
      // caller gave a local id.
      if (!String((error as Error | undefined)?.message ?? error).includes(DELETED_CODE)) {
        if (givenLocalId) {
          comments.fetchCommentList(givenLocalId);
        }
        throw error;
      }
      setIsRemoteDelete(true);
    }
    return true;
  });

  const [isDataReady, setIsDataReady] = useState(false);
  // Becomes true once and never goes back, so a later reload does not replace the page with the
  // loading view. The state is set during rendering, which React permits as long as a condition
  // ends the repetition. Here `!isDataReady` does that.
  if (!isDataReady && !readsReview && (reviewDetail || loadState === DataLoadingState.Finished)) {
    setIsDataReady(true);
  }
  // While the store is still being read, a failed request counts as loading, because a stored
  // review may yet fill the page.
  const hasFailed = loadState === DataLoadingState.Failed && !readsReview;

  // The host may remove a deleted review from its store instead of setting `isDel`.
  useHostEvent('NativeModelUpdate', ({ type, action, localId }) => {
    if (type === 'review' && action === 'delete' && localId?.some((id) => sameId(id, localReviewId))) {
      setIsRemoved(true);
    }
  });

  // Until the store has delivered the review, an object with just its two ids takes its place, so
  // the tree can be built from comments that arrive earlier.
  const tree = useMemo(
    () =>
      buildCommentTree({
        review: reviewDetail ?? { reviewId, _localId: localReviewId },
        commentList,
        fetchedReplies,
        targetComment,
        targetSubComment,
      }),
    [reviewDetail, reviewId, localReviewId, commentList, fetchedReplies, targetComment, targetSubComment],
  );
  const [rows, commentIndex] = useMemo(
    () =>
      flattenCommentTree(tree, {
        reviewId,
        localReviewId,
        unfoldReviewIds,
        targetCommentId,
        targetComment,
        targetSubComment,
      }),
    [tree, reviewId, localReviewId, unfoldReviewIds, targetCommentId, targetComment, targetSubComment],
  );
  // `unfoldParent` may be called from an older render. Through the ref it still sees the current
  // tree and targets.
  const latest = useLatestRef({ tree, targetComment, targetSubComment });

  /** Unfolds the replies of the answered comment, so that the new reply is visible. */
  function unfoldParent({ localToCommentId }: Comment): void {
    const now = latest.current;
    // A reply to the target reply belongs under the target comment, whose id is taken directly.
    // For other replies the tree is searched for the top-level comment. If neither gives an id,
    // nothing is unfolded.
    const answersTarget = sameId(localToCommentId, now.targetSubComment?._localId);
    const parentId = answersTarget ? now.targetComment?._localId : topLevelIdOf(now.tree, localToCommentId);
    if (parentId) {
      setUnfoldReviewIds((ids) => [...ids, parentId]);
    }
  }

  const likerIndex = useMemo(() => {
    if (targetVid && likeList.length === 0) {
      console.log('targetUserIndex error');
    }
    return likeList.findIndex((user) => sameId(user.vid, targetVid));
  }, [likeList, targetVid]);
  // The index is only valid in the target's own tab.
  const targetTab = targetVid ? LIKES_TAB : COMMENTS_TAB;
  // The index of a liker counts within the likes alone. In `pageData` the body and the tab bar
  // come first, so liker 3 is item 5 there. It is -1 if the user is not among the likes.
  const targetIndex = currentTab !== targetTab ? -1 : targetVid ? likerIndex : commentIndex;

  const commentsCount = countComments(tree, reviewDetail);
  const tabBarData = useMemo(
    () => [
      { name: '评论', value: commentsCount, active: currentTab === COMMENTS_TAB },
      { name: '赞', value: likesCount, active: currentTab === LIKES_TAB },
    ],
    [commentsCount, likesCount, currentTab],
  );

  // The load does not call `fetchCommentList` if the server has no review, so the status of the
  // first page is replaced by 'idle' in that case.
  const commentsStatus = isRemoteEmpty ? 'idle' : comments.firstPageStatus;
  const pageData = useMemo(() => {
    const [items, empty]: [PageItem[], PageItem] =
      currentTab === COMMENTS_TAB
        ? [
            rows.map((item) => ({ itemType: 'Comment', item })),
            { itemType: 'Empty', text: '暂无评论', status: commentsStatus },
          ]
        : [
            likeList.map((item) => ({ itemType: 'Like', item })),
            { itemType: 'Empty', text: '暂无点赞', status: 'idle' },
          ];
    // These two items are present in both tabs and even without a review, so the rows start at
    // index 2.
    const head: PageItem[] = [{ itemType: 'Body', reviewDetail, source }, { itemType: 'TabBar' }];
    return head.concat(items.length > 0 ? items : empty);
  }, [reviewDetail, source, currentTab, rows, likeList, commentsStatus]);

  return {
    pageData,
    isRemoteEmpty,
    isRemoteDelete,
    /** True if the review has been deleted on this phone. */
    isDeleted: isRemoved || Boolean(reviewDetail?.isDel),
    reviewDetail,
    emptyViewState: (isDataReady ? 'idle' : hasFailed ? 'fail' : 'loading') as LoadingStatus,
    currentTab,
    setCurrentTab,
    tabBarData,
    likesCount,
    syncData,
    // Uses the local id of the latest render, which is the one from the answer once the load has
    // succeeded.
    reloadComments: () => comments.fetchCommentList(localReviewId),
    loadMoreCommentList: comments.loadMoreCommentList,
    loadingMore: comments.loadingMore,
    hasMore: comments.hasMore,
    unfoldReviewIds,
    setUnfoldReviewIds,
    loadMoreSubCommentList: comments.loadMoreSubCommentList,
    targetIndex,
  };
}

export type ReviewDetailData = ReturnType<typeof useReviewDetailData>;
