/*
 * Checks the track comparison and the toolbar's times against one fixed player, which is 12
 * seconds into t1. Each table row changes only what its case needs, and the expected times are in
 * seconds.
 */
import { PlayListType, PlayStatus } from 'src/Common/Interface/iPlayer';
import type { Player } from '../../hooks/usePlayer';
import { isSameTrack, playbackOf } from './playback';

const album = { playListType: PlayListType.PlayListType_Album, playListId: 'a1', albumId: 'a1' };
/**
 * The length of 601 differs from the 600 seconds of the record below, so a result shows which
 * source it came from.
 */
const player: Player = {
  playingPlayItem: { ...album, trackId: 't1' },
  playStatus: PlayStatus.PlayStatus_Playing,
  elapse: 12,
  duration: 601,
  seeking: false,
  sendPlayerCommand: () => {},
};

// In the last row both ids are undefined and thus equal. Only the check for a present id makes the
// result false.
test.each([
  ['the same track of another list', { trackId: 't1', playListId: 'l9' }, { trackId: 't1' }, true],
  ['another track', { trackId: 't2' }, { trackId: 't1' }, false],
  ['no track on either side', { trackId: '' }, { trackId: '' }, false],
  ['no track known', {}, {}, false],
])("whether the player plays the page's track: %s", (_, shown, playing, expected) => {
  expect(isSameTrack(shown, playing)).toBe(expected);
});

const elsewhere = {
  item: { ...album, trackId: 't2' },
  trackInfo: { trackId: 't2', duration: 600_000, wordCount: 1000 },
  initialProgress: 0,
};

// 35 percent of 600 seconds is 210. 80 is no longer below the limit, so that track starts at 0.
test.each([
  ["shows the player's times for its own track", { ...elsewhere, item: player.playingPlayItem }, 12, 601],
  ['shows where another track was left', { ...elsewhere, initialProgress: 35 }, 210, 600],
  ['starts a nearly finished track from its beginning', { ...elsewhere, initialProgress: 80 }, 0, 600],
  [
    'estimates the length of text-to-speech',
    { ...elsewhere, albumInfoExtra: { authorTypeName: 'AI朗读' } },
    0,
    189.228,
  ],
  [
    'shows no length until the track is known',
    { ...elsewhere, trackInfo: undefined, initialProgress: 35 },
    0,
    0,
  ],
])('the toolbar %s', (_, shown, elapse, duration) => {
  const isCurrentTrack = shown.item === player.playingPlayItem;
  const playback = playbackOf(player, shown);
  expect(playback).toMatchObject({ isCurrentTrack, playStatus: isCurrentTrack ? 'playing' : 'stop' });
  expect(playback.elapse).toBeCloseTo(elapse);
  expect(playback.duration).toBeCloseTo(duration, 2);
});
