/*
 * Turns scores into levels and those into texts, with an empty text for unknown scores.
 */
import { getRatingText, getScoreRatingLevel } from './RatingUtils';

test.each([
  [100, '好听'],
  [60, '一般'],
  [20, '不行'],
  [80, ''],
  [0, ''],
  [undefined, ''],
])('a score of %s has the text "%s"', (score, text) => {
  expect(getRatingText(getScoreRatingLevel(score))).toBe(text);
});
