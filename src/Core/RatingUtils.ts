/** What a listener thinks of an album. Links carry these numbers. */
export enum ReviewRatingLevel {
  Unknown = 0,
  Good = 1,
  Fair = 2,
  Poor = 3,
}

export const AllReviewRatingLevel = [ReviewRatingLevel.Good, ReviewRatingLevel.Fair, ReviewRatingLevel.Poor];

/** What a stored rating holds for each level. */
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
