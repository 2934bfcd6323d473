// Every link, host method and web path that a screen or the sample world uses must exist on this phone.

import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';
import BridgeManager from 'src/Common/BridgeManager';
import { PlayerCommand } from 'src/Common/Interface/iPlayer';
import {
  AlbumPageLink,
  ModuleName,
  RecorderLink,
  RecorderOpenLink,
  SchemeAction,
} from 'src/Core/Constant/names';
import { paths } from '../server';
import type { AccountName } from '../server/data/accounts';
import { leaves, requests } from '../server/sampleRequests';
import { hasScreen } from '../shell/bundles';
import { steppedClock } from './clock';
import { Host } from './host';
import { headless, isScreen, type Page } from './surface';

const SRC = path.join(__dirname, '../../src');

/**
 * The code of all screens, without comment lines and tests. The file of constants is left out because it also
 * lists unused links.
 */
const code = readdirSync(SRC, { recursive: true, encoding: 'utf8' })
  .filter((file) => /\.tsx?$/.test(file) && !/\.test\.|Constant.names/.test(file))
  .map((file) => readFileSync(path.join(SRC, file), 'utf8'))
  .join('\n')
  .replace(/^\s*(\/\/|\/?\*).*$/gm, '');

/** Returns the distinct first groups of all matches in the code. */
const inCode = (pattern: RegExp) => [...new Set([...code.matchAll(pattern)].map(([, found]) => found))];

/**
 * Builds a fresh host whose surface draws nothing but notes each page it is told to show.
 * `request` asks the server directly, past the host's connection, as the account's viewer.
 */
function start(account: AccountName = 'listener') {
  const shown: Page[] = [];
  const surface = { ...headless(), has: hasScreen, show: async (page: Page) => void shown.push(page) };
  const host = new Host({ surface, clock: steppedClock(), device: { account } });
  const request = (path: string, params: object) =>
    host.server.answer({
      path,
      params: { ...params },
      body: { reviewId: 'r169-1' },
      viewer: host.device.account.vid,
    });

  /** Opens the link and returns the page that it shows, if any. */
  async function follow(url: string): Promise<Page | undefined> {
    // The array is emptied in place because the surface's `show` pushes to this same array. The
    // links share it, so callers must await one `follow` before they start the next.
    shown.length = 0;
    await host.dispatcher.call('navigateToURL', { url });
    // Closing the pages lets the next link start with none open. The noted page stays in `shown`
    // and can still be returned.
    host.pages.closeAll();
    return shown[0];
  }
  return { host, request, follow };
}

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
});

