/*
 * Runs the album's review list against a fake server and checks its paging, its stored copy and
 * its reaction to live changes. `open` mounts the hook and returns helpers that act on it, and
 * `asked` lists the queries that have reached the server. What one `open` has stored is found by
 * the next one within a test, which is how a second visit is played through.
 */
import { NativeModelProvider } from 'src/Common/NativeModelManager';
import { supportedTemplates } from 'src/Core/dataSchema';
import { act, pass, renderHook, waitFor } from 'tests/screenTest';
import { useAlbumReviewList } from './useAlbumReviewList';

beforeEach(() => jest.spyOn(console, 'log').mockReturnValue());
// Also undoes the `console.warn` spy that one test sets for itself.
afterEach(() => jest.restoreAllMocks());

/** Ratings with these ranks, each with a text. The server sends the highest rank first. */
const ratings = (ranks: number[], text = '好听') =>
  ranks.map((rank) => ({
    reviewId: `r${rank}`,
    albumRatingRank: rank,
    review: { reviewId: `r${rank}`, reviewType: 7, content: { text, rating: 100 } },
  }));

async function open() {
  const hook = await renderHook(() => useAlbumReviewList('a1'), {
    wrapper: ({ children }) => (
      <NativeModelProvider templates={supportedTemplates} rnAppId={7}>
        {children}
      </NativeModelProvider>
    ),
  });
  // Read anew on each use, because a render replaces the hook's result and a kept copy would show
  // an old list.
  const list = () => hook.result.current;
  return {
    list,
    close: hook.unmountAsync,
    shown: () => list().reviewList.map(({ reviewId }) => reviewId),
    // Swallows a rejection, so that a test can look at the list after a failed load. `loadMore`
    // below lets its rejection through, and a test relies on that.
    load: async () => {
      await act(() =>
        list()
          .loadReviewList()
          .catch(() => {}),
      );
      await pass();
    },
    loadMore: async () => {
      await act(() => list().loadMoreReviewList());
      await pass();
    },
  };
}

const asked = () => phone.calls('httpGet').map(({ params }) => params.queries);

test('pages continue after the last rating, and skip pages without any text', async () => {
  phone.serve('/review/list', ({ lastRank }) => {
    // Keyed by the `lastRank` of the request. The page after 80 has ratings without a text only,
    // so a single `loadMore` has to go on from 60 to find something to show.
    const pages: Record<string, object> = {
      0: { reviews: ratings([90, 80]), synckey: 5, hasMore: true, clearAll: true },
      80: { reviews: ratings([70, 60], ''), hasMore: true },
      60: { reviews: ratings([50]), hasMore: false },
    };
    return pages[lastRank];
  });
  const { list, load, loadMore, shown } = await open();
  // -1 until a first page has been loaded.
  expect(list().reviewCount).toBe(-1);
  await load();
  expect(list()).toMatchObject({ reviewCount: 2, hasMore: true });
  await loadMore();
  expect(shown()).toEqual(['r90', 'r80', 'r50']);
  expect(list().hasMore).toBe(false);
  // Only the first page sends a `synckey`. The later ones are found by the lowest rank so far,
  // including the rank 60 of a rating that is not shown.
  expect(asked()).toEqual([
    { type: '6', albumId: 'a1', synckey: '0', count: '10', lastRank: '0' },
    { type: '6', albumId: 'a1', count: '10', lastRank: '80' },
    { type: '6', albumId: 'a1', count: '10', lastRank: '60' },
  ]);
});

test('leaves out a null among the ratings', async () => {
  jest.spyOn(console, 'warn').mockReturnValue();
  phone.serve('/review/list', () => ({ reviews: [null, ...ratings([90])], synckey: 5 }));
  const { load, shown } = await open();
  await load();
  expect(shown()).toEqual(['r90']);
});

test('stops skipping ratings without a text if the ranks do not decrease', async () => {
  let pages = 0;
  // The server promises more until its ninth answer. The end after two requests therefore comes
  // from the ranks: the second page stops at 80 again, so a third request would ask for the same
  // page.
  phone.serve('/review/list', () => ({ reviews: ratings([90, 80], ''), synckey: 5, hasMore: ++pages < 9 }));
  const { list, load } = await open();
  await load();
  expect(asked()).toHaveLength(2);
  expect(list().hasMore).toBe(false);
});

