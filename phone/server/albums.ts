/*
 * Builds the record that describes one album to a screen, from the album's fixed facts plus values
 * that are worked out on demand. The lookup throws for an unknown or deleted album, so the code
 * after it can rely on having one. Dates are counted back from the start time in the state, and
 * missing listener counts come from the state's dice under a key that holds the album id.
 */
import type { AlbumFacts, Rhythm } from './data/albums';
import { notFound } from './errors';
import { coverUrl } from './pictures/addresses';
import { coverBoxInfo } from './pictures/bindings';
import type { State } from './state';
import { trackId } from './trackIds';

const FINISH: Record<Rhythm, number> = { open: 0, done: 1, daily: 2, weekly: 3, biweekly: 4, monthly: 5 };
/**
 * Keep the texts in step with the codes above, because `albumInfo` sends both for the same rhythm.
 */
const FINISH_TEXT: Record<Rhythm, string> = {
  open: '连载中',
  done: '已完结',
  daily: '日更',
  weekly: '周更',
  biweekly: '双周更',
  monthly: '月更',
};
/** Days between two tracks. */
const STEP: Record<Rhythm, number> = { open: 3, done: 1, daily: 1, weekly: 7, biweekly: 14, monthly: 30 };
/**
 * Podcasts and radio share 1, and `albumInfo` also tests for that 1 to set `profileOrder`.
 */
const CATEGORY = { podcast: 1, radio: 1, book: 2, novel: 3 };

/** Pay bits: 1 for everybody, 2 members only, 4 free to try. */
export const payTypeOf = (album: AlbumFacts) =>
  album.marks.includes('member') ? 2 : album.marks.includes('trial') ? 6 : 1;

export function findAlbum(state: State, id: unknown): AlbumFacts {
  const album = state.album(String(id));
  if (!album || state.changes.deleted[album.id]) throw notFound('album', id);
  return album;
}

/** When a track was published, in seconds; the newest one of a running album is hours old, of a finished one months. */
export function publishedAt(state: State, album: AlbumFacts, index: number): number {
  // Tracks count from 1, so `index` equal to `album.tracks` is the newest. For a weekly album with
  // 10 tracks and a share of 0.5, the newest is 3.5 days older than `start`, and track 8 is two
  // steps of 7 days older still, 17.5 days in all.
  const { dice, start } = state;
  const sinceLast =
    album.rhythm === 'done'
      ? dice.whole(`${album.id}/end`, 20, 900) * 86400
      : Math.floor(dice.share(`${album.id}/last`) * STEP[album.rhythm] * 86400);
  return start - sinceLast - (album.tracks - index) * STEP[album.rhythm] * 86400;
}

/** Listeners of an album: a few have millions, most have thousands. */
export function listenCountOf(state: State, album: AlbumFacts): number {
  if (album.listens) return album.listens;
  // The power 1.6 pulls shares towards the low end: a share of 0 gives about 1,600 listeners, 0.5
  // about 21,000, and close to 1 nearly 4 million.
  return Math.round(10 ** (3.2 + 3.4 * state.dice.share(`${album.id}/listens`) ** 1.6));
}

export function albumInfo(state: State, id: unknown) {
  const album = findAlbum(state, id);
  // The reader may have no person record. The name is then empty and the famous flag 0.
  const reader = state.person(album.reader);
  const famous = reader?.marks.includes('verified') ? 1 : 0;
  const last = publishedAt(state, album, album.tracks);
  return {
    albumId: album.id,
    name: album.name,
    cover: coverUrl(album.id),
    coverBoxInfo: coverBoxInfo(album.id),
    authorVid: album.reader,
    authorName: reader?.name ?? '',
    bookAuthor: album.author,
    bookAuthorSeg: album.author ? album.author.split(' ').map((name) => ({ name })) : [],
    sourceAuthors: [{ name: reader?.name ?? '', isFamousAuthor: famous }],
    isFamousAuthor: famous,
    type: album.marks.includes('ai') ? 1 : 0,
    resourceType: 0,
    majorCategoryType: CATEGORY[album.form],
    trackCount: album.tracks,
    payType: payTypeOf(album),
    srcMtime: last,
    updateTime: last,
    off: album.marks.includes('off') ? 1 : 0,
    intro: album.intro,
    firstTrackId: trackId(album.id, 1),
    finish: FINISH[album.rhythm],
    finishStatus: FINISH_TEXT[album.rhythm],
    themeTag: album.theme,
    profileOrder: CATEGORY[album.form] === 1 ? 1 : 0,
    isUpdate: false,
  };
}
