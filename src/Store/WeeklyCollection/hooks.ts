import BridgeManager from 'src/Common/BridgeManager';
import LKStorage from 'src/Common/LKStorage';
import { useCachedData } from 'src/Core/hooks/useCachedData';
import { albumsOf, type StoreTopListResponse } from 'src/Store/RankingCategory/topList';

const storageKey = (id: string) => `StoreWeeklyCollection_${id}`;

/** Parses the stored answer. The title is dropped, because it may be last week's. */
const readStored = (text: string): StoreTopListResponse => ({ ...JSON.parse(text), title: undefined });

/** Loads the editors' selection of the week. */
export function useWeeklyData(id: string) {
  const { data, status, hasFailed, load } = useCachedData<StoreTopListResponse>(
    () => ({
      // An unreadable stored answer is ignored.
      read: () => LKStorage.getAnswer(storageKey(id), readStored).catch(() => null),
      fetch: () => BridgeManager.getCGI<StoreTopListResponse | null>('/store/toplist', { id, version: 2 }),
      save: (answer) => LKStorage.setObject(storageKey(id), JSON.stringify(answer)),
      isUsable: (answer) => albumsOf(answer).length > 0,
      onError: (error) => console.log('fetch store top list error: ', error),
    }),
    [id],
  );
  const weekly = albumsOf(data);
  return {
    loadData: load,
    emptyViewIsEmpty: weekly.length === 0,
    // Fails even if there are stored albums, because they may be last week's.
    emptyViewLoadingStatus: hasFailed ? 'fail' : status,
    weekly,
    title: data?.title || '本周精选',
    subTitle: '编辑精选 · 每周三更新',
  } as const;
}
