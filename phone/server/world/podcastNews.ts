// What has happened on somebody's own albums since they last looked: likes, reviews and subscribers.

import type { AlbumFacts } from '../data/albums';
import { savedState } from './savedState';
import type { State } from './state';

export interface PodcastNews {
  newLikeCnt: number;
  newReviewCnt: number;
  newSubscribeCnt: number;
}

const NONE: PodcastNews = { newLikeCnt: 0, newReviewCnt: 0, newSubscribeCnt: 0 };

/** By album id. */
const unseen = savedState(
  'podcastNews',
  (): Record<string, PodcastNews> => ({
    a58: { newLikeCnt: 5, newReviewCnt: 2, newSubscribeCnt: 3 },
    a207: { newLikeCnt: 1, newReviewCnt: 0, newSubscribeCnt: 1 },
    a169: { newLikeCnt: 18, newReviewCnt: 6, newSubscribeCnt: 9 },
  }),
);

/** Only the author is told the counts. */
export const newsOf = (state: State, album: AlbumFacts, viewer: number): Partial<PodcastNews> =>
  album.reader === viewer ? { ...NONE, ...unseen(state)[album.id] } : {};

/** The viewer has opened one of the album's lists. If the album is theirs, that count starts again from 0. */
export function clearNews(state: State, album: AlbumFacts, viewer: number, count: keyof PodcastNews): void {
  if (album.reader === viewer) unseen(state)[album.id] = { ...NONE, ...unseen(state)[album.id], [count]: 0 };
}
