/*
 * Renders the whole review page against a simulated phone and checks its texts, its requests and
 * the calls to the host. The tests cover failed and malformed answers, deletion, local comments,
 * paging and likes. Many of them depend on timing: they hold a request open, change something in
 * the meantime, then release the answer. Stored records outlive an unmount within a test, which
 * lets a second rendering start from stored comments.
 */
import type { Review } from 'src/Common/NativeModelManager/records';
import { expectError } from 'tests/expectError';
import {
  act,
  emit,
  fireEvent,
  holdRequests,
  hostViews,
  pass,
  render,
  requestsTo,
  screen,
} from 'tests/screenTest';
import { ComponentContainer } from '.';

/**
 * The given props come last, so a test can replace the default `reviewId`, even with an empty one.
 * The viewer is vid 1001, who is also the author of the stored review below.
 */
async function show(props: object) {
  await render(
    <ComponentContainer rnAppId={3} vid={1001} width={375} height={812} reviewId="r169-2" {...props} />,
  );
  await pass();
}

/**
 * The end is announced by calling the list's handler, not by the offset: 50 + 812 is far from the
 * content height of 5000.
 */
async function reachEnd() {
  const [list] = hostViews('RCTScrollView');
  const contentSize = { height: 5000 };
  await fireEvent.scroll(list, {
    nativeEvent: { contentOffset: { y: 50 }, contentSize, layoutMeasurement: { height: 812 } },
  });
  // Called directly, because `fireEvent` would wait until the page has loaded.
  await act(() => void list.props.onEndReached());
  await pass();
}

const stored = {
  _localId: '70',
  reviewId: 'r169-2',
  review: { content: { text: '存着的' }, author: { vid: 1001 } },
};
/**
 * Returns a handler that rejects only when the request comes, so building the table below creates
 * no rejected promise that nobody handles.
 */
const refuse = (message: string) => () => Promise.reject(new Error(message));

test.each<[string, () => unknown, object, string]>([
  ['deleted', refuse('gone (-2031)'), {}, '该想法已删除'],
  ['deleted, from a club', refuse('gone (-2031)'), { source: 'club', localId: 70 }, '该帖子已删除'],
  ['malformed', () => ({}), {}, '数据异常'],
  ['malformed, but stored', () => ({}), { localId: 70 }, '暂无评论'],
  ['nothing, nor does the host', refuse('no network'), { localId: 71 }, '加载失败 · 重试'],
  ['nothing, for lack of an id', refuse('no network'), { reviewId: '', localId: 71 }, '数据异常'],
])('the server says %s', async (says, reply, props, text) => {
  if (says.startsWith('malformed')) {
    expectError(/malformed data/);
  }
  // The review is stored in each case, but only a `localId` of 70 leads to it. Hence a malformed
  // answer ends in 数据异常 without that id, and in the normal page with it.
  phone.entities.put('review', [stored]);
  phone.serve('/review/single', reply);
  await show(props);
  screen.getByText(text);
  // The stored review has no time.
  expect(screen.queryByText(/发表于/)).toBeNull();
  // A deletion reported by the server only shows the notice. The page closes itself only when the
  // stored review becomes deleted.
  expect(phone.calls('navigateBack')).toEqual([]);
});

test('deleting the review closes the page once, and sends no event about its track', async () => {
  phone.entities.put('review', [
    { ...stored, review: { ...stored.review, reviewType: 2, trackInfo: { trackId: 't1' } } },
  ]);
  phone.device({ network: 'none' });
  // The host first marks the record with `isDel`; the test removes it completely later. The page
  // sees two changes for one deletion and must still close only once.
  phone.answer('deleteModel', () => phone.entities.put('review', [{ _localId: '70', isDel: 1 }]));
  await show({ localId: '70' });
  await fireEvent.press(screen.getByText('删除'));
  const [{ params }] = phone.calls('showAlert');
  expect(params).toMatchObject({ desc: '确定删除该帖子？', alertId: 'DeleteReview|70' });
  // The answer carries the `alertId` of the alert that was shown, which ties it to this review's
  // question.
  await act(() =>
    phone.emit({ subevent: 'AlertSelectionEvent', rnAppId: 3, alertId: params.alertId, actionId: 'DELETE' }),
  );
  await pass();
  await act(() => phone.entities.remove('review', ['70']));
  await pass();
  screen.getByText('该想法已删除');
  expect(phone.calls('navigateBack')).toHaveLength(1);
  expect(phone.calls('onJSEvent')).toEqual([]);
});

test('if the review is deleted on another page, this page closes only when it is visible again', async () => {
  const expose = (isExposed: boolean) =>
    act(() => phone.emit({ subevent: 'ExposedPage', rnAppId: 3, isExposed }));
  phone.entities.put('review', [stored]);
  await show({ localId: '70' });
  // While the page is hidden, the deletion may change its content but must not navigate, since
  // that could close the page lying on top.
  await expose(false);
  await act(() => phone.entities.put('review', [{ _localId: '70', isDel: 1 }]));
  await pass();
  screen.getByText('该想法已删除');
  expect(phone.calls('navigateBack')).toEqual([]);
  await expose(true);
  expect(phone.calls('navigateBack')).toHaveLength(1);
});

