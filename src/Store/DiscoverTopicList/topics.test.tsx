/*
 * Checks the topic data hook and its page against a fake phone that serves `/topic/tab`. The tests
 * answer, hold or fail requests in a chosen order, and then compare the listed topics, the paging
 * state, the parameters sent and the stored answer. The last test checks only the column
 * arithmetic.
 */
import type { ReactNode } from 'react';
import { DeviceEventEmitter } from 'react-native';
import { NativePropsProvider } from 'src/Core/context/NativePropsContext';
import {
  act,
  fail,
  holdRequests,
  hostProps,
  pass,
  render,
  renderHook,
  requestsTo,
  screen,
  step,
  waitFor,
} from 'tests/screenTest';
import { DeviceEventEmitterKey } from '../DiscoverList/hooks/useDiscoverExposed';
import DiscoverTopicList from './DiscoverTopicList';
import { topicColumns } from './topics';
import { useDiscoverTopicListData } from './useDiscoverTopicListData';

/**
 * Each letter becomes a topic with that id, so a list can be compared as a short string.
 */
const topics = (ids: string) => [...ids].map((topicId) => ({ topicId }));
/**
 * The data hook takes the viewer's id from this context, and the id is part of the storage key.
 */
const wrapper = ({ children }: { children: ReactNode }) => (
  <NativePropsProvider nativeProps={hostProps}>{children}</NativePropsProvider>
);

test('further pages add new and old topics separately, one at a time, and a failed one can be repeated', async () => {
  // Keyed by the `sessionId` that requests the page. Capital letters are today's topics, small
  // ones are older.
  const pages: Record<string, () => object> = {
    first: () => ({
      topicInfosNew: topics('AB'),
      topicInfosOld: topics('c'),
      hasMore: true,
      sessionId: 'two',
    }),
    two: () => ({
      topicInfosNew: topics('D'),
      topicInfosOld: topics('e'),
      hasMore: true,
      sessionId: 'three',
    }),
    three: fail,
  };
  phone.serve('/topic/tab', ({ sessionId = 'first' }) => pages[sessionId]());
  const { result } = await renderHook(() => useDiscoverTopicListData('pool'), { wrapper });
  await pass();
  const [firstTopic] = result.current.topicList;
  // The rounds load page `two`, fail on `three`, and request `three` again. Each round calls
  // twice, but the second call is dropped while the first is running.
  for (let page = 0; page < 3; page++) {
    await act(async () => {
      result.current.localLoadMore();
      result.current.localLoadMore();
    });
    await pass();
  }
  const { topicList, hasMore } = result.current;
  // Each topic is written as id, index and `+` if it is new. D arrives with the second page but
  // goes before c, which moves from index 2 to 3.
  expect(
    topicList.map(({ topicId, index, isNew }) => `${topicId}${index}${isNew ? '+' : ''}`).join(' '),
  ).toBe('A0+ B1+ D2+ c3 e4');
  // A has kept its index, so it must still be the same object.
  expect(topicList[0]).toBe(firstTopic);
  expect([hasMore, requestsTo('/topic/tab').map(({ sessionId }) => sessionId)]).toEqual([
    true,
    [undefined, 'two', 'three', 'three'],
  ]);
  // Further pages are not stored, so the entry still equals the first page.
  expect(phone.storage.get('TopicTab_1001')).toEqual(pages.first());
});

