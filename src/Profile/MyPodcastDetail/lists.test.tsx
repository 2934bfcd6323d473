/*
 * Runs the list hooks for subscribers, likes and comments against a simulated phone with a server,
 * a storage and host models. A visit renders a hook and lets it load; a second visit in the same
 * test starts from what the first one has stored. Several tests hold an answer back and release it
 * after a deletion, a subscription or another page, because the order of arrival must not bring
 * back old rows or lose new ones. The parametrized blocks in the middle apply one rule to all
 * three hooks.
 */
import type { ReactNode } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import { NativeModelProvider, useNativeModel } from 'src/Common/NativeModelManager';
import { supportedTemplates } from 'src/Core/dataSchema';
import { act, holdRequests, pass, renderHook, step, tips, waitFor } from 'tests/screenTest';
import type { CommentsAnswer } from './api/records';
import { withFirstPage } from './PodcastComment/storedComments';
import { useComments } from './PodcastComment/useComments';
import { closingLine } from './PodcastFansList/subscribers';
import { useSubscribers } from './PodcastFansList/useSubscribers';
import { useLikes } from './PodcastLike/useLikes';

const wrapper = ({ children }: { children: ReactNode }) => (
  <NativeModelProvider templates={supportedTemplates}>{children}</NativeModelProvider>
);

/**
 * Returns the holder and not its `current`, because each render replaces `current`. A test that
 * keeps values taken from it, such as `rows`, keeps the state from before the next step.
 */
async function visit<Result>(useList: () => Result) {
  const { result } = await renderHook(useList, { wrapper });
  await pass();
  return result;
}

describe('subscribers', () => {
  // The key that `stored` in api.ts builds from the name, the album and the vid. It is written out
  // here, so a change of the key's form makes these tests fail.
  const KEY = '/mypodcast/podcast/fans_a58_1001';
  const open = () => visit(() => useSubscribers('a58', 1001));

  test('overlapping further pages list everybody once, and only the first page is stored, without its divider', async () => {
    const list = await open();
    // Both calls are made in the same step, before a render can show the first one's result.
    await step(() => [list.current.loadMore(), list.current.loadMore()]);
    const vids = list.current.data?.userList?.map((record) => record?.user?.vid) ?? [];
    expect(vids.length).toBeGreaterThan(20);
    // A set drops duplicates, so equal sizes mean that no subscriber is listed twice.
    expect(new Set(vids).size).toBe(vids.length);
    expect(list.current.data?.lastNewVid).toBe(vids[1]);
    // The screen has the second row as the last new subscriber, while the stored copy has 0. A
    // later visit that starts from the storage therefore shows no divider for subscribers already
    // seen.
    expect(phone.storage.get(KEY)).toMatchObject({ lastNewVid: 0, userList: { length: 20 } });
  });

  test("a further page is requested with the last answer's session, never with the stored one", async () => {
    phone.serve('/mine/fans', async (_, own) => ({ ...(await own()), sessionId: 77 }));
    await step((await open()).current.loadMore);
    // With the server down, the second visit has no session from an answer of its own.
    phone.serve('/mine/fans', () => Promise.reject(new Error('down')));
    const list = await open();
    phone.serve('/mine/fans', () => ({ sessionId: 78 }));
    await step(list.current.loadMore);
    await step(list.current.loadMore);
    // A first page has no `sessionId` in its query, and the empty array makes `flatMap` skip it.
    // What remains are the further pages: 77 from the first visit, then 1 instead of the earlier
    // 77, then the 78 that the page before has just brought.
    const sent = phone.calls('httpGet').flatMap(({ params }) => params.queries.sessionId ?? []);
    expect(sent).toEqual(['77', '1', '78']);
  });

  test('a follow is kept when an earlier request is answered', async () => {
    await open();
    const waiting = holdRequests('/mine/fans');
    const { result } = await renderHook(
      () => {
        const [first] = useSubscribers('a58', 1001).data?.userList ?? [];
        // Reads the host's record of the user by its `_localId`, so the test sees the follow state
        // that is shared between screens and not a copy in the list.
        return useNativeModel('user', first?.user?._localId)[0];
      },
      { wrapper },
    );
    await waitFor(() => expect([result.current?.isFollow, waiting.length]).toEqual([0, 1]));
    await act(async () => void BridgeManager.followUser([result.current?.vid ?? 0], true));
    await waitFor(() => expect(result.current?.isFollow).toBe(1));
    // This request went out before the follow. The list then asks a second time, and the follow
    // must have survived both answers.
    await waiting[0].answer();
    await waitFor(() => expect(waiting).toHaveLength(2));
    await waiting[1].answer();
    expect(result.current?.isFollow).toBe(1);
  });

  test('without any subscribers left, the stored list is emptied too', async () => {
    await open();
    // The answer has no `userList` at all. That must count as an empty list and replace the 20
    // stored rows, or the next visit would start with them again.
    phone.serve('/mine/fans', () => ({ totalCnt: 0 }));
    const list = await open();
    expect(list.current).toMatchObject({ status: 'idle', isEmpty: true });
    expect(phone.storage.get(KEY)).toMatchObject({ userList: [] });
  });

  test("in an empty list the button subscribes to the screen's own album and loads again", async () => {
    // An empty answer carries no `albumInfo`, so the album to subscribe to has to come from the
    // hook's own argument.
    phone.serve('/mine/fans', () => ({}));
    const list = await open();
    expect(list.current).toMatchObject({ status: 'idle', isEmpty: true });
    phone.serve('/mine/fans', null);
    phone.device({ network: 'none' });
    await step(list.current.subscribe);
    expect(tips()).toEqual(['订阅失败，请重试']);
    phone.device({ network: 'good' });
    // Drops the failed attempt from the record, so that the first `subscribeAlbum` call below is
    // the successful one.
    phone.clearCalls();
    await step(list.current.subscribe);
    expect(phone.calls('subscribeAlbum')[0].params).toEqual({ albumId: 'a58', subscribe: 1 });
    expect(list.current).toMatchObject({ status: 'idle', isEmpty: false });
  });

  test('an answer from before a subscription is not stored over the newer one', async () => {
    const waiting = holdRequests('/mine/fans');
    const { result } = await renderHook(() => useSubscribers('a58', 1001), { wrapper });
    await waitFor(() => expect(waiting).toHaveLength(1));
    await act(result.current.subscribe);
    await waitFor(() => expect(waiting).toHaveLength(2));
    await waiting[1].answer();
    await waitFor(() => expect(phone.storage.get(KEY)).toBeTruthy());
    const newest = phone.storage.get(KEY);
    // The oldest request answers last. It was sent before the subscription, so the list stored
    // from the second request has to stay as it is.
    await waiting[0].answer();
    expect(phone.storage.get(KEY)).toEqual(newest);
  });

  // At 100 rows the line about the limit wins, even with 3 guests. Below that the guests are
  // mentioned, and without guests there is no line, so the optional `join` gives undefined.
  test.each([
    [100, 3, '最多展示 100 名订阅用户'],
    [99, 3, '还有3个游客已订阅'],
    [99, 0, undefined],
  ])('%i rows and %i guests close with %s', (rows, guests, line) => {
    expect(closingLine(rows, guests)?.join('')).toBe(line);
  });
});

