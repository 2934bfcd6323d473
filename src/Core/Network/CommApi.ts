// Requests for albums, tracks and subscriptions, shared by all screens. "load" functions read the stored
// answer, "sync" functions ask the server, "save" functions store an answer. Show the loaded data if it is
// usable, then sync. Only show and save a usable answer; without one, keep the current data.

import BridgeManager from 'src/Common/BridgeManager';
import { ignoreUnhandled } from 'src/Common/hostCall';
import type { Id } from 'src/Common/hostRecords';
import LKStorage, { type StoredAnswer } from 'src/Common/LKStorage';
import type {
  Album,
  AlbumInfo,
  AlbumInfoExtra,
  TrackEntry,
  User,
} from 'src/Common/NativeModelManager/records';
import { albumInfoExtraSchema, albumInfoSchema, userSchema } from 'src/Core/dataSchema';

type Query = Record<string, unknown>;

export enum SubscribeListType {
  Album = 1,
}

export interface AlbumInfoAnswer {
  albumInfo?: AlbumInfo;
  albumInfoExtra?: AlbumInfoExtra;
  users?: User[];
}

interface SubscribeListAnswer {
  items?: AlbumInfoAnswer[];
}

interface UserInfoAnswer {
  userInfo?: User;
  userInfoExtra?: Record<string, unknown>;
  publishPodcast?: unknown[];
}

const keys = {
  albumInfo: (albumId: Id) => `/common/album/info_${albumId}`,
  // An omitted or empty `listType` falls back to 'comm', so `loadAlbumList('a1')` and
  // `loadAlbumList('a1', 'comm')` both read `/common/album/list_a1_comm`. A list saved with
  // 'profile' is a separate entry.
  albumList: (albumId: Id, listType?: string) => `/common/album/list_${albumId}_${listType || 'comm'}`,
  trackInfo: (trackId: Id) => `/common/track/info_${trackId}`,
  subscribeList: (type: SubscribeListType) => `/common/subscribe/list_${type}`,
};

/**
 * Resolves with an empty object when nothing is stored, so callers can read fields without a null
 * check. `Partial` makes them test each field before they treat the answer as usable.
 */
function load<Answer extends object>(key: string): Promise<StoredAnswer<Partial<Answer>>> {
  const stored = LKStorage.getAnswer<Partial<Answer>>(key);
  return ignoreUnhandled(stored.then((answer) => answer ?? ({} as StoredAnswer<Partial<Answer>>)));
}

const userTemplate = { userInfo: userSchema };
/**
 * The keys must match the field names of `AlbumInfoAnswer`, because the schemas are assigned by
 * position in the answer. The array around `userSchema` marks a list of users.
 */
const albumTemplate = {
  albumInfo: albumInfoSchema,
  albumInfoExtra: albumInfoExtraSchema,
  users: [userSchema],
};

/** The host also stores the entities that it finds in the answer. */
function templateGet<Answer>(tag: string, path: string, query: Query, template: object): Promise<Answer> {
  // The error is logged under `tag` and thrown again, so a caller still has to handle the
  // rejection and never receives undefined in place of an answer.
  const answer = BridgeManager.templateGet<Answer>(path, query, template, { sync: false });
  return ignoreUnhandled(
    answer.catch((error) => {
      console.log(tag, error);
      throw error;
    }),
  );
}

const CommApi = {
  loadAlbumInfo: (albumId: Id) => load<AlbumInfoAnswer>(keys.albumInfo(albumId)),
  syncAlbumInfo: (params: Query) => BridgeManager.getCGI<AlbumInfoAnswer>('/album/info', params),
  // Stores `data` as it is given. Nothing is checked here, so the caller must make sure that the
  // answer is usable before it replaces the stored one.
  saveAlbumInfo: (data: object, albumId: Id) => LKStorage.setObject(keys.albumInfo(albumId), data),

  loadAlbumList: (albumId: Id, listType?: string) => load<Album>(keys.albumList(albumId, listType)),
  // `needListenCount` comes after the spread and therefore wins: a caller that passes 0 still
  // sends 1.
  syncAlbumList: (params: Query) =>
    BridgeManager.getCGI<Album>('/album/list', { ...params, needListenCount: 1 }),
  // Pass the same `listType` as for loading, or the answer ends up under a key that the screen
  // doesn't read.
  saveAlbumList: (data: object, albumId: Id, listType?: string) =>
    LKStorage.setObject(keys.albumList(albumId, listType), data),

  loadTrackInfo: (trackId: Id) => load<TrackEntry>(keys.trackInfo(trackId)),
  syncTrackInfo: (trackId: Id) => BridgeManager.getCGI<TrackEntry>('/track/info', { trackId }),
  saveTrackInfo: (data: object, trackId: Id) => LKStorage.setObject(keys.trackInfo(trackId), data),

  loadSubscribeList: (type: SubscribeListType) => load<SubscribeListAnswer>(keys.subscribeList(type)),
  syncSubscribeList: (type: SubscribeListType) =>
    BridgeManager.getCGI<SubscribeListAnswer>('/subscribe/list', { type }),
  saveSubscribeList: (data: object, type: SubscribeListType) =>
    LKStorage.setObject(keys.subscribeList(type), data),

  templateGetUserInfo: (userVid: Id) =>
    templateGet<UserInfoAnswer>('templateGetUserInfo', '/profile/user', { userVid }, userTemplate),
  // Asks the same path as `syncAlbumInfo`, but with the album id as the only parameter and with
  // the schemas.
  templateGetAlbumInfo: (albumId: Id) =>
    templateGet<AlbumInfoAnswer>('templateGetAlbumInfo', '/album/info', { albumId }, albumTemplate),
};

export default CommApi;
