/*
 * Runs `createCachedData` mostly against requests that stay open until the test settles them by
 * index, so that answers can come late, in another order or not at all. The table cases open a
 * list with given stored rows, let the first request go out, act on the list, and then compare its
 * state with the recorded saves and page requests. The tests after the table cover repeated page
 * requests, sources that are not ready or throw, subscribers, and the order of steps. Time is
 * faked, and `settle` lets waiting promise callbacks run.
 */
import type { StoredAnswer } from 'src/Common/LKStorage';
import { createCachedData } from './cachedData';

interface Rows {
  ids: string;
  hasMore?: boolean;
}

/**
 * A list of albums whose ids are single letters. Each request waits until the test answers it, in any order.
 */
function albumList(stored: Rows | null | Error | Promise<Rows> = null) {
  type Answer = Rows | null | Error;
  const firstPages: ((answer: Answer) => void)[] = [];
  const furtherPages: ((answer: Answer) => void)[] = [];
  const asked: string[] = [];
  const saved: string[] = [];
  const onError = jest.fn();
  // Queues a function that settles the request, so `first(1, xy)` can answer the second request
  // while the first still waits. An `Error` rejects it.
  const pending = (requests: typeof firstPages) =>
    new Promise<Rows | null>((resolve, reject) =>
      requests.push((answer) => (answer instanceof Error ? reject(answer) : resolve(answer))),
    );
  const list = createCachedData<Rows>({
    read: async () => {
      if (stored instanceof Error) {
        throw stored;
      }
      return (await stored) as StoredAnswer<Rows> | null;
    },
    fetch: () => pending(firstPages),
    save: ({ ids }) => saved.push(ids),
    isUsable: ({ ids }) => ids !== '',
    onError,
    nextPage: {
      // Stored rows report no next page, so paging has to wait until the server has confirmed
      // them.
      exists: ({ hasMore }, isStored) => hasMore && !isStored,
      fetch: ({ ids }) => {
        asked.push(ids);
        return pending(furtherPages);
      },
      // The page's own `hasMore` replaces the earlier one, so a page without it ends the list.
      append: (previous, page) => ({ ids: previous.ids + page.ids, hasMore: page.hasMore }),
    },
  });
  const answerTo = (requests: typeof firstPages) => async (index: number, answer: Answer) => {
    requests[index](answer);
    // Lets the callbacks of the answer finish, so a case sees the new state as soon as its `await`
    // returns.
    await jest.advanceTimersByTimeAsync(0);
  };
  return { ...list, saved, asked, onError, first: answerTo(firstPages), further: answerTo(furtherPages) };
}

type List = ReturnType<typeof albumList> & { close(): void };

const settle = () => jest.advanceTimersByTimeAsync(0);
const noNetwork = new Error('no network');
const ab = { ids: 'ab', hasMore: true };
const cd = { ids: 'cd', hasMore: true };
const xy = { ids: 'xy', hasMore: true };

beforeEach(() => jest.useFakeTimers());

/**
 * Title, stored rows, actions, and the expected result: rows on screen, status, saved rows, and for each
 * further page the rows that it was requested after (`asked`).
 */