/**
 * The part that the three hooks have in common, so that one test body can drive each of them.
 */
interface PagedList {
  rows: readonly unknown[];
  loadMore(): unknown;
}

/**
 * Brings the subscribers into the shape of the other two hooks, which offer `rows` themselves.
 * Before there is any data, the list counts as empty.
 */
function useSubscriberRows() {
  const { data, loadMore } = useSubscribers('a58', 1001);
  return { rows: data?.userList ?? [], loadMore };
}

// A list reports its end only once for the same number of rows. So a page dropped for a new first page must
// be requested again.
describe.each([
  ['/mine/fans', useSubscriberRows],
  ['/mine/albumlikes', () => useLikes('a58', 1001)],
  ['/review/list', () => useComments('a58', 1001)],
] as const)('%s', (path, useList) => {
  // The numbers are the order in which the held requests are answered: 0 is the first page, 1 the
  // further page.
  test.each([
    ['under way', [0, 1]],
    ['just there', [1, 0]],
  ])('a further page that is %s when the first answers is not lost', async (_, order) => {
    // This visit fills the storage. The next one then has rows to continue from while its own
    // first page is still held.
    await visit<PagedList>(useList);
    const requests = holdRequests(path);
    const list = await visit<PagedList>(useList);
    await step(list.current.loadMore);
    // Ends the holding for new requests. If the further page is dropped for the new first page,
    // the request that replaces it is answered without help, and the list grows beyond 20 rows.
    phone.serve(path, null);
    for (const request of order) {
      await requests[request].answer();
    }
    expect(list.current.rows.length).toBeGreaterThan(20);
  });
});

// Otherwise a stored list that crashes the screen would do so at every visit.
test.each([
  ['/mine/fans', 'fans', () => useSubscribers('a58', 1001)],
  ['/mine/albumlikes', 'like', () => useLikes('a58', 1001)],
  ['/review/list', 'comment', () => useComments('a58', 1001)],
] as const)('%s: an answer is stored even after the screen has unmounted', async (path, name, useList) => {
  // Does nothing until the request arrives and puts its own `resolve` here. The answer thus waits
  // until the screen has gone.
  let answers = () => {};
  phone.serve(path, (_, own) => new Promise((resolve) => (answers = () => resolve(own()))));
  const { unmountAsync } = await renderHook(() => useList(), { wrapper });
  // Unmounting earlier could prevent the request itself. Calls of every method are searched,
  // because likes are requested with `getCGI` and the other lists with `httpGet`.
  await waitFor(() => expect(phone.calls().some(({ params }) => params?.path === path)).toBe(true));
  await unmountAsync();
  await step(() => answers());
  expect(phone.storage.get(`/mypodcast/podcast/${name}_a58_1001`)).toBeTruthy();
});

