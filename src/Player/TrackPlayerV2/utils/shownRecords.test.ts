/*
 * Checks `nextShown` as a pure function: each case feeds it what the page shows, the new item and
 * the records that have come, and compares what the page should show next. The table calls `step`
 * while it is being built, so the test body only compares two finished values. The last test looks
 * at object identity instead of content.
 */
import { nextShown, type ShownRecords } from './shownRecords';

const track = (trackId: string, albumId: string) => ({ trackInfo: { trackId, albumId, title: trackId } });
const album = (albumId: string) => ({ albumInfo: { albumId, name: albumId } });

const first: ShownRecords = { ...track('t1', 'a1'), ...album('a1') };
const nextTrack = track('t2', 'a1');
const elsewhere = track('t9', 'a2');

/**
 * `end` is spread last, so a case can override the defaults of an item that is still arriving and
 * not deleted.
 */
const step = (shown: ShownRecords, trackId: string, albumId: string, records: ShownRecords, end = {}) =>
  nextShown(shown, { item: { trackId, albumId }, records, isArriving: true, isDeleted: false, ...end });
const late = { isArriving: false };

test.each<[string, ShownRecords, ShownRecords]>([
  ['an album does not show before its track', step({}, 't1', 'a1', album('a1')), {}],
  ['a first track shows before its album', step({}, 't1', 'a1', track('t1', 'a1')), track('t1', 'a1')],
  [
    'the next track replaces the one before',
    step(first, 't2', 'a1', { ...nextTrack, ...album('a1') }),
    { ...nextTrack, ...album('a1') },
  ],
  ["another album's track waits for it", step(first, 't9', 'a2', { ...elsewhere, ...album('a1') }), first],
  ['or comes alone if the album is late', step(first, 't9', 'a2', elsewhere, late), elsewhere],
  ['the track before stays for a moment', step(first, 't2', 'a1', album('a1')), first],
  ['and then only its album', step(first, 't2', 'a1', { ...first }, late), album('a1')],
  ['or nothing, if the next track has another', step(first, 't9', 'a2', album('a1'), late), {}],
  [
    'a deleted track leaves its album',
    step(first, 't9', 'a2', album('a2'), { isDeleted: true }),
    album('a2'),
  ],
])('%s', (_, shown, expected) => {
  expect(shown).toEqual(expected);
});

// `{ ...first }` is a new object around the same four fields. `toBe` therefore passes only if
// `nextShown` compares record by record and hands back `shown` itself.
test('without changes, the result keeps its identity', () => {
  expect(step(first, 't1', 'a1', { ...first })).toBe(first);
});
