import type { AlbumInfo, TrackInfo, User } from 'src/Common/NativeModelManager/records';
import { sameId } from 'src/Core/utils/ids';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import type { LikesAnswer } from '../api/records';

export interface LikeRow {
  /** Seconds. */
  likeTime?: number;
  isRead?: number;
  albumInfo: AlbumInfo;
  /** The user who gave the like. Undefined if the answer lacks them. */
  users?: User;
  /** The track that was liked. Undefined if the answer lacks it. */
  trackInfos?: TrackInfo;
}

/** Combines each like of an answer with its user and its track. */
export function creatData(answer: LikesAnswer | null | undefined): LikeRow[] {
  const albumInfo = answer?.albumInfo ?? {};
  return withoutNulls(answer?.likeInfos).map(({ likeVid, trackId, likeTime, isRead }) => ({
    likeTime,
    isRead,
    albumInfo,
    users: withoutNulls(answer?.users).find(({ vid }) => sameId(vid, likeVid)),
    trackInfos: withoutNulls(answer?.trackInfos).find((track) => sameId(track.trackId, trackId)),
  }));
}

/** Appends the likes of a further page, with their users and tracks. */
export function withFurtherLikes(previous: LikesAnswer, page: LikesAnswer): LikesAnswer {
  if (withoutNulls(page.likeInfos).length === 0) {
    return previous;
  }
  return {
    ...previous,
    likeInfos: [...withoutNulls(previous.likeInfos), ...withoutNulls(page.likeInfos)],
    users: [...withoutNulls(previous.users), ...withoutNulls(page.users)],
    trackInfos: [...withoutNulls(previous.trackInfos), ...withoutNulls(page.trackInfos)],
    hasMore: page.hasMore,
  };
}
