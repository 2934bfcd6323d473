// Formats counts for display. The functions differ on purpose: some put a space before the unit, and some
// convert a count that equals the limit.

import type { StyleProp, TextStyle } from 'react-native';
import { LKHairSpace } from 'src/Core/Constant';
import type { TextRun } from './textRuns';

const TEN_THOUSAND = 10000;

export type Count = number | null | undefined;

/** Treats an absent count, and anything that is not a number, as 0. */
export const countOf = (given: Count): number => Number(given) || 0;

/**
 * Converts `count` to a larger unit, rounded to one decimal. Dividing only once keeps halves exact: 11500
 * becomes 1.2 ten thousands.
 */
export function inUnit(count: number, unit: number): number {
  return Math.round((count * 10) / unit) / 10;
}

export function roundDown(value: number, digits: number): number {
  const scale = 10 ** digits;
  return Math.floor(value * scale) / scale;
}

export function countRuns(
  given: Count,
  digitStyle?: StyleProp<TextStyle>,
  unitStyle?: StyleProp<TextStyle>,
): TextRun[] {
  const count = countOf(given);
  return count < TEN_THOUSAND
    ? [{ text: `${count} `, style: digitStyle }]
    : [
        { text: `${inUnit(count, TEN_THOUSAND)}`, style: digitStyle },
        { text: ' 万', style: unitStyle },
      ];
}

export function formatCountNumber3(given: Count, separator: string = LKHairSpace): string {
  const count = countOf(given);
  return count > TEN_THOUSAND
    ? `${roundDown(Math.round(count / 100) / 100, 1)}${separator}万`
    : `${count}${separator}`;
}

/** Returns an empty text up to `min`. From `max` on, returns the highest number with a "+", such as "99+". */
export function numberToDisplayString(given: Count, min: number, max: number): string {
  const count = countOf(given);
  if (count <= min) {
    return '';
  }
  return count >= max ? `${max - 1}+` : `${count}`;
}
