/*
 * Checks the topic card from its parts to the whole: which albums lend their covers, the sizes
 * derived from the card, the link opened by a tap, and the height estimated before layout. The
 * first two call plain functions, while the others render the card inside `NativePropsProvider`
 * with a window 375 wide.
 */
import { NativePropsProvider } from 'src/Core/context/NativePropsContext';
import { fireEvent, links, render, screen } from 'tests/screenTest';
import TopicCard from '.';
import { coverAlbums } from './coverAlbums';
import { topicCardStyle } from './hooks/useTopicCardStyle';

beforeAll(() => {
  jest.spyOn(console, 'log').mockReturnValue();
});

const albums = (...ids: string[]) => ids.map((albumId) => ({ albumInfo: { albumId } }));

test.each<[string, object, string[]]>([
  ['chosen ones, in their order', { albumShowCover: ['b', 'a'] }, ['b', 'a']],
  ['those of them that are known', { albumShowCover: ['x', 'b', 'y'] }, ['b']],
  [
    'the first albums when none is known',
    { albumShowCover: ['x'], albumIds: ['c', 'a', 'b'] },
    ['c', 'a', 'b'],
  ],
  ['none when none was chosen', { albumShowCover: [], albumIds: ['a'] }, []],
])('covers: %s', (_, topicInfo, expected) => {
  // The entry without an album comes first to show that the lookup by id passes over it.
  const shown = coverAlbums({ topicInfo, albumList: [{ albumInfo: null }, ...albums('a', 'b', 'c')] });
  expect(shown.map(({ albumId }) => albumId)).toEqual(expected);
});

test("a topic's own albums are used if the item has none", () => {
  // The item's empty list counts as missing, so the topic's own list is searched.
  const topicInfo = { albumShowCover: ['a'], albumList: albums('a') };
  expect(coverAlbums({ topicInfo, albumList: [] })).toEqual([{ albumId: 'a' }]);
});

// The cover box is limited by width in the first case, (163 - 40) / 1.4 = 87.86 against 129.78 -
// 40 = 89.78, and by height in the second, 186.8 against 194.29. The covers behind are (123 + 6) /
// 2 = 64.5 high in the first.
test.each([
  [163, 206, { TopModuleHeight: 129.78, AlbumCoverModuleWidth: 123, SubAlbumCoverHeight: 64.5 }],
  [312, 360, { TopModuleHeight: 226.8, AlbumCoverModuleWidth: 261.52, SubAlbumCoverHeight: 133.76 }],
])('sizes of a card of %d by %d', (width, height, sizes) => {
  const style = topicCardStyle(width, height);
  for (const [name, size] of Object.entries(sizes)) {
    expect(style[name as keyof typeof style]).toBeCloseTo(size);
  }
});

test('a tap opens the topic and then calls onClickCard', async () => {
  const item = {
    topicInfo: { topicId: 'p1', name: '雨天', contentTotalListen: 5000, albumShowCover: ['a'] },
    albumList: albums('a'),
  };
  const onClickCard = jest.fn();
  await render(
    <NativePropsProvider nativeProps={{ width: 375, height: 812 }}>
      <TopicCard item={item} cardWidth={163} cardIndex={4} onClickCard={onClickCard} />
    </NativePropsProvider>,
  );
  await fireEvent.press(screen.getByText('雨天'));
  expect(links()).toEqual([
    'orvia://commonPage?bundleName=store&moduleName=RNStoreTopicList&topicId=p1&hideNavigationBar=true',
  ]);
  expect(onClickCard).toHaveBeenCalledWith(item, 4);
});

// Without a listen count the estimate is 206 even for the long title, which equals
// `TopicCardMinHeight` for windows up to 500 wide.
test.each([
  ['a Latin title on one line', { name: 'Rainy day jazz', contentTotalListen: 5000 }, 211],
  ['a Chinese title on two lines', { name: '下雨的晚上适合听的故事', contentTotalListen: 5000 }, 265],
  ['no listens', { name: '下雨的晚上适合听的故事' }, 206],
])('the height is estimated before the layout: %s', async (_, fields, minHeight) => {
  const item = { topicInfo: { ...fields, albumShowCover: ['a'] }, albumList: albums('a') };
  await render(
    <NativePropsProvider nativeProps={{ width: 375, height: 812 }}>
      <TopicCard item={item} cardWidth={163} />
    </NativePropsProvider>,
  );
  expect(screen.getByRole('button')).toHaveStyle({ minHeight });
});
