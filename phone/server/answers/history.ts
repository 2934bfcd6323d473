// The listening history: albums that the viewer has played, or opened in the player.

import type { AlbumFacts } from '../data/albums';
import { type Answers, page, type RequestContext } from '../requestContext';
import { albumInfo } from '../world/albums';
import { DAY, weekStart } from '../world/days';
import { lastListened } from '../world/listening';
import { savedState } from '../world/savedState';
import { readTrackId, trackExists, trackIdsOf } from '../world/trackIds';
import { trackInfo } from '../world/tracks';

/**
 * Keeps and lists what a viewer has recently played or opened. Visits come from three sources:
 * listening progress, albums reported by the player, and invented ones for one account. lastVisit
 * merges them per album and hides those not newer than their removal; the list then sorts and
 * pages the rest. Removing stores a time instead of deleting a visit, so a later visit brings the
 * album back.
 */
interface Visit {
  /** In seconds since the epoch. */
  time: number;
  /**
   * Absent for invented visits; trackOf then uses the first track.
   */
  trackId?: string;
}

/** Albums opened in the player, by viewer and album id. */
const opened = savedState('openedAlbums', (): Record<number, Record<string, Visit>> => ({}));
/** When an album was removed from the history, by viewer and album id. The viewer's progress is kept. */
const removed = savedState('removedFromHistory', (): Record<number, Record<string, number>> => ({}));

/** This account starts with many opened albums, a few of them from this week. */
const BROWSER = 1001;

function openedFromStart({ state, viewer }: RequestContext, album: AlbumFacts): Visit | undefined {
  const key = `opened/${album.id}`;
  // Invents visits for this account alone, for about a fifth of the albums that are not in
  // state.first.
  if (viewer !== BROWSER || state.first.includes(album) || !state.dice.chance(key, 0.2)) {
    return undefined;
  }
  // About 8 % of these fall one second after the start of the week; the others lie 8 to 200 days
  // before the state's start.
  const isRecent = state.dice.chance(`${key}/recent`, 0.08);
  return {
    time: isRecent ? weekStart(state) + 1 : state.start - state.dice.whole(`${key}/time`, 8, 200) * DAY,
  };
}

function lastVisit(context: RequestContext, album: AlbumFacts): Visit | undefined {
  const { state, viewer } = context;
  // A reported visit replaces the invented one, but listening progress competes with either, and
  // the latest time wins.
  const visits = [
    lastListened(state, viewer, album),
    opened(state)[viewer]?.[album.id] ?? openedFromStart(context, album),
  ];
  const [last] = visits.filter((visit) => visit !== undefined).sort((one, other) => other.time - one.time);
  // The comparison is strict: a visit in the same second as the removal stays hidden. An album
  // never removed compares with 0.
  return last && last.time > (removed(state)[viewer]?.[album.id] ?? 0) ? last : undefined;
}

function trackOf({ state }: RequestContext, album: AlbumFacts, { trackId }: Visit) {
  const place = readTrackId(trackId);
  // The reported track may be missing, belong to another album or no longer exist, so all of this
  // is checked before it is used.
  const id =
    place?.albumId === album.id && trackExists(state, album, place.index)
      ? trackId
      : trackIdsOf(state, album)[0];
  return id ? trackInfo(state, id) : undefined;
}

export const historyAnswers: Answers = {
  '/history/list'(context) {
    const { state, viewer, number } = context;
    // Opened albums can include ids that are not in state.albums; the set removes those that occur
    // in both.
    const albumIds = new Set([
      ...state.albums.map(({ id }) => id),
      ...Object.keys(opened(state)[viewer] ?? {}),
    ]);
    const visits = [...albumIds]
      .flatMap((id, place) => {
        // Deleted and unknown albums give no visit and are left out.
        const album = state.changes.deleted[id] ? undefined : state.album(id);
        const visit = album && lastVisit(context, album);
        // The place separates visits of the same second: time 50 at places 3 and 7 gives 50003 and
        // 50007. It must stay below 1000 to keep the order by time.
        return visit ? { album, visit, idx: visit.time * 1000 + place } : [];
      })
      .sort((one, other) => other.idx - one.idx);
    const last = number('maxIdx');
    // Without maxIdx the list starts at the newest visit; otherwise it continues below the last
    // idx the app has.
    const { entries, hasMore } = page(visits, ({ idx }) => !last || idx < last, number('count'));
    return {
      items: entries.map(({ album, visit, idx }) => ({
        idx,
        albumInfo: albumInfo(state, album.id, viewer),
        trackInfo: trackOf(context, album, visit),
        latestListenTime: visit.time,
        utm: 'utm_source=history',
      })),
      hasMore,
    };
  },

  '/history/remove'({ state, viewer, body }) {
    const albumIds = Array.isArray(body.albumIds) ? body.albumIds : [];
    // Merges with earlier removals, so removing one album does not bring back another.
    removed(state)[viewer] = {
      ...removed(state)[viewer],
      ...Object.fromEntries(albumIds.map((id) => [id, state.now()])),
    };
    return { succ: 1 };
  },

  '/report/browse'({ state, viewer, body }) {
    for (const { albumId, trackId } of Array.isArray(body.items) ? body.items : []) {
      // Skips an unknown album without giving up the remaining items.
      if (!state.album(albumId)) {
        continue;
      }
      opened(state)[viewer] = { ...opened(state)[viewer], [albumId]: { time: state.now(), trackId } };
      // Without this, an album reopened in the second of its removal would stay hidden by the
      // strict comparison in lastVisit.
      delete removed(state)[viewer]?.[albumId];
    }
    return { succ: 1 };
  },
};
