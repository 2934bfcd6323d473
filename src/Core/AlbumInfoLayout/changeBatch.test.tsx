// Sections with several pages: what is visible, what a tap opens, and when the button accepts the next tap.

import { useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import * as device from 'src/Common/kit/device';
import { writeItemOssLog } from 'src/Core/BusinessUtils/reports';
import { CommAction, ItemType, OvRecomScene } from 'src/Core/protos/reports';
import { ItemViewTypes, type StoreListSection } from 'src/Core/RecommendListSections/sections';
import { pass, render, screen, tap } from 'tests/screenTest';
import RecommendItemsContainer from './RecommendItemsContainer';
import TrackInfoTagList from './TrackInfoTagList';

// Jest hoists this above the imports, so the components get the mock when they load.
jest.mock('src/Core/BusinessUtils/reports', () => ({ writeItemOssLog: jest.fn() }));

let navigateToURL: jest.SpyInstance;

beforeEach(() => {
  // Jest's fake timers only control animations that run in JavaScript.
  jest.spyOn(device, 'nativeDriver').mockReturnValue(false);
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  navigateToURL = jest.spyOn(BridgeManager, 'navigateToURL').mockImplementation(() => {});
  // This mock belongs to the module and is shared by the tests. Without clearing it, the exact
  // list of reports expected below would include calls from earlier tests.
  jest.mocked(writeItemOssLog).mockClear();
});
afterEach(() => {
  jest.restoreAllMocks();
});

/**
 * Returns the album ids of the links opened since the last call: splice(0) also empties the
 * record.
 */
const opened = () =>
  navigateToURL.mock.calls.splice(0).map(([link]) => new URL(link).searchParams.get('albumId'));
/** The texts that are visible: queries skip hidden elements. */
const visible = (pattern: RegExp) => screen.queryAllByText(pattern).map(({ children }) => children.join(''));

/**
 * Id and title carry the same number, so a tap on 第5本 has to open a5.
 */
const albums = (count: number) =>
  Array.from({ length: count }, (_, i) => ({
    albumInfo: { albumId: `a${i}`, name: `第${i}本`, cover: 'https://img.example/s_1.jpg' },
    hints: 'h',
    utm: 'from=store',
  }));
/**
 * The end is exclusive: names(6, 8) gives 第6本 and 第7本.
 */
const names = (first: number, end: number) =>
  Array.from({ length: end - first }, (_, i) => `第${first + i}本`);

/**
 * At width 375 a page holds six albums, so these 24 make four full pages.
 */
const section: StoreListSection = {
  id: 's4',
  itemViewType: ItemViewTypes.Recommend,
  recType: 7,
  hints: 'sh',
  utm: 'x=1',
  buttonText: '换一批',
  recommendAlbumList: albums(24),
  currentPageIndex: 0,
};
const logConfig = {
  logScope: 'RNStoreList_7',
  logBaseInfo: { vid: 1001, appVersion: '5.2.0', logScene: OvRecomScene.recom_sceneexplore },
};

/** Shows the next page on each tap, up to the last one. */
function Albums({ pages = 3, count = 24, onTap }: { pages?: number; count?: number; onTap?: () => void }) {
  const [currentPageIndex, setPage] = useState(0);
  return (
    <RecommendItemsContainer
      section={{ ...section, recommendAlbumList: albums(count), currentPageIndex }}
      width={375}
      logConfig={logConfig}
      changeRecommend={() => {
        onTap?.();
        // Stops at the last page: with three pages the index runs 0, 1, 2, 2. With one page it
        // stays 0, so a tap changes nothing on the screen.
        setPage(Math.min(currentPageIndex + 1, pages - 1));
      }}
    />
  );
}

describe('a page of albums', () => {
  test('flips album by album; a tap opens the visible one', async () => {
    await render(<Albums />);
    expect(visible(/第\d+本/)).toEqual(names(0, 6));
    await tap('换一批');
    await pass(150);
    // Nothing has turned far enough after 150 ms, so the old albums are still visible and the tap
    // on 第0本 must open a0.
    expect(visible(/第\d+本/)).toEqual(names(0, 6));
    await tap('第0本');
    await pass(200);
    // At 350 ms the first two cells show 第6本 and 第7本. They come last here because the query
    // follows the element tree, in which the remaining old albums stand before the new ones.
    expect(visible(/第\d+本/)).toEqual([...names(2, 6), ...names(6, 8)]);
    await tap('第5本');
    await tap('第6本');
    expect(opened()).toEqual(['a0', 'a5', 'a6']);
    await pass(600);
    expect(visible(/第\d+本/)).toEqual(names(6, 12));
  });

  test('accepts the next tap after the flip, and reports the new albums', async () => {
    const onTap = jest.fn();
    await render(<Albums onTap={onTap} />);
    await tap('换一批');
    await pass(300);
    // Falls into the flip, so it must warn and not reach onTap. At 950 ms in all, the flip is over
    // and the next tap counts.
    await tap('换一批');
    expect(onTap).toHaveBeenCalledTimes(1);
    expect(console.warn).toHaveBeenCalledWith('Recommendation isShuffling');
    await pass(650);
    const identity = { vid: 1001, appVersion: '5.2.0' };
    const { comm_action_exposure, comm_action_rowclick } = CommAction;
    // The comparison covers the whole list: one click for the section, with an empty item id, and
    // one exposure for each new album. It would also fail if the ignored tap were reported.
    expect(jest.mocked(writeItemOssLog).mock.calls).toEqual([
      [identity, comm_action_rowclick, '', ItemType.album, '7', 's4', 2, '', 'x=1'],
      ...[6, 7, 8, 9, 10, 11].map((i) => [
        identity,
        comm_action_exposure,
        `a${i}`,
        ItemType.album,
        '7',
        's4',
        2,
        'h',
        'from=store',
      ]),
    ]);
    await tap('换一批');
    expect(onTap).toHaveBeenCalledTimes(2);
  });

  // In both cases a tap can leave the same page on the screen, so no flip may come to release the
  // button. Of 16 albums only 12 fill pages, which makes index 1 the last full page although the
  // index goes on to 2.
  test.each([
    ['that is the last full one', { count: 16 }, 3000],
    ['that does not flip', { count: 12, pages: 1 }, 3000],
  ])('%s still accepts the next tap', async (_, props, after) => {
    const onTap = jest.fn();
    await render(<Albums {...props} onTap={onTap} />);
    for (let taps = 1; taps <= 3; taps += 1) {
      await tap('换一批');
      expect(onTap).toHaveBeenCalledTimes(taps);
      await pass(after);
    }
  });

  test('appears without a flip after a reload, and for another section', async () => {
    const draw = (change: Partial<StoreListSection>) => (
      <RecommendItemsContainer section={{ ...section, ...change }} width={375} />
    );
    const { rerenderAsync } = await render(draw({ currentPageIndex: 1 }));
    await pass(1000);
    expect(visible(/第\d+本/)).toEqual(names(6, 12));
    // Going back to page 0 of the same section stands for a reload. No time passes before the
    // check, so a flip would still show the old albums.
    await rerenderAsync(draw({}));
    expect(visible(/第\d+本/)).toEqual(names(0, 6));
    await rerenderAsync(draw({ id: 's7', currentPageIndex: 1 }));
    expect(visible(/第\d+本/)).toEqual(names(6, 12));
  });

  test('is the last full one when the stored page is beyond the end', async () => {
    // At width 768 a page holds eight albums. Fifty albums make six full pages, so index 8 is cut
    // to 5, which shows albums 40 to 47; the last two never fill a page.
    const far = { ...section, recommendAlbumList: albums(50), currentPageIndex: 8 };
    const { rerenderAsync } = await render(<RecommendItemsContainer section={far} width={1024} />);
    await rerenderAsync(<RecommendItemsContainer section={far} width={768} />);
    await pass(1500);
    expect(visible(/第\d+本/)).toEqual(names(40, 48));
  });

  test('can be replaced by the next page during its flip', async () => {
    const draw = (currentPageIndex: number) => (
      <RecommendItemsContainer section={{ ...section, currentPageIndex }} width={375} />
    );
    const { rerenderAsync } = await render(draw(0));
    await rerenderAsync(draw(1));
    await pass(350);
    await rerenderAsync(draw(2));
    // Page 2 arrives when only two cells have flipped to page 1. Those two stay visible, while the
    // rest of page 0 disappears at once and page 2 has not turned up yet.
    expect(visible(/第\d+本/)).toEqual(names(6, 8));
    await pass(1000);
    expect(visible(/第\d+本/)).toEqual(names(12, 18));
  });
});

/**
 * profileOrder alternates from the start of the list, not with the track number. In a list that
 * starts at t6, t6 has 0; in one that starts at t3, t4 has 1.
 */
const tracks = (first: number, end: number) =>
  Array.from({ length: end - first }, (_, i) => ({
    trackInfo: { trackId: `t${first + i}`, title: `第${first + i}集` },
    albumInfo: { albumId: `a${first + i}`, name: '书', majorCategoryType: 2, profileOrder: i % 2 },
    utm: 'from=store&ps=3',
  }));
const titles = (...numbers: number[]) => numbers.map((number) => `第${number}集`);

/** A section on the given page. As in a list, it gets the tracks from that page on. */
const page = (currentPageIndex: number, count = 12, width = 375, onClickMore?: () => void) => (
  <TrackInfoTagList
    itemData={{ buttonText: '换一批', trackList: tracks(3 * currentPageIndex, count), currentPageIndex }}
    width={width}
    onClickMore={onClickMore}
  />
);

describe('a page of tracks', () => {
  test.each([
    [ItemViewTypes.TrackListBatch, ['换一批']],
    [ItemViewTypes.TrackList, []],
  ])(
    'that is the only one has a button only if the section can load more: %s',
    async (itemViewType, buttons) => {
      // Six tracks are exactly one page at width 900, so only the section type can make the
      // difference.
      const itemData = { buttonText: '换一批', trackList: tracks(0, 6), section: { id: 's5', itemViewType } };
      await render(<TrackInfoTagList itemData={itemData} width={900} />);
      expect(visible(/换一批/)).toEqual(buttons);
    },
  );

  test('flips track by track; a tap opens the visible one', async () => {
    const { rerenderAsync } = await render(page(1));
    await rerenderAsync(page(2));
    await pass(120);
    expect(visible(/第\d+集/)).toEqual(titles(3, 4, 5));
    await pass(100);
    // Here the result follows the cells: at 220 ms the first one has turned to 第6集 and the others
    // still show page 1.
    expect(visible(/第\d+集/)).toEqual(titles(6, 4, 5));
    await tap('第6集');
    await tap('第4集');
    // The old and the new track each open their own link. autoPlay is false for t6, whose
    // profileOrder is 0, and true for t4.
    expect(navigateToURL.mock.calls.map(([link]) => link)).toEqual(
      [
        ['t6', 'a6', false],
        ['t4', 'a4', true],
      ].map(
        ([trackId, albumId, autoPlay]) =>
          `orvia://audioPlayer?ps=3&from=store&trackId=${trackId}&playerType=2&autoPlay=${autoPlay}&resourceType=0&albumId=${albumId}`,
      ),
    );
    await pass(400);
    expect(visible(/第\d+集/)).toEqual(titles(6, 7, 8));
  });

  test('that replaces another one during its flip is visible and can be opened', async () => {
    const { rerenderAsync } = await render(page(1));
    // Each pair is a page and the time until the next change. The first three are replaced early,
    // one of them by an earlier page, and only the last has time to finish.
    for (const [next, after] of [
      [2, 50],
      [3, 250],
      [1, 120],
      [2, 600],
    ]) {
      await rerenderAsync(page(next));
      await pass(after);
    }
    expect(visible(/第\d+集/)).toEqual(titles(6, 7, 8));
    await tap('第7集');
    expect(opened()).toEqual(['a7']);
  });

  test('flips column by column, and appears without a flip after a reload', async () => {
    const { rerenderAsync } = await render(page(1, 20, 900));
    await rerenderAsync(page(2, 20, 900));
    await pass(370);
    // Pages start three tracks apart but show six here, so page 1 is 3 to 8 and page 2 is 6 to 11.
    // At 370 ms the left column already has 6, 8 and 10, while the right one still has 4, 6 and 8.
    expect(visible(/第\d+集/)).toEqual(titles(6, 4, 8, 6, 10, 8));
    await pass(450);
    expect(visible(/第\d+集/)).toEqual(titles(6, 7, 8, 9, 10, 11));
    await rerenderAsync(page(0, 20, 900));
    await pass(510);
    expect(visible(/第\d+集/)).toEqual(titles(0, 1, 2, 3, 4, 5));
  });

  // The last number is the time in milliseconds around which the button is released: a tap 50 ms
  // earlier is ignored and one 50 ms later is accepted. The second case shows four tracks on a
  // page for six. In the third the page index stays 1, so no flip can open the lock and only the
  // waiting time does.
  test.each([
    ['has flipped', 375, 12, 2, 500],
    ['has flipped and is not full', 1024, 10, 2, 700],
    ['has not changed within three seconds', 375, 12, 1, 3000],
  ])('accepts the next tap when it %s', async (_, width, count, next, after) => {
    const onClickMore = jest.fn();
    const { rerenderAsync } = await render(page(1, count, width, onClickMore));
    await tap('换一批');
    await rerenderAsync(page(next, count, width, onClickMore));
    await pass(after - 50);
    await tap('换一批');
    expect(onClickMore).toHaveBeenCalledTimes(1);
    await pass(100);
    await tap('换一批');
    expect(onClickMore).toHaveBeenCalledTimes(2);
  });
});
