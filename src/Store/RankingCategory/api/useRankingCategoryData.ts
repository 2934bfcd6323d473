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

/** One ranked list of albums, loaded for as long as `id` is known. */
export function useRankingCategoryData(vid: Id, id: string) {
  const { data, status, load, refreshQuietly, loadMore } = useCachedData<StoreTopListResponse>(
    () => ({
      isReady: Boolean(id),
      read: () => api.loadData(vid, id),
      fetch: () => api.syncData(id),
      save: (answer) => api.saveData(vid, id, answer),
      isUsable: (answer) => albumsOf(answer).length > 0,
      onError: (error, step) => console.log(FAILURES[step], error),
      nextPage: {
        exists: hasMoreOf,
        fetch: (list) => api.loadMoreData(list.synckey, id, albumsOf(list).length),
        append: appendPage,
      },
    }),
    [vid, id],
  );
  return {
    categoryData: data ?? null,
    emptyViewIsEmpty: status !== 'loading' && !data,
    emptyViewLoadingStatus: status,
    loadData: load,
    loadMoreData: loadMore,
    quietSyncData: refreshQuietly,
  };
}
