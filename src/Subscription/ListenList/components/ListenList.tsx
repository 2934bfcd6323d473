/*
 * Chooses between the list of updates, recommended albums and a status view, and controls the
 * refreshes. The data comes from `useListenListData`, which shares the `position` refs with
 * `useRefreshOnReturn`. A refresh begins when `refreshing` becomes true: the list's refresh
 * control then calls `onPullRefresh`, or an effect does so if there is no list. `onPullRefresh`
 * loads the data and clears the flag after a delay.
 */
import { useEffect, useRef, useState } from 'react';
import { type FlatList, Platform } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import { useMountEvent } from 'src/Common/screens';
import PageBackground from 'src/Core/Components/PageBackground';
import StatusView from 'src/Core/Components/StatusView';
import { ModuleName } from 'src/Core/Constant';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { useTimeouts } from 'src/Core/hooks/useTimeouts';
import type { FlowItem, Pick } from '../api';
import { useListenListData, type ViewerPosition } from '../domain/useListenListData';
import { useRefreshOnReturn } from '../hooks/useRefreshOnReturn';
import ListenListRecommend from './ListenListRecommend';
import UpdateList from './UpdateList';

const moduleName = ModuleName.listenList;

/** Height of the host's bar with sub-tabs, in points. */
const STRIP_HEIGHT = 55;
/** Milliseconds for which the spinner stays after a fast answer, so that it does not flicker. */
const SPINNER_AFTER_FAST_ANSWER = 400;
/** The same after a slow answer. */
const SPINNER_AFTER_SLOW_ANSWER = 100;
/** Milliseconds. */
const SYNC_AFTER_RECEIVE = 300;

export default function ListenList() {
  const { vid, rnAppId, width, insetBottom, safeAreaInsets, statusBarHeight, navigationBarHeight } =
    useNativeProps();
  // On iOS the page extends under the host's bars, on Android it ends at them.
  const isUnderBars = Platform.OS === 'ios';
  // With a safe area of 47 points and a navigation bar of 44, this gives 47 + 44 + 55 = 146. A
  // safe area of 0 falls back to the status bar's height.
  const top = isUnderBars ? (safeAreaInsets.top || statusBarHeight) + navigationBarHeight + STRIP_HEIGHT : 0;
  const bottom = isUnderBars ? insetBottom : 0;

  const later = useTimeouts();
  const list = useRef<FlatList<FlowItem>>(null);
  const scrollOffset = useRef(0);
  // A ref, because a second call can come before the next render and must already see the change.
  const isRefreshRunning = useRef(false);
  const [refreshing, setRefreshing] = useState(false);
  // Created once, so both hooks see the same refs throughout. Changing a ref does not render the
  // page again.
  const [position] = useState<ViewerPosition>(() => ({
    exposedRef: { current: false },
    appTabIndexRef: { current: -1 },
    subscribeTabIndexRef: { current: 0 },
    firstExposeRef: { current: true },
  }));
  const data = useListenListData(vid, rnAppId, width, position, setRefreshing);
  const { updateFlowData, emptyViewStatus, recommendData } = data;
  const hasItems = Boolean(updateFlowData?.updateAlbumList?.length);
  // Items win over recommendations, and neither recommendations nor their event appear while the
  // first load is running.
  const showsPicks = emptyViewStatus !== 'loading' && !hasItems && Boolean(recommendData?.flipcard?.length);

  /** The refresh control calls this after a pull, and also when `refreshing` becomes true. */
  async function onPullRefresh(): Promise<void> {
    if (isRefreshRunning.current) {
      return;
    }
    isRefreshRunning.current = true;
    setRefreshing(true);
    const start = Date.now();
    await data.syncUpdateFlow(true, false);
    const isFast = Date.now() - start < SPINNER_AFTER_FAST_ANSWER;
    // An answer after 150 milliseconds ends the spinner at about 550, one after 900 at about 1000.
    // Calls during this delay are still ignored, because the ref is reset together with the
    // spinner.
    later(isFast ? SPINNER_AFTER_FAST_ANSWER : SPINNER_AFTER_SLOW_ANSWER, () => {
      isRefreshRunning.current = false;
      setRefreshing(false);
    });
  }

  // Without a list there is no refresh control that calls `onPullRefresh`.
  // biome-ignore lint/correctness/useExhaustiveDependencies: `onPullRefresh` reads no values that change.
  useEffect(() => {
    // If the list becomes empty during a refresh, the effect runs again, and the check in
    // `onPullRefresh` prevents a second load.
    if (refreshing && !hasItems) {
      onPullRefresh();
    }
  }, [refreshing, hasItems]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each new content sends the event again.
  useEffect(() => {
    BridgeManager.onJSEvent({
      rnAppId,
      moduleName,
      eventName: 'RNSubscribeRecommendChanged',
      data: { show: Number(showsPicks) },
    });
  }, [rnAppId, showsPicks, updateFlowData, emptyViewStatus]);
  useMountEvent(rnAppId, moduleName);
  useEffect(
    () => BridgeManager.onJSEvent({ rnAppId, moduleName, eventName: 'RemovePageEmptyViewLoading' }),
    [rnAppId],
  );

  const exposed = useRefreshOnReturn({
    data,
    position,
    scrollOffset,
    refresh: () => setRefreshing(true),
    onDoubleTap() {
      // Away from the top, a double tap only scrolls up, and another one is needed to refresh.
      // Without a mounted list nothing happens.
      if (list.current && scrollOffset.current === 0) {
        setRefreshing(true);
      } else {
        list.current?.scrollToOffset({ offset: 0, animated: true });
      }
    },
  });

  function didReceiveAlbum(pick: Pick): void {
    // The album is marked as received at once. The delayed sync then fetches the list without
    // showing the spinner.
    data.updateRecommendReceive(pick);
    later(SYNC_AFTER_RECEIVE, () => data.syncUpdateFlow(false, false));
  }

  // `showsPicks` already implies that there are no items, so the first two branches exclude each
  // other. The additional checks of `recommendData` and `updateFlowData` only narrow their types.
  return (
    <PageBackground>
      {showsPicks && recommendData ? (
        <ListenListRecommend
          rnAppId={rnAppId}
          recommendData={recommendData}
          insetTop={top}
          insetBottom={bottom}
          contentInsetTop={top}
          contentInsetBottom={bottom}
          exposed={exposed}
          didReceiveAlbum={didReceiveAlbum}
          syncRecommendData={data.syncRecommendData}
        />
      ) : hasItems && updateFlowData ? (
        <UpdateList
          listRef={list}
          data={data}
          flow={updateFlowData}
          insetTop={top}
          insetBottom={bottom}
          exposed={exposed}
          refreshing={refreshing}
          onRefresh={onPullRefresh}
          scrollOffset={scrollOffset}
        />
      ) : (
        <StatusView status={emptyViewStatus} emptyTitle="暂无收听" onRetry={data.loadAndSyncData} />
      )}
    </PageBackground>
  );
}