describe('likes', () => {
  const open = () => visit(() => useLikes('a58', 1001));
  const asked = () => phone.calls('getCGI').map(({ params }) => params.params);

  test('a further page continues the current rows, and an empty one does not end the paging', async () => {
    const list = await open();
    await step(() => [list.current.loadMore(), list.current.loadMore()]);
    phone.serve('/mine/albumlikes', () => ({}));
    await step(list.current.loadMore);
    await step(list.current.loadMore);
    // The doubled call leads to a single request at offset 20. The two later calls both ask at 40,
    // because the empty page adds no rows and yet leaves the paging open.
    expect(asked().map(({ offset }) => offset)).toEqual([0, 20, 40, 40]);
    expect(asked()[1]).toEqual({
      albumId: 'a58',
      count: 20,
      offset: 20,
      lastReadTime: list.current.lastReadTime,
    });
  });

  test.each([{ likeInfos: [] }, null])(
    'a first page %j empties the screen, but not the storage',
    async (answer) => {
      await open();
      phone.serve('/mine/albumlikes', () => answer);
      expect((await open()).current.isEmpty).toBe(true);
      expect(asked()[1].synckey).toBeGreaterThan(0);
      // Differs from the subscribers, where an answer without rows empties the stored list too.
      expect(phone.storage.get('/mypodcast/podcast/like_a58_1001')).toMatchObject({
        likeInfos: { length: 20 },
      });
    },
  );
});

