/*
 * Drives the discover tab with taps, host events and served requests, and checks what its pages,
 * the host and the server get to hear. The page component is replaced by a recorder, which adds
 * each notification to `mockHeard` and keeps its latest props in `mockProps`. Tests can thus
 * compare the order of events and call a page's callbacks themselves. Both records and the three
 * served tabs are set up anew before each test.
 */
import { DeviceEventEmitter } from 'react-native';
import { LogReportListenerEventType } from 'src/Common/components/LogReportWrapper';
import {
  act,
  emit,
  expose,
  fireEvent,
  hostProps,
  hostViews,
  links,
  pass,
  render,
  reports,
  requestsTo,
  screen,
  tap,
} from 'tests/screenTest';
import type { DiscoverPageProps } from './api/interface';
import { ComponentContainer as DiscoverTab } from './index';

/**
 * Jest moves `jest.mock` above the imports and lets its factory use outer variables only if their
 * names start with `mock`.
 */
let mockHeard: string[];
let mockProps: Record<string, DiscoverPageProps>;

jest.mock('src/Store/components/WaterfallExplore', () => {
  // Required inside the factory, since it cannot use the file's imports.
  const { useDiscoverExposedReceive } = require('./hooks/useDiscoverExposed');
  const { useDiscoverSecondSelectedReceive } = require('./hooks/useDiscoverSecondSelected');
  return function Page(props: DiscoverPageProps) {
    const { pageKey, dataTitle = '' } = props;
    mockProps[dataTitle] = props;
    useDiscoverExposedReceive(pageKey, (event: { isExposed: boolean; exposedFrom: number }) =>
      mockHeard.push(`${dataTitle} ${event.isExposed ? 'shown' : 'hidden'} ${event.exposedFrom}`),
    );
    useDiscoverSecondSelectedReceive(pageKey, () => mockHeard.push(`${dataTitle} again`));
    return null;
  };
});

/**
 * The second tab alone is unread, so `dots` gives false, true, false for a fresh start. The third
 * has a type without a page and shows the empty text.
 */
const tabs = [
  { type: 0, title: '推荐' },
  { type: 0, title: '新书', id: 'new', unread: true, synckey: 17 },
  { type: 3, title: '未知' },
];
const MARKS = 'DiscoverTabs_UnReads_1001';

beforeEach(() => {
  mockHeard = [];
  mockProps = {};
  phone.serve('/explore/tablist', () => ({ tabs }));
});
afterEach(() => jest.restoreAllMocks());

/**
 * Gives one boolean per tab, in order. Any view with a border radius inside a tab counts as its
 * dot, so another rounded view there would break these tests.
 */
const dots = () =>
  screen
    .getAllByTestId('ViewID_SegmentedControlItem')
    .map((tab) => hostViews(({ style }) => style?.borderRadius, tab).length > 0);
/**
 * The empty array drops events with other names, while the one-element array unwraps the data of
 * the matching ones.
 */
const hostEvents = (name: string) =>
  phone.calls('onJSEvent').flatMap(({ params }) => (params.eventName === name ? [params.data] : []));

/** Renders the discover tab. The host shows it before its tabs have loaded. */
async function open() {
  await render(<DiscoverTab {...hostProps} />);
  await expose();
}

test('each page is notified once when it is shown, even if it mounts after the event', async () => {
  await open();
  await tap('新书');
  screen.getByRole('button', { name: '新书', selected: true });
  // Selecting the tab bar's entry that is already current gives one `again`. The next event comes
  // from entry 2 and gives none.
  await emit({ subevent: 'TabBarDidSelected', curTabIndex: 0, preTabIndex: 0 });
  await emit({ subevent: 'TabBarDidSelected', curTabIndex: 0, preTabIndex: 2 });
  // Carries another page's `rnAppId`, so no `hidden` may appear for it.
  await emit({ subevent: 'ExposedPage', rnAppId: 8, isExposed: false });
  await tap('推荐');
  // Puts 热门 in the place of 推荐. The new page mounts after the host's exposure event and must still
  // hear that it is shown.
  await emit({ subevent: 'CloseRecommendChanged', closeRecommend: true });
  await expose(false);
  // The number is `exposedFrom`: 1 where the host showed or hid the screen, 0 where the viewer
  // changed tabs.
  expect(mockHeard).toEqual([
    ...['推荐 shown 1', '推荐 hidden 0', '新书 shown 0', '新书 again', '新书 hidden 0', '推荐 shown 0'],
    ...['热门 shown 1', '热门 hidden 1'],
  ]);
  expect(reports('ov_goto_report')[0]).toMatchObject({
    moduleContext: 'tab=0#explore&explore_tab=推荐',
    actionContext: 'tab=0#explore&explore_tab=新书',
  });
  await tap('未知');
  expect(screen.getByText('暂无内容')).toBeTruthy();
});

