/*
 * Runs the whole feed against a simulated host and checks what leaves it: reports, opened links,
 * requests and events for the native screen. `open` serves a first page made of chosen card kinds,
 * renders the feed and waits; the tests then drive it with host events, scrolls and presses, and
 * move time forward with `pass`. Recorded calls build up on the shared `phone`, so a test clears
 * them before the step it wants to measure. Visibility depends on three things set up here: the
 * page's exposed event, `AppState.currentState` and the mocked `measure`.
 */
import { Animated, AppState, View } from 'react-native';
import { changeAccount } from 'src/Common/hostCall';
import { NativePropsProvider } from 'src/Core/context/NativePropsContext';
import {
  emit,
  fireEvent,
  hostViews,
  links,
  pass,
  render,
  reports,
  requestsTo,
  screen,
  tips,
} from 'tests/screenTest';
import WaterfallExplore from '.';
import { useDoubleLayerHeader } from './hooks/useDoubleLayerHeader';

/** The reports since the last call, each as "action itemid page cardStyle". */
function newReports(): string[] {
  // Clearing drops all recorded calls, not just reports. Anything else of interest, such as
  // `saveModels` or the opened links, has to be read before this is called.
  const written = reports();
  phone.clearCalls();
  return written.map(({ action, itemid, page, cardStyle }) => `${action} ${itemid} ${page} ${cardStyle}`);
}

const screenEvents = () => phone.calls('onJSEvent').map(({ params }) => params);
/**
 * The `rnAppId` matches the one `open` renders with, so the event is addressed to this feed.
 */
const setShown = (isExposed: boolean) => emit({ subevent: 'ExposedPage', rnAppId: 4, isExposed });
const column = (side: number) => screen.getByTestId(`ViewID_WaterfallExploreColumn${side}`);

/**
 * The content is wider and taller than the viewport, so the same event serves the horizontal entry
 * row and the vertical columns. An axis that is not given stays at 0.
 */
function scroll(view: ReturnType<typeof column>, offset: { x?: number; y?: number }) {
  return fireEvent.scroll(view, {
    nativeEvent: {
      contentOffset: { x: 0, y: 0, ...offset },
      contentSize: { width: 700, height: 9000 },
      layoutMeasurement: { width: 375, height: 812 },
    },
  });
}

/** Opens a feed with the sample server's entries and its first card of each of these kinds. */
async function open(...kinds: number[]) {
  // A request without a `sessionId` is the first page and gets the chosen items. Later pages come
  // back as an empty object, so no further cards join the ones a test asked for.
  phone.serve('/waterfall/explore', async ({ sessionId }, own) => {
    const page = await own();
    // The id is replaced by one built from the kind, such as 'kind12', which makes the expected
    // reports readable and independent of the sample data.
    const itemList = kinds.map((kind) => ({
      ...page.itemList.find(({ UIType }: { UIType: number }) => UIType === kind),
      itemId: `kind${kind}`,
    }));
    return sessionId ? {} : { ...page, itemList };
  });
  const view = await render(<WaterfallExplore rnAppId={4} vid={1001} width={375} height={812} />);
  await pass(100);
  return view;
}

beforeEach(() => {
  AppState.currentState = 'active';
  // Every view claims to be 160 by 200 at (18, 300) of the page. It ends at 178 and 500, inside
  // the 375 by 812 screen, so position never keeps a card from counting as visible.
  jest.spyOn(View.prototype, 'measure').mockImplementation((answer) => answer(0, 0, 160, 200, 18, 300));
});
// Puts the real `View.prototype.measure` back, since the spy sits on a prototype that all views
// share.
afterEach(() => {
  jest.restoreAllMocks();
});