describe('comments', () => {
  const KEY = '/mypodcast/podcast/comment_a58_1001';
  const open = () => visit(() => useComments('a58', 1001));
  const asked = () => phone.calls('httpGet').map(({ params }) => params.queries);
  // Derives all ids from one number: `review(3)` has the `_localId` 3, the `reviewId` r3 and the
  // rank 3. `more` can add or replace fields.
  const review = (id: number, more = {}) => ({ _localId: `${id}`, reviewId: `r${id}`, rank: id, ...more });

  test("the podcast's name is shown even if the host does not have the album yet", async () => {
    phone.entities.remove('albumInfo', ['a58']);
    expect((await open()).current.albumName).toBe('睡前十分钟');
  });

  test.each([
    ['new ones stand before the kept, each once', { reviews: [review(3), review(2)] }, [3, 2, 1]],
    ['`clearAll` drops the kept', { reviews: [review(3)], clearAll: true }, [3]],
    ['deleted comments are removed', { reviews: [review(3)], delReviews: ['r1'] }, [3, 2]],
    [
      'without changes, the stored comments are sorted by rank',
      { reviews: [review(9, { isDel: 1 })] },
      [2, 1],
    ],
  ])('a first page: %s', (_, page, ranks) => {
    // The kept comments are passed in as 1, 2 and come out as 2, 1, so the result runs from the
    // highest rank down. Comment 2 is in both lists in the first case and appears once. Comment 9
    // is marked as deleted and is not listed.
    expect(withFirstPage({ reviews: [review(1), review(2)] }, page).map(({ rank }) => rank)).toEqual(ranks);
  });

  test('the synckey is used from the third visit, and an unreadable storage does not lose the stored comments', async () => {
    await open();
    await open();
    // The storage becomes unreadable only when the request arrives. By then the `synckey` has been
    // sent, so the server may leave out comments it takes as known, and the list must still end up
    // with 20 rows.
    phone.serve('/review/list', (_, own) => {
      phone.answer('getItem', () => null);
      return own();
    });
    phone.answer('getModels', () => Promise.reject(new Error('no store')));
    const list = await open();
    expect(asked().map(({ synckey }) => synckey !== '0')).toEqual([false, false, true]);
    expect(list.current.rows).toHaveLength(20);
    expect(phone.storage.get(KEY)).toMatchObject({ reviews: { length: 20 } });
  });

  test.each([
    ['the storage', () => phone.storage.set(KEY, { ...(phone.storage.get(KEY) as object), reviews: null })],
    ['the host', (ids: string[]) => phone.entities.remove('review', ids)],
  ])('all comments are requested if %s has lost them', async (_, lose) => {
    const { current } = await open();
    const ids = current.rows.map(({ _localId }) => String(_localId));
    // The `synckey` is used from the third visit, so the loss has to come after the second.
    // Earlier, all comments would be requested anyway.
    await open();
    await step(() => lose(ids));
    expect((await open()).current.rows).toHaveLength(20);
  });

  test('a deleted last comment lowers the count and does not end the paging', async () => {
    const list = await open();
    const { totalCount, rows } = list.current;
    await step(() => BridgeManager.deleteModel({ type: 'review', id: rows[19]._localId ?? '' }));
    await step(list.current.loadMore);
    // `rows` is the list from before the deletion, so `rows[18]` is the last comment that is left.
    // The next page continues from its rank, and 19 rows plus 20 new ones make 39.
    expect(asked()[1].lastRank).toBe(String(rows[18].rank));
    expect([list.current.totalCount, list.current.rows.length]).toEqual([totalCount - 1, 39]);
    expect(phone.storage.get(KEY)).toMatchObject({ totalCount: totalCount - 1 });
  });

  test('a page is not requested again while the host still reads its rows', async () => {
    const list = await open();
    // This promise stays pending, so the rows of the further page do not reach the screen. The
    // next request must still continue from the end of that page, and ranks fall along the list.
    phone.answer('selectMultiObjects', () => new Promise(() => {}));
    await step(list.current.loadMore);
    await step(list.current.loadMore);
    expect(Number(asked()[2].lastRank)).toBeLessThan(Number(asked()[1].lastRank));
  });

  test('a refresh keeps all pages that are shown, and requests no further one', async () => {
    const list = await open();
    await step(list.current.loadMore);
    const shown = list.current.rows;
    expect(shown).toHaveLength(40);
    await step(list.current.refresh);
    expect(list.current.rows).toEqual(shown);
    // The three requests are the first page, the further page and the refresh. The refresh brings
    // one page, and the second page must stay below it.
    expect(asked()).toHaveLength(3);
  });

  test('a repeated load brings everything, and a refresh leaves an empty list alone if it fails', async () => {
    const fail = () => Promise.reject(new Error('down'));
    phone.serve('*', fail);
    phone.entities.remove('albumInfo', ['a58']);
    const list = await open();
    expect(list.current.status).toBe('fail');
    phone.serve('*', null);
    // The answer contains no name, and the host's album has been removed. The repeated load
    // therefore has to fetch more than the comments.
    phone.serve('/review/list', () => ({ reviews: [] }));
    await step(list.current.load);
    expect(list.current).toMatchObject({ status: 'idle', isEmpty: true, albumName: '睡前十分钟' });
    phone.serve('/review/list', fail);
    await step(list.current.refresh);
    // The list was loaded before, even though it is empty, so the failed refresh must not turn the
    // status into `fail`.
    expect(list.current.status).toBe('idle');
  });

  test.each([20, 1])('a first page from before a deletion does not bring back one of %i', async (count) => {
    const firstPage = async (own: () => Promise<CommentsAnswer>) => {
      const page = await own();
      // Without `clearAll` the page is merged with the stored comments, which is the path on which
      // a deleted one could come back.
      return { ...page, reviews: page.reviews?.slice(0, count), clearAll: false };
    };
    phone.serve('/review/list', (_, own) => firstPage(own));
    await open();
    let answer = () => {};
    phone.serve('/review/list', async (_, own) => {
      // The page is read before the promise is returned, so it still contains the comment that is
      // deleted below. Only its delivery is delayed.
      const page = await firstPage(own);
      return new Promise((resolve) => (answer = () => resolve(page)));
    });
    const { result } = await renderHook(() => useComments('a58', 1001), { wrapper });
    // These rows come from the storage, since the request of this visit is still open.
    await waitFor(() => expect(result.current.rows).toHaveLength(count));
    await waitFor(() => expect(asked()).toHaveLength(2));
    const [{ _localId = '' }] = result.current.rows;
    const { totalCount } = result.current;
    await act(async () => void BridgeManager.deleteModel({ type: 'review', id: _localId }));
    await waitFor(() => expect(result.current.rows).toHaveLength(count - 1));
    await step(() => answer());
    expect(result.current.rows.map((row) => row._localId)).not.toContain(_localId);
    // The late page must not undo the lower count either. With one comment the deletion leaves no
    // rows, which is why `isEmpty` is expected for a `count` of 1.
    expect(result.current).toMatchObject({
      rows: { length: count - 1 },
      totalCount: totalCount - 1,
      isEmpty: count === 1,
    });
  });

  test('deleting the only comment empties the screen', async () => {
    // The count is set to 1 to agree with the single row, so the deletion has to bring both to 0.
    phone.serve('/review/list', async (_, own) => ({
      reviews: (await own()).reviews.slice(0, 1),
      totalCount: 1,
    }));
    const list = await open();
    await step(() => BridgeManager.deleteModel({ type: 'review', id: list.current.rows[0]._localId ?? '' }));
    expect(list.current).toMatchObject({ isEmpty: true, totalCount: 0 });
  });
});
