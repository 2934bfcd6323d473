// Requests and stored records of the profile screens. If a read from the storage fails, this is logged, and
// the record counts as missing.

import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import LKStorage from 'src/Common/LKStorage';
import type { User } from 'src/Common/NativeModelManager/records';
import { albumInfoSchema, reviewSchema } from 'src/Core/dataSchema';
import CommApi from 'src/Core/Network/CommApi';
import { logFailure, orUndefined } from 'src/Core/utils/async';
import type { AlbumUnionAnswer, PodcastEntry, PodcastListInfo, UserAnswer, UserInfoExtra } from './records';

/**
 * Both album union requests pass this one template, so the first page and further pages arrive
 * with reviews and albums described by the same schemas.
 */
export const albumUnionReviewTemplate = {
  albumUnion: [{ reviews: [reviewSchema], albumInfo: albumInfoSchema }],
};

interface AlbumUnionQuery {
  userVid: Id;
  synckey: number;
  /**
   * Cursor for further pages, matching the `albumUnionRank` of the entries.
   */
  lastRank: number;
  count: number;
}

/**
 * Each key ends in the user's id, so records of different users never overwrite each other: vid 7
 * gives `/subscription/userInfo/extra/v4_7`. After a change to a key, records stored under the old
 * one are no longer found.
 */
const keys = {
  statistics: (vid: Id) => `/subscription/userInfo/extra/v4_${vid}`,
  // Holds a bare array of entries, while `podcastList` holds a whole `PodcastListInfo`. Saving one
  // does not update the other.
  published: (vid: Id) => `/subscription/albumInfo/extra/v4_${vid}`,
  albumUnion: (vid: Id) => `/user/userProfileAlbumUnionReviewList/v4_${vid}`,
  podcastList: (vid: Id) => `/user/userProfilePodcastList/v4_${vid}`,
};

/**
 * `Value` is only the caller's claim. The stored record is not checked against it, so its fields
 * need the same care as those of a server answer.
 */
const read = <Value>(key: string) =>
  orUndefined(LKStorage.getAnswer<Value>(key), `[UserProfile] reading ${key} failed`);

const write = (key: string, value: unknown) =>
  logFailure(LKStorage.setObject(key, value), `[UserProfile] saving ${key} failed`);

const ProfileApi = {
  // A rejection reaches the caller, unlike in the reads from the storage, and a null answer has to
  // be handled too.
  syncUser: (vid: Id) => CommApi.templateGetUserInfo(vid) as Promise<UserAnswer | null>,
  // The host is asked for a list with one id, and the first element is taken; an empty list gives
  // undefined.
  getUserInfo: (vid: Id) =>
    orUndefined(
      BridgeManager.getModels<User>('user', [vid]).then(([user]) => user),
      '[UserProfile] getUserInfo failed',
    ),
  // Only `user` is passed on, so `_vid` has no influence on which record is saved.
  saveUserInfo: (_vid: Id, user: User) =>
    logFailure(BridgeManager.saveModels('user', [user]), '[UserProfile] saveUserInfo failed'),
  getUserInfoExtra: (vid: Id) => read<UserInfoExtra>(keys.statistics(vid)),
  saveUserInfoExtra: (vid: Id, extra: UserInfoExtra) => write(keys.statistics(vid), extra),

  // Uses the same path and template as `fetchLodMoreAlbumUnionReview`; the difference is the
  // option `sync: false`.
  syncAlbumUnionReview: (params: AlbumUnionQuery) =>
    BridgeManager.templateGet<AlbumUnionAnswer | null>(
      '/review/albumunion',
      params,
      albumUnionReviewTemplate,
      {
        sync: false,
      },
    ),
  fetchLodMoreAlbumUnionReview: (params: AlbumUnionQuery) =>
    BridgeManager.templateGet<AlbumUnionAnswer | null>(
      '/review/albumunion',
      params,
      albumUnionReviewTemplate,
    ),
  /** The first page, with ids instead of its entities. */
  getAlbumUnionReview: (vid: Id) => read<AlbumUnionAnswer>(keys.albumUnion(vid)),
  // The caller must already have replaced the entities by ids, since nothing is converted here.
  saveAlbumUnionReview: (vid: Id, references: object) => write(keys.albumUnion(vid), references),

  getPublishPodcastList: (vid: Id) => read<PodcastEntry[]>(keys.published(vid)),
  savePublishPodcastList: (vid: Id, list: PodcastEntry[]) => write(keys.published(vid), list),

  /** "author" requests a user's published podcasts, "owner" the viewer's own. */
  syncProfilePodcastDetailList: (authorVid: Id, from: 'author' | 'owner') =>
    BridgeManager.getCGI<PodcastListInfo | null>('/mine/podcastlist', { authorVid, from }),
  fetchMineInfo: () => BridgeManager.getCGI<PodcastListInfo | null>('/mine', {}),
  getPodcastListInfo: (vid: Id) => read<PodcastListInfo>(keys.podcastList(vid)),
  savePodcastListInfo: (vid: Id, value: PodcastListInfo) => write(keys.podcastList(vid), value),

  // This is the one server request whose failure is caught here: it is logged and gives undefined.
  // The other requests reject.
  syncAlbumInfo: (params: Record<string, unknown>) =>
    orUndefined(CommApi.syncAlbumInfo(params), '[UserProfile] syncAlbumInfo failed'),
};

export default ProfileApi;
