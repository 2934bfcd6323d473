/*
 * Answers the requests for an album, its track list and single tracks, as seen by the viewer who
 * asks. The handlers keep no data of their own: they read ids and paging values from the request
 * and assemble records from the world modules. Users are sent beside the records, which refer to
 * them by vid. Where there is nothing to tell, such as no live room or no milestone, the answer is
 * an empty object and not an error.
 */
import { type Answers, page } from '../requestContext';
import { isLocked, paidTracks } from '../world/access';
import { trackIdxOf } from '../world/albumEdits';
import { findAlbum } from '../world/albumFacts';
import { albumInfo, albumInfoExtra } from '../world/albums';
import { heardShare } from '../world/listening';
import { hasPast, usersOf } from '../world/people';
import { liveRoomOf } from '../world/rooms';
import { isTopped, newestFirst, readTrackId, trackIdsOf } from '../world/trackIds';
import { trackInfo, trackInfoExtra } from '../world/tracks';
import { versionOf } from '../world/versions';

/**
 * Must run from high to low, because the first mark that the share reaches is taken. A share of 85
 * gives 80, and a share of 49 gives none.
 */
const MILESTONES = [100, 80, 50];

export const albumAnswers: Answers = {
  '/album/info'({ state, viewer, text }) {
    const info = albumInfo(state, text('albumId'), viewer);
    return {
      albumInfo: info,
      albumInfoExtra: albumInfoExtra(state, info.albumId, viewer),
      users: usersOf(state, [info.authorVid], viewer),
    };
  },

  '/album/list'({ state, viewer, text, number }) {
    const album = findAlbum(state, text('albumId'));
    const ids = trackIdsOf(state, album);
    // The track number at which the client's previous page ended. 0 asks for the first page.
    const last = number('maxIdx');
    const comesAfter = (id: string) => {
      const place = readTrackId(id)?.index ?? 0;
      // Pinned tracks are on the first page only.
      if (last && isTopped(state, album, place)) {
        return false;
      }
      // Paging compares the numbers that tracks show after the author's reordering, not their
      // original indexes. With `last` at 40, the next page holds numbers below 40 if the newest
      // come first, and numbers above 40 otherwise.
      const index = trackIdxOf(state, album, place);
      return !last || (newestFirst(album) ? index < last : index > last);
    };
    const { entries, hasMore } = page(ids, comesAfter, number('count'));
    // `totalCount` covers the whole album, not just this page. The users include the album's
    // reader as well as the authors of the tracks on the page.
    return {
      albumId: album.id,
      albumInfo: albumInfo(state, album.id, viewer),
      albumInfoExtra: albumInfoExtra(state, album.id, viewer),
      synckey: versionOf(state, 'tracks', album.id),
      trackList: entries.map((id) => ({
        trackInfo: trackInfo(state, id),
        trackInfoExtra: trackInfoExtra(state, id, viewer),
      })),
      hasMore,
      totalCount: ids.length,
      paidTracks: paidTracks(state, viewer, album),
      users: usersOf(state, [album.reader, ...entries.map((id) => trackInfo(state, id).authorVid)], viewer),
    };
  },

  /** Tracks that are recorded but not published. Only the author gets them. */
  '/album/sketch'({ state, viewer, text }) {
    const album = findAlbum(state, text('albumId'));
    // A topic has no single author, so a viewer with a past counts as one, provided that the topic
    // has tracks.
    const isAuthor = album.isTopic ? album.tracks > 0 && hasPast(state, viewer) : album.reader === viewer;
    if (!isAuthor) {
      return { sketchTrackList: [], users: [] };
    }
    const createTime = state.start - 7200;
    // Inside this handler the name hides the imported `trackInfo` function. The `d` in place of
    // the album id's first letter gives the recording an id of its own, built from the album's.
    const trackInfo = {
      trackId: `d${album.id.slice(1)}`,
      albumId: album.id,
      title: '未命名的录音',
      duration: 754000,
      srcCtime: createTime,
      authorVid: viewer,
    };
    return {
      sketchTrackList: [{ trackId: trackInfo.trackId, trackInfo, roomInfo: { createTime } }],
      users: usersOf(state, [viewer], viewer),
    };
  },

  '/room/album': ({ state, text }) => liveRoomOf(state, findAlbum(state, text('albumId'))) ?? {},

  /** The listener's milestone: half of the album, most of it, or all. Track lists have none. */
  '/album/listendata'({ state, viewer, text }) {
    // Reads the state directly and not through `findAlbum`, so an unknown id gets an empty answer
    // here.
    const album = state.album(text('albumId'));
    if (!album || album.isTopic) {
      return {};
    }
    const share = heardShare(state, viewer, album);
    const progress = MILESTONES.find((mark) => share >= mark);
    // The gift id contains the mark, so each milestone of an album has a different gift.
    return progress ? { type: 'progress', progress, giftId: `gift-${album.id}-${progress}` } : {};
  },

  /** Friends can help to unlock an album that the viewer cannot play. */
  '/track/unlock/inlet': (context) => ({
    hasInlet: isLocked(context.state, context, findAlbum(context.state, context.text('albumId'))),
  }),

  '/track/info': ({ state, viewer, text }) => ({
    trackInfo: trackInfo(state, text('trackId')),
    trackInfoExtra: trackInfoExtra(state, text('trackId'), viewer),
  }),
};
