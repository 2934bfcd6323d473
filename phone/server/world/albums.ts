/*
 * Builds two records about one album for one viewer: the basic facts, and the figures that depend
 * on listening, subscriptions and ratings. Each starts with `findAlbum`, so an unknown or deleted
 * album ends in an exception before anything is computed. The values come from the neighbouring
 * modules and are mostly turned into numbers, such as 0 or 1 for a flag. The total duration is
 * kept in the state's memory under the version of the track list.
 */
import { hasEnoughRatings } from 'src/Core/Components/AlbumRatingCard/utils';
import type { AlbumFacts } from '../data/albums';
import { coverOf } from './albumEdits';
import { findAlbum, firstSubscribers, heardOf, payTypeOf, publishedAt, RHYTHMS } from './albumFacts';
import { tagsOfAlbum } from './albumTags';
import { contributionOf, lastTrackIndex } from './contributions';
import { DAY } from './days';
import { lastListened, newSubscribers, subscribedAt } from './listening';
import { newsOf } from './podcastNews';
import { ratingsOf } from './ratings';
import type { State } from './state';
import { newestFirst, trackId, tracksOf } from './trackIds';
import { firstLikeCount, givenLikes } from './trackLikes';
import { commentTotalOf, durationOf, trackInfo } from './tracks';
import { versionOf } from './versions';

/**
 * Podcast and radio share 1, so `isPodcast` is 1 for both.
 */
const CATEGORY = { podcast: 1, radio: 1, book: 2, novel: 3 };

/** True if a track was published in the last two days and the viewer has not opened the list since. */
function isUpdated(state: State, album: AlbumFacts, viewer: number): boolean {
  const last = publishedAt(state, album, album.tracks);
  // A viewer without an entry counts as 0, which leaves the two-day limit alone to decide.
  const seen = state.changes.seen[album.id]?.[viewer] ?? 0;
  // The later of the two limits wins. If the last track of a weekly album came out 1.4 days before
  // the start, the album counts as updated until `seen` reaches that time; at 3.5 days it never
  // does.
  return album.rhythm !== 'done' && last > Math.max(seen, state.start - 2 * DAY);
}

/**
 * Encoding keeps characters such as & or # in a keyword from ending the parameter early.
 */
const searchLink = (keyword: string) => `orvia://search?keyword=${encodeURIComponent(keyword)}`;

/**
 * Names are separated by single spaces, so "A B" gives two entries with a search link each.
 * Without an author the list is empty.
 */
const bookAuthorsOf = ({ author }: AlbumFacts) =>
  author ? author.split(' ').map((name) => ({ name, scheme: searchLink(name) })) : [];

/** Albums whose rights belong to somebody other than their reader, with that person's vid. */
const RIGHTS_HOLDERS: Record<string, number> = { a169: 1049, a102: 1049, a174: 1043 };

/**
 * The set counts an author with several tracks once.
 */
const participantsOf = (state: State, album: AlbumFacts) =>
  new Set(tracksOf(state, album).map((index) => contributionOf(state, album, index)?.author)).size;

/**
 * The conversations in `chats.ts` catch the exception for a missing album and show only its id, so
 * this must throw rather than return an empty record.
 */
export function albumInfo(state: State, id: unknown, viewer: number) {
  const album = findAlbum(state, id);
  const reader = state.person(album.reader);
  // A reader who is not found counts as not verified, which also leaves `sourceAuthors` empty.
  const famous = Number(reader?.verified ?? false);
  const authorScheme = `orvia://userProfile?userVid=${album.reader}`;
  const tracks = tracksOf(state, album);
  // `lastTrackIndex` includes uploads, so a new upload moves both `srcMtime` and `updateTime`.
  const last = publishedAt(state, album, lastTrackIndex(state, album));
  return {
    albumId: album.id,
    name: album.name,
    ...coverOf(state, album),
    authorVid: album.reader,
    authorName: reader?.name ?? '',
    bookAuthor: album.author,
    bookAuthorSeg: bookAuthorsOf(album),
    sourceAuthors: famous ? [{ name: reader?.name ?? '', isFamousAuthor: famous, authorScheme }] : [],
    isFamousAuthor: famous,
    type: album.machine ? 1 : 0,
    resourceType: Number(album.isTopic),
    majorCategoryType: CATEGORY[album.form],
    isPodcast: Number(CATEGORY[album.form] === 1),
    trackCount: tracks.length,
    payType: payTypeOf(album),
    srcMtime: last,
    updateTime: last,
    off: Number(album.off),
    intro: album.intro,
    firstTrackId: tracks.length ? trackId(album.id, tracks[0]) : '',
    firstTrackTitle: tracks.length ? trackInfo(state, trackId(album.id, Math.max(...tracks))).title : '',
    finish: RHYTHMS[album.rhythm].finish,
    finishStatus: RHYTHMS[album.rhythm].text,
    themeTag: album.theme,
    tagList: tagsOfAlbum(state, album),
    profileOrder: Number(newestFirst(album)),
    isUpdate: isUpdated(state, album, viewer),
  };
}

/**
 * The version in the key forces a new sum once the list's version changes. A change of tracks that
 * leaves the version alone would keep the old total.
 */
const totalDurationOf = (state: State, album: AlbumFacts): number =>
  state.remember(`duration/${album.id}/${versionOf(state, 'tracks', album.id)}`, () =>
    tracksOf(state, album).reduce(
      (sum, index) => sum + durationOf(state, album, trackId(album.id, index)),
      0,
    ),
  );

export function albumInfoExtra(state: State, id: unknown, viewer: number) {
  const album = findAlbum(state, id);
  const heard = heardOf(state, album);
  const subscribed = subscribedAt(state, viewer, album);
  // Without a last track, the spread below adds none of its five fields. With one, a progress of
  // 100 gives `listenType` 2, and 99 gives 0.
  const last = lastListened(state, viewer, album);
  // A score of 80 is sent as `newRating` 800, but as 0 while there are too few ratings.
  const ratings = ratingsOf(state, album, viewer);
  const holder = state.person(RIGHTS_HOLDERS[album.id]);
  return {
    albumId: album.id,
    isSubscribed: Number(subscribed > 0),
    subscribeCnt: firstSubscribers(state, album) + newSubscribers(state, album),
    totalListenCnt: heard,
    listenCount: heard,
    totalLikeCnt: firstLikeCount(state, album) + givenLikes(state, album).length,
    totalCommentCnt: commentTotalOf(state, album),
    albumRatingDetail: ratings,
    newRating: hasEnoughRatings(ratings) ? ratings.score * 10 : 0,
    intro: album.intro,
    bookAuthor: album.author,
    bookAuthorSeg: bookAuthorsOf(album),
    authorScheme: `orvia://userProfile?userVid=${album.reader}`,
    authorTypeName: album.machine ? 'AI朗读' : '主播',
    totalDuration: totalDurationOf(state, album),
    offListen: false,
    scheme: `orvia://playerList?albumId=${album.id}`,
    version: versionOf(state, 'tracks', album.id),
    ...newsOf(state, album, viewer),
    ...(album.author && { bookAuthorScheme: searchLink(album.author) }),
    ...(holder && {
      thirdPartyFrom: holder.name,
      thirdPartyScheme: `orvia://userProfile?userVid=${holder.vid}`,
    }),
    ...(album.isTopic && { participants: participantsOf(state, album) }),
    ...(last && {
      trackId: last.trackId,
      trackProgress: last.progress,
      trackDuration: Math.round(durationOf(state, album, last.trackId) / 1000),
      listenType: last.progress >= 100 ? 2 : 0,
      lastListenTime: last.time,
    }),
  };
}
