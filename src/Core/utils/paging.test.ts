import { createPaging } from './paging';

function list() {
  const loading: boolean[] = [];
  const paging = createPaging((isLoading) => loading.push(isLoading));
  const asked: { resolve(page: string): void; reject(error: unknown): void }[] = [];
  const onPage = jest.fn();
  const onError = jest.fn();
  const fetch = () => new Promise<string>((resolve, reject) => asked.push({ resolve, reject }));
  return {
    paging,
    loading,
    asked,
    take: onPage,
    fail: onError,
    more: () => paging.next({ fetch, onPage, onError }),
  };
}

test('asks for one page at a time, and again after a failure', async () => {
  const { more, asked, take, fail, loading } = list();
  const failing = more();
  await more();
  expect(asked).toHaveLength(1);
  asked[0].reject('no network');
  await failing;
  const second = more();
  asked[1].resolve('two');
  await second;
  expect(fail.mock.calls).toEqual([['no network']]);
  expect(take.mock.calls).toEqual([['two']]);
  expect(loading).toEqual([true, false, true, false]);
});

test.each(['resolve', 'reject'] as const)('a page of replaced rows may %s unheard', async (end) => {
  const { paging, more, asked, take, fail, loading } = list();
  const old = more();
  paging.reset();
  const fresh = more();
  asked[0][end]('old');
  await old;
  expect(paging.isLoading()).toBe(true);
  asked[1].resolve('fresh');
  await fresh;
  expect(take.mock.calls).toEqual([['fresh']]);
  expect(fail).not.toHaveBeenCalled();
  expect(loading).toEqual([true, false, true, false]);
});

test('a page may lead straight to the next, and one that cannot be read has failed', async () => {
  const { paging, more, asked, take, fail } = list();
  const unreadable = new Error('no items');
  take.mockImplementationOnce(more).mockImplementationOnce(() => {
    throw unreadable;
  });
  const first = more();
  asked[0].resolve('two');
  await first;
  asked[1].resolve('three');
  await take.mock.results[0].value;
  expect(fail.mock.calls).toEqual([[unreadable]]);
  expect(paging.isLoading()).toBe(false);
});
