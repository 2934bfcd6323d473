/*
 * Tests the listen list at three levels: its data hook alone, the whole screen, and the
 * recommendations alone. The simulated phone answers requests, storage and host calls, and the
 * tests then look at the recorded calls or the visible texts. `openScreen` clears the recorded
 * calls after the first load, so later counts start at zero. After `mountData` the request of the
 * first load is still counted.
 */
import BridgeManager from 'src/Common/BridgeManager';
import { NativePropsProvider } from 'src/Core/context/NativePropsContext';
import {
  act,
  emit,
  fireEvent,
  holdBack,
  hostViews,
  links,
  mountScreen,
  pass,
  renderHook,
  reports,
  requestsTo,
  screen,
  screenEvents,
  tap,
  tapTwice,
  tips,
} from 'tests/screenTest';
import type { UpdateFlow } from './api';
import ListenListRecommend from './components/ListenListRecommend';
import { albumIdOf } from './domain/domainHelper';
import * as listenListData from './domain/useListenListData';
import { ComponentContainer } from './index';

const FLOW = '/subscribe/explore';
const FIRST = '月球背面的电台';
const DISLIKED = 'ListenListNegativeFeedbackAlbumIds_1001';

const cards = () => screen.queryAllByTestId(/^ViewID_ListenListItem/);
/**
 * Equal indexes mean a tap on the tab that is already selected.
 */
const selectTab = (curTabIndex: number, preTabIndex: number) =>
  emit({ subevent: 'TabBarDidSelected', curTabIndex, preTabIndex });

/** Mounts the screen, shows it to the viewer and waits for the first load. */
async function openScreen() {
  phone.answer('getCurrentSubscribeTab', () => ({ appTabIndex: '1', subscribeTabIndex: '0' }));
  await mountScreen(ComponentContainer);
  await emit({ subevent: 'ExposedPage', isExposed: true });
  await pass(2000);
  phone.clearCalls();
}

async function mountData() {
  // Takes the place of the refs that `ListenList` creates. Unlike there, `firstExposeRef` starts
  // as false and the app tab as 0.
  const position = {
    exposedRef: { current: false },
    appTabIndexRef: { current: 0 },
    subscribeTabIndexRef: { current: 0 },
    firstExposeRef: { current: false },
  };
  const { result } = await renderHook(() =>
    listenListData.useListenListData(1001, 7, 375, position, () => {}),
  );
  await pass();
  return result;
}

test('a further page is requested again if a refresh replaces the list meanwhile, and never twice at once', async () => {
  const data = await mountData();
  const items = () => data.current.updateFlowData?.updateAlbumList ?? [];
  // Holds back just the requests for further pages, so that the refresh can overtake them.
  const release = holdBack(FLOW, ({ loadmore }) => loadmore === '1');
  data.current.syncUpdateFlow(false, true);
  // The second call comes while the first is still waiting and must not send a request.
  data.current.syncUpdateFlow(false, true);
  await pass();
  data.current.syncUpdateFlow(true, false);
  await pass();
  const before = items();
  await release();
  // In order: the first load, the further page that is held back, the refresh, and the further
  // page again for the new list.
  expect(requestsTo(FLOW).map(({ count }) => count)).toEqual(['16', '30', '16', '30']);
  expect([before.length, items().length]).toEqual([16, 29]);
  // The same object as before shows that the further page was added to the refreshed list and did
  // not replace it.
  expect(items()[0]).toBe(before[0]);
});

test('stored updates set the unread mark, which stays after the first sync and goes with the next one', async () => {
  phone.storage.set('ListenListMetaKey_v1_1001', { albumInfoList: [{ albumInfo: { albumId: 'a1' } }] });
  const data = await mountData();
  await pass(1000);
  phone.device({ network: 'none' });
  data.current.syncUpdateFlowMeta(0);
  data.current.syncUpdateFlow(false, false);
  await pass();
  await pass(200);
  // The 1 stands for the single album in the stored meta.
  expect(screenEvents('RNSubscriptionUpdateCountEvent').map((each) => each.updateTrackCount)).toEqual([
    0, 1, 0,
  ]);
  expect(requestsTo(FLOW).at(-1).albumId).toBe('a1');
  expect(requestsTo('/subscribe/exploremeta')).toEqual([]);
});

