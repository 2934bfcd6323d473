/*
 * Checks how the hooks of several pages treat stored answers: an answer is stored even when it
 * arrives late, and a retry can remove it. Each test runs the same steps over a table of storage
 * keys and hooks. The hooks are mounted without their screens.
 */
import type { ReactNode } from 'react';
import LKStorage from 'src/Common/LKStorage';
import { NativePropsProvider } from 'src/Core/context/NativePropsContext';
import { useFriends } from 'src/Core/UserPicker/useFriends';
import { act, hostProps, pass, renderHook, requestsTo, waitFor } from 'tests/screenTest';
import { useCategoryData } from './ClassificaitonHomePage/hooks/useCategoryData';
import { useExploreList } from './components/ExploreList/hooks/useExploreList';
import { useDiscoverContainerData } from './DiscoverList/hooks/useDiscoverContainerData';
import { useDiscoverTopicListData } from './DiscoverTopicList/useDiscoverTopicListData';
import { useWeeklyData } from './WeeklyCollection/hooks';

/**
 * Supplies the host's props, which the hooks would otherwise get from their screen.
 */
const wrapper = ({ children }: { children: ReactNode }) => (
  <NativePropsProvider nativeProps={hostProps}>{children}</NativePropsProvider>
);

// Otherwise an answer that crashes its page would stay stored and crash it at every visit.
test.each([
  ['/explore/tablist', 'DiscoverTabs_1001', useDiscoverContainerData, { tabs: [{}] }],
  ['/topic/tab', 'TopicTab_1001', () => useDiscoverTopicListData('a'), { topicInfosNew: [{}] }],
  ['/store/toplist', 'StoreWeeklyCollection_a', () => useWeeklyData('a'), { data: [{ albumList: [{}] }] }],
  ['/explore', '/explore/list_1001', () => useExploreList(1001, 375), { itemList: [{}] }],
])('the answer of %s is stored even if its page has closed', async (path, key, useData, served) => {
  // Replaced by the `resolve` of the pending request, so the test decides when the answer arrives.
  let answer = (_: object) => {};
  phone.serve(path, () => new Promise((resolve) => (answer = resolve)));
  const { unmountAsync } = await renderHook<unknown, unknown>(useData, { wrapper });
  // The request must be under way before the unmount, or there would be nothing left to answer.
  await waitFor(() => expect(requestsTo(path)).toHaveLength(1));
  await unmountAsync();
  await act(async () => answer(served));
  await pass();
  expect(phone.storage.get(key)).toBeTruthy();
});

// "重试" on a crashed page removes the stored answers that the page has read.
test.each([
  ['DiscoverTabs_1001', useDiscoverContainerData],
  ['TopicTab_1001', () => useDiscoverTopicListData('a')],
  ['StoreWeeklyCollection_a', () => useWeeklyData('a')],
  ['/explore/list_1001', () => useExploreList(1001, 375)],
  ['store/categorylist/v1_exploreTab', () => useCategoryData('exploreTab')],
  ['/user/friend/invite/1001', () => useFriends(1001, 'share')],
])('the stored answer %s can be removed by a retry', async (key, useData) => {
  // Without a network, no new answer can take the place of the removed one.
  phone.device({ network: 'none' });
  phone.storage.set(key, {});
  await renderHook<unknown, unknown>(useData, { wrapper });
  await pass();
  // 0 lies before every read, so whatever the hook has read since it was mounted is covered.
  await act(() => LKStorage.removeAnswersReadSince(0));
  expect(phone.storage.get(key)).toBeFalsy();
});
