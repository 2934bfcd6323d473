import { useCallback, useState } from 'react';
import { ignoreUnhandled } from 'src/Common/hostCall';
import LKStorage from 'src/Common/LKStorage';
import { readStoredReviews } from 'src/Core/Network/readStoredReviews';
import { logFailure, useIsMounted } from 'src/Core/utils/async';
import { union } from 'src/Core/utils/lists';
import { createPaging } from 'src/Core/utils/paging';
import { type ReviewPage, readPage } from 'src/Player/common/utils/reviewPage';
import TrackPlayerApi from '../api';

export const albumReviewSynckeyKV = (albumId: string) =>
  `player_panel/album_review_rating_synckey_${albumId}`;
export const albumReviewLocalIdKV = (albumId: string) =>
  `player_panel/album_review_rating_localIds_${albumId}`;
export const albumReviewHasMoreKV = (albumId: string) =>
  `player_panel/album_review_rating_hasMore_${albumId}`;

const PAGE = 10;

interface ReviewIds {
  /** `_localId`s, in the server's order. */
  reviewLocalIdList: string[];
  hasMore: boolean;
  /** -1 before the first answer, 0 after a failure. */
  reviewCount: number;
}

/**
 * Stores the first page for the next visit. The ids are written before the synckey: once the server gets that
 * synckey back, it may leave out unchanged reviews.
 */
async function storeFirstPage(albumId: string, page: ReviewPage, replaces: boolean): Promise<void> {
  const key = albumReviewLocalIdKV(albumId);
  const kept = replaces ? [] : ((await LKStorage.getAnswer<string[]>(key)) ?? []);
  await LKStorage.setObject(key, union(page.ids, kept));
  await LKStorage.setObject(albumReviewHasMoreKV(albumId), page.hasMore);
  await LKStorage.setObject(albumReviewSynckeyKV(albumId), page.synckey);
}

/**
 * The ids of the album's ratings: first the stored ones, then the server's. Must be remounted for another
 * album.
 */
export function useAlbumReviewLocalIdList(albumId: string) {
  const [state, setState] = useState<ReviewIds>({ reviewLocalIdList: [], hasMore: false, reviewCount: -1 });
  const change = useCallback(
    (next: (previous: ReviewIds) => Partial<ReviewIds>) =>
      setState((previous) => ({ ...previous, ...next(previous) })),
    [],
  );
  const [paging] = useState(() => createPaging());
  const isMounted = useIsMounted();

  const loadMoreReviewList = useCallback(
    async (lastRank: number): Promise<void> => {
      if (!lastRank) {
        change(() => ({ hasMore: false }));
        return;
      }
      for (let rank = lastRank; rank > 0 && isMounted(); ) {
        const below = rank;
        rank = 0;
        await paging.next({
          fetch: () => TrackPlayerApi.loadMoreAlbumReviewList(albumId, below).then(readPage),
          onPage: (page) => {
            // If the ranks do not decrease, the same page would be requested forever.
            const hasMore = page.hasMore && page.continueFromRank < below;
            change(({ reviewLocalIdList }) => ({
              hasMore,
              reviewLocalIdList: union(reviewLocalIdList, page.ids),
            }));
            rank = hasMore ? page.continueFromRank : 0;
          },
          onError: (error) => console.error('[AlbumDetail] loadmore AlbumReviewList failed', error),
        });
      }
    },
    [albumId, change, paging, isMounted],
  );

  const fetchFirstPage = useCallback(async (): Promise<void> => {
    try {
      const stored = await LKStorage.getAnswer<string[]>(albumReviewLocalIdKV(albumId));
      const isComplete = Boolean(await readStoredReviews(stored));
      const storedSynckey = isComplete ? await LKStorage.getAnswer<number>(albumReviewSynckeyKV(albumId)) : 0;
      const answer = await TrackPlayerApi.getAlbumReviewListWithCount(albumId, storedSynckey ?? 0, 0, PAGE);
      const page = readPage(answer);
      page.hasMore &&= page.synckey !== storedSynckey;
      const wasPaging = page.clearAll && paging.reset();
      change(({ reviewLocalIdList }) => {
        const ids = page.clearAll ? page.ids : union(page.ids, reviewLocalIdList);
        return { reviewLocalIdList: ids, reviewCount: ids.length, hasMore: page.hasMore };
      });
      const replaces = page.clearAll || !isComplete;
      logFailure(storeFirstPage(albumId, page, replaces), '[AlbumDetail] keep AlbumReviewList failed');
      if (wasPaging || (page.hasMore && page.continueFromRank)) {
        await loadMoreReviewList(page.lastRank);
      }
    } catch (error) {
      console.error('[AlbumDetail] getAlbumReviewList failed', error);
      change(() => ({ reviewCount: 0 }));
      throw error;
    }
  }, [albumId, change, paging, loadMoreReviewList]);

  const loadLocalReviewList = useCallback(async (): Promise<void> => {
    let stored: string[] | null;
    try {
      stored = await LKStorage.getAnswer<string[]>(albumReviewLocalIdKV(albumId));
    } catch (error) {
      console.error('[AlbumDetail] get local AlbumReviewList failed', error);
      change(() => ({ reviewCount: 0 }));
      throw error;
    }
    if (!stored?.length) {
      await fetchFirstPage();
      return;
    }
    const ids = stored;
    // Only the first page is stored, so it must not replace the pages that have been loaded since.
    change(({ reviewLocalIdList }) => (reviewLocalIdList.length > 0 ? {} : { reviewLocalIdList: ids }));
    ignoreUnhandled(fetchFirstPage());
  }, [albumId, change, fetchFirstPage]);

  return { ...state, loadLocalReviewList, loadMoreReviewList };
}
