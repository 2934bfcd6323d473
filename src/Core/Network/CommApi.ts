// Albums, tracks and subscriptions for any screen. Each kind can be loaded (the answer stored last), synced (asked of
// the server) and saved. Show what was loaded when it holds what the screen needs, then sync; show and save only a
// usable answer, and keep what is shown when there is none.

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
  albumList: (albumId: Id, listType?: string) => `/common/album/list_${albumId}_${listType || 'comm'}`,
  trackInfo: (trackId: Id) => `/common/track/info_${trackId}`,
  subscribeList: (type: SubscribeListType) => `/common/subscribe/list_${type}`,
};

function load<Answer extends object>(key: string): Promise<StoredAnswer<Partial<Answer>>> {
  const stored = LKStorage.getAnswer<Partial<Answer>>(key);
  return ignoreUnhandled(stored.then((answer) => answer ?? ({} as StoredAnswer<Partial<Answer>>)));
}

const userTemplate = { userInfo: userSchema };
const albumTemplate = {
  albumInfo: albumInfoSchema,
  albumInfoExtra: albumInfoExtraSchema,
  users: [userSchema],
};

/** The host also stores the entities it finds in the answer. */
function templateGet<Answer>(tag: string, path: string, query: Query, template: object): Promise<Answer> {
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
  saveAlbumInfo: (data: object, albumId: Id) => LKStorage.setObject(keys.albumInfo(albumId), data),

  loadAlbumList: (albumId: Id, listType?: string) => load<Album>(keys.albumList(albumId, listType)),
  syncAlbumList: (params: Query) =>
    BridgeManager.getCGI<Album>('/album/list', { ...params, needListenCount: 1 }),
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
  templateGetAlbumInfo: (albumId: Id) =>
    templateGet<AlbumInfoAnswer>('templateGetAlbumInfo', '/album/info', { albumId }, albumTemplate),
};

export default CommApi;
