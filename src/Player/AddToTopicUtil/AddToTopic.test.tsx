/*
 * Tests the topic search hook and the rows that add an album to a topic. The first test holds back
 * the answers of the service and releases them out of order, to check that late ones change
 * nothing. The second sends alert choices to two rows with the same topic and checks the tips and
 * the opened address.
 */
import { NativePropsProvider } from 'src/Core/context/NativePropsContext';
import { act, fireEvent, pass, render, renderHook, screen, step, tapTwice } from 'tests/screenTest';
import AddToTopicItem from './components/AddToTopicItem';
import { useTopicSearch } from './useTopicSearch';

test('answers to an earlier search are dropped, and its loading states end', async () => {
  // Functions that release the held answers, by keyword and page: page 1 of "a " is "a 1".
  const answers: Record<string, () => void> = {};
  phone.serve('/api/v1/topic/list', ({ keyword, page }) => {
    const id = `${keyword}${page}`;
    return new Promise((resolve) => (answers[id] = () => resolve({ data: { items: [{ id }], total: 9 } })));
  });
  const { result } = await renderHook(useTopicSearch);

  // Typing starts a search after 400 ms and keeps the space, while `submit` searches at once with
  // the trimmed text, hence "b1".
  await step(() => result.current.onChangeText('a '), 400);
  await step(() => result.current.submit(' b '));
  await step(answers.b1);
  // The answer to "a " arrives after that to "b" and must not replace its items.
  await step(answers['a 1']);
  // One item of 9 is loaded, so there is a page 2 to request. Its answer is held back until the
  // keyword has changed.
  await step(() => result.current.loadMore());
  expect(result.current).toMatchObject({ items: [{ id: 'b1' }], status: 'idle', isLoadingMore: true });
  await step(() => result.current.onChangeText('c'), 400);
  // One millisecond too short, so "cd" is never requested and is missing from the keys below.
  await step(() => result.current.onChangeText('cd'), 399);
  await step(() => result.current.onChangeText(''), 400);
  await step(answers.b2);
  await step(answers.c1);
  expect(result.current).toMatchObject({ keyword: '', items: [], status: 'idle', isLoadingMore: false });
  expect(Object.keys(answers)).toEqual(['a 1', 'b1', 'b2', 'c1']);
});

// An empty answer counts as success. `succ: 0` and `errmsg` are failures, and the error text is
// added to the tip.
test.each([
  [{}, 'success', '添加成功，数据更新可能有延迟'],
  [{ succ: 0 }, 'error', '添加失败'],
  [{ errmsg: '已满' }, 'error', '添加失败已满'],
])(
  'of two rows with the same topic, only the one tapped last adds the album, and the answer %j shows the tip %s',
  async (answer, type, message) => {
    phone.answer('showConfirmDialog', () => 1);
    phone.serve('/api/v1/topic/albums/create', () => answer);
    const topic = { id: 'p&1', name: '雨' };
    const view = await render(
      <NativePropsProvider nativeProps={{ rnAppId: 4 }}>
        <AddToTopicItem topicTestInfo={topic} albumId="a1" />
        <AddToTopicItem topicTestInfo={topic} albumId="a1" />
      </NativePropsProvider>,
    );
    // Both rows use the topic's id as `alertId`, so the event alone cannot tell them apart.
    await tapTwice('添加', 0);
    await tapTwice('添加', 1);
    // Four taps give two alerts, so a double tap opens one.
    expect(phone.calls('showAlert')).toHaveLength(2);
    const choice = { subevent: 'AlertSelectionEvent' as const, rnAppId: 4, alertId: 'p&1', actionId: '1' };
    // The choice is sent twice, but a single tip is expected.
    await act(() => {
      phone.emit(choice);
      phone.emit(choice);
    });
    await pass();
    expect(phone.calls('showTips')).toMatchObject([{ params: { type, message } }]);
    await fireEvent.press(screen.getAllByText('名称 雨')[0]);
    // The "&" of the id has to be encoded as "%26", or it would end the parameter.
    expect(phone.calls('navigateToURL')[0].params.url).toContain('&topicId=p%261&hideNavigationBar=1');

    // The answer to a new search replaces the rows while the dialog is open.
    await tapTwice('添加', 0);
    // The row is gone before the choice arrives, yet the album is still added: the number of tips
    // rises from one to two.
    await view.unmountAsync();
    await act(() => phone.emit(choice));
    await pass();
    expect(phone.calls('showTips')).toHaveLength(2);
  },
);
