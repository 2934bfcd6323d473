/*
 * Pins the precedence of the play rights and the rounding of play times.
 */
import { CanPlayStatus, formatPlayTime, getCanPlayStatus, type PlayRights } from './dataParser';

const { CanPlay, RestrictedByMember, RestrictedByTimeLimit } = CanPlayStatus;

// With 5400 seconds left, pay type 2 is still restricted to members while 6 plays. The last row
// omits `remainSeconds`, which does not count as used up.
test.each<[PlayRights, CanPlayStatus]>([
  [{ payType: 2, remainSeconds: 0, isMember: true }, CanPlay],
  [{ payType: 2, remainSeconds: 0, isPaid: true }, CanPlay],
  [{ payType: 2, remainSeconds: 0, isAuthor: true }, CanPlay],
  [{ payType: 2, remainSeconds: 5400 }, RestrictedByMember],
  [{ payType: 6, remainSeconds: 5400 }, CanPlay],
  [{ payType: 6, remainSeconds: 0 }, RestrictedByTimeLimit],
  [{ payType: 1, remainSeconds: 0 }, RestrictedByTimeLimit],
  [{ payType: 1 }, CanPlay],
])('%j: %s', (rights, status) => {
  expect(getCanPlayStatus(rights)).toBe(status);
});

// Fractions are cut off, not rounded: 59.9 gives 59.
test.each([
  [0, '00:00'],
  [59.9, '00:59'],
  [61, '01:01'],
  [3600, '60:00'],
  [6000, '100:00'],
])('%s seconds are %s', (seconds, text) => {
  expect(formatPlayTime(seconds)).toBe(text);
});
