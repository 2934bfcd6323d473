/*
 * Checks how entries are grouped into rows, and how the history's data hook behaves when answers
 * come late, in the wrong order or not at all. The row tests call plain functions with fixed
 * times. The others mount the hook against a simulated phone, hold requests back, delete or
 * refresh in the meantime, and then release the answers. State has to be read from result.current
 * after each step, because each render replaces that object.
 */
import BridgeManager from 'src/Common/BridgeManager';
import {
  act,
  albums,
  emit,
  expose,
  holdBack,
  holdRequests,
  pass,
  RN_APP_ID,
  renderHook,
  requestsTo,
  step,
  tips,
} from 'tests/screenTest';
import { albumIdOf, KVKey } from './api';
import { buildRows, ListItemType, weekStart } from './rows';
import { usePlayHistoryData } from './usePlayHistoryData';

test('the week begins on Monday, even if today is Sunday', () => {
  // Months count from 0, so these are 16 June 2025, a Monday, and 22 June, a Sunday. For the
  // Sunday getDay() is 0, which gives (0 + 6) % 7 = 6 days back, to the 16th.
  const monday = new Date(2025, 5, 16).getTime() / 1000;
  expect([new Date(2025, 5, 16, 0, 1), new Date(2025, 5, 22, 23)].map(weekStart)).toEqual([monday, monday]);
});

// In the sketch a number is an entry's index, a dot marks the row that closes the card, a star the
// first section and an underscore the gap. In the last case entry 0 has no time and nothing
// earlier precedes it, so it stays in this week. Entry 2 equals the start and counts as earlier,
// and entry 3, again without a time, follows it.
test.each([
  [[], ''],
  [[101, undefined], '本周* 0 1.'],
  [[100, undefined], '更早* 0 1.'],
  [[undefined, 101, 100, undefined], '本周* 0 1 _ 更早 2 3.'],
])('entries played at %j, with the week starting at 100, give the rows "%s"', (times, expected) => {
  const items = times.map((latestListenTime, idx) => ({ idx, latestListenTime }));
  const rows = buildRows(items, 100);
  // Skips the placeholder, the head and the action header. An empty history has only the first
  // two, so its sketch is empty.
  const sketch = rows.slice(3).map((row) => {
    if (row.type === ListItemType.AlbumItem) {
      return `${row.data.idx}${row.closesCard ? '.' : ''}`;
    }
    return row.type === ListItemType.SectionHeader ? `${row.data.title}${row.data.isFirst ? '*' : ''}` : '_';
  });
  expect(sketch.join(' ')).toBe(expected);
  // These entries have no album and share the empty album id, so this also covers the ids given to
  // repeated albums.
  expect(new Set(rows.map(({ id }) => id)).size).toBe(rows.length);
});

/**
 * Waits for the first page before it returns. albumIds reads the hook's state at the time of the
 * call, so it can be used again after each step.
 */
async function mount() {
  const onEditing = jest.fn();
  const { result } = await renderHook(() => usePlayHistoryData(RN_APP_ID, onEditing));
  await pass();
  const albumIds = () => result.current.playHistoryData?.items?.map(albumIdOf) ?? [];
  async function remove(which: 'first' | 'all') {
    const { playHistoryData, updateSelectAll, updateSelectedAlbum } = result.current;
    await act(() =>
      which === 'all' ? updateSelectAll(true) : updateSelectedAlbum(playHistoryData?.items?.[0] ?? {}),
    );
    // Done in a second act, and through result.current again, so that the deletion comes from the
    // render that already knows the selection.
    await act(() => void result.current.deleteSelectedAlbums());
    await pass();
  }
  return { result, albumIds, remove, onEditing };
}

// The first page has 30 entries and the next one 20. The second loadMoreData call must not add a
// page of its own, which leaves 30 + 20 - 1 = 49.
test('a page that arrives after a deletion does not bring the deleted album back', async () => {
  const { result, albumIds, remove, onEditing } = await mount();
  const [first] = albumIds();
  const release = holdBack('/history/list');
  result.current.loadMoreData();
  result.current.loadMoreData();
  await remove('first');
  await release();
  expect(albumIds()).toHaveLength(49);
  expect(albumIds()).not.toContain(first);
  // The edit mode does not end together with the deletion but a little later, hence the second
  // wait.
  expect(onEditing).not.toHaveBeenCalled();
  await pass(360);
  expect(onEditing).toHaveBeenCalledWith(false);
  expect(tips()).toEqual([]);
});

// The answer to the deletion is held back while another album is selected. Only the deleted album
// may leave the selection: 30 - 1 = 29 entries remain, and the second album is still selected.
test('an album that is selected during a deletion stays selected, and the edit mode goes on', async () => {
  const { result, albumIds, remove, onEditing } = await mount();
  const [, second] = result.current.playHistoryData?.items ?? [];
  const release = holdBack('/history/remove');
  await remove('first');
  await act(() => result.current.updateSelectedAlbum(second));
  await release();
  await pass(360);
  expect([albumIds().length, result.current.selectedAlbumIds]).toEqual([29, [albumIdOf(second)]]);
  expect(onEditing).not.toHaveBeenCalled();
});