test('a stored list is shown even if the disliked albums cannot be read', async () => {
  // The first mount only fills the storage, so that the second one finds a stored list.
  await mountData();
  await screen.unmountAsync();
  phone.answer('getItem', ({ key }, own) => {
    if (key.startsWith('ListenListNegativeFeedback')) {
      throw new Error('not readable');
    }
    // Other keys get the phone's usual answer, so the list itself stays readable.
    return own();
  });
  await mountScreen(ComponentContainer);
  screen.getByText(FIRST);
});

test('disliking an album keeps earlier ones disliked that could not be read', async () => {
  phone.storage.set(DISLIKED, ['earlier']);
  phone.answer('getItem', ({ key }, own) => {
    if (key === DISLIKED) {
      throw new Error('not readable');
    }
    return own();
  });
  const data = await mountData();
  // Ends the failure before the first dislike. The stored ids must then be read again, because
  // writing only what the hook knows would lose "earlier".
  phone.answer('getItem', null);
  await act(() => data.current.addNegativeFeedbackData('a1'));
  await act(() => data.current.addNegativeFeedbackData('a2'));
  await pass();
  expect(phone.storage.get(DISLIKED)).toEqual(['earlier', 'a1', 'a2']);
});

test.each(['albumInfo', 'albumInfoExtra'] as const)(
  'a stored list whose "%s" the host has lost is not called empty if the request fails',
  async (type) => {
    await mountData();
    await screen.unmountAsync();
    const { updateAlbumList } = phone.storage.get('ListenListUpdateFLowKey_v1_1001') as UpdateFlow;
    // The stored list stays, but the records that its items refer to are gone from the host.
    phone.entities.remove(type, (updateAlbumList ?? []).map(albumIdOf));
    phone.device({ network: 'none' });
    await mountScreen(ComponentContainer);
    // `getByText` throws if the text is absent, so this line is the check.
    screen.getByText('加载失败 · 重试');
  },
);

test("the deletion of a card's track reloads the list, that of another track does not", async () => {
  const data = await mountData();
  const { albumInfo, trackInfo } = data.current.updateFlowData?.updateAlbumList?.[0] ?? {};
  for (const trackId of ['other', trackInfo?.trackId]) {
    await emit({ subevent: 'TrackEditEvent', albumId: albumInfo?.albumId, trackId, isDelete: true });
    await pass(200);
  }
  // The first request is the load at the mount and the second follows the card's own track, so
  // "other" has caused none.
  expect(requestsTo(FLOW)).toHaveLength(2);
});

test('when the app becomes active, the list loads quietly, or with the spinner after an hour', async () => {
  phone.serve(FLOW, () => ({ updateAlbumList: [] }));
  await openScreen();
  // The third event comes 61 minutes after the first, but only 2 after the last quiet load. Quiet
  // loads therefore do not restart the hour.
  for (const minutes of [0, 59, 2]) {
    jest.setSystemTime(Date.now() + minutes * 60_000);
    await emit({ subevent: 'DidBecomeActive' });
    await pass(1000);
  }
  expect(requestsTo(FLOW).map(({ initiative }) => initiative)).toEqual(['0', '0', '1']);
  expect(screen.getByText('暂无收听')).toBeTruthy();
});

test('a second tap on the tab refreshes once, even if the refresh control calls onRefresh several times', async () => {
  await openScreen();
  await selectTab(1, 1);
  const [control] = hostViews((props) => props.refreshing && props.onRefresh);
  // Both calls fall into the refresh that is already running, which `onPullRefresh` has to ignore.
  await fireEvent(control, 'refresh');
  await pass(100);
  await fireEvent(control, 'refresh');
  expect(requestsTo(FLOW)).toMatchObject([{ initiative: '1' }]);
  // The spinner stays for 400 milliseconds after a fast answer, so it must be gone by now.
  await pass(400);
  expect(hostViews((props) => props.refreshing)).toEqual([]);
});

test('the cards are shown even if their red dots cannot be stored', async () => {
  // Fails for both red dot keys, since each contains "RedDot", and leaves the rest of the storage
  // working.
  phone.answer('setItem', (params, own) =>
    params.key.includes('RedDot') ? Promise.reject(new Error('full')) : own(),
  );
  await openScreen();
  expect(screen.getByText(FIRST)).toBeTruthy();
});

test('a tap on a card plays its track and is reported, a tap on its title only opens the player', async () => {
  await openScreen();
  await tap(/^更新了/);
  const [{ params }] = phone.calls('triggerAutoPlay');
  // The link must name the same track as the call that starts the playback.
  expect(links()[0]).toMatch(new RegExp(`trackId=${params.trackId}.*&resourceType=0&alreadyAutoPlay=true$`));
  await tap(FIRST);
  expect(links()).toHaveLength(2);
  // `toMatchObject` also compares the array's length, so the tap on the title must not add a
  // report.
  expect(reports()).toMatchObject([
    { action: 'comm_action_click', itemid: params.albumId, rowid: 'listen_album', context: 'listenType=1' },
  ]);
});

