// The requests behind a track's comment list, and the ids they have brought. Every full load begins a visit; an answer
// changes the list only while the visit that asked for it lasts.
//
// The comments are ordered by `rank`, which is also the cursor of their pages. Another order must be asked for in
// `../api/comment.ts`, stored under its own key (`useCommentListTemplate.ts`) and sorted in `flattenReviews.ts`.

import { useRef, useState } from 'react';
import type { Id } from 'src/Common/hostRecords';
import { isRecord } from 'src/Common/NativeModelManager/normalize';
import type { Comment } from 'src/Common/NativeModelManager/records';
import { isDeepEqual } from 'src/Common/NativeModelManager/utils';
import { lastRankOf, localIdsOf } from 'src/Core/CommentList/entities';
import type { ExtraComments } from 'src/Core/CommentList/types';
import { readStoredReviews } from 'src/Core/Network/readStoredReviews';
import { useLatestRequest } from 'src/Core/utils/async';
import { union } from 'src/Core/utils/lists';
import { createPaging } from 'src/Core/utils/paging';
import {
  type CommentListAnswer,
  fetchCommentList,
  fetchSubComments,
  loadMoreCommentList,
} from '../api/comment';
import { type CommentListTemplate, templateOf, useCommentListTemplate } from './useCommentListTemplate';

export interface CommentListInput {
  trackId?: string;
  /** Server ids of the review or comment that the panel was opened at. */
  targetReviewId?: string;
  targetCommentId?: string;
}

interface CommentPages {
  template: CommentListTemplate;
  hasMore: boolean;
  /** The rank at which the last further page ended. */
  pagedToRank?: number;
  target?: { localId: string; targetComment?: Comment };
  /** Local ids of the replies fetched through more rows. */
  replyIds: string[];
  replyTotals: ExtraComments['totals'];
}

const NOTHING: CommentPages = { template: {}, hasMore: true, replyIds: [], replyTotals: {} };

/** Milliseconds that the footer's spinner stays after a page has come. */
const MERGE_DELAY = { page: 300, lastPage: 800 };

export function useCommentPages({ trackId, targetReviewId, targetCommentId }: CommentListInput, rnAppId: Id) {
  const { loadTemplate, saveTemplate, mergeTemplate } = useCommentListTemplate(trackId);
  const [pages, setPages] = useState(NOTHING);
  const latestPages = useRef(pages);
  const [loadingMore, setLoadingMore] = useState(false);
  const [paging] = useState(() => createPaging(setLoadingMore));
  const visits = useLatestRequest();
  const visit = useRef<() => boolean>(() => false);

  function update(change: Partial<CommentPages>): void {
    latestPages.current = { ...latestPages.current, ...change };
    setPages(latestPages.current);
  }

  /** Resolves with the answer, or with nothing after a failure. */
  async function fetchFirstPage(kept: CommentListTemplate, isCurrent: () => boolean) {
    let stored: CommentListTemplate = {};
    let lastRank = 0;
    try {
      const reviews = await readStoredReviews(kept.reviews, rnAppId);
      if (reviews) {
        stored = kept;
        lastRank = Math.min(...reviews.map(({ rank }) => rank ?? 0));
      }
    } catch (error) {
      console.log('fetchData err', error);
      return undefined;
    }
    try {
      const { synckey } = stored;
      const answer = await fetchCommentList({ trackId, lastRank, synckey, targetReviewId, targetCommentId });
      if (!answer || !isRecord(answer as unknown)) {
        throw new Error('The answer is no record.');
      }
      const newTemplate = templateOf(answer);
      const template =
        answer.clearAll === 1 ? newTemplate : mergeTemplate({ newTemplate, oldTemplate: stored });
      saveTemplate(template);
      if (isCurrent()) {
        showFirstPage(template, answer);
      }
      return answer;
    } catch (error) {
      console.log('fetchCommentList err', error);
      return undefined;
    }
  }

  function showFirstPage(template: CommentListTemplate, { targetReview }: CommentListAnswer): void {
    // A page under way still follows the same rows when the answer has changed none of them.
    if (!isDeepEqual(template.reviews, latestPages.current.template.reviews)) {
      paging.reset();
    }
    const localId = targetReview?._localId;
    const target = localId
      ? { localId, targetComment: targetReview.reviewComment?.targetComment }
      : undefined;
    update({ template, hasMore: true, pagedToRank: undefined, ...(target && { target }) });
  }

  /** Rejected when the first page has failed, or the stored template cannot be read. */
  async function load(): Promise<CommentListAnswer | undefined> {
    const isCurrent = visits.begin();
    visit.current = isCurrent;
    paging.reset();
    update({ ...NOTHING, pagedToRank: undefined, target: undefined });
    const stored = await loadTemplate();
    if (!isCurrent()) {
      return undefined;
    }
    update({ template: stored });
    const answer = await fetchFirstPage(stored, isCurrent);
    if (!answer) {
      throw new Error('The first page has failed.');
    }
    return answer;
  }

  /** Pages are never stored, so the rows they brought leave the list. */
  async function refreshFirstPage(): Promise<CommentListAnswer | undefined> {
    const isCurrent = visit.current;
    return fetchFirstPage(await loadTemplate(), isCurrent);
  }

  /**
   * A page's rows show only once the host has been asked for its reviews, and the list may report its end in between.
   * So a page continues where the page before it ended; the last row's rank serves only after the first page.
   */
  async function loadNextPage(lastRowRank: number): Promise<void> {
    const { hasMore, pagedToRank } = latestPages.current;
    if (!hasMore) {
      return;
    }
    const lastRank = pagedToRank ?? lastRowRank;
    const isCurrent = visit.current;
    await paging.next({
      async fetch() {
        const answer = (await loadMoreCommentList(trackId, lastRank)) ?? {};
        const delay = answer.hasMore ? MERGE_DELAY.page : MERGE_DELAY.lastPage;
        await new Promise<void>((resolve) => setTimeout(resolve, delay));
        return answer;
      },
      onPage(answer) {
        if (isCurrent()) {
          const oldTemplate = latestPages.current.template;
          const template = mergeTemplate({ newTemplate: templateOf(answer), oldTemplate, append: true });
          update({
            template,
            hasMore: answer.hasMore === 1,
            pagedToRank: lastRankOf(answer.reviews) ?? pagedToRank,
          });
        }
      },
      onError: (error) => console.log('loadMoreCommentList err', error),
    });
  }

  async function fetchReviewSubComments(
    reviewId?: string,
    _localId?: string,
    maxIdx?: number,
  ): Promise<void> {
    if (!reviewId || !maxIdx) {
      return;
    }
    const isCurrent = visit.current;
    try {
      const { clearAll, reviewComment, hasMore, commentsCount } =
        (await fetchSubComments(maxIdx, reviewId)) ?? {};
      const localIds = localIdsOf(reviewComment?.comments);
      if (clearAll) {
        console.log('fetchSubComments clearAll', reviewId);
      } else if (localIds.length === 0) {
        console.error('fetchSubComments no new comments');
      } else if (isCurrent()) {
        const { replyIds, replyTotals } = latestPages.current;
        update({
          replyIds: union(replyIds, localIds),
          replyTotals: { ...replyTotals, [reviewId]: { hasMore, commentsCount } },
        });
      }
    } catch (error) {
      console.log('fetchSubComments err', error);
    }
  }

  return {
    ...pages,
    loadingMore,
    load,
    refreshFirstPage,
    loadNextPage,
    fetchReviewSubComments,
    forgetTarget: () => update({ target: undefined }),
    /** A test that holds until the track changes or the list goes. */
    currentVisit: () => visit.current,
  };
}