test('every link in the screens’ code opens a page', async () => {
  const actions: Record<string, string> = SchemeAction;
  const names: Record<string, string> = ModuleName;
  // These links open a dialog of the host, or need a parameter that says where they lead.
  const others = ['editRatingReview', 'imageSelectList', 'browse', 'commonPage'];
  // Links come from three patterns in the code: names of `SchemeAction`, literal addresses in
  // quotes or backquotes, and `commonPage` calls that name their module. For the last, the
  // module's name is added as the parameter that `commonPage` needs. An excluded key yields an
  // empty list, which `flatMap` drops.
  const links = [
    ...inCode(/SchemeAction\.(\w+)/g).flatMap((key) => (others.includes(key) ? [] : actions[key])),
    ...inCode(/['`](orvia:\/\/\w+[^'`]*)/g),
    ...inCode(/commonPage, \{[^}]*moduleName: ModuleName\.(\w+)/g).map(
      (key) => `${SchemeAction.commonPage}?moduleName=${names[key]}`,
    ),
    AlbumPageLink,
    RecorderLink,
    RecorderOpenLink,
  ];
  // Guards the patterns: if the code's style changed and they matched little, the loop below would
  // pass without testing much.
  expect(links.length).toBeGreaterThan(35);
  const { follow } = start();
  const dead: string[] = [];
  // Dead links are gathered rather than asserted one by one, so a failure lists all of them.
  for (const link of links) {
    if (!(await follow(link))) {
      dead.push(link);
    }
  }
  expect(dead).toEqual([]);
});

const ACCOUNTS: AccountName[] = ['listener', 'newcomer', 'podcaster', 'guest'];

type Props = Record<string, unknown>;

/** For each screen, its first request and a field that the response must contain at any depth. */
const firstRequests: Record<string, (props: Props) => [path: string, params: object, field: string]> = {
  RNPlayerAlbumDetail: ({ albumId }) => ['/album/info', { albumId }, 'name'],
  RNPlayerTopicList: ({ albumId }) => ['/album/info', { albumId }, 'name'],
  // The player can be opened for a track or for an album alone. Without a `trackId` the check asks
  // for the album's list with a count of 1 and expects a `trackId` in it.
  RNTrackPlayer: ({ albumId, trackId }) =>
    trackId ? ['/track/info', { trackId }, 'title'] : ['/album/list', { albumId, count: 1 }, 'trackId'],
  RNProfileList: ({ userVid }) => ['/profile/user', { userVid }, 'name'],
  RNReviewDetail: ({ reviewId }) => ['/review/single', { reviewId }, 'reviewId'],
  RNSearch: ({ keyword }) => ['/store/tssearch', { keyword }, 'searchIdx'],
  RNStoreTopList: ({ id }) => ['/store/toplist', { id }, 'albumId'],
  RNStoreTopListV2: ({ id }) => ['/toplist/recommend', { id }, 'albumId'],
  RNRankingCategory: ({ id }) => ['/store/toplist', { id }, 'albumId'],
  RNWeeklyCollection: ({ id }) => ['/store/toplist', { id }, 'albumId'],
  RNStoreLiteList: ({ id }) => ['/store/litelist', { id }, 'albumId'],
  RNStoreCategoryDetail: ({ categoryId }) => ['/store/categoryDetail', { categoryId }, 'albumId'],
  RNStoreTopicList: ({ topicId }) => ['/topic/single', { topicId }, 'albumId'],
  RNUnreleasedAlbumPage: ({ bookId }) => ['/lektra/bookinfo', { bookId }, 'title'],
};

test.each(ACCOUNTS)('every link in the sample world leads the %s to a page with data', async (account) => {
  const { host, request, follow } = start(account);
  // Iterating a set also visits items added meanwhile, so links found on the opened pages are followed too.
  const links = new Set<string>();
  // Takes links from any depth of an answer. Leaves of other types are turned into strings first,
  // so numbers and null do no harm.
  function collect(answer: unknown): void {
    for (const [, value] of leaves(answer)) {
      if (String(value).startsWith('orvia:')) {
        links.add(String(value));
      }
    }
  }
  for (const [path, params] of requests) {
    collect(request(path, params));
  }
  // The chats are read from the world and not through `requests`, so their links have to be added
  // here.
  collect(host.server.world.chatsOf(host.device.account.vid));

  const dead: string[] = [];
  // The loop ends although pages link to each other, because the set holds each link once and a
  // known link adds nothing.
  for (const link of links) {
    const page = await follow(link);
    if (!page) {
      dead.push(`${link} opens nothing`);
    }
    // Only screens with an entry in `firstRequests` are checked for data. Pages of the host, and
    // screens opened with a `playListId`, need only open; a dead link has been noted above.
    if (!page || !isScreen(page) || page.props.playListId || !firstRequests[page.moduleName]) {
      continue;
    }
    // The request is built from the props that the link produced. A `RNPlayerAlbumDetail` with
    // `albumId` "7" asks "/album/info" for album "7" and needs a leaf called `name`, so a link
    // that loses its id on the way shows up here.
    const [path, params, field] = firstRequests[page.moduleName](page.props);
    try {
      const answer = request(path, params);
      // Only the field's name is looked for. Its value may be anything, even an empty string.
      if (!leaves(answer).some(([name]) => name === field)) {
        dead.push(`${link} is empty`);
      }
      collect(answer);
    } catch (error) {
      // An error of the server is noted like an empty answer, so the remaining links are still
      // followed.
      dead.push(`${link}: ${error}`);
    }
  }
  // Fails if the collecting breaks, since an almost empty set would leave `dead` empty too.
  expect(links.size).toBeGreaterThan(500);
  expect(dead).toEqual([]);
});

/** Returns the host methods that these functions of the bridge call. */
function hostMethods(functions: string[]): string[] {
  const bridge = BridgeManager as unknown as Record<string, (...given: unknown[]) => void>;
  // The log may hold calls from before. Without this they would count as methods of the given
  // functions.
  phone.clearCalls();
  // Leaves out names that start with "native" or end in "EventListener". Each other name is called
  // on the bridge, so one that the bridge lacks throws and fails the test.
  for (const name of functions.filter((name) => !/^native|EventListener$/.test(name))) {
    bridge[name]({}, []);
  }
  // The dispatcher logs a call before it runs the method, so a method that fails on these empty
  // arguments is still found.
  return [...new Set(phone.calls().map(({ method }) => method))];
}

/**
 * A function rather than a constant, so the bridge is called while a test runs and not while the
 * file loads.
 */
const usedMethods = () => hostMethods(inCode(/(?:BridgeManager|NativeBridge)\s*\.(\w+)/g));

test('the page for whoever builds the native host names every host method, and says which are not used', () => {
  // A method that is called by its name is missing in the bridge, which is the list of host methods.
  expect(inCode(/\.(native\w+Callback)\b/g)).toEqual([]);
  const page = readFileSync(path.join(SRC, '../docs/host.md'), 'utf8');
  // The first group runs over many lines, from the table's header to the sentence about unused
  // methods; the second ends with that sentence's line. If the page has lost this form, both are
  // undefined and `names` throws.
  const [, used, unused] = /\n\| family(.*)\nNo screen calls (.*?)\n/s.exec(page) ?? [];
  const names = (text: string) => Array.from(text.matchAll(/`(\w+)`/g), ([, name]) => name);
  const methods = usedMethods();
  // Checks one direction only: a used method must be in the table, but a table entry that no
  // screen uses goes unnoticed here.
  expect(methods.filter((method) => !['navigateToURL', ...names(used)].includes(method))).toEqual([]);
  const others = hostMethods(Object.keys(BridgeManager)).filter((method) => !methods.includes(method));
  // The order counts too: the page must list the unused methods sorted, without gaps or extras.
  expect(names(unused)).toEqual(others.sort());
});

test('every host method and player command that a screen uses is simulated', async () => {
  // Taken out because it is called below once for each player command, which a single call with
  // empty parameters would not cover.
  const methods = usedMethods().filter((method) => method !== 'PlayerCommandToNative');
  const commands = inCode(/command: [^,\n]*PlayerCommand\.(\w+)/g).map(
    (name) => PlayerCommand[name as keyof typeof PlayerCommand],
  );
  expect([methods.length > 60, commands.length > 10]).toEqual([true, true]);

  const { dispatcher } = start().host;
  const calls = [
    ...methods.map((method) => dispatcher.call(method, {})),
    ...commands.map((command) => dispatcher.call('PlayerCommandToNative', { command })),
  ];
  // Calls that wait for a tap never settle here, but a refusal comes at once.
  const soon = new Promise<string>((resolve) => setImmediate(resolve, ''));
  // Each call becomes a string: empty if it succeeds or is still waiting, the error's text if it
  // is refused. A refused method gives "Error: not simulated: name".
  const refusals = await Promise.all(calls.map((call) => Promise.race([call.then(() => '', String), soon])));
  // Other errors are let through, because the calls carry no real parameters and may fail for that
  // reason.
  expect(refusals.filter((sentence) => /not simulated|has no method/.test(sentence))).toEqual([]);
});

test('the server answers every path in the screens’ code', () => {
  // Looks like a server path to the pattern below but is listed as a key of the store, so the
  // server need not answer it.
  const storageKeys = ['/storelist/liveinfo'];
  const asked = inCode(/'(\/[a-z][\w/]*)'/gi).filter((path) => !storageKeys.includes(path));
  expect(asked.length).toBeGreaterThan(60);
  expect(asked.filter((path) => !paths.includes(path))).toEqual([]);
});

test('another user’s room opens their card and album, the viewer’s own room opens the invitations', async () => {
  // Returns the first row of a host page as "label value". A dead link or a screen gives no
  // string, so the comparison fails.
  const labels = async (account: AccountName, link: string) => {
    const page = await start(account).follow(link);
    return page && !isScreen(page) && page.rows?.().map(({ label, value }) => `${label} ${value}`)[0];
  };
  expect(await labels('guest', 'orvia://liveRoom?roomId=live1')).toBe('主播 温迟');
  expect(await labels('listener', 'orvia://recorder?roomId=room-a167')).toBe('主播 陈砚秋');
  expect(await labels('podcaster', 'orvia://recorder?roomId=room-a167')).toBe('邀请主讲人 还没有邀请');
});
