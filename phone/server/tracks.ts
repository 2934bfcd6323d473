/*
 * Builds the records of tracks on demand from an album's facts, hashes of the track's id and the
 * changes viewers made. An id is first resolved to its album and place, which throws if the track
 * does not exist or was deleted. The record with a viewer's like takes its figures from the plain
 * one, so the two agree.
 */
import { albumInfo, findAlbum, listenCountOf, payTypeOf, publishedAt } from './albums';
import type { AlbumFacts } from './data/albums';
import { trackName } from './data/trackNames';
import { notFound } from './errors';
import type { State } from './state';
import { readTrackId, trackId } from './trackIds';

export function findTrack(state: State, id: unknown): { id: string; album: AlbumFacts; index: number } {
  const place = readTrackId(id);
  const album = place && state.album(place.albumId);
  // The pattern of an id also admits place 000, so the lower bound is needed.
  if (!album || place.index < 1 || place.index > album.tracks || state.changes.deleted[String(id)]) {
    throw notFound('track', id);
  }
  return { id: String(id), album: findAlbum(state, album.id), index: place.index };
}

/** An album's tracks as its list shows them: books from the start, programmes from the newest. */
export function trackIdsOf(state: State, album: AlbumFacts): string[] {
  // Numbered before deleted tracks are dropped, so the others keep their ids: a podcast a12 with
  // three tracks, without t12002, gives t12003 and t12001.
  const ids = Array.from({ length: album.tracks }, (_, i) => trackId(album.id, i + 1));
  if (album.form === 'podcast' || album.form === 'radio') ids.reverse();
  return ids.filter((id) => !state.changes.deleted[id]);
}

export function trackInfo(state: State, id: unknown) {
  const { album, index } = findTrack(state, id);
  const { dice } = state;
  const seconds =
    album.form === 'radio' ? [1500, 3600] : album.form === 'podcast' ? [1700, 5200] : [780, 1900];
  // Hashed from the id, so the length is the same on each call. Radio gets 1500 to 3600 whole
  // seconds, turned into milliseconds.
  const duration = dice.whole(`${id}/length`, seconds[0], seconds[1]) * 1000;
  // Tracks 1 to 3 get `payType` 1 in any album. Listens are the album's average per track times
  // 0.6 to 1.6: 50,000 over 100 tracks gives 300 to 800.
  return {
    trackId: String(id),
    albumId: album.id,
    title: trackName(album.id, index),
    duration,
    srcCtime: publishedAt(state, album, index),
    trackIdx: index,
    authorVid: album.reader,
    authorName: albumInfo(state, album.id).authorName,
    payType: index <= 3 && payTypeOf(album) !== 1 ? 1 : payTypeOf(album),
    wordCount: album.marks.includes('ai') ? Math.round(duration / 189) : 0,
    themeTag: album.theme,
    listenCount: Math.round(
      (listenCountOf(state, album) / album.tracks) * (0.6 + dice.share(`${id}/listens`)),
    ),
  };
}

/** A count with what viewers have switched on or off since. */
export function liked(state: State, id: string, base: number, viewer: number) {
  // A like taken back is stored as false and not counted: a base of 2306 with one true and one
  // false gives 2307.
  const changes = state.changes.likes[id] ?? {};
  const isLike = changes[viewer] ?? false;
  return { isLike, count: base + Object.values(changes).filter(Boolean).length };
}

export function trackInfoExtra(state: State, id: unknown, viewer: number) {
  const info = trackInfo(state, id);
  const likes = liked(state, info.trackId, Math.round(info.listenCount * 0.03), viewer);
  return {
    trackId: info.trackId,
    albumId: info.albumId,
    title: info.title,
    likeCount: likes.count,
    isLike: likes.isLike,
    reviewCount: 0,
    isTop: false,
    rankIdx: info.trackIdx,
    listenCount: info.listenCount,
    albumListenCount: listenCountOf(state, findAlbum(state, info.albumId)),
    tagList: [],
    scheme: `orvia://trackPlayer?albumId=${info.albumId}&trackId=${info.trackId}`,
  };
}
