// Merges pages from the server. Items are appended, even if they are already in the list.

import type { AlbumInfo, User } from 'src/Common/NativeModelManager/records';
import type { recommendItem } from 'src/Core/RecommendListSections/records';
import type { AlbumPage, TrackPage } from './records';

type Present<Value> = (Value | null | undefined)[];

/**
 * Appends a page of albums to the state. `albumSkip` and `labelSkip` are numbers of entries to remove from
 * the start.
 */
function mergeRecommend<State extends AlbumPage>(old: State, page: AlbumPage, albumSkip = 0, labelSkip = 0) {
  const labels = old.labelList ?? [];
  const known = new Set(labels.map(({ id }) => id));
  const newLabels = (page.labelList ?? []).filter(({ id }) => !known.has(id));
  return {
    ...old,
    albumList: [...(old.albumList ?? []), ...(page.albumList ?? [])].slice(albumSkip),
    labelList: [...labels, ...newLabels].slice(labelSkip),
  };
}

/** Appends a page of tracks to the state. `skip` is the number of tracks to remove from the start. */
function mergeRecommendTracks<State extends TrackPage>(old: State, page: TrackPage, skip = 0) {
  return {
    ...old,
    recommendTrackList: [...(old.recommendTrackList ?? []), ...(page.recommendTrackList ?? [])].slice(skip),
    recommendAlbumList: old.recommendAlbumList ?? [],
    users: [],
    albums: [],
  };
}

const listed = <Entry>(entries: Present<Entry>, id: (entry: Entry) => unknown) =>
  entries.map((entry) => (entry ? id(entry) : '')).join(',');

function findAuthor(track: recommendItem, users: Present<User>, request: string): User | undefined {
  const authorVid = track.trackInfo?.authorVid;
  if (!authorVid) {
    console.error(`${request}, empty track.userInfo.authorVid`, JSON.stringify(track));
    return undefined;
  }
  const author = users.find((user) => user?.vid === authorVid);
  if (!author) {
    const vids = listed(users, ({ vid }) => vid);
    console.error(`${request}, cannot find authorVid=${authorVid} from users:${vids}`);
  }
  return author ?? undefined;
}

function findAlbum(track: recommendItem, albums: Present<AlbumInfo>, request: string): AlbumInfo | undefined {
  const { albumId } = track;
  if (!albumId) {
    console.error(`${request}, empty track.albumId`, JSON.stringify(track));
    return undefined;
  }
  const album = albums.find((candidate) => candidate?.albumId === albumId);
  if (!album) {
    const ids = listed(albums, (candidate) => candidate.albumId);
    console.error(`${request}, cannot find trackAlbumId=${albumId} from albums:${ids}`);
  }
  return album ?? undefined;
}

/** Adds authors and albums to the tracks, in place. Tracks without one of them are left out. */
function combineTrackAndOtherDomain(
  recommendAlbumList: recommendItem[],
  tracks: recommendItem[],
  albums: Present<AlbumInfo>,
  users: Present<User>,
  requestName: string,
) {
  const request = `Oops ErrorDataLog, req:${requestName}`;
  const joined = tracks.map((given) => {
    // Records from a Redux store are frozen.
    const track = Object.isFrozen(given) ? { ...given } : given;
    track.userInfo ??= findAuthor(track, users, request);
    track.albumInfo ??= findAlbum(track, albums, request);
    return track;
  });
  return {
    recommendAlbumList,
    recommendTrackList: joined.filter(({ userInfo, albumInfo }) => userInfo && albumInfo),
    users: [],
    albums: [],
  };
}

/** Short description for logs. */
function logString({ albumList }: AlbumPage) {
  return albumList?.length ? `{size:${albumList.length},first:${albumList[0].albumInfo?.name}}` : albumList;
}

function logStringForTracks({ recommendTrackList }: TrackPage) {
  return recommendTrackList?.length
    ? `{size:${recommendTrackList.length},first:${recommendTrackList[0].trackInfo?.title}}`
    : recommendTrackList;
}

export type JoinedTracks = ReturnType<typeof combineTrackAndOtherDomain>;

export const modelHelper = {
  mergeRecommend,
  mergeRecommendTracks,
  combineTrackAndOtherDomain,
  logString,
  logStringForTracks,
};
