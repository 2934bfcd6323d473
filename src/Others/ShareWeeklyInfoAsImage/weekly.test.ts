/*
 * Checks the texts for several listening times, and that the hook keeps stored data when the
 * server's answers are empty.
 */
import { pass, renderHook } from 'tests/screenTest';
import { totalTime, weekLine } from './figures';
import { useWeeklyInfo } from './useWeeklyInfo';

// 3599 seconds are 60 started minutes, hence 1 hour and 0 minutes.
test.each([
  [undefined, '本周尚未收听', '0分钟'],
  [59, '本周收听 3 天，共 1 分钟', '1分钟'],
  [3599, '本周收听 3 天，共 1 小时 0 分钟', '1小时'],
  [5400, '本周收听 3 天，共 1 小时 30 分钟', '1小时'],
])('the texts for %s seconds', (seconds, line, total) => {
  const { value, unit } = totalTime(seconds);
  expect([weekLine(seconds, 3), `${value}${unit}`]).toEqual([line, total]);
});

// The two keys are the two places where the wallet may be stored; the second is read only if the
// first has nothing.
test.each(['RN_TimeWallet', 'RN_PlayHistory_TimeWallet'])(
  'the card shows stored data, such as %s, if the answers are empty',
  async (key) => {
    phone.storage.set('PlayHistoryUserInfo', { name: '存下的' });
    phone.storage.set(key, { weeklyDay: 2 });
    phone.storage.set('RN_LongestListenAlbum', { albumId: 'a1' });
    phone.serve('/timewallet/info', () => null);
    phone.serve('/week/report', () => ({ succ: 1, hints: 'h' }));
    const { result } = await renderHook(() => useWeeklyInfo(7, { name: '给的' }));
    await pass();
    expect(result.current).toEqual({
      user: { name: '存下的' },
      wallet: { weeklyDay: 2 },
      longestAlbum: { albumId: 'a1' },
      hints: 'h',
      isUserReady: true,
      isAlbumReady: true,
    });
    // Both keys are emptied by the answers, although the result above still shows the old data.
    expect(['RN_TimeWallet', 'RN_LongestListenAlbum'].map(phone.storage.get)).toEqual([null, null]);
  },
);
