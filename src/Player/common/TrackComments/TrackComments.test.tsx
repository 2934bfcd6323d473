/*
 * Runs the comment list of a track against the simulated host `phone`, mostly through the bare
 * hook `useCommentListData` and once through the rendered `CommentList`. `open` mounts the hook
 * and loads it, `run` calls one of its functions and lets time pass, and `requests` shows what was
 * sent. Many tests hold back an answer or a read of records, change something meanwhile, and then
 * release it, so the order of their steps is what they test.
 */
import type { ReactNode } from 'react';
import { NativeModelProvider } from 'src/Common/NativeModelManager';
import { ManageType } from 'src/Core/CommentList/ManagePanel';
import { CommentListItemType } from 'src/Core/CommentList/types';
import { NativePropsProvider } from 'src/Core/context/NativePropsContext';
import { supportedTemplates } from 'src/Core/dataSchema';
import {
  act,
  emit,
  fail,
  fireEvent,
  holdBack,
  holdRequests,
  pass,
  render,
  renderHook,
  screen,
  tapTwice,
} from 'tests/screenTest';
import { type CommentOrder, SORT_KEYS } from './commentOrder';
import CommentList from './components/CommentList';
import { useCommentListData } from './hooks/useCommentListData';
import { type CommentListTemplate, mergeTemplate } from './hooks/useCommentListTemplate';
import type { CommentListInput } from './hooks/useCommentPages';
import { useRowActions } from './hooks/useRowActions';

/**
 * Queries of the GET requests since the last `phone.clearCalls()`. Tests that count requests clear
 * the calls first or include the one that `open` causes.
 */
const requests = () => phone.calls('httpGet').map(({ params }) => params.queries);

const wrapper = ({ children }: { children: ReactNode }) => (
  <NativePropsProvider nativeProps={{ rnAppId: 7, vid: 1001 }}>
    <NativeModelProvider templates={supportedTemplates} rnAppId={7}>
      {children}
    </NativeModelProvider>
  </NativePropsProvider>
);

/**
 * The hook does not load by itself; in the app a layout effect of `CommentList` calls `fetchData`.
 * So `open` calls it here, and a test that changes the track with `rerenderAsync` must call it
 * again. The list ref stays null, as no list is rendered.
 */
async function open(input: CommentListInput = { trackId: 't1008' }, order: CommentOrder = 'lastRank') {
  const list = { current: null };
  const hook = await renderHook((given: CommentListInput) => useCommentListData(given, list, order), {
    wrapper,
    initialProps: input,
  });
  // Reads `hook.result.current` at the time of the call, so that the function comes from the
  // latest render. The promise that `call` returns is not awaited: a test can stop while a request
  // is still under way.
  const run = async (call: (data: typeof hook.result.current) => unknown, time = 0) => {
    await act(() => void call(hook.result.current));
    await pass(time);
  };
  await run(({ fetchData }) => fetchData());
  // Rows without a review, such as replies, add nothing, so the length counts comments and not
  // rows.
  const reviewIds = () => hook.result.current.flattenReviews.flatMap(({ review }) => review?.reviewId ?? []);
  return { ...hook, run, reviewIds };
}

/**
 * Has no `trackId`; each test adds one, to reach the open list or another. As it stands it starts
 * the poll for a comment still being sent, and with `state: 0` it reports that the comment has
 * been sent.
 */
const CREATED = {
  subevent: 'SendStateChange' as const,
  type: 'review',
  reviewType: 3,
  state: -1,
  _localId: '999',
};

test.each<[string, CommentListTemplate, boolean, CommentListTemplate]>([
  [
    'a first page leads',
    { reviews: ['a', 'b'], synckey: 2 },
    false,
    { reviews: ['a', 'b', 'c'], synckey: 2, topReviews: ['x'] },
  ],
  [
    'a next page follows',
    { reviews: ['a'], delReviews: ['E'] },
    true,
    { reviews: ['b', 'c', 'a'], delReviews: ['D', 'E'] },
  ],
  ['nothing new keeps key and pin', { synckey: 2, topReviews: [] }, false, { synckey: 1, topReviews: ['x'] }],
  ['a pinned review among the others is unpinned', { hotReviews: ['x'] }, false, { topReviews: [] }],
  ['a new pin replaces the old', { topReviews: ['y'] }, false, { topReviews: ['y'] }],
])('merging: %s', (_, newTemplate, append, expected) => {
  // Without `append`, new reviews go first and known ones are not repeated: `a, b` before `b, c`
  // gives `a, b, c`. With `append`, `a` goes behind: `b, c, a`. Deleted ids add up, `D` and then
  // `E`.
  const oldTemplate = { reviews: ['b', 'c'], topReviews: ['x'], delReviews: ['D'], synckey: 1 };
  // `toMatchObject` compares only the fields that a case names, but an array in them must match in
  // full, including its order.
  expect(mergeTemplate({ newTemplate, oldTemplate, append })).toMatchObject(expected);
});

