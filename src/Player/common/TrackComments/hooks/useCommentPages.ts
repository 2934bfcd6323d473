// The requests of a track's comment list, and the ids from their answers. Each full load starts a new visit.
// Answers that were requested during an earlier visit are ignored.

import { useRef, useState } from 'react';
import type { Id } from 'src/Common/hostRecords';
import { isRecord } from 'src/Common/NativeModelManager/normalize';
import type { Comment, Review } from 'src/Common/NativeModelManager/records';
import { isDeepEqual } from 'src/Common/NativeModelManager/utils';
import { lastSortKeyOf, localIdsOf } from 'src/Core/CommentList/entities';
import type { ExtraComments } from 'src/Core/CommentList/types';
import { readStoredReviews } from 'src/Core/Network/readStoredReviews';
import { newestAnswer, useLatestRequest } from 'src/Core/utils/async';
import { union } from 'src/Core/utils/lists';
import { createPaging } from 'src/Core/utils/paging';
import {
  type CommentListAnswer,
  fetchCommentList,
  fetchSubComments,
  loadMoreCommentList,
} from '../api/comment';
import { type CommentOrder, SORT_KEYS } from '../commentOrder';
import { type CommentListTemplate, templateOf, useCommentListTemplate } from './useCommentListTemplate';

export interface CommentListInput {
  trackId?: string;
  /** Server ids of the review or comment for which the panel was opened. */
  targetReviewId?: string;
  targetCommentId?: string;
}

interface CommentPages {
  template: CommentListTemplate;
  hasMore: boolean;
  /** Sort key of the last comment on the latest further page. */
  pagedTo?: number;
  target?: { localId: string; targetComment?: Comment };
  /** Local ids of the replies that were loaded by a tap on "more". */
  replyIds: string[];
  replyTotals: ExtraComments['totals'];
}

const NOTHING: CommentPages = { template: {}, hasMore: true, replyIds: [], replyTotals: {} };

/** Milliseconds for which the footer's spinner stays after a page has arrived. */
const MERGE_DELAY = { page: 300, lastPage: 800 };

export function useCommentPages(
  { trackId, targetReviewId, targetCommentId }: CommentListInput,
  order: CommentOrder,
  rnAppId: Id,
) {
  const { loadTemplate, saveTemplate, mergeTemplate } = useCommentListTemplate(trackId, order);
  const sortKeyOf = SORT_KEYS[order];
  const [pages, setPages] = useState(NOTHING);
  const latestPages = useRef(pages);
  const [loadingMore, setLoadingMore] = useState(false);
  const [paging] = useState(() => createPaging(setLoadingMore));
  const visits = useLatestRequest();
  const visit = useRef<() => boolean>(() => false);
  const [firstPages] = useState(newestAnswer);

  function update(change: Partial<CommentPages>): void {
    latestPages.current = { ...latestPages.current, ...change };
    setPages(latestPages.current);
  }

  /** Resolves with undefined after a failure. */
  async function fetchFirstPage(storedTemplate: CommentListTemplate, isCurrent: () => boolean) {
    const isNewest = firstPages.begin();
    let usableTemplate: CommentListTemplate = {};
    let lastSortKey = 0;
    try {
      const reviews = await readStoredReviews(storedTemplate.reviews, rnAppId);
      if (reviews) {
        usableTemplate = storedTemplate;
        lastSortKey = Math.min(...reviews.map((review) => sortKeyOf(review) ?? 0));
      }
    } catch (error) {
      console.log('fetchData err', error);
      return undefined;
    }
    try {
      const { synckey } = usableTemplate;
      const answer = await fetchCommentList({
        trackId,
        order,
        lastSortKey,
        synckey,
        targetReviewId,
        targetCommentId,
      });
      if (!answer || !isRecord(answer as unknown)) {
        throw new Error('The answer is no record.');
      }
      // A later request has been answered already. This answer may lack the newest comment or pin.
      if (isCurrent() && !isNewest()) {
        return answer;
      }
      const newTemplate = templateOf(answer);
      const template =
        answer.clearAll === 1 ? newTemplate : mergeTemplate({ newTemplate, oldTemplate: usableTemplate });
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
    // If the rows are still the same, a pending page continues them and need not be dropped.
    if (!isDeepEqual(template.reviews, latestPages.current.template.reviews)) {
      paging.reset();
    }
    const localId = targetReview?._localId;
    const target = localId
      ? { localId, targetComment: targetReview.reviewComment?.targetComment }
      : undefined;
    update({ template, hasMore: true, pagedTo: undefined, ...(target && { target }) });
  }

  /** Rejects if the first page has failed or the stored template cannot be read. */
  async function load(): Promise<CommentListAnswer | undefined> {
    const isCurrent = visits.begin();
    visit.current = isCurrent;
    paging.reset();
    update({ ...NOTHING, pagedTo: undefined, target: undefined });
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

  /** Further pages are not stored, so their rows leave the list. */
  async function refreshFirstPage(): Promise<CommentListAnswer | undefined> {
    const isCurrent = visit.current;
    return fetchFirstPage(await loadTemplate(), isCurrent);
  }

  /**
   * The rows of a page appear only after the host has returned its reviews. The list can report its end
   * before that, so a page continues from the last answer. Only the first further page continues from
   * the last row.
   */
  async function loadNextPage(lastRow?: Review): Promise<void> {
    const { hasMore, pagedTo } = latestPages.current;
    if (!hasMore) {
      return;
    }
    const lastSortKey = pagedTo ?? (lastRow && sortKeyOf(lastRow));
    const isCurrent = visit.current;
    await paging.next({
      async fetch() {
        const answer = (await loadMoreCommentList(trackId, order, lastSortKey)) ?? {};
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
            pagedTo: lastSortKeyOf(answer.reviews, sortKeyOf) ?? pagedTo,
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
    clearTarget: () => update({ target: undefined }),
    /** Returns a function that returns true until the track changes or the list unmounts. */
    currentVisit: () => visit.current,
  };
}
