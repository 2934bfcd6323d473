/*
 * Checks that answers arriving in the wrong order leave the newer feed in place.
 */
import { act, pass, renderHook } from 'tests/screenTest';
import { useExploreList } from './hooks/useExploreList';
import { IExploreUIType } from './interface';
import { itemsOf } from './utils';

test('a late first answer does not replace the refreshed feed', async () => {
  const answers: ((answer: object) => void)[] = [];
  phone.serve('/explore', () => new Promise((resolve) => answers.push(resolve)));
  const answer = async (index: number, itemId: string) => {
    answers[index]({ itemList: [{ itemId, UIType: IExploreUIType.Tag }] });
    await pass();
  };
  // `itemsOf` does not filter by `UIType`, so this item would show up in the result if it were
  // still in the page.
  phone.storage.set('/explore/list_1001', { itemList: [{ itemId: 'stored' }] });
  const { result } = await renderHook(() => useExploreList(1001, 375));
  await pass();
  await act(() => void result.current.refresh());
  // Index 1 is the refresh. It is answered before request 0, which began earlier.
  await answer(1, 'refreshed');
  await answer(0, 'late');
  expect(itemsOf(result.current.page).map(({ itemId }) => itemId)).toEqual(['refreshed']);
});
