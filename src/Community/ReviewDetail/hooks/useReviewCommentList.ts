/*
 * Manages the comments of one review as lists of local ids, while the comment records themselves
 * are read from the host's store. Stored ids can fill the list until the first page arrives; that
 * page then replaces them, and further pages are appended behind it. Replies are kept apart,
 * mapped to their parent. Comments that the viewer sends arrive through a host event and are added
 * to the review's extra data, which the next first page cleans up. Refs hold what asynchronous
 * code must read at once, without waiting for a render.
 */
import { useMemo, useRef, useState } from 'react';
import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import type { Id } from 'src/Common/hostRecords';
import LKStorage from 'src/Common/LKStorage';
import { type SetExtra, useNativeModelTools } from 'src/Common/NativeModelManager';
import {
  SendingState,
  SendingType,
} from 'src/Common/NativeModelManager/plugins/SendingModelEvent/iSendingInterface';
import type { Comment } from 'src/Common/NativeModelManager/records';
import { useHostEvent } from 'src/Common/useHostEvent';
import {
  addLocalComment,
  lastSortKeyOf,
  localIdsOf,
  readComments,
  useEntities,
} from 'src/Core/CommentList/entities';
import { useDebounced } from 'src/Core/hooks/useDebounced';
import { logFailure } from 'src/Core/utils/async';
import { union } from 'src/Core/utils/lists';
import { createPaging } from 'src/Core/utils/paging';
import { type CommentsAnswer, fetchComments, loadMoreComments, loadMoreSubComments } from '../api';

export const COMMENTS_TAB = 0;

/** Milliseconds that the footer's spinner stays after a page has loaded, until the new rows are visible. */
const FOOTER_DELAY = 300;

/**
 * The server's own flag wins, even if it is false. Without it, the page's comments decide: a page
 * with 20 comments suggests another one, an empty page ends the list.
 */
const hasFurtherPage = (answer: CommentsAnswer | null) =>
  Boolean(answer?.hasMore ?? localIdsOf(answer?.reviewComment?.comments).length);

