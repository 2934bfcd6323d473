/*
 * Runs the hook against a simulated phone and checks how stored answers, first pages and further
 * pages combine into rows. Most cases depend on timing: requests are held back and answered by
 * their place in the sending order, so an answer can arrive after the album has changed or before
 * the session id is known. Other cases seed the storage before the hook is opened, since it reads
 * the stored answer first.
 */
import { NativePropsProvider } from 'src/Core/context/NativePropsContext';
import { act, pass, renderHook } from 'tests/screenTest';
import { FAILED, FINISHED, LOADING, useRelatedRecommendTemplate } from './useRelatedRecommendTemplate';

const PATH = '/album/relaterecommend';
/**
 * Must equal the key that the hook builds from `from` and the album id. `open` passes "page" as
 * `from`.
 */
const storeOf = (albumId: string) => `${PATH}_page_${albumId}`;

beforeAll(() => {
  jest.spyOn(console, 'log').mockReturnValue();
});

/** An answer with two groups. Only the first one is shown. */
const answer = (names: string, more: object = {}) => ({
  subList: [{ items: [...names].map((name) => ({ albumInfo: { name } })) }, { items: [{}] }],
  hasMore: true,
  sessionId: 's1',
  ...more,
});

/** Each request stays pending until the test answers it. */
function holdRequests() {
  const requests: { query: Record<string, unknown>; reply(answer: unknown): void }[] = [];
  phone.serve(PATH, (query) => new Promise((reply) => requests.push({ query, reply })));
  return {
    // A first page is requested with an empty session id, so its entry ends with a space, as in
    // "a1 ".
    queries: () => requests.map(({ query }) => `${query.albumId} ${query.sessionId}`),
    reply: async (place: number, given: unknown) => {
      requests[place].reply(given);
      await pass();
    },
  };
}

async function open(albumId: string, force = true) {
  const { result, rerenderAsync } = await renderHook(
    ({ id }: { id: string }) => useRelatedRecommendTemplate(id, 'page', force),
    {
      initialProps: { id: albumId },
      wrapper: ({ children }) => (
        <NativePropsProvider nativeProps={{ width: 375, height: 812 }}>{children}</NativePropsProvider>
      ),
    },
  );
  await pass();
  return {
    list: () => result.current,
    /** The names in each row. */
    names: () =>
      result.current.displayRecommendList.map((row) => row.map((item) => item.albumInfo?.name).join('')),
    show: async (id: string) => {
      await rerenderAsync({ id });
      await pass();
    },
    loadMore: async () => {
      await act(async () => {
        // A list can report its end twice before it renders again.
        result.current.loadMore();
        // Must not send a second request while the first is pending. The list of queries in the
        // first test proves it.
        result.current.loadMore();
      });
      await pass();
    },
  };
}

test('further pages are requested with the session id of the first, and continue its rows', async () => {
  const { queries, reply } = holdRequests();
  const { list, names, loadMore } = await open('a1');
  expect(list()).toMatchObject({ loadState: LOADING, hasMore: true });
  await reply(0, answer('abc'));
  expect(names()).toEqual(['ab', 'c']);
  await loadMore();
  expect(list().loadingMore).toBe(true);
  await reply(1, answer('de', { sessionId: 's2', hasMore: false }));
  // The five items are split into rows anew, so "d" fills the row that "c" had begun.
  expect(names()).toEqual(['ab', 'cd', 'e']);
  expect(list()).toMatchObject({ loadState: FINISHED, loadingMore: false, hasMore: false });
  await loadMore();
  // The first `loadMore` adds one query despite its two calls, and the second adds the last. The
  // hook itself does not stop at `hasMore: false`, and it keeps "s1" although the second page came
  // with "s2".
  expect(queries()).toEqual(['a1 ', 'a1 s1', 'a1 s1']);
});

test('a late answer is stored for its own album, and not shown for another', async () => {
  const { queries, reply } = holdRequests();
  const { names, loadMore, show } = await open('a1');
  await reply(0, answer('ab'));
  await loadMore();
  await show('a2');
  await show('a3');
  // Request 1 is the further page of a1 and request 2 the first page of a2. Neither may change the
  // rows, which stay those of a1 until a3 has answered.
  await reply(1, answer('cd'));
  await reply(2, answer('xy'));
  expect(names()).toEqual(['ab']);
  expect(phone.storage.get(storeOf('a2'))).toEqual(answer('xy'));
  // The request for a3 has no session id yet, so this sends nothing and just notes that more is
  // wanted.
  await loadMore();
  expect(queries()).toEqual(['a1 ', 'a1 s1', 'a2 ', 'a3 ']);
  // The end was reached before the session id was known. The next page follows now.
  await reply(3, answer('pq', { sessionId: 's3' }));
  expect(names()).toEqual(['pq']);
  expect(queries().at(-1)).toBe('a3 s3');
});

test('at the end of a stored list, a first page that has failed is requested again', async () => {
  phone.storage.set(storeOf('a1'), answer('ab'));
  phone.serve(PATH, () => Promise.reject(new Error('no network')));
  const { names, loadMore } = await open('a1');
  await loadMore();
  // One call from opening and one from `loadMore`, which repeats the first page because no session
  // id is known.
  expect(phone.calls('getCGI')).toHaveLength(2);
  phone.serve(PATH, ({ sessionId }) => (sessionId ? answer('cd') : answer('ab')));
  // A repeated first page counts as a wish for more, so this one call loads "ab" and then "cd".
  // The stored list is replaced by the first page and not doubled.
  await loadMore();
  expect(names()).toEqual(['ab', 'cd']);
});

// Columns: title, stored answer, served answer (null means that the network fails), `force`,
// number of requests, rows shown, load state.
test.each<[string, object | null, unknown, boolean, number, string[], number]>([
  ['the last answer stays when the network fails', answer('ab'), null, true, 1, ['ab'], FAILED],
  ['an answer without groups', answer('ab'), { subList: [], hasMore: false }, true, 1, ['ab'], FAILED],
  [
    'without `force`, nothing is requested if an answer is stored',
    answer('ab'),
    answer('cd'),
    false,
    0,
    ['ab'],
    FINISHED,
  ],
  [
    'without `force`, the server is asked if nothing is stored',
    null,
    answer('cd'),
    false,
    1,
    ['cd'],
    FINISHED,
  ],
])('%s', async (_, stored, served, force, asked, shown, loadState) => {
  phone.storage.set(storeOf('a1'), stored);
  phone.serve(PATH, () => served ?? Promise.reject(new Error('no network')));
  const { names, list } = await open('a1', force);
  expect(names()).toEqual(shown);
  expect(list().loadState).toBe(loadState);
  expect(phone.calls('getCGI')).toHaveLength(asked);
});

test('a storage that cannot be read leaves no spinner', async () => {
  // The failed read counts as nothing stored, so the request still goes out and ends the loading
  // state.
  phone.answer('getItem', () => Promise.reject(new Error('no storage')));
  phone.serve(PATH, () => answer('ab'));
  const { names, list } = await open('a1');
  expect([names(), list().loadState]).toEqual([['ab'], FINISHED]);
});

test('without `force`, nothing is requested once a recommend page has been seen', async () => {
  // No answer is stored here, so the flag alone must prevent the request.
  phone.storage.set('player/track_player_recommend_red_point', true);
  await open('a1', false);
  expect(phone.calls('getCGI')).toEqual([]);
});
