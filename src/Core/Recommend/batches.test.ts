/*
 * Checks how a section moves through its pages: the reducers build the page state, the batch
 * functions compute the changes for the next page, and the APIs fetch and store pages. Item ids
 * are consecutive numbers, so an expected id list shows directly which items were repeated and
 * where. Spies on the bridge and storage are undone after each test, so that a mocked failure does
 * not leak into the next one.
 */
import LKStorage from 'src/Common/LKStorage';
import NativeBridge from 'src/Common/NativeBridge';
import type { recommendItem } from 'src/Core/RecommendListSections/records';
import { expectError } from 'tests/expectError';
import recommendApi from './api/api';
import recommendTrackApi from './api/trackApi';
import { addAlbums, showNextAlbums, showNextTracks } from './domain/changeBatch';
import { modelHelper } from './domain/networkModel';
import { reduceRecommendsState, reduceRecommendTracksState } from './store/reducers';

afterEach(() => jest.restoreAllMocks());

/**
 * Ids run from `from` upwards: `items(2, 1)` has the ids 1 and 2.
 */
const items = (count: number, from = 0): recommendItem[] =>
  Array.from({ length: count }, (_, i) => ({ albumId: `${from + i}` }));
const ids = (list: recommendItem[] | undefined) => list?.map(({ albumId }) => Number(albumId));

/**
 * Going through the reducer fills in the fields not given here, such as `repeatItemIndex: 0`,
 * which the batch functions calculate with.
 */
const albumPage = (length: number, currentPageIndex = 0) =>
  reduceRecommendsState({}, { s: { albumList: items(length), currentPageIndex } }).s;
const trackPage = (length: number, currentPageIndex = 0) =>
  reduceRecommendTracksState({}, { s: { recommendTrackList: items(length), currentPageIndex } }).s;

describe('a page state', () => {
  const state = reduceRecommendsState({}, { A: { albumList: items(1) }, B: {} });

  test('starts at page 0, and an update only changes the given fields', () => {
    expect(state.A).toEqual({ albumList: items(1), labelList: [], currentPageIndex: 0, repeatItemIndex: 0 });
    const next = reduceRecommendsState(state, { A: { currentPageIndex: 3 } });
    expect(next.A).toEqual({ ...state.A, currentPageIndex: 3 });
    // `toBe` checks identity: a section that is not updated keeps its object, so a comparison by
    // reference sees no change.
    expect(next.B).toBe(state.B);
  });

  test('is removed by a reset of other sections', () => {
    expect(Object.keys(reduceRecommendsState(state, { A: {} }, true))).toEqual(['A']);
  });
});

// With a width of 375, a page has 6 albums.
test.each([
  ['with four pages left, more are requested', 24, 0, { needsMore: true, changes: { currentPageIndex: 1 } }],
  ['with enough left, nothing is requested', 31, 0, { needsMore: false, changes: { currentPageIndex: 1 } }],
  ['with exactly two pages', 12, 0, { needsMore: true, changes: { currentPageIndex: 1 } }],
  ['without a full next page', 10, 0, { needsMore: true }],
])('albums, %s', (_name, length, page, result) => {
  // Page 1 takes the albums 6 to 11, so 12 albums are just enough, while 10 give no `changes` at
  // all. Nothing is repeated in these cases: the list either ends exactly with the next page or,
  // with 24 and 31, goes beyond 18.
  expect(showNextAlbums(albumPage(length, page), 375)).toEqual(result);
});

test('at the end of the list, albums from its start are appended', () => {
  // Page 1 ends at 12, but 14 is neither exactly 12 nor more than 18. Six albums are therefore
  // repeated from index 0, and the next repetition starts at 6.
  const { needsMore, changes } = showNextAlbums(albumPage(14), 375);
  expect(needsMore).toBe(true);
  expect(changes).toMatchObject({ currentPageIndex: 1, repeatItemIndex: 6 });
  expect(ids(changes?.albumList)).toEqual([...(ids(items(14)) as number[]), 0, 1, 2, 3, 4, 5]);
});

test('if the stored page is beyond the list after a change of width, the last full page counts', () => {
  // Page 8 does not exist in 20 albums, so counting goes on from page 2, which covers 12 to 17.
  // Page 3 has only the albums 18 and 19 of its own; the six appended ones fill it up.
  const { changes } = showNextAlbums(albumPage(20, 8), 375);
  expect(changes?.currentPageIndex).toBe(3);
  expect(ids(changes?.albumList)?.slice(18, 24)).toEqual([18, 19, 0, 1, 2, 3]);
});

