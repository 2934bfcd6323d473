/*
 * Runs `useKeywordSearch` through a table of cases, each a series of user actions and server
 * answers. The fake `fetch` logs every request and leaves it open, so a case decides when and in
 * which order the answers arrive. At the end the log, the status and the rows are compared with
 * the expected ones.
 */
import { renderHook, step } from 'tests/screenTest';
import { useKeywordSearch } from './useKeywordSearch';

/** A search in which each row is a letter and each request waits until the test answers it. */
async function openSearch() {
  const requested: string[] = [];
  // Has the same order as `requested`, so `answer(1, ...)` settles the second request, be it a
  // search or a further page.
  const waiting: ((rows: string | Error) => void)[] = [];
  const { result } = await renderHook(() =>
    useKeywordSearch({
      fetch: (keyword, shown?: { rows: string[]; hasMore: boolean }) => {
        requested.push(shown ? `${keyword} after ${shown.rows.join('')}` : keyword);
        return new Promise<{ rows: string[]; hasMore: boolean }>((resolve, reject) =>
          waiting.push((rows) =>
            rows instanceof Error ? reject(rows) : resolve({ rows: [...rows], hasMore: true }),
          ),
        );
      },
      onError: () => {},
    }),
  );
  return {
    requested,
    // The cases rely on 400 ms being enough to start a search and 399 ms being too short.
    type: (text: string, pause = 400) => step(() => result.current.onChangeText(text), pause),
    submit: (text: string) => step(() => result.current.submit(text)),
    retry: () => step(() => result.current.retry()),
    loadMore: () => step(() => result.current.loadMore()),
    answer: (index: number, rows: string | Error) => step(() => waiting[index](rows)),
    shown: () => `${result.current.status} ${result.current.found?.rows.join('') ?? 'nothing'}`,
  };
}

type Search = Awaited<ReturnType<typeof openSearch>>;

const noNetwork = new Error('no network');

/** Title, the viewer's actions, the expected requests, and the expected status and rows. */
const cases: [string, (search: Search) => Promise<unknown>, string[], string][] = [
  [
    'a text is searched as typed once typing has paused',
    async ({ type }) => {
      await type('a', 399);
      await type('ab ', 399);
      // Clearing the text cancels the pending `ab `. It sends no request, because the last
      // searched text is still empty.
      await type('', 400);
      await type('abc ');
    },
    ['abc '],
    'loading nothing',
  ],
  [
    'a submitted text is trimmed, searched at once, and not again',
    async ({ type, submit }) => {
      await type('a ', 0);
      await submit(' a ');
      // This text is searched after the pause, but it equals the one already submitted, so no
      // second request follows.
      await type('a');
      await submit('a');
    },
    ['a'],
    'loading nothing',
  ],
  [
    'late answers are dropped',
    async ({ submit, answer }) => {
      await submit('a');
      await submit('b');
      await answer(1, 'xy');
      await answer(0, 'k');
    },
    ['a', 'b'],
    'idle xy',
  ],
  [
    'a further page follows the rows, unless another search has begun',
    async ({ submit, answer, loadMore }) => {
      await submit('a');
      await answer(0, 'k');
      await loadMore();
      // The page requested just before is still open, so this call adds no request.
      await loadMore();
      await answer(1, 'l');
      await loadMore();
      await submit('b');
      await answer(3, 'xy');
      // Request 2 is the page after `kl`. Its answer comes after `b` has begun and must not be
      // appended to `xy`.
      await answer(2, 'm');
    },
    ['a', 'a after k', 'a after kl', 'b'],
    'idle xy',
  ],
  [
    'an empty text ends the search',
    async ({ submit, answer }) => {
      await submit('a');
      await answer(0, 'k');
      await submit('b');
      // Trimmed to an empty text, this also makes the open request for `b` outdated.
      await submit(' ');
      await answer(1, 'xy');
    },
    ['a', 'b'],
    'idle nothing',
  ],
  [
    'a failed search that leaves no rows says so, and can be repeated',
    async ({ submit, answer, retry }) => {
      await submit('a');
      // An answer without rows still counts as found, so the expected text ends in `fail ` and not
      // in `fail nothing`.
      await answer(0, '');
      await submit('b');
      await answer(1, noNetwork);
      await retry();
      await answer(2, noNetwork);
    },
    ['a', 'b', 'b'],
    'fail ',
  ],
  [
    'the rows that stay after a failed search page on by their own keyword',
    async ({ submit, answer, loadMore }) => {
      await submit('a');
      await answer(0, 'k');
      await submit('b');
      await answer(1, noNetwork);
      // The row `k` belongs to `a`, so the request is `a after k` although `b` was searched last.
      await loadMore();
      await answer(2, 'l');
    },
    ['a', 'b', 'a after k'],
    'idle kl',
  ],
];

test.each(cases)('%s', async (_, act, requested, shown) => {
  const search = await openSearch();
  await act(search);
  expect([search.requested, search.shown()]).toEqual([requested, shown]);
});
