/*
 * Tests the data hook of the ranking screen and the choice of its colours. Storage and server are
 * simulated through `phone`, and `open` renders the hook and adds `shown`, which sums up status
 * and album ids in one string. Several tests hold back answers as unresolved promises to fix the
 * order in which they arrive.
 */
import { act, fail, pass, renderHook, requestsTo, waitFor } from 'tests/screenTest';
import { useRankingCategoryData } from './api/useRankingCategoryData';
import { albumsOf, rankingColours, type StoreTopListResponse } from './topList';

/**
 * Contains the user id 1001 and the list id "hot" that `open` uses by default. If either changes,
 * stored lists are no longer found.
 */
const KEY = 'RankingCategoryKey_1001_hot';
/**
 * Each character becomes one album: `list('ab')` has the albums "a" and "b", and `list('')` is a
 * page without albums that still promises more.
 */
const list = (ids: string, hasMore = true, synckey = 5): StoreTopListResponse => ({
  synckey,
  data: [{ albumList: [...ids].map((albumId) => ({ album: { albumId } })), hasMore }],
});

async function open(id = 'hot') {
  const hook = await renderHook((listId: string) => useRankingCategoryData(1001, listId), {
    initialProps: id,
  });
  // Reads `hook.result.current` at each call and so sees the latest render. Albums "a" and "b"
  // give "idle ab"; without albums `trim` leaves just "idle".
  const shown = () => {
    const { categoryData, emptyViewLoadingStatus } = hook.result.current;
    return `${emptyViewLoadingStatus} ${albumsOf(categoryData)
      .map(({ album }) => album?.albumId)
      .join('')}`.trim();
  };
  return { ...hook, shown };
}

test.each([
  ['stored albums stay after an empty answer', list('ab'), () => list(''), 'idle ab'],
  ['stored albums stay after a failure', list('ab'), fail, 'idle ab'],
  ['the answer replaces stored albums', list('ab'), () => list('c'), 'idle c'],
  ['nothing stored and nothing answered', null, () => ({}), 'idle'],
  ['nothing stored and a failure', null, fail, 'fail'],
])('%s', async (_, stored, answer, expected) => {
  phone.storage.set(KEY, stored);
  phone.serve('/store/toplist', answer);
  const { shown } = await open();
  await pass();
  expect(shown()).toBe(expected);
});

test('nothing is requested if the storage cannot be read or there is no id', async () => {
  phone.answer('getItem', fail);
  const [broken, unnamed] = [await open(), await open('')];
  await pass();
  expect([broken.shown(), unnamed.shown(), requestsTo('/store/toplist')]).toEqual(['fail', 'loading', []]);
});

test('further pages are requested with the first synckey and the number of albums, until the list has ended', async () => {
  // The second page has synckey 6, yet later requests must still send 5 from the first. The empty
  // object adds nothing and leaves the list open, so the count of 4 is sent twice; the last page
  // ends the list.
  const pages = [list('ab'), list('cd', true, 6), {}, list('', false)];
  phone.serve('/store/toplist', () => pages.shift());
  const { result, shown } = await open();
  // Five rounds of two calls produce only three further requests: the second call of a round finds
  // a page loading, and the last two rounds find the list ended.
  for (let page = 0; page < 5; page++) {
    await pass();
    await act(async () => {
      result.current.loadMoreData();
      result.current.loadMoreData();
    });
  }
  expect(shown()).toBe('idle abcd');
  expect(
    requestsTo('/store/toplist')
      .slice(1)
      .map(({ synckey, maxIdx }) => [synckey, maxIdx]),
  ).toEqual([
    [5, 2],
    [5, 4],
    [5, 4],
  ]);
  // Only the first page is stored, although four albums are shown.
  expect(phone.storage.get(KEY)).toEqual(list('ab'));
});

