/*
 * Checks the order of calls in `createPaging` with requests that the test itself settles. `list`
 * collects the resolvers in `requests`, in the order in which the pages were fetched, and records
 * the loading changes, so a test can let an old page arrive after a newer one has started.
 */
import { createPaging } from './paging';

function list() {
  const loading: boolean[] = [];
  const paging = createPaging((isLoading) => loading.push(isLoading));
  const requests: { resolve(page: string): void; reject(error: unknown): void }[] = [];
  const onPage = jest.fn();
  const onError = jest.fn();
  const fetch = () => new Promise<string>((resolve, reject) => requests.push({ resolve, reject }));
  return {
    paging,
    loading,
    requests,
    onPage,
    onError,
    more: () => paging.next({ fetch, onPage, onError }),
  };
}

test('requests one page at a time, and again after a failure', async () => {
  const { more, requests, onPage, onError, loading } = list();
  const failing = more();
  // Resolves at once without fetching, because the first page is still loading.
  await more();
  expect(requests).toHaveLength(1);
  requests[0].reject('no network');
  await failing;
  const second = more();
  requests[1].resolve('two');
  await second;
  expect(onError.mock.calls).toEqual([['no network']]);
  expect(onPage.mock.calls).toEqual([['two']]);
  expect(loading).toEqual([true, false, true, false]);
});

test.each(['resolve', 'reject'] as const)(
  'a page of replaced rows is ignored when its request ends with %s',
  async (end) => {
    const { paging, more, requests, onPage, onError, loading } = list();
    const old = more();
    paging.reset();
    const fresh = more();
    // The old request ends while the fresh one is loading. It must neither deliver its page nor
    // clear the loading state that now belongs to the fresh one.
    requests[0][end]('old');
    await old;
    expect(paging.isLoading()).toBe(true);
    requests[1].resolve('fresh');
    await fresh;
    expect(onPage.mock.calls).toEqual([['fresh']]);
    expect(onError).not.toHaveBeenCalled();
    expect(loading).toEqual([true, false, true, false]);
  },
);

test('onPage may request the next page at once, and a page on which it throws has failed', async () => {
  const { paging, more, requests, onPage, onError } = list();
  const unreadable = new Error('no items');
  // The first page calls `more` from within `onPage`, which works because loading has stopped by
  // then. The second page throws.
  onPage.mockImplementationOnce(more).mockImplementationOnce(() => {
    throw unreadable;
  });
  const first = more();
  requests[0].resolve('two');
  await first;
  requests[1].resolve('three');
  // `first` does not wait for the nested page, so its promise is taken from what `onPage`
  // returned.
  await onPage.mock.results[0].value;
  expect(onError.mock.calls).toEqual([[unreadable]]);
  expect(paging.isLoading()).toBe(false);
});