/** The comments of a review: top-level comments, further replies, and comments that the viewer writes. */
export function useReviewCommentList(
  rnAppId: Id,
  reviewId: string | undefined,
  setReviewExtra: SetExtra,
  setCurrentTab: (tab: number) => void,
  targetCommentId?: string,
  targetParentCommentId?: string,
  onWritten?: (comment: Comment) => void,
) {
  // Separate for each review, so stored ids of one review don't show up in another.
  const storageKey = `/review/detail_${reviewId}`;
  const [commentIds, setCommentIds] = useState<string[]>([]);
  const [hasMore, setHasMore] = useState(true);
  // Used after further pages. The first page sets the value directly and cancels a delayed one.
  const setHasMoreLater = useDebounced(setHasMore, FOOTER_DELAY);
  const [loadingMore, setLoadingMore] = useState(false);
  const [firstPageStatus, setFirstPageStatus] = useState<LoadingStatus>('loading');
  /** The `commentId` of the parent, by the reply's local id. Contains the replies from further pages. */
  const [parentsOfReplies, setParentsOfReplies] = useState<ReadonlyMap<string, string>>(new Map());
  // Local ids of the comment and the reply that the page was opened for. They are looked up
  // separately, as they need not be among the loaded rows.
  const [targetIds, setTargetIds] = useState<{ comment?: string; reply?: string }>({});
  // The initialiser form creates the pager once and keeps it for the life of the component;
  // `paging` is never replaced.
  const [paging] = useState(() => createPaging(setLoadingMore));
  // Set once a first page has been shown. From then on stored ids may no longer replace the rows,
  // and a failed reload doesn't count as a failed page.
  const hasFirstPage = useRef(false);
  /** Rank of the last loaded comment, which may not be in `commentList` yet. */
  const lastRank = useRef<number>(undefined);
  /** Local ids of comments written or sent after the first page was requested. That page may lack them. */
  const writtenIds = useRef(new Set<string>());
  const { batchSyncNativeModel } = useNativeModelTools();

  const [commentList, readsComments] = useEntities('comment', commentIds);
  const [replies] = useEntities('comment', [...parentsOfReplies.keys()]);
  const [[targetComment]] = useEntities('comment', targetIds.comment ? [targetIds.comment] : []);
  const [[targetSubComment]] = useEntities('comment', targetIds.reply ? [targetIds.reply] : []);
  // Pairs each reply with its parent's id, and keeps the array's identity until the replies or the
  // map change.
  const fetchedReplies = useMemo(
    () =>
      replies.map((comment) => ({
        comment,
        parentCommentId: parentsOfReplies.get(comment._localId ?? '') ?? '',
      })),
    [replies, parentsOfReplies],
  );

  // Resolves to the stored ids even when they aren't shown, and to an empty array if reading
  // fails, so callers needn't catch anything.
  async function loadCommentIdList(): Promise<string[]> {
    try {
      const stored = await LKStorage.getAnswer<string[]>(storageKey);
      // Checked after the wait, because the server's answer may have overtaken the storage. Old
      // ids would otherwise replace the fresh page.
      if (Array.isArray(stored) && stored.length > 0 && !hasFirstPage.current) {
        setCommentIds(stored);
      }
      return stored ?? [];
    } catch (error) {
      console.log('loadCommentIdList err', error);
      return [];
    }
  }

  // Replaces the rows only after the new page's records could be read from the store. On failure
  // the previous rows, paging state and stored ids stay as they were.
  async function showFirstPage(answer: CommentsAnswer | null, localReviewId: string): Promise<void> {
    const { topComments, hotComments, comments, targetComment: target } = answer?.reviewComment ?? {};
    // Passes the ids in the order top, hot, ordinary comments, and merges them into one list.
    const ids = union(...[topComments, hotComments, comments].map(localIdsOf));
    const found = await readComments(ids, rnAppId).catch(() => undefined);
    setTargetIds({ comment: target?._localId, reply: target?.targetSubComment?._localId });
    // One missing record rejects the whole page, since its row couldn't be drawn. A page without
    // comments passes this check and empties the list.
    if (!found || ids.some((id) => !found[id])) {
      console.log('useReviewCommentList selectObjects error');
      return;
    }
    hasFirstPage.current = true;
    const wasAtEnd = paging.reset();
    // The last further page of the previous rows may have arrived just before.
    setHasMoreLater.cancel();
    setHasMore(hasFurtherPage(answer));
    // Must be set before the call to `loadMoreCommentList` below, which reads it as its starting
    // point. The `commentList` of this closure still belongs to the old rows.
    lastRank.current = lastSortKeyOf(comments);
    setCommentIds(ids);
    // Continues at once if the pager reports that the end had been reached before the reset, and
    // the new page has a successor.
    if (wasAtEnd && hasFurtherPage(answer)) {
      loadMoreCommentList();
    }
    // Not awaited: a failure to store is logged and doesn't hold up the page.
    logFailure(LKStorage.setObject(storageKey, ids), 'detail saveCommentIdList err');
    // Drops local comments that the new page makes redundant, and keeps those written since the
    // request began. With stored ids a and b, of which only b was written since, b remains.
    await setReviewExtra([localReviewId], (stored) => ({
      ...stored,
      localComments: (stored.localComments ?? []).filter((id) => writtenIds.current.has(id)),
    }));
  }

  async function fetchCommentList(localReviewId: string): Promise<void> {
    if (!reviewId) {
      return;
    }
    // Cleared before the request starts, so that a comment sent while it is under way is recorded
    // and survives the clean-up in `showFirstPage`.
    writtenIds.current.clear();
    setFirstPageStatus('loading');
    try {
      const answer = await fetchComments({
        reviewId,
        synckey: 0,
        lastRank: 0,
        targetCommentId: targetCommentId ?? '',
        targetParentCommentId: targetParentCommentId ?? '',
      });
      await showFirstPage(answer, localReviewId);
    } catch (error) {
      // Leaves paging possible after a failure, as rows from storage or an earlier page may still
      // be on screen.
      setHasMore(true);
      console.log('detail fetchCommentList err', error);
    }
    // Depends on whether any first page has been shown, not on this request alone: a failed reload
    // over existing rows ends as `idle`, a failed first attempt as `fail`.
    setFirstPageStatus(hasFirstPage.current ? 'idle' : 'fail');
  }

  async function loadMoreCommentList(): Promise<void> {
    if (!reviewId) {
      return;
    }
    await paging.next({
      // Starts after the last loaded rank. If no page has set one, as with rows from storage, the
      // rank of the last visible comment is used, and 0 if there is none.
      fetch: () => loadMoreComments(reviewId, lastRank.current ?? commentList.at(-1)?.rank ?? 0),
      onPage(answer) {
        const ids = localIdsOf(answer?.reviewComment?.comments);
        // A page that yields no sort key keeps the previous rank, so the position isn't lost.
        lastRank.current = lastSortKeyOf(answer?.reviewComment?.comments) ?? lastRank.current;
        setCommentIds((previous) => union(previous, ids));
        setHasMoreLater(hasFurtherPage(answer));
      },
      onError: (error) => console.log('detail loadMoreCommentList err', error),
    });
  }

  // Failures are only logged; the replies loaded so far stay.
  async function loadMoreSubCommentList(commentId: string, maxIdx = 0): Promise<void> {
    if (!reviewId) {
      return;
    }
    try {
      const answer = await loadMoreSubComments(reviewId, commentId, maxIdx);
      // The answer wraps the replies in their parent, which is why they are taken from the first
      // comment.
      const ids = localIdsOf(answer?.reviewComment?.comments?.[0]?.subComments);
      // Adds to the map without removing earlier replies. A reply that arrives twice has the same
      // key, so it keeps a single entry.
      setParentsOfReplies((previous) => new Map([...previous, ...ids.map((id) => [id, commentId] as const)]));
    } catch (error) {
      console.log('detail loadMoreSubCommentList err', error);
    }
  }

  // Follows the viewer's own comments through sending. Creation brings the comments tab to the
  // front, success refreshes the record from the host, and other states are ignored.
  useHostEvent('SendStateChange', ({ type, state, _localId }) => {
    if (type !== SendingType.Comment || !_localId) {
      return;
    }
    if (state === SendingState.Create) {
      setCurrentTab(COMMENTS_TAB);
    } else if (state === SendingState.Success) {
      batchSyncNativeModel('comment', [_localId]);
    } else {
      return;
    }
    // A comment that was still being sent when the screen opened may be missing from the first page.
    if (!writtenIds.current.has(_localId)) {
      // Recorded before the asynchronous work starts. The `Success` event that follows `Create`
      // then finds the id and doesn't add the comment a second time.
      writtenIds.current.add(_localId);
      const added = addLocalComment(_localId, rnAppId, setReviewExtra);
      // `onWritten` is called only if the comment's record was found.
      logFailure(
        added.then((comment) => comment && onWritten?.(comment)),
        'useReviewCommentList selectObjects error',
      );
    }
  });

  return {
    commentList,
    fetchedReplies,
    targetComment: targetComment as Comment | undefined,
    targetSubComment: targetSubComment as Comment | undefined,
    hasMore,
    loadingMore,
    /** Also "loading" while the comments of the first page are read from the host's store. */
    firstPageStatus: readsComments ? 'loading' : firstPageStatus,
    loadCommentIdList,
    fetchCommentList,
    loadMoreCommentList,
    loadMoreSubCommentList,
  };
}
