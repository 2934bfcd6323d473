/*
 * Describes to `useCachedData` how a ranked list is read, fetched, stored and extended, and
 * renames the result for the page that shows it. The description depends on the viewer and the
 * list id, so choosing another list changes both the requests and the storage key.
 */
import { useCallback } from 'react';
import type { Id } from 'src/Common/hostRecords';
import { useCachedData } from 'src/Core/hooks/useCachedData';
import { albumsOf, appendPage, hasMoreOf, type StoreTopListResponse } from '../topList';
import api from './api';

const FAILURES = {
  read: 'RankingCategory local error',
  load: 'RankingCategory net error',
  refresh: 'RankingCategory net error',
  refreshQuietly: 'quietSyncData RankingCategory net error',
  loadMore: 'RankingCategory loadMoreData error',
};

/** Loads a ranked list of albums. Without an `id` nothing is requested. */
export function useRankingCategoryData(vid: Id, id: string) {
  const { data, status, getState, load, refreshQuietly, loadMore } = useCachedData<StoreTopListResponse>(
    () => ({
      isReady: Boolean(id),
      read: () => api.loadData(vid, id),
      async fetch(_shown, step) {
        const answer = await api.syncData(id);
        // This only logs. The empty answer is still returned, and `isUsable` marks it as having no
        // albums.
        if (step === 'refreshQuietly' && albumsOf(answer).length === 0) {
          console.log('quietSyncData RankingCategory empty');
        }
        return answer;
      },
      save: (answer) => api.saveData(vid, id, answer),
      isUsable: (answer) => albumsOf(answer).length > 0,
      onError: (error, step) => console.log(FAILURES[step], error),
      nextPage: {
        exists: hasMoreOf,
        async fetch(list) {
          // With 20 albums loaded, `maxIdx` is 20.
          const page = await api.loadMoreData(list.synckey, id, albumsOf(list).length);
          // Throwing makes this a failed step, so `append` never gets a page without a list. A
          // list that is present but has no albums passes.
          if (!page?.data?.[0]) {
            throw new Error('The answer has no list.');
          }
          return page;
        },
        append: appendPage,
      },
    }),
    [vid, id],
  );

  // The state is read when the function is called, so the function does not change with each page.
  // The branches only log the situation and do not prevent the call below them.
  const loadMoreData = useCallback(() => {
    const { data, hasMore, isLoadingMore } = getState();
    if (!data) {
      console.log('loadMoreData error no data');
    } else if (!hasMore) {
      console.log('loadMoreData no more data');
    } else if (isLoadingMore) {
      console.log('loadMoreData loading more data');
    }
    // Called even if there is no next page, so that it knows that the list has reached its end.
    loadMore();
  }, [getState, loadMore]);

  // `emptyViewIsEmpty` stays false during loading, so missing data counts as empty only
  // afterwards.
  return {
    categoryData: data ?? null,
    emptyViewIsEmpty: status !== 'loading' && !data,
    emptyViewLoadingStatus: status,
    loadData: load,
    loadMoreData,
    quietSyncData: refreshQuietly,
  };
}
