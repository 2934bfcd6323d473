/*
 * Checks where links lead and which events screens receive, by running a whole host on a surface
 * that records pages and tips instead of drawing them. Links go in through the navigateToURL
 * method, and the outcome is read from the recorded pages, tips and channel events. Each test
 * calls start for itself, so no pages or events carry over to the next one.
 */
import { steppedClock } from './clock';
import { Host } from './host';
import { headless, isScreen, type Page } from './surface';

function start() {
  const shown: Page[] = [];
  const tips: (string | undefined)[] = [];
  const surface = {
    ...headless(),
    // Links to screens are checked against this list. Tabs and screens opened directly through the
    // page stack are not, which is why RNStoreList can appear in a test below.
    has: (name: string) => ['RNProfileList', 'RNTrackPlayer', 'RNStoreTopicList', 'RNMine'].includes(name),
    show: async (page: Page) => void shown.push(page),
    remove: (rnAppId: number) =>
      void shown.splice(
        shown.findIndex((page) => page.rnAppId === rnAppId),
        1,
      ),
    showTip: ({ message }: { message?: string }) => void tips.push(message),
  };
  const host = new Host({ surface, clock: steppedClock() });
  const events: Record<string, unknown>[] = [];
  host.channel.listen((_, event) => events.push(event as Record<string, unknown>));
  const open = (url: string) => host.dispatcher.call('navigateToURL', { url });
  return { host, open, shown, tips, events };
}

// The scheme is compared after trimming and without regard to case, so a leading space or capitals
// make no difference. Text without a colon does not match the link pattern and leaves the scheme
// empty, which is refused like a foreign one.
test.each([
  'javascript:alert(1)',
  ' JavaScript:alert(1)',
  'data:text/html,<script>1</script>',
  'orvia://browse?url=javascript%3Aalert(1)',
  'otherapp://pay',
  'no link at all',
  '',
  'orvia://',
  'orvia://commonPage?bundleName=store',
  'orvia://commonPage?bundleName=store&moduleName=RNNowhere',
  'orvia://nowhere?id=1',
])('"%s" opens nothing and is refused in a sentence', async (url) => {
  const { open, shown, tips } = start();
  await open(url);
  expect(shown).toEqual([]);
  expect(tips).toEqual([expect.stringContaining('无法打开这个链接')]);
});

// Of a repeated parameter the last value wins, and an empty value is kept. The text of autoPlay
// becomes a number: "0" gives 0 and "true" gives 1. The query is split before it is decoded, so
// a%26b stays one value, and 100%, which cannot be decoded, is left as written.
test.each<[string, string, object]>([
  ['orvia://userProfile?userVid=7&ps=1&userVid=8', 'RNProfileList', { userVid: '8', ps: '1' }],
  [
    'orvia://trackPlayer?albumId=a1&trackId=&autoPlay=0',
    'RNTrackPlayer',
    { albumId: 'a1', trackId: '', autoPlay: 0 },
  ],
  ['orvia://audioPlayer?autoPlay=true', 'RNTrackPlayer', { autoPlay: 1 }],
  [
    'orvia://commonPage?bundleName=store&moduleName=RNStoreTopicList&topicId=a%26b&note=100%',
    'RNStoreTopicList',
    { topicId: 'a&b', note: '100%', vid: 1001, darkMode: false },
  ],
])('%s opens %s', async (url, moduleName, props) => {
  const { open, shown } = start();
  await open(url);
  expect(shown).toMatchObject([{ moduleName, props }]);
});

// The address for browse is encoded twice: %253A becomes %3A when the query is parsed, and a colon
// when browse decodes it again.
test.each([
  ['https://orvia.example/a?b=1', 'browse', { url: 'https://orvia.example/a?b=1' }],
  [
    'orvia://browse?url=https%253A%252F%252Forvia.example%252F%253Fq%253D1',
    'browse',
    { url: 'https://orvia.example/?q=1' },
  ],
  ['orvia://member?from=mine', 'member', { from: 'mine' }],
])('%s shows a page of the host’s own', async (url, name, params) => {
  const { open, shown } = start();
  await open(url);
  expect(shown).toMatchObject([{ name, params }]);
});

test('a screen is told its size after the mount, then when it is covered and visible again', async () => {
  const { host, open, shown, events } = start();
  const profile = await host.pages.open('RNProfileList');
  expect(events[0]).toMatchObject({
    subevent: 'PageDimensionChanged',
    rnAppId: profile,
    width: 375,
    insetTop: 88,
  });
  expect(events[1]).toEqual({ subevent: 'ExposedPage', rnAppId: profile, isExposed: true });
  // The listener pushes to this same array, so it is emptied in place and not replaced.
  events.length = 0;
  await open('orvia://trackPlayer');
  await open('orvia://userProfile');
  expect(events).toContainEqual({ subevent: 'ExposedPage', rnAppId: profile, isExposed: false });
  // With dismissPageContainer the player closes together with the second profile, which was opened
  // over it. Without it only that profile would close.
  await host.dispatcher.call('navigateBack', { animated: true, dismissPageContainer: true });
  expect(shown.filter(isScreen).map(({ moduleName }) => moduleName)).toEqual(['RNProfileList']);
  expect(events).toContainEqual({ subevent: 'ExposedPage', rnAppId: profile, isExposed: true });
});

test('a tap on a tab is reported with its index, also if the tab was already selected', async () => {
  const { host, events, shown } = start();
  // No tab is chosen before this, so the first choice sends no TabBarDidSelected.
  await host.pages.selectTab(0);
  await host.pages.selectTab(2);
  await host.pages.selectTab(2);
  expect(shown).toMatchObject([{ moduleName: 'RNStoreList' }, { moduleName: 'RNMine' }]);
  expect(events.filter(({ subevent }) => subevent === 'TabBarDidSelected')).toEqual([
    { subevent: 'TabBarDidSelected', curTabIndex: 2, preTabIndex: 0 },
    { subevent: 'TabBarDidSelected', curTabIndex: 2, preTabIndex: 2 },
  ]);
});

test('the tab with two pages reports which of them is visible', async () => {
  const { host, events, shown } = start();
  await host.pages.selectTab(1);
  await host.pages.selectStrip(1);
  expect(shown).toMatchObject([{ moduleName: 'RNListenList' }, { moduleName: 'RNMyListenInfoList' }]);
  expect(events).toContainEqual({ subevent: 'SubscribeTabDidSelected', curTabIndex: 1 });
  // The answer comes from the page stack itself, so a screen that was not mounted when the event
  // was sent can still ask.
  await expect(host.dispatcher.call('getCurrentSubscribeTab', {})).resolves.toEqual({
    appTabIndex: 1,
    subscribeTabIndex: 1,
  });
});
