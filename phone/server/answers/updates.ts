// News of the viewer's subscriptions. The first page fixes the order, and further pages continue it.

import type { AlbumFacts } from '../data/albums';
import type { Answers, RequestContext } from '../requestContext';
import { albumInfo, albumInfoExtra } from '../world/albums';
import { lastListened, listened, subscribedAt } from '../world/listening';
import { savedState } from '../world/savedState';
import { availableAlbums } from '../world/selection';
import { newestFirst, trackIdsOf } from '../world/trackIds';
import { trackInfo } from '../world/tracks';

/**
 * One viewer's run through the feed. It holds the order as it was on the first page, so that
 * albums updated meanwhile do not move between pages.
 */
interface Session {
  number: number;
  /** When the session started, in seconds. */
  time: number;
  albumIds: string[];
  /** Number of albums with news. They are the first ones. */
  news: number;
  /** Number of albums that have been sent. */
  given: number;
}

const sessions = savedState('updateSessions', (): Record<number, Session> => ({}));
const disliked = savedState('dislikedAlbums', (): Record<number, string[]> => ({}));

/**
 * Values of listenType in a flow item. A finished track wins over an update, and an update over
 * continuing.
 */
const [CONTINUE, UPDATE, FINISHED] = [0, 1, 2];

/** The viewer's subscribed albums, those with news first. */
function subscriptions({ state, viewer }: RequestContext) {
  return availableAlbums(state)
    .filter((album) => subscribedAt(state, viewer, album) && !disliked(state)[viewer]?.includes(album.id))
    .map((album) => {
      const info = albumInfo(state, album.id, viewer);
      const since = subscribedAt(state, viewer, album);
      // A subscription made since state.start counts as news even if the album itself has no
      // update.
      const isNew = info.isUpdate || since >= state.start;
      // News is dated by the later of subscription and update: subscribed at 500 and updated at
      // 300 gives 500. Without news the update time alone counts.
      return { album, info, isNew, time: isNew ? Math.max(since, info.srcMtime) : info.srcMtime };
    })
    .filter(({ info }) => info.trackCount > 0)
    .sort((one, other) => Number(other.isNew) - Number(one.isNew) || other.time - one.time);
}

function flowItem({ state, viewer }: RequestContext, album: AlbumFacts, hasDot: boolean) {
  const info = albumInfo(state, album.id, viewer);
  const trackIds = trackIdsOf(state, album);
  // The newest track is at the front or the back of the list, depending on the album's order.
  const newest = trackIds.at(newestFirst(album) ? 0 : -1);
  const place = lastListened(state, viewer, album);
  // An updated album offers its newest track, another one the track last listened to, and one
  // never played its first track.
  const track = trackInfo(state, (info.isUpdate ? newest : place?.trackId) ?? trackIds[0]);
  const progress = listened(state, viewer, track.trackId)?.progress ?? 0;
  const lead = info.isUpdate ? '更新了' : place ? '上次听到' : '开始收听';
  return {
    albumInfo: info,
    albumInfoExtra: {
      ...albumInfoExtra(state, album.id, viewer),
      listenType: progress >= 100 ? FINISHED : info.isUpdate ? UPDATE : CONTINUE,
      recInfo: `${lead}：${track.title}`,
      redpot: Number(hasDot),
      scheme: `orvia://audioPlayer?ps=1&albumId=${album.id}&trackId=${track.trackId}&autoPlay=1`,
      rawTrackId: track.trackId,
      trackProgress: progress,
      trackDuration: track.duration,
      hints: 'listen',
    },
    updateTrackList: [{ trackInfo: track }],
    trackInfo: track,
  };
}

export const updateAnswers: Answers = {
  '/subscribe/explore'(context) {
    const { state, viewer, text, number } = context;
    // Computed afresh for each page, but on further pages it only supplies the current facts; the
    // order comes from the session.
    const all = subscriptions(context);
    // A request without loadmore replaces the viewer's session. The higher number makes the id of
    // the previous session invalid.
    if (!number('loadmore')) {
      sessions(state)[viewer] = {
        number: (sessions(state)[viewer]?.number ?? 0) + 1,
        time: state.now(),
        albumIds: all.map(({ album }) => album.id),
        news: all.filter(({ isNew }) => isNew).length,
        given: 0,
      };
    }
    const session = sessions(state)[viewer];
    const sessionId = `flow-${session?.number}`;
    // A page that continues a replaced session gets an empty end of list, since its position means
    // nothing in the new order.
    if (number('loadmore') && text('sessionId') !== sessionId) {
      return { updateAlbumList: [], hasMore: false };
    }

    const from = session.given;
    // Advances by the requested count, or 16 if none is given, even when fewer albums remain. The
    // slice below and hasMore both rely on the new value.
    session.given += number('count') || 16;
    // Albums disliked or unsubscribed since the first page are skipped, so a page may hold fewer
    // entries than requested.
    const entries = session.albumIds
      .slice(from, session.given)
      .flatMap((id) => all.find(({ album }) => album.id === id) ?? []);
    // Position on this page where albums without news begin. With 5 news albums, the first page of
    // 16 gives 5; the next gives 5 - 16 = -11, which is sent as 0, meaning no divider.
    const older = session.news - from;
    return {
      sessionId,
      hasMore: session.given < session.albumIds.length,
      updateAlbumList: entries.map(({ album, isNew }) => flowItem(context, album, isNew)),
      earlierUpdateIdx: older > 0 && older < entries.length ? older : 0,
      earlierUpdateText: '更早之前的更新',
    };
  },

  '/subscribe/exploremeta'(context) {
    const session = sessions(context.state)[context.viewer];
    // Reports what the current session lacks: albums that were not in it, and those updated after
    // it started. Without a session there is nothing to compare with, so the list is empty.
    const news = subscriptions(context).filter(
      ({ album, info }) => session && (!session.albumIds.includes(album.id) || info.srcMtime > session.time),
    );
    return { albumInfoList: news.map(({ info }) => ({ albumInfo: info })) };
  },

  '/subscribe/dislike'({ state, viewer, text }) {
    const album = state.album(text('id'));
    if (!album) {
      return { succ: 0, errmsg: '专辑不存在' };
    }
    // Only the feed is affected: subscriptions filters these ids out, while the subscription
    // itself is not touched here.
    disliked(state)[viewer] = [...(disliked(state)[viewer] ?? []), album.id];
    return { succ: 1 };
  },
};
