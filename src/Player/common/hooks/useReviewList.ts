// An album's reviews, for the album page, the rating list and the player's panel. They differ only in their
// `ReviewListVariant`. Use the album's id as the screen's key, because the hooks do not support another album
// while mounted.

import { useCallback, useEffect, useMemo, useState } from 'react';
import { ignoreUnhandled } from 'src/Common/hostCall';
import LKStorage from 'src/Common/LKStorage';
import { useMultiNativeModel } from 'src/Common/NativeModelManager';
import type { Review } from 'src/Common/NativeModelManager/records';
import { useSendingReivewLocalIds } from 'src/Core/hooks/useSendingReivewLocalIds';
import { IReviewType } from 'src/Core/Interface/iCommunity';
import { readStoredReviews } from 'src/Core/Network/readStoredReviews';
import { logFailure, useIsMounted } from 'src/Core/utils/async';
import { union } from 'src/Core/utils/lists';
import { createPaging } from 'src/Core/utils/paging';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import type { ReviewListAnswer } from '../api/albumApi';
import { hasWords, lastRankOf, mergeReviews } from '../utils/albumReviews';
import { type ReviewPage, readPage } from '../utils/reviewPage';

type Key = (albumId: string) => string;

export interface ReviewListVariant {
  localIdKey: Key;
  /** Without a key, the first page always starts at the top. */
  lastRankKey?: Key;
  /** Without a key `hasMore` is not stored. */
  hasMoreKey?: Key;
  /** Without a key, the first page is always requested with the synckey 0. */
  synckeyKey?: Key;
  /** Number of reviews in a preview, which loads only the top ones. Without it, all reviews are shown. */
  limit?: number;
  fetchFirstPage(albumId: string, synckey: number, lastRank: number): Promise<ReviewListAnswer>;
  fetchNextPage(albumId: string, lastRank: number): Promise<ReviewListAnswer>;
}

interface ReviewIds {
  /** `_localId`s, in the server's order. */
  reviewLocalIdList: string[];
  hasMore: boolean;
  /** -1 before the first answer, 0 after a failure. */
  reviewCount: number;
}

async function readStoredIds(key: string): Promise<string[]> {
  return withoutNulls(await LKStorage.getAnswer<string[]>(key));
}

/**
 * The ids are written before the synckey: once the server gets that synckey back, it may leave out unchanged
 * reviews.
 */
async function storeFirstPage(
  albumId: string,
  variant: ReviewListVariant,
  page: ReviewPage,
  replaces: boolean,
): Promise<void> {
  const key = variant.localIdKey(albumId);
  await LKStorage.setObject(key, union(page.ids, replaces ? [] : await readStoredIds(key)));
  if (variant.hasMoreKey) {
    await LKStorage.setObject(variant.hasMoreKey(albumId), page.hasMore);
  }
  if (variant.synckeyKey) {
    await LKStorage.setObject(variant.synckeyKey(albumId), page.synckey);
  }
}