test('if a new first page arrives before a further page, the further page is requested again', async () => {
  phone.storage.set(KEY, list('ab'));
  // Collects the resolvers in order of request: 0 is the first page, 1 the further page based on
  // the stored list, 2 its repetition.
  const answers: ((page: object) => void)[] = [];
  phone.serve('/store/toplist', () => new Promise((resolve) => answers.push(resolve)));
  const { result, shown } = await open();
  await waitFor(() => expect(answers).toHaveLength(1));
  await act(async () => result.current.loadMoreData());
  await act(async () => answers[0](list('cd')));
  // The answer "old" belongs to the replaced list "ab" and must be dropped; "ef" continues the new
  // list "cd".
  await act(async () => [answers[1](list('old')), answers[2](list('ef'))]);
  await pass();
  expect(shown()).toBe('idle cdef');
});

test('a quiet refresh does not remove a page that was loaded in the meantime', async () => {
  let answerRefresh = (_page: object) => {};
  const refresh = new Promise((resolve) => {
    answerRefresh = resolve;
  });
  // Answers are handed out in order of request, so the refresh has to start before `loadMoreData`
  // to receive the pending promise.
  const answers = [list('ab'), refresh, list('cd')];
  phone.serve('/store/toplist', () => answers.shift());
  const { result, shown } = await open();
  await pass();
  await act(async () => result.current.quietSyncData());
  await act(async () => result.current.loadMoreData());
  await waitFor(() => expect(shown()).toBe('idle abcd'));
  // The refresh ends after "cd" was appended. Applying "xy" now would throw away the loaded page.
  await act(async () => answerRefresh(list('xy')));
  await pass();
  expect(shown()).toBe('idle abcd');
});

test.each([
  ['nothing is loaded', [null], 'loadMoreData', 'loadMoreData error no data'],
  ['the list has ended', [list('ab', false)], 'loadMoreData', 'loadMoreData no more data'],
  ['a page is loading', [list('ab'), list('c')], 'loadMoreData', 'loadMoreData loading more data'],
  ['a page has no list', [list('ab'), {}], 'loadMoreData', 'RankingCategory loadMoreData error'],
  ['a refresh brings nothing', [list('ab'), {}], 'quietSyncData', 'quietSyncData RankingCategory empty'],
] as const)('the console says when %s', async (_, answers, action, line) => {
  // Spying again on a method returns the existing spy, so `mockClear` removes the lines logged by
  // earlier cases.
  const log = jest.spyOn(console, 'log').mockClear();
  // `shift` changes the array, so each case works on a copy of its read-only tuple.
  const left = [...answers];
  phone.serve('/store/toplist', () => left.shift());
  const { result } = await open();
  await pass();
  // The second call matters for the case "a page is loading", as it arrives while the first is
  // still under way.
  await act(async () => {
    result.current[action]();
    result.current[action]();
  });
  await pass();
  expect(log.mock.calls.map(([text]) => text)).toContain(line);
});

test('a late answer for the previous list does not replace the current one', async () => {
  let answerFirst = (_: object) => {};
  phone.serve('/store/toplist', ({ id }) =>
    id === 'hot' ? new Promise((resolve) => (answerFirst = resolve)) : list('n'),
  );
  const { rerenderAsync, shown } = await open();
  await waitFor(() => expect(requestsTo('/store/toplist')).toHaveLength(1));
  // The id changes while the request for "hot" is unanswered, so the "h" delivered next comes too
  // late.
  await rerenderAsync('new');
  await act(async () => answerFirst(list('h')));
  await pass();
  expect(shown()).toBe('idle n');
});

// "9/2" supplies the background and "3/8" the text. A missing "#" is added, and "80" makes the
// background half transparent. An empty `hex` falls back to the defaults, and the dark theme
// ignores the cover.
test.each([
  [
    [
      { key: '9/2', hex: 'AABBCC' },
      { key: '3/8', hex: '#112233' },
    ],
    false,
    { text: '#112233', background: '#AABBCC80' },
  ],
  [[{ key: '9/2', hex: '' }], false, { text: 'black', background: 'rgb(255, 255, 255)' }],
  [[{ key: '9/2', hex: 'AABBCC' }], true, { text: 'white', background: 'rgb(21, 21, 21)' }],
])('the screen takes its colours from %j (dark: %s)', (colors, darkMode, expected) => {
  expect(
    rankingColours({ data: [{ albumList: [{ album: { coverBoxInfo: { colors } } }] }] }, darkMode),
  ).toEqual(expected);
});
