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
  phone.serve('/mine/dashboard', ({ type }, own) => (type === 'listen' ? own() : {}));
  const store = PodcastSummaryStore();
  const load = store.dispatch(syncMainData());
  await expect(store.dispatch(syncMainData())).rejects.toBe('loading');
  await load;
  expect(asked()).toEqual([{ type: 'listen' }, { type: 'subscribe' }]);
  expect(store.getState()).toEqual({ childList: [], dataCache: {}, mainLoadingStatus: 'fail' });
});

test('a new pair replaces the tiles; a cached one changes only the chart', async () => {
  const store = await loadedStore();
  phone.serve('/mine/dashboard', async (_, own) => ({
    ...(await own()),
    summary: [{ title: '新', value: 1 }],
  }));
  await store.dispatch(fetchDetailData('a58', 1, kRangeIndex, { id: 1 }));
  await store.dispatch(fetchDetailData('a58', 1, kRangeDate, { id: 2 }));
  expect(asked().at(-1)).toEqual({ albumId: 'a58', type: 'subscribe', range: 2, index: 1 });
  expect(store.getState().dataCache.subscribe_2_1.y).toHaveLength(90);

  await store.dispatch(fetchDetailData('a58', 1, kRangeDate, { id: 0 }));
  const { summary, detail } = store.getState().childList[1];
  expect([asked().length, summary[0].title, detail.data.y.length]).toEqual([2, '新', 7]);
});

test('a late answer only fills the cache, and a failed one leaves its chip chosen', async () => {
  const store = await loadedStore();
  const late = store.dispatch(fetchDetailData('a58', 0, kRangeDate, { id: 1 }));
  store.dispatch(fetchDetailData('a58', 0, kRangeDate, { id: 0 }));
  const shown = store.getState().childList;
  await late;
  expect(store.getState().childList).toBe(shown);
  expect(store.getState().dataCache.listen_1_0.y).toHaveLength(30);

  phone.device({ network: 'none' });
  await store.dispatch(fetchDetailData('a58', 0, kRangeDate, { id: 2 }));
  expect(currentIndexFromState(store.getState(), 0, kRangeDate)).toBe(2);
  expect(store.getState().childList[0].detail.data.y).toHaveLength(7);
});