function createLoaders(
  albumId: string,
  variant: ReviewListVariant,
  change: (next: (previous: ReviewIds) => Partial<ReviewIds>) => void,
  isMounted: () => boolean,
) {
  const isPreview = variant.limit !== undefined;
  const paging = createPaging();
  let furtherPages = Promise.resolve();
  /** The server has answered during this visit. */
  let hasAnswer = false;
  /** A rating with a text has come during this visit, and no first page has replaced the list since. */
  let hasTexts = false;

  /** If further pages are already loading, waits for them instead. */
  function loadMoreReviewList(lastRank: number): Promise<void> {
    if (!paging.isLoading()) {
      furtherPages = loadFurtherPages(lastRank);
    }
    return furtherPages;
  }

  async function loadFurtherPages(lastRank: number): Promise<void> {
    if (!lastRank) {
      change(() => ({ hasMore: false }));
      return;
    }
    // A page without any text adds no row, and the list would not report its end again. So the next page
    // follows at once.
    for (let rank = lastRank; rank > 0 && isMounted(); ) {
      const below = rank;
      rank = 0;
      await paging.next({
        fetch: () => variant.fetchNextPage(albumId, below).then(readPage),
        onPage: (page) => {
          // If the ranks do not decrease, the same page would be requested forever.
          const hasMore = page.hasMore && page.continueFromRank < below;
          hasAnswer = true;
          hasTexts ||= page.hasTexts;
          change(({ reviewLocalIdList }) => ({
            hasMore,
            reviewLocalIdList: union(reviewLocalIdList, page.ids),
          }));
          rank = hasMore ? page.continueFromRank : 0;
        },
        onError: (error) => {
          console.log('[AlbumDetail] loadmore AlbumReviewList failed', error);
          throw error;
        },
      });
    }
  }

  async function refreshReviewList(lastRank: number): Promise<void> {
    const { localIdKey, synckeyKey } = variant;
    let page: ReviewPage;
    let synckey = 0;
    let stored: Review[] | undefined = [];
    try {
      if (synckeyKey) {
        stored = await readStoredReviews(await readStoredIds(localIdKey(albumId)));
        synckey = (stored && (await LKStorage.getAnswer<number>(synckeyKey(albumId)))) ?? 0;
      }
      page = readPage(await variant.fetchFirstPage(albumId, synckey, lastRank));
    } catch (error) {
      if (!isPreview) {
        console.log('[AlbumDetail] getAlbumReviewList failed', error);
      }
      change(() => ({ reviewCount: 0 }));
      throw error;
    }
    const isUnchanged = synckey !== 0 && page.synckey === synckey;
    // If nothing has changed, what the later pages have said about the end of the list still holds.
    const keepsHasMore = isUnchanged && hasAnswer && !page.clearAll;
    hasAnswer = true;
    hasTexts = page.hasTexts || (hasTexts && !page.clearAll);
    const wasPaging = page.clearAll && paging.reset();
    change(({ hasMore, reviewLocalIdList }) => {
      const ids = page.clearAll ? page.ids : union(page.ids, reviewLocalIdList);
      return {
        hasMore: keepsHasMore ? hasMore : page.hasMore,
        reviewLocalIdList: ids,
        reviewCount: ids.length,
      };
    });
    const replaces = page.clearAll || !stored;
    logFailure(storeFirstPage(albumId, variant, page, replaces), '[AlbumDetail] keep AlbumReviewList failed');
    // Only a list without any row has to load further pages by itself.
    if (isUnchanged && hasTexts && !wasPaging) {
      return;
    }
    // A page that was dropped is requested again: the list does not report its end twice for the same rows.
    if (!isPreview && (wasPaging || (page.hasMore && page.continueFromRank))) {
      await loadMoreReviewList(page.lastRank);
    } else if (isUnchanged) {
      // An unchanged answer may lack both the ratings and `hasMore`, so the stored ratings tell how to go on.
      const known = mergeReviews([], stored ?? []);
      if (!known.some(hasWords)) {
        await loadMoreReviewList(lastRankOf(known));
      }
    }
  }

  async function refreshFromStoredRank(): Promise<void> {
    const { lastRankKey } = variant;
    const lastRank = lastRankKey && (await LKStorage.getAnswer<number>(lastRankKey(albumId)));
    await refreshReviewList(lastRank ?? 0);
  }

  /** Only the first page is stored, so it must not replace what the server has sent during this visit. */
  function showStored(stored: Partial<ReviewIds>): void {
    if (!hasAnswer) {
      change(() => stored);
    }
  }

  async function loadStored(): Promise<void> {
    let ids: string[];
    try {
      ids = await readStoredIds(variant.localIdKey(albumId));
    } catch (error) {
      console.log('[AlbumDetail] get local AlbumReviewList failed', error);
      change(() => ({ reviewCount: 0 }));
      throw error;
    }
    if (ids.length === 0) {
      return refreshFromStoredRank();
    }
    showStored({ reviewLocalIdList: ids });
    if (!isPreview) {
      const refresh = ignoreUnhandled(refreshFromStoredRank());
      // Ratings without a text show no row, so the load lasts until the server's answer.
      const hasRows = (await readStoredReviews(ids))?.some(hasWords);
      return hasRows ? undefined : refresh;
    } else if (variant.hasMoreKey) {
      const stored = LKStorage.getAnswer<boolean>(variant.hasMoreKey(albumId));
      ignoreUnhandled(stored.then((hasMore) => showStored({ hasMore: Boolean(hasMore) })));
    }
  }

  const loadLocalReviewList = () =>
    isPreview ? loadStored().finally(() => refreshReviewList(0)) : loadStored();
  return { loadLocalReviewList, loadMoreReviewList };
}

/**
 * The `_localId`s of the album's ratings: first the stored ones, then the server's. Both loaders can reject.
 */
export function useReviewIds(albumId: string, variant: ReviewListVariant) {
  const [ids, setIds] = useState<ReviewIds>({ reviewLocalIdList: [], hasMore: false, reviewCount: -1 });
  const isMounted = useIsMounted();
  const loaders = useMemo(() => {
    const change = (next: (previous: ReviewIds) => Partial<ReviewIds>) =>
      setIds((previous) => ({ ...previous, ...next(previous) }));
    return createLoaders(albumId, variant, change, isMounted);
  }, [albumId, variant, isMounted]);
  return { ...ids, ...loaders };
}

/** The reviews to show, kept up to date by the host. Those that the viewer is writing come first. */
export function useReviewList(albumId: string, variant: ReviewListVariant) {
  const ids = useReviewIds(albumId, variant);
  const { reviewLocalIdList, hasMore, reviewCount, loadLocalReviewList, loadMoreReviewList } = ids;
  const { sendingLocalIds } = useSendingReivewLocalIds(
    useMemo(() => ({ targetAlbumIds: [albumId], reviewTypes: [IReviewType.AlbumRating] }), [albumId]),
  );
  const [listed] = useMultiNativeModel('review', reviewLocalIdList);
  const [sending] = useMultiNativeModel('review', sendingLocalIds);
  const merged = useMemo(() => mergeReviews(sending, listed), [sending, listed]);
  const reviewList = useMemo(() => merged.filter(hasWords).slice(0, variant.limit), [merged, variant]);

  const lastRank = lastRankOf(merged);
  useEffect(() => {
    if (lastRank && variant.lastRankKey) {
      LKStorage.setObject(variant.lastRankKey(albumId), lastRank);
    }
  }, [lastRank, albumId, variant]);

  return {
    reviewList,
    hasMore,
    reviewCount,
    loadReviewList: loadLocalReviewList,
    loadMoreReviewList: useCallback(() => loadMoreReviewList(lastRank), [loadMoreReviewList, lastRank]),
  };
}