test('a further page is requested again when the first page has changed', async () => {
  const { result, albumIds } = await mount();
  // Holds back further pages only; requests for the first page are answered at once.
  const release = holdBack('/history/list', ({ maxIdx }) => maxIdx > 0);
  phone.clearCalls();
  result.current.loadMoreData();
  result.current.syncData();
  await pass();
  expect(requestsTo('/history/list')).toHaveLength(2);
  // Deletes behind the hook's back, so that the next first page differs from the one that the
  // waiting request was based on.
  await BridgeManager.postCGI('/history/remove', { albumIds: albumIds().slice(0, 1), removeAll: 0 });
  result.current.syncData();
  await pass();
  await release();
  // Two requests for the first page, the further page that was held back, and its repetition. The
  // list then has 30 + 20 = 50 entries.
  expect(requestsTo('/history/list')).toHaveLength(4);
  expect(albumIds()).toHaveLength(50);
});

test('a first page that is overtaken by a newer one is neither shown nor stored', async () => {
  const { result, albumIds } = await mount();
  const requests = holdRequests('/history/list');
  await act(() => void result.current.syncData());
  await act(() => void result.current.syncData());
  // The newer request is answered first. The older answer must then change neither the screen nor
  // the storage.
  await requests[1].answer({ items: albums('ba') });
  await requests[0].answer({ items: albums('a') });
  expect(albumIds()).toEqual(['b', 'a']);
  expect(phone.storage.get(KVKey.playHistory)).toEqual({ items: albums('ba') });
});

test('after everything is deleted, a late page or refresh does not bring anything back', async () => {
  const { result, albumIds, remove } = await mount();
  const deleted = albumIds();
  // Holds back only the requests made before the deletion is sent, so the page that replaces the
  // deleted entries gets through.
  const release = holdBack('/history/list', () => requestsTo('/history/remove').length === 0);
  result.current.loadMoreData();
  result.current.syncData();
  await pass();
  await remove('all');
  await release();
  // The entries that follow the deleted ones have been loaded, so the check below does not pass
  // merely because the list is empty.
  expect(albumIds().length).toBeGreaterThan(20);
  expect(albumIds().filter((id) => deleted.includes(id))).toEqual([]);
});

test('if all loaded entries are deleted and the next ones fail to load, the page says so until a return', async () => {
  const { result, albumIds, remove } = await mount();
  await act(() => result.current.loadMoreData());
  await pass();
  // From here on each list request fails, including the one that follows the deletion.
  phone.serve('/history/list', () => Promise.reject(new Error('no network')));
  await remove('all');
  expect([albumIds(), result.current.emptyViewLoadingStatus]).toEqual([[], 'fail']);
  // Lifts the failure again, so that the refresh can succeed.
  phone.serve('/history/list', null);
  await act(() => result.current.refresh());
  await pass();
  expect(albumIds().length).toBeGreaterThan(0);
});

test.each([
  ['before', [0, 1]],
  ['after', [1, 0]],
])('a failure %s the answer to a return does not hide the history', async (_when, order) => {
  const { result, albumIds, remove } = await mount();
  const requests = holdRequests('/history/list');
  await remove('all');
  await act(() => result.current.refresh());
  // Request 0 follows the deletion and fails; request 1 comes from the refresh and brings two
  // albums. Whichever is answered first, the albums have to be shown and the status has to be
  // idle.
  const replies = [Promise.reject(new Error('no network')), { items: albums('ba') }];
  for (const index of order) {
    await requests[index].answer(replies[index]);
  }
  expect([albumIds(), result.current.emptyViewLoadingStatus]).toEqual([['b', 'a'], 'idle']);
});

test('the history is refreshed after an hour behind the lock, but moves no rows while some are selected', async () => {
  const { result } = await mount();
  // Clears the recorded calls first, so each count belongs to a single event.
  const requestsAfter = async (event: () => Promise<void>) => {
    phone.clearCalls();
    await event();
    return requestsTo('/history/list').length;
  };
  const unlock = () => emit({ subevent: 'DidBecomeActive' });
  expect(await requestsAfter(unlock)).toBe(1);
  await expose(false);
  // While the page is hidden, becoming active requests nothing. The refresh comes when the page is
  // shown again.
  expect([await requestsAfter(unlock), await requestsAfter(expose)]).toEqual([0, 1]);

  const edit = (isOn: boolean) => step(() => result.current.updateEditingState(isOn));
  await edit(true);
  // In edit mode the list is left alone, but the time wallet is still refreshed. The array is
  // evaluated in order, so the second count belongs to the same event.
  expect([await requestsAfter(unlock), requestsTo('/timewallet/info').length]).toEqual([0, 1]);
  // The refresh that was put off is made up for when the edit mode ends.
  expect(await requestsAfter(() => edit(false))).toBe(1);
});

// With succ 0, all 30 entries remain and the album stays selected.
test('a refused deletion changes nothing and shows no message', async () => {
  const { result, albumIds, remove } = await mount();
  phone.serve('/history/remove', () => ({ succ: 0 }));
  await remove('first');
  await pass(1000);
  expect([albumIds().length, result.current.selectedAlbumIds.length, tips()]).toEqual([30, 1, []]);
});
