import { authorsOf, rightsHolderOf, titleOf } from './albumTexts';
import type { SearchResultRecord } from './records';
import { createResultDataList, hasBottomBorder } from './searchModel';

const album = (albumId: string, searchIdx?: number) => ({ albumInfo: { albumId }, searchIdx });

test("a subscribed album appears once, with the server's record, and the arguments are not modified", () => {
  const matches = Object.freeze([album('a'), album('b')]);
  const sections = createResultDataList(
    [album('c', 1), album('b', 2)],
    matches,
    [album('a'), {}, album('d')],
    '',
    true,
  );
  expect(sections).toEqual([
    { type: 'subscribe', marginTop: 6, data: [album('a'), album('b', 2)] },
    { type: 'album', marginTop: 18, data: [album('c', 1)] },
    { type: 'related', marginTop: 18, data: [album('d')] },
  ]);
});

test.each<[SearchResultRecord, SearchResultRecord | undefined, boolean]>([
  [album('a'), undefined, true],
  [{ ...album('a'), attachAlbumInfo: [] }, undefined, false],
  [{ trackInfo: {}, attachTrackInfo: [{}], scopeCount: 2 }, album('a'), true],
  [{ trackInfo: {}, attachTrackInfo: [{}, {}], scopeCount: 3 }, album('a'), false],
  [{ trackInfo: {} }, { tagInfo: {} }, false],
])('%j before %j has a separator: %s', (record, next, expected) => {
  expect(hasBottomBorder(record, next)).toBe(expected);
});

test('the texts of an album row', () => {
  const compilation = { name: '合集', authorCompilationAlbumId: 'c', firstTrackTitle: '第一篇' };
  expect([titleOf(compilation), titleOf(compilation, { title: '第二篇' })]).toEqual(['第一篇', '第二篇']);
  expect(titleOf({ name: '单集', resourceType: 1 })).toBe('#单集');
  const sourceAuthors = [{ name: ' 甲 ', isFamousAuthor: 1 }, { name: '乙' }];
  expect(authorsOf({ bookAuthor: '丙', sourceAuthors })).toEqual({ bookAuthor: '丙', anchor: '甲' });
  const published = { authorName: '出版社', isCpPublisher: 1 };
  expect([rightsHolderOf(published), rightsHolderOf(published, 0)]).toEqual(['出版社', '']);
});
