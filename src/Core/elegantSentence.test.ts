/*
 * Collects the sentences that can appear at a given time and compares them with those expected at
 * the borders of each period, and for listeners with and without a membership.
 */
import { elegantSentence } from './elegantSentence';

const member = '会员专享无限收听时长';
const always = '世界很美，而你正好有空';

/** All sentences that are possible at this time. */
function linesAt(hour: number, minute: number, isMember = true, shortFreeTime = false): string[] {
  const now = new Date(2024, 0, 1, hour, minute);
  // Steps from 0 to 0.99 stand in for the random number. With five sentences each gets 20 steps,
  // so none is missed, and the set keeps them in list order.
  const results = Array.from({ length: 100 }, (_, step) =>
    elegantSentence(isMember, shortFreeTime, now, step / 100),
  );
  return [...new Set(results)];
}

test.each([
  [3, 59, '温柔的夜晚，会有不眠天使唱着歌降临'],
  [4, 0, undefined],
  [5, 59, undefined],
  [6, 0, '每个早晨，都是一个愉快的邀请'],
  [9, 59, '每个早晨，都是一个愉快的邀请'],
  [10, 0, undefined],
  [17, 59, undefined],
  [18, 0, '万千声音，伴你同行'],
  [20, 59, '万千声音，伴你同行'],
  [21, 0, '温柔的夜晚，会有不眠天使唱着歌降临'],
])('at %d:%d the first sentence for the hour is %s', (hour, minute, line) => {
  const lines = linesAt(hour, minute);
  expect(lines.slice(0, 3)).toEqual([member, always, line].filter(Boolean));
  expect(lines).toHaveLength(line ? 5 : 2);
});

test('listeners without a membership get a sentence about free time', () => {
  expect(linesAt(12, 0, false, true)).toEqual(['每日赠送10分钟免费收听时长', always]);
  expect(linesAt(12, 0, false, false)).toEqual(['每日赠送90分钟免费收听时长', always]);
});
