// The data of the listen list. The functions that the hook returns are always the same ones.

import { type RefObject, useEffect, useMemo, useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import type { Id } from 'src/Common/hostRecords';
import LKStorage from 'src/Common/LKStorage';
import { useHostEvent } from 'src/Common/useHostEvent';
import { useLatestRef } from 'src/Common/useLatestRef';
import { useDelayCallback } from 'src/Core/hooks/useDelayCallback';
import { useTimeouts } from 'src/Core/hooks/useTimeouts';
import { selectRecord } from 'src/Core/Network/selectRecord';
import { logFailure } from 'src/Core/utils/async';
import { nowInSeconds } from 'src/Core/utils/clock';
import { sameId } from 'src/Core/utils/ids';
import { showError } from 'src/Core/utils/showError';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import {
  type ExploreMeta,
  type FlowItem,
  listenListRecommendTemplate,
  type Pick,
  type RecommendData,
  reportDislikeAlbum,
  storageKeys,
  type UpdateFlow,
} from '../api';
import { TabListenList, TabListenListListen } from '../constants';
import { albumIdOf, checkDataEmpty, getClickedAlbumKey, shownFlow } from './domainHelper';
import { createFlowSource } from './flowSource';
import { useExploreMeta } from './useExploreMeta';

/** Which tab the viewer sees. Refs, because the data functions need the current values. */
export interface ViewerPosition {
  exposedRef: RefObject<boolean>;
  appTabIndexRef: RefObject<number>;
  subscribeTabIndexRef: RefObject<number>;
  /** True until the first "ExposedPage" event, or until the stored updates have been loaded. */
  firstExposeRef: RefObject<boolean>;
}

/**
 * All three conditions must hold: a hidden page is off screen even while both of its tabs are
 * selected.
 */
export const isOnScreen = ({ exposedRef, appTabIndexRef, subscribeTabIndexRef }: ViewerPosition): boolean =>
  exposedRef.current &&
  appTabIndexRef.current === TabListenList &&
  subscribeTabIndexRef.current === TabListenListListen;

// Delays in milliseconds.
const STORED_META_DELAY = 500;
const RESYNC_DELAY = 200;
const CLICK_DELAY = 250;
const TIP_DELAY = 300;

const TIP_KEY = 'ReportListenListDislike';

/** Does nothing, because the server does not send recommended albums yet. */
const syncRecommendData = () => {};

/**
 * Connects the flow source and the unread mark to React state, and starts loading on mount.
 * `actions` is built during the first render and keeps the `userVid`, `rnAppId` and `position` of
 * that render, so another user needs a new mount. Values that may change later, such as the width,
 * have to go through `latest`.
 */
export function useListenListData(
  userVid: Id,
  rnAppId: Id,
  width: number,
  position: ViewerPosition,
  updateRefreshing: (refreshing: true) => void,
) {
  const keys = storageKeys(userVid);
  const later = useTimeouts();
  const loadingTip = useDelayCallback(TIP_KEY);
  const [selected, setSelected] = useState<UpdateFlow>();
  const [negativeFeedbackAlbumIds, setDisliked] = useState<string[]>([]);
  const [clickedAlbumKeys, setClicked] = useState<Record<string, number>>({});
  const [recommendData, setRecommendData] = useState<RecommendData>();
  const [firstLoad, setFirstLoad] = useState<'running' | 'failed' | 'over'>('running');
  const [hasNoData, setHasNoData] = useState(false);

  const { subscribeMeta, showUpdates, syncUpdateFlowMeta } = useExploreMeta({
    storageKey: keys.meta,
    rnAppId,
    isOnScreen: () => isOnScreen(position),
    // `actions` is declared further down. That works because this runs from a timer or after an
    // answer, when the first render is over.
    refresh: (): void => {
      // During a refresh, `sync` would return undefined at once, so no second spinner is started.
      if (!actions.isSyncing()) {
        updateRefreshing(true);
      }
    },
  });
  const latest = useLatestRef({ width, subscribeMeta });

  const [actions] = useState(() => {
    // Set once the stored data has been read. The refresh that ends next then leaves the unread
    // mark alone, and each later one clears it.
    let keepMetaOnNextSync = false;
    // Same ids as in the state, but readable at once by the async functions, whose closures would
    // see only the first render's state. Change both through `updateDisliked`.
    let disliked: string[] = [];
    const flow = createFlowSource({
      vid: userVid,
      rnAppId,
      width: () => latest.current.width,
      targetAlbumId: () => latest.current.subscribeMeta?.albumInfo?.albumId ?? '',
      onSelected: setSelected,
      onRefreshEnd(hasNothing) {
        setHasNoData(hasNothing);
        if (!keepMetaOnNextSync) {
          syncUpdateFlowMeta(1);
        }
        keepMetaOnNextSync = false;
      },
    });

    function updateDisliked(albumIds: string[]): void {
      disliked = albumIds;
      setDisliked(albumIds);
    }

    // Resolves when the meta has been read, without waiting for the timer, so the first refresh is
    // not held up by the delay.
    async function loadSubscribeMeta(): Promise<void> {
      const stored = await LKStorage.getAnswer<ExploreMeta>(keys.meta);
      later(STORED_META_DELAY, () => {
        showUpdates(stored);
        // If no "ExposedPage" event has come by now, this makes the first check in its place. With
        // the ref cleared, the next such event counts as a return to the page.
        if (position.firstExposeRef.current) {
          position.firstExposeRef.current = false;
          syncUpdateFlowMeta(0);
        }
      });
    }

    // Reads the stored ids, list and meta side by side, then asks the server. If one read fails,
    // the others still take effect, but the status becomes "failed" and no refresh is sent from
    // here.
    async function loadAndSyncData(): Promise<void> {
      setFirstLoad('running');
      const reads = await Promise.allSettled([
        LKStorage.getObject<string[]>(keys.disliked).then((albumIds) => {
          // The ids go into the state even if the stored list is already on screen; its disliked
          // albums then disappear with the next render.
          if (albumIds?.length) {
            updateDisliked(withoutNulls(albumIds));
          }
        }),
        LKStorage.getAnswer<UpdateFlow>(keys.flow).then(flow.showStored),
        loadSubscribeMeta(),
      ]);
      const failed = reads.find((read) => read.status === 'rejected');
      if (failed) {
        console.log('[ListenList] reading failed', failed.reason);
        setFirstLoad('failed');
        return;
      }
      keepMetaOnNextSync = true;
      // A refresh may have started during the reads. It is awaited, because a second `sync` would
      // return at once and the first load would be over too early.
      await (flow.running() ?? flow.sync(false, false));
      setFirstLoad('over');
    }

    /** Adds to the stored ids, because reading them may have failed when the list was loaded. */
    async function storeDisliked(): Promise<void> {
      const stored = withoutNulls(await LKStorage.getObject<string[]>(keys.disliked));
      // The set drops duplicates: stored [a, b] and current [b, c] become [a, b, c].
      await LKStorage.setObject(keys.disliked, [...new Set([...stored, ...disliked])]);
    }

    // Hides an album after the server has accepted the dislike. Until then it stays in the list.
    async function addNegativeFeedbackData(albumId: string): Promise<void> {
      loadingTip.triggerDelayFunc(TIP_KEY, TIP_DELAY, () => BridgeManager.showTips({ type: 'loading' }));
      // A rejected request becomes null, so it takes the same path as an answer without success,
      // and the tip is removed in both cases.
      const answer = await reportDislikeAlbum(albumId).catch(() => null);
      loadingTip.resetDelay();
      BridgeManager.hideTips();
      if (answer?.succ !== 1) {
        showError('操作失败，请重试');
      } else if (!disliked.includes(albumId)) {
        // Hides the album at once through `shownFlow`. If saving fails, it stays hidden until the
        // hook is mounted again.
        updateDisliked([...disliked, albumId]);
        logFailure(storeDisliked(), '[ListenList] saving failed');
      }
    }

    // Records when an item was first clicked. The key includes the listen type and `recInfo`, so
    // the same album counts as not clicked once either of them changes.
    function updateClickedAlbumKeys(item: FlowItem, immediate = false): void {
      const key = getClickedAlbumKey(item);
      // A key that already has a time keeps it, and returning the same object avoids a render.
      later(immediate ? 0 : CLICK_DELAY, () =>
        setClicked((previous) => (previous[key] > 0 ? previous : { ...previous, [key]: nowInSeconds() })),
      );
    }

    /** Shows the recommended albums that the host has. No request returns any yet. */
    async function selectRecommendData(picks: RecommendData): Promise<void> {
      const answer = await selectRecord(picks, listenListRecommendTemplate, rnAppId);
      if (answer) {
        // Both entities are required, as for the items of the list.
        const flipcard = withoutNulls(answer.flipcard).filter(
          (pick) => pick.albumInfo && pick.albumInfoExtra,
        );
        setRecommendData({ ...answer, flipcard });
      }
    }

    function updateRecommendReceive({ albumInfoExtra }: Pick): void {
      const albumId = albumInfoExtra?.albumId;
      // Without the check for an id, an undefined one would match each pick that lacks
      // `albumInfo`. Picks that don't match remain the same objects.
      const received = (pick: Pick) =>
        albumId && pick.albumInfo?.albumId === albumId
          ? { ...pick, albumInfoExtra: { ...pick.albumInfoExtra, isSub: true } }
          : pick;
      // Stays undefined if no recommendations have been set.
      setRecommendData((previous) => previous && { ...previous, flipcard: previous.flipcard?.map(received) });
    }

    return {
      loadingMore: flow.loadingMore,
      hasTriggerLoadMore: flow.hasTriggerLoadMore,
      // True for a refresh only. Loading a further page does not count; see `loadingMore` for
      // that.
      isSyncing: () => flow.running() !== undefined,
      syncUpdateFlow: flow.sync,
      loadAndSyncData,
      addNegativeFeedbackData,
      updateClickedAlbumKeys,
      selectRecommendData,
      updateRecommendReceive,
    };
  });

  // Filters the selected list at render time, so a dislike takes effect without a new request.
  // Undefined until the host has delivered a list.
  const updateFlowData = useMemo(
    () => selected && shownFlow(selected, negativeFeedbackAlbumIds),
    [selected, negativeFeedbackAlbumIds],
  );

  // `actions` never changes, so this runs once for each mount.
  useEffect(() => {
    actions.loadAndSyncData();
  }, [actions]);

  useHostEvent('TrackEditEvent', ({ albumId, trackId, isDelete }) => {
    // Looks only at the first track of each item. Deleting another track of the same album causes
    // no refresh.
    const isAbout = (item: FlowItem) =>
      sameId(albumIdOf(item), albumId) && sameId(item.updateTrackList?.[0]?.trackInfo?.trackId, trackId);
    if (isDelete && albumId && trackId && updateFlowData?.updateAlbumList?.some(isAbout)) {
      // Refreshes without the spinner. If a refresh is already running by then, `sync` drops this
      // one.
      later(RESYNC_DELAY, () => actions.syncUpdateFlow(false, false));
    }
  });

  // Stays "idle" whenever there is something to show, even after a failed refresh. It is also
  // "idle" if the server has answered with an empty list, since that is not a failure. With
  // nothing to show, "loading" takes precedence over "fail" until the first load has ended.
  let emptyViewStatus: LoadingStatus = 'idle';
  if (checkDataEmpty(updateFlowData)) {
    if (firstLoad === 'running') {
      // Covers the reads and the first refresh.
      emptyViewStatus = 'loading';
    } else if (hasNoData || (firstLoad === 'failed' && !selected)) {
      emptyViewStatus = 'fail';
    }
  }

  return {
    updateFlowData,
    emptyViewStatus,
    subscribeMeta,
    clickedAlbumKeys,
    recommendData,
    syncUpdateFlowMeta,
    syncRecommendData,
    ...actions,
  };
}

export type ListenListData = ReturnType<typeof useListenListData>;
