import { useCallback, useEffect, useRef, useState } from 'react';
import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import type { Id } from 'src/Common/hostRecords';
import { useLatest } from 'src/Core/utils/async';
import { createPaging } from 'src/Core/utils/paging';
import { keepIfSame } from 'src/Core/utils/records';
import { albumsOf, appendPage, hasMoreOf, type StoreTopListResponse } from '../topList';
import api from './api';

interface Shown {
  /** The viewer and list that the rest belongs to. */
  key: string;
  status: LoadingStatus;
  list: StoreTopListResponse | null;
}

const NOT_LOADED: Shown = { key: '', status: 'loading', list: null };

/** One ranked list: its stored first page, then the server's, then further pages. Loads by itself. */
export function useRankingCategoryData(vid: Id, id: string) {
  const key = `${vid}_${id}`;
  const [shown, setShown] = useState(NOT_LOADED);
  // Late answers build on what is held when they arrive, which may not have been rendered yet.
  const held = useRef(shown);
  const [paging] = useState(() => createPaging());
  const ask = useLatest();
  const isCurrentLoad = useRef<() => boolean>(() => false);

  const hold = useCallback(
    (status: LoadingStatus, list: StoreTopListResponse | null) => {
      held.current = { key, status, list };
      setShown(held.current);
    },
    [key],
  );

  const loadMoreData = useCallback(() => {
    const { list } = held.current;
    if (!list) return console.log('loadMoreData error no data');
    if (!hasMoreOf(list)) return console.log('loadMoreData no more data');
    if (paging.isLoading()) return console.log('loadMoreData loading more data');
    paging.next({
      ask: () => api.loadMoreData(list.synckey, id, albumsOf(list).length),
      take: (page) => {
        if (!page?.data?.[0]) throw new Error('The answer has no list.');
        hold('idle', appendPage(list, page));
      },
      fail: (error) => console.log('RankingCategory loadMoreData error', error),
    });
  }, [id, paging, hold]);

  const syncFirstPage = useCallback(
    async (isLatest: () => boolean): Promise<boolean> => {
      const answer = await api.syncData(id);
      if (albumsOf(answer).length === 0) return false;
      api.saveData(vid, id, answer);
      if (isLatest()) {
        const list = keepIfSame(held.current.list, answer);
        const wasAtEnd = list !== held.current.list && paging.reset();
        hold('idle', list);
        if (wasAtEnd) loadMoreData();
      }
      return true;
    },
    [vid, id, paging, hold, loadMoreData],
  );

  const loadData = useCallback(async () => {
    const isLatest = ask();
    isCurrentLoad.current = isLatest;
    paging.reset();
    hold('loading', null);
    if (!id) return;
    const settle = (status: LoadingStatus) => isLatest() && !held.current.list && hold(status, null);

    try {
      const stored = await api.loadData(vid, id);
      if (!isLatest()) return;
      if (albumsOf(stored).length > 0) hold('idle', stored);
    } catch (error) {
      console.log('RankingCategory local error', error);
      settle('fail');
      return;
    }
    try {
      await syncFirstPage(isLatest);
      settle('idle');
    } catch (error) {
      console.log('RankingCategory net error', error);
      settle('fail');
    }
  }, [ask, paging, hold, vid, id, syncFirstPage]);

  useEffect(() => {
    loadData();
  }, [loadData]);

  const quietSyncData = useCallback(() => {
    if (!id) return;
    const isLatest = isCurrentLoad.current;
    const { list } = held.current;
    // A page that the viewer has loaded meanwhile is not taken away again.
    syncFirstPage(() => isLatest() && held.current.list === list).then(
      (hasAlbums) => hasAlbums || console.log('quietSyncData RankingCategory empty'),
      (error) => console.log('quietSyncData RankingCategory net error', error),
    );
  }, [id, syncFirstPage]);

  // Until the load of another list has begun, the previous list must not show under the new id.
  const { status, list } = shown.key === key ? shown : NOT_LOADED;
  return {
    loadData,
    loadMoreData,
    quietSyncData,
    categoryData: list,
    emptyViewIsEmpty: status !== 'loading' && !list,
    emptyViewLoadingStatus: status,
  };
}
