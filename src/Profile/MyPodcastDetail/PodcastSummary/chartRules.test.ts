/*
 * Checks the chart's rules with fixed numbers: day and value labels, the tooltip's place, date and
 * colours, and the choice of a dot by a tap.
 */
import {
  changeColour,
  dayLabels,
  nearestDot,
  segmentCount,
  tooltipDate,
  tooltipPlace,
  valueLabel,
} from './chartRules';

/**
 * Months count from 0, so 2 is March. Noon in local time matches the local dates that the labels
 * use.
 */
const march = (day: number) => new Date(2021, 2, day, 12).getTime() / 1000;

// 30 days give a step of 7, from 30 / 4 rounded down. For 3 days the smallest step, 2, applies.
test.each([
  [3, [0, 2]],
  [7, [0, 2, 4, 6]],
  [12, [0, 3, 6, 9]],
  [30, [0, 7, 14, 21, 28]],
])('%i days have labels at %j', (count, positions) => {
  const labels = dayLabels(Array.from({ length: count }, (_, day) => march(day + 1)));
  expect(labels).toEqual(labels.map((_, at) => (positions.includes(at) ? `3/${at + 1}` : '')));
});

// A range of 2.6 rounds to 3 segments, a range of 1 is raised to 2, and a large one is capped at
// 4.
test.each([
  [0, 0, ['0', '1', '1'], ['0', '', '']],
  [3, 4, ['3', '4', '4'], ['3', '', '4']],
  [0, 2.6, ['0', '1', '2', '3'], ['0', '1', '2', '3']],
  [9999, 99999, ['9999', '10000', '11500', '12500', '99999'], ['9999', '1w', '1.2w', '1.3w', '10w']],
])('values from %d to %d', (min, max, texts, labels) => {
  // The lowest line has a label too, so there is one more label than segments.
  expect(segmentCount(min, max)).toBe(texts.length - 1);
  expect(texts.map((text, position) => valueLabel(text, position, min, max))).toEqual(labels);
});

test('the tooltip stands right of its dot, flips near the edge and stays below the top', () => {
  // 30 - 47 would be -17, so the top is raised to 0.
  expect(tooltipPlace({ x: 100, y: 30 }, 375)).toEqual({ left: 115, top: 0 });
  // 275 + 15 + 96 = 386 exceeds 375 - 40 = 335, so the tooltip goes left, to 275 - 15 - 96 = 164.
  expect(tooltipPlace({ x: 275, y: 100 }, 375)).toEqual({ left: 164, top: 53 });
  expect(tooltipDate(march(7))).toBe('2021/3/7 周日');
  expect(['+12', '-3', '-', '0'].map(changeColour)).toEqual(['#FE424A', '#00aa3b', undefined, undefined]);
});

test('a tap selects the nearest dot within the tap radius', () => {
  const dots = [64, 67, 70].map((x, index) => ({ x, y: 50, index }));
  // The first tap is within reach of all three dots, and the middle one is nearest. The second is
  // exactly 14 points from the last dot, which still counts; the third is 15 points away.
  expect([
    nearestDot(dots, 66, 55)?.index,
    nearestDot(dots, 84, 50)?.index,
    nearestDot(dots, 85, 50),
  ]).toEqual([1, 2, undefined]);
});
