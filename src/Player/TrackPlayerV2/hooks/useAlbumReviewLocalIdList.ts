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
  /** -1 before the first answer, 0 after a failure too. */
  reviewCount: number;
}

/**
 * Stores the first page for the next opening. The ids are written before the synckey, because the server may leave out
 * unchanged reviews once it gets that synckey back.
 */
async function storeFirstPage(albumId: string, page: ReviewPage, replaces: boolean): Promise<void> {
  const key = albumReviewLocalIdKV(albumId);
  const kept = replaces ? [] : ((await LKStorage.getAnswer<string[]>(key)) ?? []);
  await LKStorage.setObject(key, union(page.ids, kept));
  await LKStorage.setObject(albumReviewHasMoreKV(albumId), page.hasMore);
  await LKStorage.setObject(albumReviewSynckeyKV(albumId), page.synckey);
}

/**
 * The ids of the album's ratings: the stored ones at once, then the server's. The album must not change while mounted.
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
            // A server whose ranks do not fall would be asked for the same page for ever.
            const hasMore = page.hasMore && page.silentUntil < below;
            change(({ reviewLocalIdList }) => ({
              hasMore,
              reviewLocalIdList: union(reviewLocalIdList, page.ids),
            }));
            rank = hasMore ? page.silentUntil : 0;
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
      const isWhole = Boolean(await readStoredReviews(stored));
      const known = isWhole ? await LKStorage.getAnswer<number>(albumReviewSynckeyKV(albumId)) : 0;
      const answer = await TrackPlayerApi.getAlbumReviewListWithCount(albumId, known ?? 0, 0, PAGE);
      const page = readPage(answer);
      page.hasMore &&= page.synckey !== known;
      const wasAtEnd = page.clearAll && paging.reset();
      change(({ reviewLocalIdList }) => {
        const ids = page.clearAll ? page.ids : union(page.ids, reviewLocalIdList);
        return { reviewLocalIdList: ids, reviewCount: ids.length, hasMore: page.hasMore };
      });
      const replaces = page.clearAll || !isWhole;
      logFailure(storeFirstPage(albumId, page, replaces), '[AlbumDetail] keep AlbumReviewList failed');
      if (wasAtEnd || (page.hasMore && page.silentUntil)) {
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
    // Only the first page is stored. A later load must not put it in place of what has come since.
    change(({ reviewLocalIdList }) => (reviewLocalIdList.length > 0 ? {} : { reviewLocalIdList: ids }));
    ignoreUnhandled(fetchFirstPage());
  }, [albumId, change, fetchFirstPage]);

  return { ...state, loadLocalReviewList, loadMoreReviewList };
}