test('tracks from the start are appended when less than two further pages are left', () => {
  // A page has three tracks here. With 9, page 1 ends at 6 and another full page remains, so
  // nothing is repeated.
  expect(showNextTracks(trackPage(9))).toEqual({ needsMore: true, changes: { currentPageIndex: 1 } });
  expect(showNextTracks(trackPage(12))).toEqual({ needsMore: false, changes: { currentPageIndex: 1 } });
  expect(showNextTracks(trackPage(2))).toEqual({ needsMore: true });
  // From page 1 of 8 tracks, the next page ends at 9, beyond the list. Three repeated tracks make
  // it 11.
  const { needsMore, changes } = showNextTracks(trackPage(8, 1));
  expect(needsMore).toBe(true);
  expect(changes).toMatchObject({ currentPageIndex: 2, repeatItemIndex: 3 });
  expect(ids(changes?.recommendTrackList)).toHaveLength(11);
});

test('new albums show the next page once, filled up with repeated albums if there are too few', () => {
  const page = albumPage(10);
  // The last argument is the page on which the request was made. The second page starts at 6 and
  // needs 12 albums in total: 10 + 4 are enough, 10 + 1 are not.
  const add = (count: number, to = page) => addAlbums(to, { albumList: items(count, 10) }, 375, 0);
  expect(add(4)).toMatchObject({ currentPageIndex: 1, repeatItemIndex: 0 });
  // The user is already on page 1, so the albums are added without turning another page.
  expect(add(4, { ...page, currentPageIndex: 1 })?.currentPageIndex).toBe(1);
  expect(addAlbums(page, {}, 375, 0)).toBeUndefined();
  const filled = add(1);
  expect(filled).toMatchObject({ currentPageIndex: 1, repeatItemIndex: 6 });
  // Repeats follow the new album 10, so the server's albums are shown before any repetition.
  expect(ids(filled?.albumList)?.slice(6, 12)).toEqual([6, 7, 8, 9, 10, 0]);
});

test('merging pages keeps repeated albums, but not repeated labels', () => {
  const old = { albumList: items(2), labelList: [{ id: 1 }], currentPageIndex: 2 };
  const page = { albumList: items(2, 1), labelList: [{ id: 1 }, { id: 2 }] };
  expect(modelHelper.mergeRecommend(old, page)).toEqual({
    albumList: [...items(2), ...items(2, 1)],
    labelList: [{ id: 1 }, { id: 2 }],
    currentPageIndex: 2,
  });
  // The skip applies to the merged list: 0, 1, 1, 2 loses its first entry.
  expect(ids(modelHelper.mergeRecommend(old, page, 1).albumList)).toEqual([1, 1, 2]);
});

test('tracks without an author or album are left out, and the reason is logged', () => {
  const whole = { userInfo: { vid: 1 }, albumInfo: { albumId: 'y' } };
  // Joining normally writes into the given track. A frozen one is copied instead, so this record
  // is still without an author when it is joined a second time.
  const lone = Object.freeze({ trackInfo: { authorVid: 7 }, albumId: 'x' });
  const join = (albums: { albumId: string }[]) =>
    modelHelper.combineTrackAndOtherDomain([], [lone, whole], albums, [{ vid: 7 }], '/q').recommendTrackList;
  expectError(/^Oops ErrorDataLog, req:\/q, cannot find trackAlbumId=x /);
  // `whole` has no `albumId` or `authorVid`, but stays because its author and album are already
  // set and no lookup takes place.
  expect(join([])).toEqual([whole]);
  expect(join([{ albumId: 'x' }])).toHaveLength(2);
});

test("a section's own parameters override the others in a request", async () => {
  const getCGI = jest.spyOn(NativeBridge, 'getCGI').mockResolvedValue({});
  const request = { albumCount: 24, trackCount: 12, utm_source: 'explore' };
  const answer = await recommendTrackApi.sync({ ...request, networkParam: 'section=s4&albumCount=6' });
  expect(getCGI).toHaveBeenCalledWith('/recommend/explorelist', {
    ...request,
    section: 's4',
    albumCount: '6',
  });
  // An empty answer from the server still gives all four lists, so callers need no null checks.
  expect(answer).toEqual({ recommendAlbumList: [], recommendTrackList: [], users: [], albums: [] });
});

test('stored values can be read again, and a failed read gives an empty result', async () => {
  recommendApi.save({ albumList: items(1) }, 'a');
  recommendApi.saveUpdateTime(1700000000, 'home');
  // The empty id is left out of the result, whereas 'b', which was never saved, appears with an
  // empty page.
  expect(await recommendApi.reloadBatch(['a', '', 'b'])).toEqual({ a: { albumList: items(1) }, b: {} });
  expect(await recommendApi.reloadUpdateTime('home')).toBe(1700000000);
  // A page for 'a' need not exist for this check, since each read now rejects.
  jest.spyOn(LKStorage, 'getAnswer').mockRejectedValue(new Error('no store'));
  expectError(/^\[recommendTrack\] reloadMainData fail: Error: no store/);
  expect(await recommendTrackApi.reloadBatch(['a'])).toEqual({ a: {} });
});