test('only one overlay is open at a time; it stays open after a failed dislike and closes with the page', async () => {
  await openScreen();
  phone.serve('/subscribe/dislike', () => ({ succ: 0 }));
  // The long press on the second card opens an overlay that the press on the first card has to
  // replace.
  await fireEvent(cards()[1], 'longPress');
  await fireEvent(cards()[0], 'longPress');
  expect(screen.getAllByText('不想听')).toHaveLength(1);
  await tapTwice('不想听');
  await pass(1000);
  // A single tip after two taps means that the second one did nothing.
  expect(tips()).toEqual(['操作失败，请重试']);
  expect([screen.getByText(FIRST), screen.getByText('不想听')]).toHaveLength(2);
  await emit({ subevent: 'ExposedPage', isExposed: false });
  expect(screen.queryByText('不想听')).toBeNull();
});

test('recommended albums replace an empty list, except those that the host does not have', async () => {
  // The spy still runs the real hook. It is needed only to reach `selectRecommendData` from
  // outside the screen.
  const hook = jest.spyOn(listenListData, 'useListenListData');
  const pick = (albumId: string) => ({
    albumInfo: { albumId, name: `专辑 ${albumId}` },
    albumInfoExtra: { albumId },
  });
  phone.serve(FLOW, () => ({ updateAlbumList: [] }));
  await openScreen();
  // Only "a9" is known to the host, so "a1" has to disappear from the recommendations.
  await BridgeManager.saveModels('albumInfo', [pick('a9')]);
  const flipcard = [pick('a1'), pick('a9')];
  await act(() => void hook.mock.results[0].value.selectRecommendData({ flipcard, recvType: 1 }));
  hook.mockRestore();
  await pass();
  expect(screen.getAllByText(/^专辑 /).map(({ children }) => children)).toEqual([['专辑 a9']]);
  expect(screenEvents('RNSubscribeRecommendChanged')).toEqual([{ show: 1 }]);

  await tap('免费领取');
  // `ListenList` waits 300 milliseconds after a received album before it loads the list again,
  // without a spinner.
  await pass(300);
  expect(screen.getByText('已领取')).toBeTruthy();
  expect(requestsTo(FLOW)).toMatchObject([{ initiative: '0' }]);
});

test('recommended albums come in pages of three, and a viewer who is logged in can receive a free one', async () => {
  // The pages are a1, a9, a8, then a7, a6, a5, then a4. On the second page, button 1 belongs to
  // "a6", which has index 4 in the whole list.
  const flipcard = ['a1', 'a9', 'a8', 'a7', 'a6', 'a5', 'a4'].map((albumId) => ({
    albumInfo: { albumId, name: `专辑 ${albumId}` },
    albumInfoExtra: { albumId, giftId: 'g' },
  }));
  const didReceiveAlbum = jest.fn();
  const insets = { insetTop: 0, insetBottom: 0, contentInsetTop: 0, contentInsetBottom: 0 };
  await mountScreen((props) => (
    <NativePropsProvider nativeProps={props}>
      <ListenListRecommend
        {...insets}
        recommendData={{ flipcard, recvType: 1, recvSrc: 'empty' }}
        rnAppId={7}
        exposed
        didReceiveAlbum={didReceiveAlbum}
        syncRecommendData={() => {}}
      />
    </NativePropsProvider>
  ));
  await tap('换一批');
  // As a guest, the viewer cannot receive the album, so this tap must not send a request.
  phone.device({ account: 'guest' });
  await tap('免费领取', 1);
  phone.device({ account: 'listener' });
  await tapTwice('免费领取', 1);
  expect(requestsTo('/album/free_recv')).toEqual([
    { albumId: 'a6', giftId: 'g', recvType: 1, source: 'empty' },
  ]);
  expect(didReceiveAlbum).toHaveBeenCalledWith(flipcard[4]);
  expect(reports()).toMatchObject([
    { action: 'comm_action_rowclick' },
    { action: 'comm_action_rowexposure', hints: 'a7,a6,a5' },
    { action: 'comm_action_free_click', itemid: 'a6', indexOfPage: 4 },
  ]);
});
