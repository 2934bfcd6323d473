// New likes, reviews and subscribers of a user's albums, since the user last looked at them.

import type { AlbumFacts } from '../data/albums';
import { albumComments } from './audience';
import { DAY } from './days';
import { subscribedFromStart } from './listening';
import { savedState } from './savedState';
import type { State } from './state';
import { firstLikes, givenLikes } from './trackLikes';

export interface PodcastNews {
  newLikeCnt: number;
  newReviewCnt: number;
  newSubscribeCnt: number;
}

type Kind = keyof PodcastNews;

/** Most entries of a list that are new when the world is created. They are at most a day old. */
const MOST_UNSEEN = 20;

/** Number of entries at the top of the album's list that are new when the world is created. */
function firstNews(state: State, album: AlbumFacts, kind: Kind): number {
  const times = {
    newSubscribeCnt: () => state.people.map(({ vid }) => subscribedFromStart(state, vid, album)),
    newLikeCnt: () => firstLikes(state, album).map(({ time }) => time),
    newReviewCnt: () => albumComments(state, album).map(({ createTime }) => createTime),
  };
  return state.remember(`news/${album.id}/${kind}`, () => {
    const unseen = times[kind]().filter((time) => time > state.start - DAY && time <= state.start);
    return Math.min(unseen.length, MOST_UNSEEN);
  });
}

/**
 * Keys of the actions that the author has seen, by album and kind. Missing if the author has never looked.
 */
const seen = savedState('seenPodcastNews', (): Record<string, string[]> => ({}));

/** Returns a key for each action of this kind by other users since the world was created. */
function actionKeys(state: State, album: AlbumFacts, kind: Kind): string[] {
  const { subscriptions, reviews, deleted } = state.changes;
  const isOther = (vid: number) => vid !== album.reader && state.person(vid) !== undefined;
  switch (kind) {
    case 'newSubscribeCnt':
      return Object.entries(subscriptions[album.id] ?? {})
        .filter(([vid, time]) => time > 0 && isOther(Number(vid)))
        .map(([vid, time]) => `${vid}/${time}`);
    case 'newLikeCnt':
      return givenLikes(state, album)
        .filter(({ vid }) => isOther(vid))
        .map(({ vid, trackId, time }) => `${vid}/${trackId}/${time}`);
    case 'newReviewCnt':
      return reviews
        .filter((review) => review.albumId === album.id && review.trackId && isOther(review.author))
        .map(({ id }) => id)
        .filter((id) => !deleted[id]);
  }
}

function countOf(state: State, album: AlbumFacts, kind: Kind): number {
  const known = seen(state)[`${album.id}/${kind}`];
  const first = known ? 0 : firstNews(state, album, kind);
  return first + actionKeys(state, album, kind).filter((key) => !known?.includes(key)).length;
}

/** Only the author gets the counts. */
export function newsOf(state: State, album: AlbumFacts, viewer: number): Partial<PodcastNews> {
  if (album.reader !== viewer) {
    return {};
  }
  return {
    newLikeCnt: countOf(state, album, 'newLikeCnt'),
    newReviewCnt: countOf(state, album, 'newReviewCnt'),
    newSubscribeCnt: countOf(state, album, 'newSubscribeCnt'),
  };
}

/**
 * Resets the count of a list that the author has opened. Returns how many entries were new. For other viewers
 * it does nothing and returns 0.
 */
export function clearNews(state: State, album: AlbumFacts, viewer: number, kind: Kind): number {
  if (album.reader !== viewer) {
    return 0;
  }
  const count = countOf(state, album, kind);
  seen(state)[`${album.id}/${kind}`] = actionKeys(state, album, kind);
  return count;
}
