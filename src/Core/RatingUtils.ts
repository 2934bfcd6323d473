/** A listener's rating of an album. These numbers are also used in links. */
export enum ReviewRatingLevel {
  Unknown = 0,
  Good = 1,
  Fair = 2,
  Poor = 3,
}

export const AllReviewRatingLevel = [ReviewRatingLevel.Good, ReviewRatingLevel.Fair, ReviewRatingLevel.Poor];

/** The score that the server stores for each level. */
const scores: Record<number, number> = {
  [ReviewRatingLevel.Good]: 100,
  [ReviewRatingLevel.Fair]: 60,
  [ReviewRatingLevel.Poor]: 20,
};

const texts: Record<number, string> = {
  [ReviewRatingLevel.Unknown]: '',
  [ReviewRatingLevel.Good]: '好听',
  [ReviewRatingLevel.Fair]: '一般',
  [ReviewRatingLevel.Poor]: '不行',
};

export function getScoreRatingLevel(score = 0): ReviewRatingLevel {
  return AllReviewRatingLevel.find((level) => scores[level] === score) ?? ReviewRatingLevel.Unknown;
}

export function getRatingText(level: ReviewRatingLevel): string | undefined {
  return texts[level];
}
