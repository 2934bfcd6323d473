/*
 * Requests the pages of a recommended top list and keeps an answer for each list id in the
 * storage. First and further pages use the same path and differ only in their query. Answers can
 * be null and errors are not caught here, so callers have to handle both.
 */
import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import LKStorage from 'src/Common/LKStorage';
import type { CardItem } from 'src/Core/Components/MultiColumnsCardList/records';
import { albumInfoSchema } from 'src/Core/dataSchema';

interface TopListTag {
  id?: Id;
  tagName?: string;
}

export interface StoreTopListV2Response {
  title?: string;
  recommendTags?: (TopListTag | null)[] | null;
  items?: (CardItem | null)[] | null;
  coverColor?: { lightColor?: string; darkColor?: string } | null;
  hasMore?: boolean;
  /** Sent with the first page, and returned to the server with requests for further pages. */
  sessionId?: string;
}

export const storeTopListAlbumTemplate = { items: [{ albumInfo: albumInfoSchema }] };

const PAGE_SIZE = 20;

const request = (query: object) =>
  BridgeManager.templateGet<StoreTopListV2Response | null>(
    '/toplist/recommend',
    query,
    storeTopListAlbumTemplate,
  );

/**
 * A number and its text give the same key: 2 and "2" both become `store/topList/v6_2`.
 */
const keyOf = (id: Id) => `store/topList/v6_${id}`;

export const syncStoreTopList = (id: Id) => request({ id, count: PAGE_SIZE, synckey: 0 });

/**
 * `maxIdx` is the number of items already loaded, so the second page is requested with 20.
 */
export const fetchLoadMoreTopList = (id: Id, sessionId: string, maxIdx: number) =>
  request({ id, synckey: 0, sessionId, maxIdx, count: PAGE_SIZE });

export function saveStoreTopList(id: Id, answer: StoreTopListV2Response): void {
  LKStorage.setObject(keyOf(id), answer);
}

export const loadLocalStoreTopList = (id: Id) => LKStorage.getAnswer<StoreTopListV2Response>(keyOf(id));
