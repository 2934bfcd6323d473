/*
 * Requests ranked lists in pages of 20 and stores answers by viewer and list. First and further
 * pages share one request function, and a further page also sends the list's `synckey`.
 */
import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import LKStorage from 'src/Common/LKStorage';
import type { StoreTopListResponse } from '../topList';

const PAGE = { version: 2, count: 20 };

/**
 * Both ids are needed, or the lists of one viewer would overwrite each other.
 */
const storageKey = (vid: Id, id: string) => `RankingCategoryKey_${vid}_${id}`;
const requestTopList = (params: object) =>
  BridgeManager.getCGI<StoreTopListResponse | null>('/store/toplist', params);

export default {
  loadData: (vid: Id, id: string) => LKStorage.getAnswer<StoreTopListResponse>(storageKey(vid, id)),
  saveData: (vid: Id, id: string, answer: StoreTopListResponse | null) =>
    LKStorage.setObject(storageKey(vid, id), answer),
  syncData: (id: string) => requestTopList({ id, ...PAGE }),
  /** `maxIdx` is the number of albums that are already loaded. */
  loadMoreData: (synckey: number | undefined, id: string, maxIdx: number) =>
    requestTopList({ synckey, maxIdx, id, needPeer: 0, ...PAGE }),
};