// The new rows show 300 ms after `loadMore`: nothing has changed at 299, and 20 comments more are
// there one millisecond later. The second opening must show the first page's length again, not
// that length plus 20.
test('further pages are never stored, and the next opening sends the stored synckey and the smallest rank', async () => {
  const first = await open();
  const { length } = first.reviewIds();
  // Taken before paging, as the stored list ends there. Rows without a review are skipped, since
  // they have no rank to send.
  const lastRank = first.result.current.flattenReviews.findLast(({ review }) => review)?.reviewDetail?.rank;
  await first.run(({ loadMore }) => loadMore(), 299);
  expect(first.reviewIds()).toHaveLength(length);
  await pass(1);
  expect(first.reviewIds()).toHaveLength(length + 20);
  await first.unmountAsync();
  expect((await open()).reviewIds()).toHaveLength(length);
  expect(requests().at(-1)).toMatchObject({ synckey: '1', lastRank: String(lastRank) });
});

// A stored template holds ids, and the host holds the records. If records are gone, the stored
// synckey would bring only changes, so the request must start from 0 to fill the gap.
test('the next opening requests all comments if the host lacks a stored one', async () => {
  const first = await open();
  const { length } = first.reviewIds();
  await first.unmountAsync();
  phone.entities.remove('review', first.reviewIds());
  expect((await open()).reviewIds()).toHaveLength(length);
  expect(requests().at(-1)).toMatchObject({ synckey: '0', lastRank: '0' });
});

test.each(Object.keys(SORT_KEYS) as CommentOrder[])(
  'in the order of "%s", paging brings every comment of a track once, and then ends',
  async (order) => {
    const list = await open({ trackId: 't1008' }, order);
    // 25 rounds are more than needed. The first page and 20 further ones make the 21 requests
    // expected below, so the last five rounds must send nothing.
    for (let page = 0; page < 25; page++) {
      await list.run(({ loadMore }) => loadMore(), 800);
    }
    // The length shows that no comment is missing, and the size of the set that none came twice.
    expect([list.reviewIds().length, new Set(list.reviewIds()).size]).toEqual([418, 418]);
    expect(requests()).toHaveLength(21);
  },
  30_000,
);

// The first further page has been answered, but its records are still being read when the end is
// reported again. The second `loadMore` must continue from the page that has been answered, not
// from the last visible row, or it would request the same 20 comments twice.
test('if the list reports its end before the last page is visible, the page after it is requested', async () => {
  const list = await open();
  const { length } = list.reviewIds();
  const reads: (() => void)[] = [];
  // `own` gives the phone's usual answer. It is called only when the test releases the read.
  phone.answer('selectMultiObjects', (_, own) => new Promise((answer) => reads.push(() => answer(own()))));
  await list.run(({ loadMore }) => loadMore(), 300);
  expect(list.reviewIds()).toHaveLength(length);
  await list.run(({ loadMore }) => loadMore(), 300);
  await list.run(() => reads.map((read) => read()));
  expect(list.reviewIds()).toHaveLength(length + 40);
});

// Three things are under way for `t1008` when the track changes: the poll, a further page and a
// request for replies. Their answers come during the five seconds in which `t1009` is shown.
test('answers for another track are ignored, and its poll ends', async () => {
  const list = await open();
  phone.device({ network: 'slow' });
  await emit({ ...CREATED, trackId: 't1008' });
  await list.run(
    ({ loadMore, fetchReviewSubComments }) => [loadMore(), fetchReviewSubComments('m1008-301', '', 5)],
    400,
  );
  phone.device({ network: 'good' });
  await list.rerenderAsync({ trackId: 't1009' });
  await list.run(({ fetchData }) => fetchData());
  const shown = list.result.current.flattenReviews;
  // Cleared after `t1009` has loaded, so that a request counted below could only come from what
  // the old track left behind.
  phone.clearCalls();
  await pass(5000);
  // Makes sure that the next check does not compare two empty lists. `toBe` then demands the very
  // same array, so a late answer may not even rebuild the rows.
  expect(shown.length).toBeGreaterThan(0);
  expect(list.result.current.flattenReviews).toBe(shown);
  expect(requests()).toEqual([]);
});

