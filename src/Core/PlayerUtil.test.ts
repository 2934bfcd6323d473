/*
 * Checks when two play items count as the same and how pay types are read bit by bit.
 */
import { PlayListType } from 'src/Common/Interface/iPlayer';
import PayTypeParser from './PayTypeParser';
import PlayerUtil from './PlayerUtil';

test('play items with the same list and track are the same, whatever their album', () => {
  const item = {
    playListType: PlayListType.PlayListType_TrackList,
    playListId: 'l1',
    albumId: 'a1',
    trackId: 't1',
  };
  expect(PlayerUtil.isSamePlayItem(item, { ...item, albumId: 'a2' })).toBe(true);
  expect(PlayerUtil.isSamePlayItem(item, { ...item, trackId: 't2' })).toBe(false);
  // Two missing items are not the same item.
  expect(PlayerUtil.isSamePlayItem(undefined, undefined)).toBe(false);
});

test('a pay type is a bit mask', () => {
  // In binary 5 is 101 and 6 is 110. Bit 2 is set only in 6, bit 4 in both, and the functions
  // return the masked bit, not a boolean.
  expect([5, 6].map(PayTypeParser.isMemberOnly)).toEqual([0, 2]);
  expect([5, 6].map(PayTypeParser.isFreeTrial)).toEqual([4, 4]);
});
