/*
 * Runs the thunks against real stores, while the global `phone` plays the server, the storage and
 * the host. A test changes an answer with `phone.serve` or `phone.answer`, and passing null brings
 * the usual one back. The tests concentrate on overlapping requests, failures and the history that
 * several screens share.
 */
import { expectError } from 'tests/expectError';
import { fail, holdBack, pass, requestsTo } from 'tests/screenTest';
import * as actions from './actions';
import createSearchStore from './index';
import { getScopeState, getScreenStatus } from './selectors';

const PATH = '/store/tssearch';
const HISTORY = 'SEARCH_HISTORY_KEYWORD';

afterEach(() => {
  jest.restoreAllMocks();
});

/**
 * Opens a search screen without its view. Calling it twice gives two stores that share the stored
 * history and the module-level caches.
 */
function open() {
  const { dispatch, getState } = createSearchStore();
  // Dispatches the thunks without waiting in between, so those of one call overlap. Only then does
  // it let pending work finish.
  const run = async (...thunks: unknown[]) => {
    for (const thunk of thunks) {
      dispatch(thunk as never);
    }
    await pass();
  };
  const tabs = () => getState().scopes.map(({ scope }) => scope);
  return { run, getState, tabs, tab: (scope: number) => getScopeState(getState(), scope) };
}

test('a tab is searched once for each keyword, and the next page continues after its last result', async () => {
  const { run, tab } = open();
  // Neither sends a request: the trimmed keyword is empty, and the tab has no last result to
  // continue from.
  await run(actions.search('  ', 0, true), actions.loadMore(2));
  await run(actions.search(' 的 ', 2, true));
  // The first is skipped because the tab already shows this keyword. The second is a new tab,
  // which asks for 10 rows instead of 40.
  await run(actions.search('的', 2, true), actions.search('的', 10, false));
  // The second call comes while the first is still loading, and only one request goes out.
  await run(actions.loadMore(2), actions.loadMore(2));
  expect(
    requestsTo(PATH).map(({ scope, count, maxIdx, sessionId }) => [scope, count, maxIdx, sessionId]),
  ).toEqual([
    [2, 40, 0, ''],
    [10, 10, 0, 'search-1001'],
    [2, 40, 40, 'search-1001'],
  ]);
  expect(tab(2).searchResult?.results).toHaveLength(80);
});

test('late answers do not change the rows or tabs of another keyword', async () => {
  const { run, tab, tabs } = open();
  await run(actions.search('的', 2, true));
  // Holds back only the answers for the first keyword, so the second search overtakes them.
  const release = holdBack(PATH, ({ keyword }) => keyword === '的');
  await run(actions.loadMore(2), actions.search('的', 3, false));
  await run(actions.search('鲁迅', 2, true));
  await release();
  // The late answer for tab 3 may fill that tab, but its keyword is no longer on screen, so it
  // must not replace the tab bar. The 4 rows belong to the second keyword.
  expect([tabs(), tab(2).searchResult?.results?.length, tab(2).isLoadingMore]).toEqual([[0, 2], 4, false]);
});

// All three values leave an empty list once nulls are removed.
test.each([undefined, [], [null]])(
  'an answer with the tabs %j counts as a failure only if there are none yet, and replaces none',
  async (noTabs) => {
    const { run, getState, tab, tabs } = open();
    const withoutTabs = () => phone.serve(PATH, async (_, own) => ({ ...(await own()), tabs: noTabs }));
    withoutTabs();
    await run(actions.search('的', 0, true));
    expect(getScreenStatus(getState())).toBe('fail');
    phone.serve(PATH, null);
    await run(actions.search('的', 0, true));
    expect(getScreenStatus(getState())).toBe('idle');
    const shown = tabs();
    withoutTabs();
    // The tab bar is already filled, so the same kind of answer is now accepted: 40 rows, and 80
    // after the next page.
    await run(actions.search('的', 2, false));
    await run(actions.loadMore(2));
    expect([tab(2).searchStatus, tab(2).searchResult?.results?.length, tabs()]).toEqual(['idle', 80, shown]);
  },
);

test.each([{}, null])(
  'the answer %j counts as a failure, and the search can be repeated',
  async (nothing) => {
    const { run, getState, tab } = open();
    await run(actions.search('鲁迅', 0, true));
    phone.serve(PATH, () => nothing);
    await run(actions.search('的', 2, true));
    expect(getScreenStatus(getState())).toBe('fail');
    phone.serve(PATH, null);
    // The same keyword is requested again because a failed tab does not count as loaded.
    await run(actions.search('的', 2, true));
    expect(getScreenStatus(getState())).toBe('idle');
    phone.serve(PATH, () => nothing);
    await run(actions.loadMore(2));
    // A failed next page leaves the rows and `hasMore` alone, so the list can ask again.
    expect(tab(2).searchResult?.hasMore).toBe(true);
    phone.serve(PATH, null);
    await run(actions.loadMore(2));
    expect(tab(2).searchResult?.results).toHaveLength(80);
  },
);

test('after a failed search, an earlier keyword can be searched again', async () => {
  const { run, getState, tabs } = open();
  await run(actions.search('雨', 0, true));
  phone.device({ network: 'none' });
  await run(actions.search('雪', 2, true));
  expect([getScreenStatus(getState()), tabs()]).toEqual(['fail', []]);
  phone.device({ network: 'good' });
  // Tab 0 still holds this keyword's results, but the screen's keyword is the failed one, so
  // `search` does not return early.
  await run(actions.search('雨', 0, true));
  expect([getState().keyword, getScreenStatus(getState())]).toEqual(['雨', 'idle']);
});