// Loading has two stages, the answer and then the reading of its records. The state must stay
// `loading` through both, because an empty list between them would look like a track without
// comments.
test('while the next track’s comments load, the list shows a spinner and does not invite a first one', async () => {
  const list = await open();
  const states = () => [list.result.current.emptyViewIsEmpty, list.result.current.emptyViewState];
  const answer = holdBack('/review/list');
  await list.rerenderAsync({ trackId: 't1009' });
  await list.run(({ fetchData }) => fetchData());
  expect(states()).toEqual([true, 'loading']);
  const reads: (() => void)[] = [];
  phone.answer('selectMultiObjects', (_, own) => new Promise((answer) => reads.push(() => answer(own()))));
  await answer();
  expect(states()).toEqual([true, 'loading']);
  await list.run(() => reads.map((read) => read()));
  expect(states()).toEqual([false, 'idle']);
});

// Two lists are mounted at the same time, so closing one must not cancel paging or shared state of
// the other.
test('a list goes on paging after another has closed', async () => {
  const [one, other] = [await open(), await open({ trackId: 't1009' })];
  const { length } = one.reviewIds();
  await other.unmountAsync();
  await one.run(({ loadMore }) => loadMore(), 300);
  expect(one.reviewIds().length).toBeGreaterThan(length);
});

test('a late answer does not take away the comment that a newer one has brought', async () => {
  const list = await open();
  // Hides the outer `requests` in this test. These are the held requests in the order in which
  // they were sent.
  const requests = holdRequests('/review/list');
  for (const _ of ['before the comment', 'after it']) {
    await list.run(({ handleManageReviewToTop }) => handleManageReviewToTop(ManageType.Unpin), 400);
  }
  // Ranks fall from 9 by place, so `new` gets 9 and `old` 8. With `clearAll` each answer replaces
  // the whole list, so accepting the older one last would remove `new`.
  const answer = (...ids: string[]) => ({
    reviews: ids.map((reviewId, place) => ({ reviewId, rank: 9 - place, review: { reviewId } })),
    clearAll: 1,
  });
  await requests[1].answer(answer('new', 'old'));
  await requests[0].answer(answer('old'));
  expect(list.reviewIds()).toEqual(['new', 'old']);
  await list.unmountAsync();
  // With the server failing, the rows can only come from storage. This shows that the late answer
  // was not stored either.
  phone.serve('/review/list', fail);
  expect((await open()).reviewIds()).toEqual(['new', 'old']);
});

test('the poll for a new comment gives up after eleven attempts', async () => {
  await open();
  phone.clearCalls();
  // An event for another track must not start a poll. Without this step, a list that ignores
  // `trackId` would also pass.
  await emit({ ...CREATED, trackId: 't1009' });
  await pass(1000);
  expect(requests()).toEqual([]);
  await emit({ ...CREATED, trackId: 't1008' });
  await pass(10_000);
  expect(requests()).toHaveLength(11);
});

// Any answer with a comment not seen before ends the poll, here `other` after one request. The
// event with `state: 0` must therefore load the list once more to bring `999`.
test('a new comment appears once it has been sent, although the poll has ended at an older one', async () => {
  const list = await open();
  const answer = (...ids: string[]) => ({
    reviews: ids.map((reviewId, place) => ({
      reviewId,
      _localId: reviewId,
      rank: 9 - place,
      review: { reviewId },
    })),
    clearAll: 1,
  });
  phone.serve('/review/list', () => answer('other'));
  phone.clearCalls();
  await emit({ ...CREATED, trackId: 't1008' });
  await pass(6000);
  expect(requests()).toHaveLength(1);

  phone.serve('/review/list', () => answer('999', 'other'));
  await emit({ ...CREATED, state: 0, trackId: 't1008' });
  expect(list.reviewIds()).toEqual(['999', 'other']);
  // The comment is in the list by now, so the repeated event sends nothing and the count stays at
  // two.
  await emit({ ...CREATED, state: 0, trackId: 't1008' });
  expect(requests()).toHaveLength(2);
});

