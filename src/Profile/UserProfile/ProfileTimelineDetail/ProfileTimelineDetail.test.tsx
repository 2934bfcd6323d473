/*
 * Tests the timeline at two levels: the data hook alone, for reloading, paging and reviews being
 * sent or deleted, and the whole screen, for its failed and empty states. The simulated phone
 * serves the review list and delivers host events, and the tests judge the outcome by the
 * resulting rows and by the requests made. Time is moved on with `pass`, so each step has settled
 * before the next begins.
 */
import type { ReactNode } from 'react';
import { NativeModelProvider } from 'src/Common/NativeModelManager';
import { supportedTemplates } from 'src/Core/dataSchema';
import { act, emit, holdBack, mountScreen, pass, renderHook, requestsTo, screen } from 'tests/screenTest';
import { ComponentContainer } from './index';
import { useProfileTimelineDetailData } from './useProfileTimelineDetailData';

const LIST = '/review/list';

/**
 * Returns the hook's live result after the first load; read `current` anew after each step. The
 * hook needs the provider for its host records.
 */
async function mountData() {
  const wrapper = ({ children }: { children: ReactNode }) => (
    <NativeModelProvider templates={supportedTemplates}>{children}</NativeModelProvider>
  );
  const { result } = await renderHook(() => useProfileTimelineDetailData(1041, 7, 1041, 'a8'), { wrapper });
  await pass();
  return result;
}

test('a like reloads the first page, and the pending next page is requested again', async () => {
  const data = await mountData();
  // Holds back the requests for later pages and lets those for the first page through, so the
  // reload can overtake the next page.
  const release = holdBack(LIST, ({ lastRank }) => lastRank !== '0');
  data.current.syncTimelineDetailListData(true);
  await emit({
    subevent: 'NativeModelUpdate',
    type: 'trackInfoExtra',
    action: 'like',
    albumId: 'a8',
    localId: [],
  });
  // As long as the hook's delay between a like and the reload.
  await pass(500);
  await release();
  // In order: the initial load, the held next page, the reload after the like, and the next page
  // once more.
  expect(requestsTo(LIST).map(({ lastRank }) => lastRank === '0')).toEqual([true, false, true, false]);
  expect(data.current.finalReviewList.length).toBeGreaterThan(14);
  expect(data.current.timelineData?.hasMore).toBe(false);
});

test("the user's own new review shows first, and a deleted one goes without a request", async () => {
  const data = await mountData();
  const [first] = data.current.finalReviewList;
  // Two reviews in the sending state: the first is by the timeline's user, the second by somebody
  // else and must not appear.
  for (const [_localId, vid] of [
    ['900', 1041],
    ['901', 1001],
  ] as const) {
    await act(() => phone.entities.put('review', [{ _localId, review: { reviewType: 3, author: { vid } } }]));
    await emit({
      subevent: 'SendStateChange',
      type: 'review',
      state: -1,
      reviewType: 3,
      albumId: 'a8',
      _localId,
    });
  }
  await act(() => phone.entities.remove('review', [first._localId ?? '']));
  await pass();
  expect(data.current.finalReviewList[0]._localId).toBe('900');
  // One own review added and one listed review removed leave the 14 rows of the page; the single
  // request is the initial load.
  expect([data.current.finalReviewList.length, requestsTo(LIST).length]).toEqual([14, 1]);
});

// Each row has a name, the screen's props, the server's reply, the expected text and the number of
// list requests. Without an album the count is 0, because the hook then asks for nothing.
test.each([
  [
    'a failed first page',
    { userVid: '1041', albumId: 'a8' },
    () => Promise.reject(new Error('down')),
    '加载失败 · 重试',
    1,
  ],
  ['an empty one', { userVid: '1041', albumId: 'a8' }, () => ({ reviews: [] }), '暂无操作记录', 1],
  ['no album', { userVid: '1041' }, null, '暂无操作记录', 0],
])('%s', async (_, props, reply, text, requests) => {
  phone.serve(LIST, reply);
  await mountScreen(ComponentContainer, props);
  expect(screen.getByText(text)).toBeTruthy();
  expect(requestsTo(LIST)).toHaveLength(requests);
});