test('without a network the first tab shows matching subscriptions, and the other tabs stay', async () => {
  const { run, tab, tabs } = open();
  await run(actions.loadLocalSubscribeAlbums(), actions.search('野草', 2, true));
  phone.device({ network: 'none' });
  // Selecting a tab is not a typed search, so the substitute answer must leave the tab bar alone.
  await run(actions.search('野草', 0, false));
  expect([tab(0).searchStatus, tab(0).searchSubscribeResult?.length]).toEqual(['idle', 1]);
  expect(tabs()).toContain(2);
  // A typed search does take over the substitute's tabs, and that is just the first one.
  await run(actions.search('草', 0, true));
  expect(tabs()).toEqual([0]);
  // Nothing matches this keyword, so the request's own error comes through.
  await run(actions.search('zzz', 0, true));
  expect(tab(0).searchStatus).toBe('fail');
});

test("a search that is interrupted by a login leaves no subscriptions to the next account's search", async () => {
  const before = open();
  const release = holdBack(PATH);
  await before.run(actions.loadLocalSubscribeAlbums(), actions.search('野草', 0, true));
  phone.device({ account: 'newcomer' });
  await release();
  phone.device({ network: 'none' });
  // Loading the subscriptions clears the search module's cache only if it succeeds. With this
  // failure, matches left by the previous account would show up below.
  phone.answer('allSubscribedAlbums', fail);
  const { run, tab } = open();
  await run(actions.loadLocalSubscribeAlbums(), actions.search('野草', 0, true));
  expect(tab(0).searchStatus).toBe('fail');
});

test.each([
  ['with', '野草'],
  ['without', '雨'],
])(
  'the failure of an earlier request for the same keyword is ignored, %s matching subscriptions',
  async (_name, keyword) => {
    const { run, tab, tabs } = open();
    const failures: (() => void)[] = [];
    phone.serve(
      PATH,
      () => new Promise((_resolve, reject) => failures.push(() => reject(new Error('late')))),
    );
    // Both searches send a request, because a tab that is still searching does not count as
    // loaded.
    await run(
      actions.loadLocalSubscribeAlbums(),
      actions.search(keyword, 0, true),
      actions.search(keyword, 0, true),
    );
    phone.serve(PATH, null);
    const release = holdBack(PATH);
    await run(actions.search(keyword, 0, true));
    // The third search is the latest by now, so this failure must neither end the searching status
    // nor show subscriptions.
    failures[0]();
    await pass();
    expect(tab(0).searchStatus).toBe('searching');
    await release();
    // The tab is idle after the successful answer, so this failure is ignored too. Tab 2 in the
    // bar proves that the server's tabs were kept.
    failures[1]();
    await pass();
    expect(tabs()).toContain(2);
    expect(tab(0).searchResult?.results?.length).toBeGreaterThan(0);
  },
);

describe('the history', () => {
  const stored = () => (phone.storage.get(HISTORY) as { data: string[] }).data.join('');
  const save = actions.saveHistoryKeyword;

  test('contains the keywords of two screens, each once, and at most ten', async () => {
    phone.storage.set(HISTORY, { data: [...'12345678'] });
    const [first, second] = [open(), open()];
    await first.run(actions.reloadData(1001), save('a'));
    await second.run(save('b'), save('3'));
    await first.run(save('c'));
    // The first screen does not see the other one's new keywords. The stored list has them all: c,
    // 3, b and a come before 1, 2, 4, 5, 6 and 7, and 8 is cut off as the eleventh.
    expect(first.getState().historyKeywords.join('')).toBe('ca12345678');
    expect(stored()).toBe('c3ba124567');
  });

  test('is not overwritten after a failed read, and the keyword is saved with the next one', async () => {
    phone.storage.set(HISTORY, { data: ['1'] });
    const { run } = open();
    phone.answer('getItem', () => Promise.reject(new Error('locked')));
    await run(save('a'));
    expect(stored()).toBe('1');
    phone.answer('getItem', null);
    await run(save('b'));
    // The keyword a was kept in memory after the failed read, so it is written together with b.
    expect(stored()).toBe('ba1');
  });

  test('loads even if the explore feature cannot be read', async () => {
    expectError(/reloadData error = Error: locked/);
    phone.storage.set(HISTORY, { data: [{}, '1'] });
    phone.answer('getItem', ({ key }, own) =>
      key.includes('feature') ? Promise.reject(new Error('locked')) : own(),
    );
    const { run, getState } = open();
    await run(actions.reloadData(1001));
    expect(getState().historyKeywords).toEqual(['1']);
  });

  test('stays empty if it is cleared during a read', async () => {
    phone.storage.set(HISTORY, { data: ['1'] });
    const reads: (() => void)[] = [];
    // Reads the text first and then withholds it, so the late answers carry the history from
    // before the clearing.
    phone.answer('getItem', async ({ key }, own) => {
      const text = await own();
      return key === HISTORY ? new Promise((resolve) => reads.push(() => resolve(text))) : text;
    });
    const { run, getState } = open();
    await run(actions.reloadData(1001), save('a'));
    await run(actions.clearHistoryKeyword());
    for (const answer of reads) {
      answer();
    }
    await pass();
    // The two reads come from `reloadData` and from saving the keyword. Neither may bring the old
    // history back.
    expect([reads.length, stored(), getState().historyKeywords]).toEqual([2, '', []]);
  });
});
