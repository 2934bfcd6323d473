/*
 * Runs the store's thunks against a simulated phone and checks the requests, the dashboards and
 * the cache. A cache key consists of type, range and index, so `subscribe_2_1` is the second tab
 * with range 2 and index 1. `loadedStore` has already cached range 0 with index 0 for both tabs.
 */
import {
  currentIndexFromState,
  fetchDetailData,
  kRangeDate,
  kRangeIndex,
  PodcastSummaryStore,
  syncMainData,
} from './store';

async function loadedStore() {
  const store = PodcastSummaryStore();
  await store.dispatch(syncMainData('a58'));
  phone.clearCalls();
  return store;
}

const asked = () => phone.calls('getCGI').map(({ params }) => params.params);

test('the first load needs both dashboards, and runs once at a time', async () => {
  // `{}` has no `detail`, so `readDashboard` throws and the good listen answer is dropped as well.
  phone.serve('/mine/dashboard', ({ type }, own) => (type === 'listen' ? own() : {}));
  const store = PodcastSummaryStore();
  // Not awaited, because the second load must find the status `loading`, which is set before the
  // first request goes out.
  const load = store.dispatch(syncMainData());
  await expect(store.dispatch(syncMainData())).rejects.toBe('loading');
  await load;
  expect(asked()).toEqual([{ type: 'listen' }, { type: 'subscribe' }]);
  expect(store.getState()).toMatchObject({ childList: [], dataCache: {}, mainLoadingStatus: 'fail' });
});

test('a new choice replaces the tiles, a cached one changes only the chart', async () => {
  const store = await loadedStore();
  phone.serve('/mine/dashboard', async (_, own) => ({
    ...(await own()),
    summary: [{ title: '新', value: 1 }],
  }));
  await store.dispatch(fetchDetailData('a58', 1, kRangeIndex, { id: 1 }));
  await store.dispatch(fetchDetailData('a58', 1, kRangeDate, { id: 2 }));
  expect(asked().at(-1)).toEqual({ albumId: 'a58', type: 'subscribe', range: 2, index: 1 });
  expect(store.getState().dataCache.subscribe_2_1.y).toHaveLength(90);

  // Range 0 with index 1 was cached by the first choice above. So the count stays at two requests,
  // and the chart goes back to 7 days under the same tiles.
  await store.dispatch(fetchDetailData('a58', 1, kRangeDate, { id: 0 }));
  const { summary, detail } = store.getState().childList[1];
  expect([asked().length, summary[0].title, detail.data.y.length]).toEqual([2, '新', 7]);
});

test('a late answer only fills the cache', async () => {
  const store = await loadedStore();
  const late = store.dispatch(fetchDetailData('a58', 0, kRangeDate, { id: 1 }));
  // The first load has cached this choice, so it is shown at once and the answer for `listen_1_0`
  // no longer matches the selection.
  store.dispatch(fetchDetailData('a58', 0, kRangeDate, { id: 0 }));
  const shown = store.getState().childList;
  await late;
  expect(store.getState().childList).toBe(shown);
  expect(store.getState().dataCache.listen_1_0.y).toHaveLength(30);
});

test('after a failed request, the shown choice is selected again, unless there is a newer choice', async () => {
  const store = await loadedStore();
  await store.dispatch(fetchDetailData('a58', 0, kRangeDate, { id: 1 }));
  phone.device({ network: 'none' });
  // The second tap moves the selection to 2 and 1, so the failure of 2 and 0 changes nothing. The
  // failure of 2 and 1 restores 1 and 0 and shows the one tip.
  await Promise.all([
    store.dispatch(fetchDetailData('a58', 0, kRangeDate, { id: 2 })),
    store.dispatch(fetchDetailData('a58', 0, kRangeIndex, { id: 1 })),
  ]);
  const chosen = ([kRangeDate, kRangeIndex] as const).map((type) =>
    currentIndexFromState(store.getState(), 0, type),
  );
  expect(chosen).toEqual([1, 0]);
  expect(phone.calls('showTips')).toMatchObject([{ params: { message: '加载失败' } }]);
});