test('going back to a page checks the exposure of its rows again when the pager has stopped', async () => {
  const looks: string[] = [];
  const listener = DeviceEventEmitter.addListener(LogReportListenerEventType, ({ logScope }) =>
    looks.push(logScope),
  );
  const slide = (position: number, offset = 0) =>
    fireEvent(screen.getByTestId('tabPager'), 'pageScroll', { nativeEvent: { position, offset } });
  await open();
  await tap('新书');
  await slide(1);
  await tap('推荐');
  // Halfway between the pages nothing may be checked yet; only the stop at exactly 0 triggers it.
  // The first visit to 新书 has not triggered it either.
  await slide(0, 0.5);
  expect(looks).toEqual([]);
  await slide(0);
  expect(looks).toEqual(['WaterfallExploreLogScope']);
  listener.remove();
});

test('a page that mounts late gets the current theme and size', async () => {
  await open();
  // Both events arrive while 新书 is not mounted, so it can only learn of them through its first
  // props.
  await emit({ subevent: 'ThemeChanged', darkMode: true });
  await emit({ subevent: 'PageDimensionChanged', rnAppId: 7, width: 768, insetBottom: 83 });
  await tap('新书');
  expect(mockProps.新书).toMatchObject({
    pageKey: '0_新书_new',
    insetTop: 44 + 44 + 55 + 8,
    darkMode: true,
    width: 768,
    dimensionInfo: { insetBottom: 83 },
    rankList: [],
  });
});

test("a red dot that was removed before the server's answer comes back only with another synckey", async () => {
  // Replaced by the request's `resolve` below, which lets the test answer after the tap.
  let answer = (_: object) => {};
  // The stored tabs make 新书 appear, and its dot removable, while the request is still open.
  phone.storage.set('DiscoverTabs_1001', { tabs });
  phone.serve('/explore/tablist', () => new Promise((resolve) => (answer = resolve)));
  await render(<DiscoverTab {...hostProps} />);
  await fireEvent.press(await screen.findByText('新书'));
  await act(async () => answer({ tabs }));
  await pass();
  // The late answer still says unread, but the stored mark for synckey 17 keeps the dot away.
  // Synckey 18 below has no mark, so the dot returns.
  expect([dots(), phone.storage.get(MARKS)]).toEqual([[false, false, false], ['UnReadKey_17']]);

  phone.serve('/explore/tablist', () => ({ tabs: [tabs[0], { ...tabs[1], synckey: 18 }] }));
  await open();
  expect(dots()).toEqual([false, true]);
});

test('the tabs are requested even if the stored ones cannot be read', async () => {
  phone.answer('getItem', () => Promise.reject(new Error('broken')));
  await open();
  expect([requestsTo('/explore/tablist'), dots()]).toEqual([[{ version: 1 }], [false, true, false]]);
});

test('tabs that have failed to load are requested again when the viewer comes back', async () => {
  phone.device({ network: 'none' });
  await open();
  expect(screen.getByText('加载失败 · 重试')).toBeTruthy();
  await expose(false);
  phone.device({ network: 'good' });
  await expose();
  expect(mockHeard).toEqual(['推荐 shown 1']);
  // From here on the tabs are loaded, so hiding and showing the screen again must not request
  // them.
  phone.clearCalls();
  await expose(false);
  await expose();
  expect(requestsTo('/explore/tablist')).toEqual([]);
});

test('the host is told whether the current page is scrolled', async () => {
  const told = () => hostEvents('RNDiscoverListSearchBarActiveChanged').map(({ active }) => active);
  await open();
  const scroll = (y: number) =>
    act(async () => mockProps.推荐.onPageScroll?.({ nativeEvent: { contentOffset: { y } } } as never));
  // The first scroll tells the host true, the second changes nothing, and the unscrolled 新书 gives
  // false. The late scroll to 30 is kept for 推荐 and told only on the way back to it.
  await scroll(10);
  await scroll(20);
  await tap('新书');
  // The old page still scrolls while the pager moves to the new one.
  await scroll(30);
  expect(told()).toEqual([true, false]);
  await tap('推荐');
  expect(told()).toEqual([true, false, true]);
});

// One hour is the limit, inclusive: after exactly 3,600,000 ms the viewer is still on 新书, one
// millisecond later the screen has gone back to the first tab.
test.each([
  [3_600_000, '新书 shown 1'],
  [3_600_001, '推荐 shown 0'],
])('shown again after %i ms: %s', async (later, last) => {
  // Fixes the clock, so the time away is exactly `later`. `afterEach` restores it.
  const now = jest.spyOn(Date, 'now').mockReturnValue(1e12);
  await open();
  await tap('新书');
  now.mockReturnValue(1e12 + later);
  await expose();
  expect(mockHeard.filter((line) => line.includes('shown')).at(-1)).toBe(last);
});

test('the search screen gets the suggested keyword, with its link encoded twice', async () => {
  phone.serve('/store/searchtips', () => ({
    results: [{ tips: [{ word: '雨', scheme: 'orvia://a?b=1' }] }],
  }));
  await open();
  await tap('雨');
  // The keyword is encoded once, its link twice: `:` becomes `%3A` and then `%253A`.
  expect(links()).toEqual([
    'orvia://search?from=StoreList&defaultKeyword=%E9%9B%A8&defaultKeywordScheme=orvia%253A%252F%252Fa%253Fb%253D1&hideNavigationBar=true',
  ]);
});