test('if a refresh ends before a further page arrives, the further page is requested again', async () => {
  const page = (ids: string) => ({ topicInfosOld: topics(ids), hasMore: true, sessionId: ids });
  // Resolvers in request order: 0 is the first load, 1 the quiet refresh, 2 the further page of
  // 'ab', and 3 the repeated request.
  const answers: ((answer: object) => void)[] = [];
  phone.serve('/topic/tab', () => new Promise((resolve) => answers.push(resolve)));
  const { result } = await renderHook(() => useDiscoverTopicListData('pool'), { wrapper });
  await waitFor(() => expect(answers).toHaveLength(1));
  await act(async () => answers[0](page('ab')));
  await act(async () => result.current.quietSyncData());
  await act(async () => result.current.localLoadMore());
  await act(async () => answers[1](page('cd')));
  // This page continues 'ab', which the refresh has already replaced with 'cd'. It must be
  // dropped, and the next request must use the new list's `sessionId`.
  await act(async () => answers[2](page('old')));
  expect(requestsTo('/topic/tab').at(-1)).toMatchObject({ sessionId: 'cd' });
  await act(async () => answers[3](page('ef')));
  await pass();
  expect(result.current.topicList.map(({ topicId }) => topicId).join('')).toBe('cdef');
});

test('an empty answer to a refresh leaves the topics, and ends their paging', async () => {
  const firstPage = { topicInfosOld: topics('ab'), hasMore: true };
  // The second answer has no topics, so the shown ones are kept and marked. That mark ends the
  // paging although the kept `hasMore` is true, and it also prevents saving.
  const answers = [firstPage, {}];
  phone.serve('/topic/tab', () => answers.shift());
  const { result } = await renderHook(() => useDiscoverTopicListData('pool'), { wrapper });
  await pass();
  expect(result.current.hasMore).toBe(true);
  await act(async () => result.current.quietSyncData());
  await pass();
  expect([result.current.topicList.length, result.current.hasMore]).toEqual([2, false]);
  expect(phone.storage.get('TopicTab_1001')).toEqual(firstPage);
});

test('an empty answer that a newer one has overtaken does not end the paging', async () => {
  const held = holdRequests('/topic/tab');
  const { result } = await renderHook(() => useDiscoverTopicListData('pool'), { wrapper });
  await waitFor(() => expect(held).toHaveLength(1));
  // The first load is still open when the refresh sends the second request.
  await step(result.current.quietSyncData);
  await held[1].answer({ topicInfosOld: topics('ab'), hasMore: true, sessionId: 'two' });
  // The older, empty answer arrives last. If it were applied, the paging would end and there would
  // be no third request.
  await held[0].answer({});
  await step(result.current.localLoadMore);
  expect(held[2]?.params).toMatchObject({ sessionId: 'two' });
});

// The second case has topics on screen in spite of the failure, so the retry cannot depend on the
// page being empty.
test.each([
  ['nothing', undefined],
  ['stored topics', { topicInfosOld: [{ topicId: 'old', title: '旧听单' }], hasMore: true }],
])('a page with %s whose load has failed loads again when it is shown again', async (_what, stored) => {
  phone.storage.set('TopicTab_1001', stored);
  phone.serve('/topic/tab', fail);
  await render(
    wrapper({
      children: (
        <DiscoverTopicList {...hostProps} pageKey="topics" insetTop={0} from="DiscoverList" rankList={[]} />
      ),
    }),
  );
  await pass();
  phone.serve('/topic/tab', () => ({ topicInfosOld: [{ topicId: 'new', title: '新听单' }] }));
  // The event has no `exposedFrom`, so only the retry after a failure can send a request. The
  // second event sends none, because the first retry succeeded: two requests in all.
  const show = () =>
    step(() => DeviceEventEmitter.emit(DeviceEventEmitterKey, { pageKey: 'topics', isExposed: true }));
  await show();
  await show();
  expect(screen.getByText(/新听单/)).toBeTruthy();
  expect(requestsTo('/topic/tab')).toHaveLength(2);
});

// 720 is the widest window with one column: 720 - 36 = 684. One point more gives (721 - 36 - 11) /
// 2 = 337.
test.each([
  [720, 1, 684],
  [721, 2, 337],
])('a window of %i points has %i columns of %i points', (width, columnCount, columnWidth) => {
  expect(topicColumns(width)).toEqual({ columnCount, columnWidth });
});