const cases: [string, Rows | null | Error, (list: List) => Promise<unknown>, object][] = [
  [
    'a stored answer shows until the server has answered',
    ab,
    async () => {},
    { shown: 'ab', status: 'idle', saved: [], hasMore: false },
  ],
  [
    'the server replaces the stored answer',
    ab,
    (list) => list.first(0, xy),
    { shown: 'xy', status: 'idle', saved: ['xy'], hasMore: true },
  ],
  [
    'a failure with nothing to show says so',
    null,
    (list) => list.first(0, noNetwork),
    { status: 'fail', hasFailed: true },
  ],
  ['a storage that cannot be read is a failure', new Error('no store'), async () => {}, { status: 'fail' }],
  [
    'a failure leaves what is shown',
    ab,
    (list) => list.first(0, noNetwork),
    { shown: 'ab', status: 'idle', hasFailed: true },
  ],
  [
    'a retry shows the spinner',
    null,
    async (list) => {
      await list.first(0, noNetwork);
      // Not awaited, because `load` resolves only once its request has been answered, and this one
      // stays open.
      list.load();
      await settle();
    },
    { status: 'loading', hasFailed: false },
  ],
  [
    'an unusable answer is neither shown nor stored',
    ab,
    (list) => list.first(0, { ids: '' }),
    { shown: 'ab', saved: [] },
  ],
  [
    'an unusable answer ends the first load',
    null,
    (list) => list.first(0, { ids: '' }),
    { shown: undefined, status: 'idle' },
  ],
  [
    'an answer that a newer one has overtaken is dropped',
    null,
    async (list) => {
      list.refresh();
      await list.first(1, xy);
      // This is request 1, and `newestAnswer` is already 2, so it returns before `save`.
      await list.first(0, ab);
    },
    { shown: 'xy', saved: ['xy'] },
  ],
  [
    'an older answer is better than a failure',
    null,
    async (list) => {
      list.refresh();
      // A failure does not raise `newestAnswer`. It stays 0, so the answer to request 1 still
      // counts and clears `hasFailed`.
      await list.first(1, noNetwork);
      await list.first(0, ab);
    },
    { shown: 'ab', status: 'idle', hasFailed: false },
  ],
  [
    'a failure that a newer answer has overtaken changes nothing',
    null,
    async (list) => {
      list.refresh();
      await list.first(1, xy);
      await list.first(0, noNetwork);
    },
    { shown: 'xy', hasFailed: false },
  ],
  [
    'further pages come one at a time',
    null,
    async (list) => {
      await list.first(0, ab);
      list.loadMore();
      // Ignored while the page after 'ab' is under way, so `asked` gets no second 'ab'.
      list.loadMore();
      await list.further(0, cd);
      list.loadMore();
    },
    { shown: 'abcd', asked: ['ab', 'abcd'] },
  ],
  [
    'a page under way is dropped when its rows are replaced, and the next one is requested',
    null,
    async (list) => {
      await list.first(0, ab);
      list.loadMore();
      list.refresh();
      // The list has already reported its end, so replacing the rows requests the page after 'xy'
      // at once. That request has index 1, and the page with index 0 is now outdated.
      await list.first(1, xy);
      await list.further(0, cd);
      await list.further(1, { ids: 'z' });
    },
    { shown: 'xyz', asked: ['ab', 'xy'], hasMore: false },
  ],
  [
    'a page that came just before its rows are replaced is dropped, and the next one is requested',
    null,
    async (list) => {
      await list.first(0, ab);
      list.loadMore();
      list.refresh();
      // Adding 'cd' clears `hasReachedEnd`, but `pagesAdded` has gone from 0 to 1 since the
      // refresh was sent. That difference makes the answer 'xy' set the flag again and request the
      // page after it.
      await list.further(0, cd);
      await list.first(1, xy);
    },
    { shown: 'xy', asked: ['ab', 'xy'] },
  ],
  [
    'a list that waits at the end of stored rows pages on once the server has confirmed them',
    ab,
    async (list) => {
      // Sends nothing, because the rows are stored ones, but `hasReachedEnd` stays set. The
      // server's equal answer then triggers the request.
      list.loadMore();
      await list.first(0, { ...ab });
    },
    { shown: 'ab', asked: ['ab'] },
  ],
  [
    'stored rows may have a next page once a quiet refresh has confirmed them',
    ab,
    async (list) => {
      await list.first(0, noNetwork);
      list.refreshQuietly();
      // The data keeps its identity here. Only `isStored` turns false, so `hasMore` has to be
      // worked out again although no row has changed.
      await list.first(1, { ...ab });
    },
    { shown: 'ab', hasMore: true },
  ],
  [
    'a refresh brings the list back to its first page',
    null,
    async (list) => {
      await list.first(0, ab);
      list.loadMore();
      await list.further(0, { ids: 'cd' });
      list.refresh();
      // The page was added before the refresh was sent, so `hasNewPage` is false and no page is
      // requested until the list reports its end again.
      await list.first(1, ab);
    },
    { shown: 'ab', hasMore: true, asked: ['ab'] },
  ],
  [
    'a quiet refresh keeps a page that has come meanwhile',
    null,
    async (list) => {
      await list.first(0, ab);
      list.refreshQuietly();
      list.loadMore();
      await list.further(0, cd);
      // The answer is saved before the check that keeps 'abcd' on screen, so 'xy' is in `saved`
      // although it is not shown.
      await list.first(1, xy);
    },
    { shown: 'abcd', saved: ['ab', 'xy'] },
  ],
  [
    'a quiet refresh that fails changes nothing',
    null,
    async (list) => {
      // Leaves the list idle without data. In that state the status would turn to "fail" if a
      // quiet refresh set `hasFailed`.
      await list.first(0, { ids: '' });
      list.refreshQuietly();
      await list.first(1, noNetwork);
    },
    { status: 'idle', hasFailed: false },
  ],
  [
    'an unchanged answer keeps what the viewer has done since it was requested',
    ab,
    async (list) => {
      list.update((rows) => ({ ...rows, ids: 'b' }));
      // The answer is compared with 'ab', which was shown when the request was sent, and not with
      // the edited 'b'. It therefore counts as unchanged.
      await list.first(0, { ...ab });
    },
    { shown: 'b' },
  ],
  [
    'an answer for a closed screen is stored, and no page is requested for it',
    null,
    async (list) => {
      await list.first(0, ab);
      // Sets `hasReachedEnd`, which would make the answer 'xy' request another page if the list
      // were still open.
      list.loadMore();
      list.refresh();
      list.close();
      await list.first(1, xy);
    },
    { shown: 'ab', saved: ['ab', 'xy'], asked: ['ab'] },
  ],
];