test('a comment written while the first page loads is kept; an older local comment is not', async () => {
  const local = (_localId: string) => ({
    _localId,
    localReviewId: '70',
    content: { text: `写于${_localId}` },
  });
  phone.entities.put('comment', [local('80'), local('81')]);
  // Comment 80 is already attached to the review before loading starts, while 81 is attached only
  // by the event sent during the request.
  phone.entities.put('review', [{ ...stored, _local_extra_data: { localComments: ['80'] } }]);
  // Does nothing until the request arrives and puts the real release function here, so it must be
  // called after `show`.
  let letCome = () => {};
  phone.serve(
    '/review/getcomment',
    (_, own) =>
      new Promise((resolve) => {
        letCome = () => resolve(own());
      }),
  );
  await show({ localId: '70', targetVid: 1058 });
  await emit({ subevent: 'SendStateChange', type: 'comment', _localId: '81', state: -1 });
  await pass();
  letCome();
  await pass();
  const { _local_extra_data } = phone.entities.get('review', '70') as Review;
  // `toMatchObject` also compares the length of arrays, so this proves that 80 is gone and not
  // merely that 81 is present.
  expect(_local_extra_data?.localComments).toMatchObject([{ _localId: '81' }]);
  screen.getByTestId('CommentRow_81');
  // The older one was still being sent when the first page was requested.
  await emit({ subevent: 'SendStateChange', type: 'comment', _localId: '80', state: 0 });
  await emit({ subevent: 'SendStateChange', type: 'comment', _localId: '81', state: 0 });
  await pass();
  expect(screen.getAllByTestId(/^CommentRow_8/).map(({ props }) => props.testID)).toEqual([
    'CommentRow_80',
    'CommentRow_81',
  ]);
});

test('the list does not say that it is empty while the comments load', async () => {
  phone.serve('/review/getcomment', () => new Promise(() => {}));
  await show({});
  // The review itself is already visible, so the missing text below is not just due to a page that
  // has not rendered.
  screen.getByText(/发表于/);
  expect(screen.queryByText('暂无评论')).toBeNull();
});

test('reaching the end before the last page is visible requests the page after it', async () => {
  await show({ reviewId: 'r169-1' });
  await pass();
  phone.clearCalls();
  // Reading the loaded comments back never finishes, so the first further page arrives but does
  // not become visible. The second request must continue from that page's last rank; a repeated
  // rank would load the same page twice.
  phone.answer('selectMultiObjects', () => new Promise(() => {}));
  await reachEnd();
  await reachEnd();
  const [first, second] = requestsTo('/review/getcomment').map(({ lastRank }) => Number(lastRank));
  expect(second).toBeLessThan(first);
});

test('if a new first page arrives before a further page, the further page is requested again', async () => {
  // This first visit only fills the storage. The second one then shows stored comments at once, so
  // the end can be reached while the first page is still open.
  await show({ reviewId: 'r169-1' });
  await screen.unmountAsync();
  let letFirstCome = () => {};
  phone.serve(
    '/review/getcomment',
    ({ count }, own) =>
      new Promise((resolve) => {
        // Only the first page, which asks for 20 comments, can be released. Requests for further
        // pages, which ask for 10, stay open for good.
        if (count === '20') {
          letFirstCome = () => resolve(own());
        }
      }),
  );
  await show({ reviewId: 'r169-1' });
  await reachEnd();
  // Clearing here means that the one request found below was made after the new first page
  // arrived.
  phone.clearCalls();
  letFirstCome();
  await pass();
  expect(requestsTo('/review/getcomment')).toMatchObject([{ count: '10' }]);
});

test('if the stored comments end just before the first page replaces them, the page after it can be loaded', async () => {
  await show({ reviewId: 'r169-1' });
  await screen.unmountAsync();
  const requests = holdRequests('/review/getcomment');
  await show({ reviewId: 'r169-1' });
  await reachEnd();
  const [firstPage, furtherPage] = requests;
  // This answer continues the old stored comments. Its `hasMore: false` must not end the list that
  // the first page then puts in their place, so a third request is expected.
  await furtherPage.answer({ hasMore: false });
  await firstPage.answer();
  await pass(300);
  await reachEnd();
  expect(requests).toHaveLength(3);
});

test('the likes contain the viewer only while the viewer likes the review', async () => {
  const likes = (isLike: boolean, vids: number[]) => ({
    ...stored,
    reviewLike: { isLike, likes: vids.map((vid) => ({ vid, name: `听友${vid}` })) },
  });
  const likers = () => screen.getAllByText(/^听友/).map(({ props }) => props.children);
  phone.device({ network: 'none' });
  // With no network, the page has only the stored likes. Viewer 1001 is in them although `isLike`
  // is false, and must be left out.
  phone.entities.put('review', [{ ...likes(false, [7, 1001]), review: { content: {} } }]);
  await show({ localId: '70', targetVid: '7' });
  expect(likers()).toEqual(['听友7']);
  // Now the reverse: the list lacks the viewer but `isLike` is true, so 1001 is expected in front
  // of 7.
  await act(() => phone.entities.put('review', [{ ...likes(true, [7]), review: { content: {} } }]));
  await pass();
  expect(likers()).toEqual(['听友1001', '听友7']);
});
