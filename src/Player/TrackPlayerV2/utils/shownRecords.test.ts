import { nextShown, type ShownRecords } from './shownRecords';

const track = (trackId: string, albumId: string) => ({ trackInfo: { trackId, albumId, title: trackId } });
const album = (albumId: string) => ({ albumInfo: { albumId, name: albumId } });

const first: ShownRecords = { ...track('t1', 'a1'), ...album('a1') };
const nextTrack = track('t2', 'a1');
const elsewhere = track('t9', 'a2');

const step = (shown: ShownRecords, trackId: string, albumId: string, records: ShownRecords, end = {}) =>
  nextShown(shown, { item: { trackId, albumId }, records, isSettled: false, isDeleted: false, ...end });

test.each<[string, ShownRecords, ShownRecords]>([
  ['an album does not show before its track', step({}, 't1', 'a1', album('a1')), {}],
  ['a first track shows before its album', step({}, 't1', 'a1', track('t1', 'a1')), track('t1', 'a1')],
  ['the next track keeps the album', step(first, 't2', 'a1', nextTrack), { ...nextTrack, ...album('a1') }],
  ["another album's track waits for it", step(first, 't9', 'a2', { ...elsewhere, ...album('a1') }), first],
  [
    'and comes with it',
    step(first, 't9', 'a2', { ...elsewhere, ...album('a2') }),
    { ...elsewhere, ...album('a2') },
  ],
  [
    'or alone when the album does not come',
    step(first, 't9', 'a2', elsewhere, { isSettled: true }),
    elsewhere,
  ],
  ['a late answer for the track before changes nothing', step(first, 't2', 'a1', track('t1', 'a1')), first],
  [
    'a deleted track leaves its album',
    step(first, 't9', 'a2', album('a2'), { isDeleted: true }),
    album('a2'),
  ],
])('%s', (_, shown, expected) => {
  expect(shown).toEqual(expected);
});

test('without changes, the result keeps its identity', () => {
  expect(step(first, 't1', 'a1', { ...first })).toBe(first);
});