test.each(cases)('%s', async (_, stored, act, expected) => {
  const list = albumList(stored);
  const close = list.open();
  // The stored answer has to be read before the first request is sent, so without this `first(0,
  // …)` would find no request to answer.
  await settle();
  await act({ ...list, close });
  const { data, ...state } = list.getState();
  // `toMatchObject` lets a case name only the fields that it is about.
  expect({ shown: data?.ids, saved: list.saved, asked: list.asked, ...state }).toMatchObject(expected);
});

test('a failed page is reported, and can be requested again', async () => {
  const list = albumList();
  list.open();
  await settle();
  await list.first(0, ab);
  list.loadMore();
  await list.further(0, noNetwork);
  expect(list.onError.mock.calls).toEqual([[noNetwork, 'loadMore']]);
  // The failed request no longer blocks paging, so this asks for the page after 'ab' again, as
  // index 1.
  list.loadMore();
  await list.further(1, cd);
  expect(list.getState().data?.ids).toBe('abcd');
});

test('nothing is requested while the source is not ready', async () => {
  const read = jest.fn();
  // One mock serves as every function of the source, so a single check covers them all.
  const list = createCachedData({ isReady: false, read, fetch: read, save: read, onError: read });
  list.open();
  await list.refresh();
  await list.refreshQuietly();
  expect(read).not.toHaveBeenCalled();
  expect(list.getState().status).toBe('loading');
});

test('an unchanged answer does not render anything', async () => {
  const list = albumList();
  list.open();
  await settle();
  list.refresh();
  await list.first(0, ab);
  const render = jest.fn();
  list.subscribe(render);
  // A copy, so that only a comparison of the contents can find it unchanged.
  await list.first(1, { ...ab });
  // This refresh starts with the subscriber in place, so its start must not notify either.
  list.refresh();
  await list.first(2, { ...ab });
  expect(render).not.toHaveBeenCalled();
});

test('a stored answer that crashes the screen is replaced', async () => {
  const list = albumList(ab);
  const close = list.open();
  // Stands for a screen that crashes on its first render: showing the stored answer closes the
  // list at once. The request still goes out, and its answer is saved.
  list.subscribe(close);
  await settle();
  await list.first(0, xy);
  expect(list.saved).toEqual(['xy']);
});

test.each([
  {
    title: 'a stored answer that the screen cannot handle counts as none',
    malformed: ab,
    ends: ['idle', 'read', xy],
  },
  {
    title: 'an answer that the screen cannot handle is a failure',
    malformed: xy,
    ends: ['fail', 'load', undefined],
  },
])('$title', async ({ malformed, ends }) => {
  const onError = jest.fn();
  const list = createCachedData<Rows>({
    // When the server's answer is the malformed one, nothing is stored, so `isUsable` first runs
    // on `xy`.
    read: async () => (malformed === ab ? (ab as StoredAnswer<Rows>) : null),
    fetch: async () => xy,
    save: () => {},
    onError,
    isUsable(rows) {
      if (rows === malformed) {
        throw new Error('malformed');
      }
      return true;
    },
  });
  list.open();
  await settle();
  const { status, data } = list.getState();
  // Joins the status, the kind of each reported error and the data into one flat list, in the
  // order of `ends`.
  expect([status, ...onError.mock.calls.map(([, kind]) => kind), data]).toEqual(ends);
});

test('a stored answer that comes after the server’s is not shown', async () => {
  const stored = new Promise<Rows>((resolve) => setTimeout(resolve, 9, ab));
  const list = albumList(stored);
  list.open();
  // The load still waits for the storage, so the refresh sends the first request and has index 0.
  // When the stored rows arrive after 9 ms, `state.data` is set and they are skipped.
  list.refresh();
  await list.first(0, xy);
  await jest.advanceTimersByTimeAsync(9);
  expect(list.getState().data).toBe(xy);
});

test('the server is asked before the stored answer is rendered', async () => {
  const steps: string[] = [];
  const list = createCachedData<Rows>({
    read: async () => ab as StoredAnswer<Rows>,
    // Records the call and answers undefined, which is unusable, so no second render follows.
    fetch: async () => void steps.push('request'),
    save: () => {},
    onError: () => {},
  });
  // React renders a change of the state in a microtask.
  list.subscribe(() => Promise.resolve().then(() => steps.push('render')));
  list.open();
  await settle();
  expect(steps.slice(0, 2)).toEqual(['request', 'render']);
});
