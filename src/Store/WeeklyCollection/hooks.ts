import { useCallback, useEffect, useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import LKStorage from 'src/Common/LKStorage';
import { useLatestRequest } from 'src/Core/utils/async';
import { keepIfSame } from 'src/Core/utils/records';
import {
  albumsOf,
  type StoreTopListResponse,
  type TopListAlbumEntry,
} from 'src/Store/RankingCategory/topList';

const storageKey = (id: string) => `StoreWeeklyCollection_${id}`;

/** The stored value is the answer as JSON text. Whatever cannot be read counts as nothing stored. */
async function readStoredAlbums(id: string): Promise<TopListAlbumEntry[]> {
  try {
    return albumsOf(JSON.parse((await LKStorage.getObject<string>(storageKey(id))) ?? 'null'));
  } catch {
    return [];
  }
}

/** The editors' selection of the week. Loads by itself. */
export function useWeeklyData(id: string) {
  const [status, setStatus] = useState<LoadingStatus>('loading');
  const [weekly, setWeekly] = useState<TopListAlbumEntry[]>([]);
  const [title, setTitle] = useState('本周精选');
  const requests = useLatestRequest();

  const loadData = useCallback(async () => {
    const isLatest = requests.begin();
    const show = (albums: TopListAlbumEntry[]) => {
      setWeekly((held) => keepIfSame(held, albums));
      setStatus('idle');
    };
    setStatus('loading');
    const stored = await readStoredAlbums(id);
    if (!isLatest()) return;
    if (stored.length > 0) show(stored);

    try {
      const answer = await BridgeManager.getCGI<StoreTopListResponse | null>('/store/toplist', {
        id,
        version: 2,
      });
      const albums = albumsOf(answer);
      // Also when the page has gone: the stored answer may be what broke it.
      if (albums.length > 0) LKStorage.setObject(storageKey(id), JSON.stringify(answer));
      if (!isLatest()) return;
      show(albums.length > 0 ? albums : stored);
      if (answer?.title) setTitle(answer.title);
    } catch (error) {
      console.log('fetch store top list error: ', error);
      // Also over stored albums: last week's selection must not pass for this week's.
      if (isLatest()) setStatus('fail');
    }
  }, [requests, id]);

  useEffect(() => {
    loadData();
  }, [loadData]);

  return {
    loadData,
    emptyViewIsEmpty: weekly.length === 0,
    emptyViewLoadingStatus: status,
    weekly,
    title,
    subTitle: '编辑精选 · 每周三更新',
  };
}