test('entries are reported as they come into view, and cards once the feed is shown in the foreground', async () => {
  await open(1, 12, 13, 2);
  expect(newReports()).toHaveLength(7);
  const [entries] = hostViews((props) => props.horizontal && props.onScroll);
  // Moving by 130 uncovers two more entries. Moving back shows the earlier ones again, and they
  // must not be reported twice.
  await scroll(entries, { x: 130 });
  await scroll(entries, { x: 0 });
  await pass(10);
  expect(newReports()).toEqual(['exposure WaterfallEntry_财经 0 0', 'exposure WaterfallEntry_个人成长 0 0']);

  // Nothing is reported 1400 ms after the page is shown, and everything is there 110 ms later,
  // which pins the delay between these two points.
  await setShown(true);
  await pass(1400);
  expect(newReports()).toEqual([]);
  await pass(100);
  await pass(10);
  expect(phone.calls('saveModels')).toHaveLength(1);
  expect(newReports()).toEqual([
    'exposure kind1 0 0',
    'exposure kind13 1 1',
    'exposure kind12 0 1',
    'exposure kind2 1 0',
  ]);

  // Hiding and showing the page again would be an occasion to report, but the app state is read as
  // background, so nothing may follow.
  AppState.currentState = 'background';
  await setShown(false);
  await setShown(true);
  await pass(10);
  expect(newReports()).toEqual([]);
});

test("a card's album is saved once for each account", async () => {
  await open(1);
  const savedOnReturn = async () => {
    phone.clearCalls();
    await setShown(false);
    await setShown(true);
    await pass(10);
    return phone.calls('saveModels').length;
  };
  // This first return is not asserted: it gets the album saved for the present account. The 1
  // after `changeAccount` is then due to the new account, and the 0 shows that it is not saved
  // again.
  await savedOnReturn();
  changeAccount();
  expect([await savedOnReturn(), await savedOnReturn()]).toEqual([1, 0]);
});

// React matches children by key, and duplicate keys can leave an old child behind on an update.
// Going from 'abb' to 'cbb' must therefore still give three buttons, not four.
test('two entries with the same title leave no stale entry when the list changes', async () => {
  const offset = new Animated.Value(0);
  // The hook returns an element and can only be called while a component renders, hence this small
  // wrapper.
  function Entries({ titles }: { titles: string }) {
    const entries = [...titles].map((title) => ({ title, icon: 'https://a/b.png' }));
    return useDoubleLayerHeader(offset, entries).RenderTouchableHeaderLayer;
  }
  const row = (titles: string) => (
    <NativePropsProvider nativeProps={{ width: 375, height: 812 }}>
      <Entries titles={titles} />
    </NativePropsProvider>
  );
  const view = await render(row('abb'));
  await view.rerenderAsync(row('cbb'));
  expect(screen.getAllByRole('button')).toHaveLength(3);
});

test('taps on the radio and a topic are reported, and the next page is requested with the opened cards', async () => {
  await open(12, 13);
  newReports();
  const [radio, topic] = screen.getAllByTestId('ViewID_WaterfallExploreListItem');
  const firstText = (card: typeof radio) => hostViews('Text', card)[0];
  const play = () => screen.getByTestId('ViewID_FMCardPlay');
  // The targets are functions so that each view is looked up just before its press, as an earlier
  // tap may have rendered it anew. Pressing play twice gives a play and then a pause.
  for (const target of [play, play, () => firstText(topic), () => firstText(radio)]) {
    await fireEvent.press(target());
    await pass(1000);
  }
  expect(links()).toEqual([
    expect.stringContaining('RNStoreTopicList'),
    expect.stringContaining('orvia://trackPlayer?playListType=trackList'),
  ]);
  expect(newReports()).toEqual([
    'click_play kind12 0 0',
    'click_pause kind12 0 0',
    'click kind13 0 1',
    'click kind12 0 0',
  ]);
  // The request lists 'kind13,kind12' in the order the cards were opened. The play button was
  // pressed before both, yet it does not put the radio first.
  await fireEvent(column(1), 'endReached');
  await pass(10);
  expect(phone.calls('getCGI')).toMatchObject([{ params: { params: { clickIds: 'kind13,kind12' } } }]);
});

