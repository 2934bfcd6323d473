/*
 * Checks the pure functions that turn a host answer, a status event or a command into the next
 * player state. Each case starts from a known state and compares the fields that must change along
 * with some that must stay.
 */
import { type PlayerCommand, PlayListType, PlayStatus } from 'src/Common/Interface/iPlayer';
import { type PlayerState, statusBeforeAnswer, withAnswer, withCommand, withStatus } from './playerStatus';

const album = PlayListType.PlayListType_Album;
const item = { playListType: album, playListId: 'a1', albumId: 'a1', trackId: 't1' };
/**
 * Its times and speed differ from the defaults, so a field that is wrongly reset shows up.
 */
const previous: PlayerState = { ...statusBeforeAnswer, ...item, elapse: 12, duration: 600, speed: 1.5 };

test('the answer on mount sets the play item and the sleep timer, a status event does not', () => {
  const status = { ...item, status: PlayStatus.PlayStatus_Playing, elapse: 3, duration: 9, timingRest: 60 };
  expect(withAnswer(statusBeforeAnswer, status)).toMatchObject({
    ...item,
    playStatus: 'playing',
    elapse: 3,
    speed: 1,
    timingRest: 60,
    remainSeconds: 0,
  });
  expect(withStatus(previous, { ...status, trackId: 't9' })).toMatchObject({
    ...item,
    elapse: 3,
    timingRest: 0,
    speed: 1.5,
  });
});

// `prepare` takes over any item; its duration of 0 keeps 600. `selectCatalog` counts only for the
// current album or list: a2 matches neither, t2 matches by album a1 and a3 by list a1. An accepted
// selection changes album and track but not the list, so l1 is not taken over.
test.each<[string, object, Partial<PlayerState>]>([
  ['updateTiming', { timingRest: 30 }, { timingRest: 30, elapse: 12 }],
  [
    'prepare',
    { ...item, albumId: 'a2', playListId: 'a2', trackId: 't5', duration: 0 },
    { playListId: 'a2', albumId: 'a2', trackId: 't5', elapse: 0, duration: 600 },
  ],
  ['selectCatalog', { ...item, albumId: 'a2', playListId: 'a2', trackId: 't5', duration: 90 }, previous],
  [
    'selectCatalog',
    { playListType: 'trackList', playListId: 'l1', albumId: 'a1', trackId: 't2', duration: 90 },
    { ...item, trackId: 't2', elapse: 0, duration: 90 },
  ],
  ['selectCatalog', { ...item, albumId: 'a3', trackId: 't3' }, { ...item, albumId: 'a3', trackId: 't3' }],
  ['seekEnd', { ...item, trackId: 't7', elapse: 99 }, previous],
])('%s %o', (command, fields, expected) => {
  expect(withCommand(previous, { command: command as PlayerCommand, ...fields })).toMatchObject(expected);
});