test('stops skipping ratings without a text when the list closes', async () => {
  let answerLate = () => {};
  const late = new Promise<void>((resolve) => {
    answerLate = resolve;
  });
  phone.serve('/review/list', async ({ lastRank }) => {
    // Each page holds one rating, a rank below the last: `lastRank` 0 gives 10 - 1 = 9, and 9
    // gives 8. The answer with rank 8 is held back until the list has closed, while the other one
    // passes `await false` at once.
    const rank = (Number(lastRank) || 10) - 1;
    await (rank === 8 && late);
    return { reviews: ratings([rank], ''), synckey: 5, hasMore: true };
  });
  const { list, close } = await open();
  // `void` keeps `act` from waiting for the load, which cannot finish before `answerLate` is
  // called.
  await act(() => void list().loadReviewList());
  await waitFor(() => expect(asked()).toHaveLength(2));
  await close();
  answerLate();
  await phone.idle();
  // The late page has no text and promises more, so an open list would have asked again from rank
  // 8.
  expect(asked()).toHaveLength(2);
});

test('the list of the last visit is shown first, even without a network', async () => {
  phone.serve('/review/list', () => ({
    reviews: ratings([90, 80]),
    synckey: 5,
    hasMore: true,
    clearAll: true,
  }));
  const first = await open();
  await first.load();
  await first.close();

  phone.serve('/review/list', () => Promise.reject(new Error('no network')));
  const later = await open();
  await later.load();
  expect(later.shown()).toEqual(['r90', 'r80']);
  // The failed load leaves a count of 0, although the stored ratings are shown.
  expect(later.list().reviewCount).toBe(0);
  await expect(later.loadMore()).rejects.toThrow('no network');
  expect(later.shown()).toEqual(['r90', 'r80']);

  // The `synckey` equals the stored one, so `hasMore` turns false despite the server's answer.
  // Without `clearAll` the new rating joins the stored ones instead of replacing them.
  phone.serve('/review/list', () => ({ reviews: ratings([95]), synckey: 5, hasMore: true }));
  await later.load();
  expect(later.shown()).toEqual(['r95', 'r90', 'r80']);
  expect(later.list()).toMatchObject({ reviewCount: 3, hasMore: false });
});

test('requests one further page at a time, and another one if the list has been replaced in the meantime', async () => {
  // Changed after the first load, so that the reload below brings a different list.
  let first = [90, 80];
  let answerLate = (_page: object) => {};
  const late = new Promise<object>((resolve) => {
    answerLate = resolve;
  });
  phone.serve('/review/list', ({ lastRank }) => {
    const pages: Record<string, object> = {
      0: { reviews: ratings(first), synckey: 5, hasMore: true, clearAll: true },
      80: late,
    };
    return pages[lastRank] ?? { reviews: ratings([50]), hasMore: false };
  });
  const { list, load, shown } = await open();
  await load();
  first = [99, 98];
  // The two calls in a row may send one request only, for the page after 80. That one is still
  // unanswered when the reload replaces the list.
  await act(async () => {
    list().loadMoreReviewList();
    list().loadMoreReviewList();
    await list().loadReviewList();
  });
  // The page after 98 arrives without another call: the wish for more carries over to the new
  // list.
  await waitFor(() => expect(shown()).toEqual(['r99', 'r98', 'r50']));
  // This page continues the replaced list, so its rating must not appear in the new one.
  answerLate({ reviews: ratings([70]), hasMore: true });
  await pass();
  expect(shown()).toEqual(['r99', 'r98', 'r50']);
  expect(asked().map(({ lastRank }) => lastRank)).toEqual(['0', '80', '0', '98']);
});

test('shows at once what the viewer writes, and drops what is deleted', async () => {
  phone.serve('/review/list', () => ({ reviews: ratings([90, 80]), synckey: 5, clearAll: true }));
  const { load, shown, list } = await open();
  await load();
  await act(async () => {
    // The event carries only the local id, so the review's text has to be in the store before it
    // is sent.
    phone.entities.put('review', [
      { _localId: 'new', reviewId: '', review: { content: { text: '刚听完' } } },
    ]);
    const created = { type: 'review', state: -1, reviewType: 7, albumId: 'a1', _localId: 'new' };
    phone.emit({ subevent: 'SendStateChange', ...created } as Parameters<typeof phone.emit>[0]);
  });
  await pass();
  expect(shown()).toEqual(['', 'r90', 'r80']);
  // Index 1 is r90, because the viewer's own review now stands at 0.
  const gone = list().reviewList[1]._localId ?? '';
  await act(() => phone.entities.put('review', [{ _localId: gone, isDel: 1 }]));
  await pass();
  expect(shown()).toEqual(['', 'r80']);
});