test('a comment that has taken long to send does not disturb a viewer who reads further pages', async () => {
  const list = await open();
  // A viewer at offset 900 with a second page loaded would lose their place if the list were
  // replaced.
  await list.run(({ loadMore, followScrolling }) => [loadMore(), followScrolling(900)], 300);
  const rows = list.reviewIds();
  phone.clearCalls();
  await emit({ ...CREATED, state: 0, trackId: 't1008' });
  expect([list.reviewIds(), requests()]).toEqual([rows, []]);
  // The reload that was put off happens at the first return to the top. Coming back to 0 a second
  // time must not send another.
  for (const offset of [0, 5, 0]) {
    await list.run(({ followScrolling }) => followScrolling(offset));
  }
  expect(requests()).toHaveLength(1);
});

test('the target review and fetched replies follow the host', async () => {
  const list = await open({ trackId: 't1008', targetReviewId: 'm1008-33' });
  const rowOf = (id: string) =>
    list.result.current.flattenReviews.find(
      ({ review, comment }) => (review?.reviewId ?? comment?.commentId) === id,
    );
  // Replies are rows only while their review is unfolded, and unfolding goes by the row's
  // `localId`, not by its review id.
  const { localId = '' } = rowOf('m1008-301') ?? {};
  await list.run((data) => [
    data.setUnfoldReviewIds([localId]),
    data.fetchReviewSubComments('m1008-301', localId, 5),
  ]);
  await act(() => {
    // Changes the records in the host without any request. The rows must take over the new counts
    // by watching the entities.
    phone.entities.put('review', [{ reviewId: 'm1008-33', reviewLike: { likesCount: 77 } }]);
    phone.entities.put('comment', [{ commentId: 'm1008-301c9', likesCount: 78 }]);
  });
  await pass();
  expect([rowOf('m1008-33')?.likesCount, rowOf('m1008-301c9')?.likesCount]).toEqual([77, 78]);
  await act(() => phone.entities.remove('review', ['m1008-33']));
  await pass();
  expect(list.result.current.targetReviewIndex).toBe(-1);
});

test('the row after the last of 200 replies opens the whole review', async () => {
  const data = (await open()).result.current;
  const { result } = await renderHook(() =>
    useRowActions({ rnAppId: 7, trackId: 't1008', data, closeManagePanel() {} }),
  );
  result.current.unfold({ type: CommentListItemType.CommentFoldDetail, reviewId: 'm1008-208' });
  expect(phone.calls('onJSEvent').at(-1)?.params).toMatchObject({
    moduleName: 'RNPlayerTrackDetail',
    eventName: 'ShowCommentList',
    data: { listType: 'detail', trackId: 't1008', reviewId: 'm1008-208' },
  });
});

// The first deletion is still unanswered when the second comment's panel opens. Its answer may
// close only its own panel; if it closed any open one, the second `tapTwice` would find no button.
// Four taps must give two requests, for two different comments.
test('a double tap manages a comment once, and the panel of the next one stays open at the answer', async () => {
  const variant = { textGap: 10, onReviewExposed() {} };
  await render(
    wrapper({
      children: <CommentList trackId="t1008" authorVid={1001} modalWidth={375} variant={variant} />,
    }),
  );
  await pass();
  const managed = holdRequests('/review/manage');
  await fireEvent.press(screen.getAllByLabelText('管理评论')[0]);
  await tapTwice('删除');
  await fireEvent.press(screen.getAllByLabelText('管理评论')[1]);
  await managed[0].answer();
  await tapTwice('删除');
  expect(new Set(managed.map(({ params }) => params.reviewId)).size).toBe(2);
  expect(managed).toHaveLength(2);
});

// If storage fails, loading ends before any request is sent, and the view must change to `fail`,
// which offers a retry, instead of staying at `loading`.
test('a stored template that cannot be read leaves no spinner', async () => {
  phone.answer('getItem', () => Promise.reject(new Error('no storage')));
  expect((await open()).result.current.emptyViewState).toBe('fail');
  expect(requests()).toEqual([]);
});
