import { type AlbumFacts, FIGURES } from '../data/albums';
import { ownOpinions } from '../data/opinions';
import { heardOf } from './albumFacts';
import { firstReviews } from './reviewFacts';
import type { State } from './state';

const LEVELS = { 100: 'good', 60: 'fair', 20: 'poor' } as const;

const levelOf = (score: number) => LEVELS[score as keyof typeof LEVELS];

/**
 * A person's rating of an album when the world was created. Podcasters have none, except those in the data.
 */
function firstRating(state: State, album: AlbumFacts, vid: number): number {
  const fixed = ownOpinions(album.id).find((opinion) => opinion.vid === vid);
  if (fixed) {
    return fixed.score;
  }
  if (state.person(vid)?.podcaster ?? true) {
    return 0;
  }
  return firstReviews(state, album).find((review) => review.author === vid)?.score ?? 0;
}

/** The album's ratings, most of them without a text, and the viewer's own rating. */
export function ratingsOf(state: State, album: AlbumFacts, viewer: number) {
  const figures = FIGURES[album.id];
  const reviews = firstReviews(state, album);
  const total = reviews.length && (figures?.ratings ?? Math.round(heardOf(state, album) / 400));
  const share = (figures?.score ?? state.dice.whole(`${album.id}/score`, 71, 98)) / 100;
  const others = total - Math.round(total * share);
  // The list of reviews never shows more ratings of a kind than are counted here.
  const atLeast = (count: number, score: number) =>
    Math.max(count, reviews.filter((review) => review.score === score).length);
  const fair = atLeast(Math.round(others * 0.65), 60);
  const poor = atLeast(others - fair, 20);
  const counts = { good: atLeast(total - fair - poor, 100), fair, poor };

  const changed = state.changes.ratings[album.id] ?? {};
  for (const [vid, score] of Object.entries(changed)) {
    const before = levelOf(firstRating(state, album, Number(vid)));
    if (before) {
      counts[before]--;
    }
    const after = levelOf(score);
    if (after) {
      counts[after]++;
    }
  }
  const all = counts.good + counts.fair + counts.poor;
  return {
    ...counts,
    score: all ? Math.round((counts.good / all) * 100) : 0,
    myRating: changed[viewer] ?? firstRating(state, album, viewer),
  };
}