// With 9000 of content and 800 visible, a drag ending at 5000 leaves 3200 below and requests
// nothing. One ending at 8200 leaves 0 and tries the failed page again.
test('a failed page is requested again by the next drag at the end of the list, not by one further up', async () => {
  await open(1, 12, 13, 2);
  const dragTo = async (y: number) => {
    const contentSize = { width: 160, height: 9000 };
    const nativeEvent = {
      contentOffset: { x: 0, y },
      contentSize,
      layoutMeasurement: { width: 160, height: 800 },
    };
    phone.clearCalls();
    await fireEvent(column(2), 'scrollEndDrag', { nativeEvent });
    await pass();
    return requestsTo('/waterfall/explore').length;
  };
  phone.device({ network: 'none' });
  await fireEvent(column(1), 'endReached');
  await pass();
  expect(tips()).toEqual(['数据加载失败']);
  phone.device({ network: 'good' });
  expect([await dragTo(5000), await dragTo(8200)]).toEqual([0, 1]);
});

test('each column is reported to the host once, and both again at the first scroll', async () => {
  await open(1, 2);
  phone.clearCalls();
  await fireEvent(column(1), 'contentSizeChange', 187, 900);
  await fireEvent(column(2), 'contentSizeChange', 187, 700);
  await fireEvent(column(2), 'contentSizeChange', 187, 800);
  // The second size of column 2 sends nothing by itself. The first scroll then sends both columns
  // with their latest heights, 900 and 800, and the two scrolls after it add no event.
  for (const y of [10, 11, 12]) {
    await scroll(column(2), { y });
  }
  expect(screenEvents()).toMatchObject(
    [
      { index: 1, height: 900 },
      { index: 2, height: 700 },
      { index: 1, height: 900 },
      { index: 2, height: 800 },
    ].map((data) => ({
      rnAppId: 4,
      moduleName: 'RNStoreList',
      eventName: 'StoreListContentSizeChanged',
      data,
    })),
  );

  phone.clearCalls();
  // Three views match: two footers in the first column and one in the second, so the loading view
  // is reported for column 1 only.
  for (const view of hostViews((props) => props.collapsable === false && props.onLayout)) {
    await fireEvent(view, 'layout', { nativeEvent: { layout: { height: 64 } } });
  }
  expect(screenEvents()).toMatchObject([
    { eventName: 'StoreListFooterItemView', data: { index: 1, height: 64 } },
    { eventName: 'StoreListFooterLoadingView', data: { index: 1, height: 64 } },
    { eventName: 'StoreListFooterItemView', data: { index: 2, height: 64 } },
  ]);
});

// On iOS a tap on the status bar scrolls nothing if several scroll views on screen accept it. The
// property is on by default, so an unset value counts as answering here.
test("only the left column answers a tap on an iPhone's status bar", async () => {
  await open(1, 2);
  const answering = hostViews('RCTScrollView').filter(({ props }) => props.scrollsToTop !== false);
  expect(answering.map(({ props }) => props.testID)).toEqual(['ViewID_WaterfallExploreColumn1']);
});

test('a feed that closes while it is busy leaves no timer', async () => {
  const view = await open(1, 2);
  await setShown(true);
  await fireEvent(column(1), 'contentSizeChange', 187, 900);
  await pass(1500);
  await emit({ subevent: 'TabBarDidSelected', curTabIndex: 0, preTabIndex: 0 });
  await pass(100);
  await fireEvent(column(2), 'contentSizeChange', 187, 700);
  // Shows that timers really are pending before the feed closes; without this the final zero could
  // pass with nothing to clean up.
  expect(jest.getTimerCount()).toBeGreaterThan(3);
  await view.unmountAsync();
  await pass(0);
  expect(jest.getTimerCount()).toBe(0);
});
