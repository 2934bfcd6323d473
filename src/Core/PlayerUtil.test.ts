import { PlayListType } from 'src/Common/Interface/iPlayer';
import PayTypeParser from './PayTypeParser';
import PlayerUtil from './PlayerUtil';

test('one track of a list is the same play item whichever album it came from', () => {
  const item = {
    playListType: PlayListType.PlayListType_TrackList,
    playListId: 'l1',
    albumId: 'a1',
    trackId: 't1',
  };
  expect(PlayerUtil.isSamePlayItem(item, { ...item, albumId: 'a2' })).toBe(true);
  expect(PlayerUtil.isSamePlayItem(item, { ...item, trackId: 't2' })).toBe(false);
  expect(PlayerUtil.isSamePlayItem(undefined, undefined)).toBe(false);
});

test('pay types are bits', () => {
  expect([5, 6].map(PayTypeParser.isMemberOnly)).toEqual([0, 2]);
  expect([5, 6].map(PayTypeParser.isFreeTrial)).toEqual([4, 4]);
});
