/*
 * Checks how sections are picked out of a store list, and how a related section that arrives later
 * is merged into it. A merge gives the new list together with the page state of the inserted
 * section, and also writes that first page to storage, where the recommend API reads it.
 */
import LKStorage from 'src/Common/LKStorage';
import { AlbumDisplayType, WebProtoType } from 'src/Core/Interface/iRecommendEntity';
import type { program } from './records';
import { modelHelper } from './StoreListModel';

const { mergeRelationRecommendToData, pickBatchItemsFromList, pickNewUserItemFromList, isEmpty } =
  modelHelper;

/**
 * Both fields are required, along with an id, for a section to count as one with several pages.
 */
const batch = { webType: WebProtoType.kChangeBatch, param: 'p=1' };
const albums: program = { id: 'new', displayType: AlbumDisplayType.kAlbum, ...batch };
const tracks: program = { id: 'new', displayType: AlbumDisplayType.kProgram, ...batch };

test('a page is empty without sections and entrances', () => {
  expect([undefined, {}, { program: [], subList: [] }].map(isEmpty)).toEqual([true, true, true]);
  expect([{ program: [albums] }, { subList: [{ title: '分类' }] }].map(isEmpty)).toEqual([false, false]);
});

test('sections are found by their type', () => {
  const welfare = { displayType: AlbumDisplayType.kUserWelfare };
  // The null entry is skipped when filtering but still counts for the index, so the first welfare
  // section is at 3. The second one is ignored.
  const data = { program: [{ ...albums, param: '' }, null, albums, welfare, tracks, welfare] };
  expect(pickBatchItemsFromList(data)).toEqual({ recAlbumsItems: [albums], recTracksItems: [tracks] });
  expect(pickNewUserItemFromList(data)).toEqual({ item: welfare, index: 3 });
  expect(pickNewUserItemFromList({})).toBeNull();
});

test('a related section is inserted after the one that led to it, and its first page is stored', async () => {
  const recommendAlbumList = [{ albumInfo: { albumId: 'x' } }];
  const data = { program: [{ id: 'A' }, { id: 'B' }], users: [{ vid: 1 }] };
  const answer = { recommendData: { ...albums, recommendAlbumList }, users: [{ vid: 2 }] };
  const merge = mergeRelationRecommendToData(data, {}, {}, 'A', answer);
  expect(merge?.newData.program?.map((section) => section?.id)).toEqual(['A', 'new', 'B']);
  // The answer's users come first, so that its records win when an id occurs twice.
  expect(merge?.newData.users).toEqual([{ vid: 2 }, { vid: 1 }]);
  expect(merge?.recAlbumsItems).toEqual({ new: { albumList: recommendAlbumList } });
  expect(merge?.recTracksItems).toEqual({});
  // `save` cannot be awaited, so the stored page is read back under its key.
  expect(await LKStorage.getObject('recommend/list_new')).toEqual({ albumList: recommendAlbumList });
});

test('the tracks of a related section get their authors and albums', () => {
  // This track is not frozen, so the merge adds the author and album to this very object. The
  // expected record names both explicitly, to fix their values.
  const track = { trackInfo: { trackId: 't', authorVid: 2 }, albumId: 'x' };
  const answer = {
    recommendData: { ...tracks, recommendTrackList: [track] },
    users: [{ vid: 2 }],
    albums: [{ albumId: 'x' }],
  };
  const merge = mergeRelationRecommendToData({ program: [{ id: 'A' }] }, {}, {}, 'A', answer);
  expect(merge?.recTracksItems.new.recommendTrackList).toEqual([
    { ...track, userInfo: { vid: 2 }, albumInfo: { albumId: 'x' } },
  ]);
});

test('nothing changes if the section before has been removed, and without an answer the result is null', () => {
  const data = { program: [{ id: 'A' }] };
  // No section has the id 'gone', so 'new' is not inserted. It then gets no page state either,
  // since these are picked from the merged list.
  const merge = mergeRelationRecommendToData(data, {}, {}, 'gone', { recommendData: albums });
  expect(merge).toEqual({ newData: data, recAlbumsItems: {}, recTracksItems: {} });
  expect(mergeRelationRecommendToData(data, {}, {}, 'A', {})).toBeNull();
  // A list without sections has no place to insert after, so the result is null even with a valid
  // answer.
  expect(mergeRelationRecommendToData({}, {}, {}, 'A', { recommendData: albums })).toBeNull();
});
