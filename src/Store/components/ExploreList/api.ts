/*
 * Requests the explore feed, rooms and album recommendations from the server, and stores a feed
 * page and the dismissed rooms on the device. Feed and album requests each go through one helper
 * that adds the shared parameters. The requests typed here may answer null, so callers have to
 * handle that.
 */
import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import LKStorage from 'src/Common/LKStorage';
import { UtmSource } from 'src/Core/Constant';
import newUserWelfareApi from 'src/Store/NewUserWelfare/api/newUserWelfareApi';
import type { ExploreAlbum, ExploreListPage } from './interface';
import type { DismissedRooms, RoomListModel } from './rooms';

/**
 * The list may be absent and may contain gaps; `listOf` handles both.
 */
export interface AlbumsAnswer {
  albumList?: (ExploreAlbum | null)[] | null;
}

/**
 * Applies to the feed requests only; callers of the album requests must give a count.
 */
const DEFAULT_ALBUM_COUNT = 16;

/**
 * The fixed fields follow the spread, so `params` cannot override them.
 */
const requestFeed = (params: object) =>
  BridgeManager.getCGI<ExploreListPage | null>('/explore', {
    ...params,
    utm_source: UtmSource.explore,
    version: 3,
  });

export const fetchExploreList = (synckey: number, albumCount = DEFAULT_ALBUM_COUNT) =>
  requestFeed({ synckey, albumCount });

/**
 * Sends the same fields as `fetchRelatedExploreItem` except `from`, which alone tells the two
 * requests apart.
 */
export const loadMoreExploreList = (itemId: string, pvtime: number, albumCount = DEFAULT_ALBUM_COUNT) =>
  requestFeed({ itemId, albumCount, pvtime });

/** `itemId` is the id of the opened card or album. */
export const fetchRelatedExploreItem = (itemId: string, pvtime: number, albumCount = DEFAULT_ALBUM_COUNT) =>
  requestFeed({ itemId, albumCount, from: 'related', pvtime });

export const fetchNewUserWelfareStat = () => newUserWelfareApi.sync({});

export const fetchRecordingRoomList = (listSynckey = 0) =>
  BridgeManager.getCGI<RoomListModel | null>('/room/list', {
    list_type: 1,
    list_synckey: listSynckey,
    utm_source: 'explore_recommend',
  });

/**
 * `from` is also sent as the source. Spreading an undefined `module` adds nothing, so `moduleId`
 * is absent unless given.
 */
const requestAlbums = (from: string, albumCount: number, module?: { moduleId: string }) =>
  BridgeManager.getCGI<AlbumsAnswer | null>('/recommend/list', {
    ...module,
    labelCount: 0,
    albumCount,
    from,
    utm_source: from,
  });

export const fetchYouMayAlsoLikeAlbum = (albumCount: number) =>
  requestAlbums('explorenewalbumrec', albumCount);

export const fetchRecommendAlbum = (moduleId: string, albumCount: number) =>
  requestAlbums('explorealbumrecwithitemid', albumCount, { moduleId });

/**
 * Each `vid` has its own entry, for example `/explore/list_42`, so accounts on one device do not
 * share a page. Changing the format would leave stored pages unread.
 */
const pageKey = (vid: Id) => `/explore/list_${vid}`;
const roomsKey = (vid: Id) => `CanceledRoomList_${vid}`;

export const loadExploreList = (vid: Id) => LKStorage.getAnswer<ExploreListPage>(pageKey(vid));

/**
 * Returns without reporting whether the write succeeded.
 */
export function saveExploreList(vid: Id, page: ExploreListPage): void {
  LKStorage.setObject(pageKey(vid), page);
}

export const loadCanceledRoomList = (vid: Id) => LKStorage.getObject<DismissedRooms>(roomsKey(vid));

/**
 * Replaces the whole stored value, so pass the complete set of rooms, not just the newest.
 */
export function saveCanceledRoomList(vid: Id, rooms: DismissedRooms): void {
  LKStorage.setObject(roomsKey(vid), rooms);
}
