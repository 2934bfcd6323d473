/*
 * Mounts the whole screen, or only its data hook, against a simulated server and checks what a
 * viewer sees, which requests are sent and which cards are drawn again. The last cases test the
 * header's gradient as a plain function of the list and the theme.
 */
import { coversDrawnBy, scrolledTo } from 'tests/drawnCovers';
import {
  act,
  fireEvent,
  holdBack,
  mountScreen,
  pass,
  renderHook,
  reports,
  requestsTo,
  screen,
  tap,
} from 'tests/screenTest';
import { gradientOf } from './header';
import { useStoreTopListData } from './hooks/useStoreTopListData';
import { ComponentContainer } from './index';

const PATH = '/toplist/recommend';

test("opens the tab with the link's id, as a text or a number, and requests no other tab", async () => {
  const recommendTags = [1, 2].map((id) => ({ id, tagName: `tag ${id}` }));
  phone.serve(PATH, ({ id }) => ({
    recommendTags,
    items: [{ albumInfo: { albumId: 'a1', name: `of ${id}` } }],
  }));
  // The link has the id as a text while the tags have numbers, so the tab is found only if "2" and
  // 2 count as the same id.
  await mountScreen(ComponentContainer, { id: '2' });
  await pass();
  screen.getByText('of 2');
  screen.getByRole('button', { name: 'tag 2', selected: true });
  // One request is for the header's list and one for the open tab's cards. A third would mean that
  // another tab has loaded too early.
  expect(requestsTo(PATH).map(({ id }) => id)).toEqual(['2', '2']);
});

test('a failed first load shows the retry, and an empty answer shows the empty text', async () => {
  phone.device({ network: 'none' });
  await mountScreen(ComponentContainer, { id: 's12' });
  // The network is back before the tap, so the retry itself has to send the new request.
  phone.device({ network: 'good' });
  await tap('加载失败 · 重试');
  screen.getByText('把名著听完');

  await mountScreen(ComponentContainer, { id: 'nothing' });
  screen.getByText('暂无数据');
});

test('further pages load one at a time, even while the first page loads again', async () => {
  const { result } = await renderHook(() => useStoreTopListData('s1', 7));
  // Only starts the work and lets some time pass. Awaiting the result would block on a request
  // that is held back.
  const run = async (start: () => unknown) => {
    await act(() => void start());
    await pass();
  };
  await pass();
  // `maxIdx` is missing from first-page requests, so this picks out the further pages.
  const release = holdBack(PATH, ({ maxIdx }) => maxIdx);
  await run(result.current.fetchLoadMoreStoreTopList);
  await run(result.current.fetchLoadMoreStoreTopList);
  await run(result.current.syncStoreTopList);
  await release();
  expect(result.current.storeTopList?.items).toHaveLength(40);
  // The second call for a further page sends nothing, while the sync does send its request. The 40
  // items are two pages of 20, so the reloaded first page neither drops nor doubles the further
  // one.
  expect(requestsTo(PATH).map(({ maxIdx }) => maxIdx)).toEqual([undefined, '20', undefined]);
});

test('scrolling renders no card, and a further page renders only its own', async () => {
  // Without `maxIdx` the server sends the first two cards and promises more; with it, the last
  // two.
  phone.serve(PATH, ({ maxIdx }) => ({
    hasMore: !maxIdx,
    items: (maxIdx ? ['a2', 'a3'] : ['a0', 'a1']).map((albumId) => ({ albumInfo: { albumId } })),
  }));
  await mountScreen(ComponentContainer, { id: 'list' });
  await pass();
  const list = () => screen.getByTestId('ViewID_TopListCards');
  // The wait is inside the measured callback, so that covers drawn shortly after the event count
  // too.
  const run = (name: string, event?: object) =>
    coversDrawnBy(async () => {
      await fireEvent(list(), name, event);
      await pass(200);
    });
  expect(await run('scroll', scrolledTo(100))).toEqual([]);
  // "a0" and "a1" must be missing here, since they were drawn before and have not changed.
  expect(await run('endReached')).toEqual(['a2', 'a3']);
});

test("a card's report contains the list, the tab and the card's index", async () => {
  phone.serve(PATH, () => ({
    title: 'list',
    recommendTags: [{ id: 1, tagName: 'tab' }],
    items: ['a0', 'a1', 'a2'].map((albumId) => ({ albumInfo: { albumId, name: albumId } })),
  }));
  await mountScreen(ComponentContainer, { id: '1' });
  await pass();
  await tap('a2');
  // The lookaheads accept the three parts in any order. "list_tab" joins the list's title and the
  // tab's name, and the index counts from 0, so "a2" has 2.
  expect(JSON.stringify(reports().at(-1))).toMatch(/(?=.*"list_tab")(?=.*"a2")(?=.*"indexOfPage":2)/);
});

const covered = [
  { albumInfo: { coverBoxInfo: { colors: ['#000003', ''].map((hex) => ({ key: '6/8', hex })) } } },
];

// The list's own colour is used if it has both a light and a dark one: `#000002` gives 0, 0, 2. A
// blank light colour makes the cover's `#000003` win, even in the dark theme. Without either, the
// tint is a grey of 204.
test.each([
  [{ coverColor: { lightColor: '#000001', darkColor: '#000002' }, items: covered }, '0, 0, 2'],
  [{ coverColor: { lightColor: ' ', darkColor: '#000002' }, items: covered }, '0, 0, 3'],
  [{ items: [{ topicInfo: {} }] }, '204, 204, 204'],
])("the header's colour for %j in the dark theme is %s", (list, tint) => {
  // Both ends have the same tint, and only the opacity falls from 0.4 to 0.
  expect(gradientOf(list, true)).toEqual([`rgba(${tint}, 0.4)`, `rgba(${tint}, 0)`]);
});
