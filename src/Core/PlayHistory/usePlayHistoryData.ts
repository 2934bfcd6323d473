// Data of both history screens: the history with its paging, selection and deletion, and the time wallet.

import { useEffect, useMemo, useRef, useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import type { AppInfo, Id } from 'src/Common/hostRecords';
import LKStorage from 'src/Common/LKStorage';
import { useLatestRef } from 'src/Common/useLatestRef';
import { useDelayCallback } from 'src/Core/hooks/useDelayCallback';
import { useTimeouts } from 'src/Core/hooks/useTimeouts';
import { useWhenSeen } from 'src/Core/hooks/useWhenSeen';
import { fetchTimeWalletInfo } from 'src/Core/TimeWallet/api';
import type { TimeWalletInfo } from 'src/Core/TimeWallet/records';
import { logFailure, newestAnswer } from 'src/Core/utils/async';
import { createPaging } from 'src/Core/utils/paging';
import { shareStructure, shareStructureById } from 'src/Core/utils/structuralSharing';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import {
  albumIdOf,
  fetchPlayHistoryList,
  KVKey,
  type PlayHistoryItem,
  type PlayHistoryRecord,
  removeFromHistory,
} from './api';

const FIRST_PAGE = 30;
const FURTHER_PAGE = 20;
const TIP_KEY = 'DeleteLoading';
const TIP_DELAY = 300;
/** Milliseconds until the edit mode ends after a deletion. The remaining rows close the gap first. */
const END_EDITING_DELAY = 360;

/**
 * Callers do not wait for the write. A failure is only logged, so what is shown never depends on
 * the storage.
 */
const store = (key: string, value: unknown) =>
  logFailure(LKStorage.setObject(key, value), 'PlayHistory saving failed');

/** Refreshes whenever the viewer sees the screen anew. `onEditing` is called when the edit mode begins or ends. */
export function usePlayHistoryData(rnAppId: Id, onEditing?: (editing: boolean) => void) {
  const [emptyViewLoadingStatus, setStatus] = useState<LoadingStatus>('loading');
  // Becomes true only when reading the stored data fails, and false again with the next successful
  // reading. An empty history does not set it.
  const [emptyViewIsEmpty, setIsEmpty] = useState(false);
  const [playHistoryData, setHistory] = useState<PlayHistoryRecord | null>(null);
  const [timeWalletData, setWallet] = useState<TimeWalletInfo | null>(null);
  const [appInfo, setAppInfo] = useState<AppInfo>({});
  const [editing, setEditing] = useState(false);
  const [selectedAlbums, setSelected] = useState<PlayHistoryItem[]>([]);
  const selectedAlbumIds = useMemo(() => selectedAlbums.map(albumIdOf), [selectedAlbums]);
  // The actions below are created once and would otherwise keep seeing the values of the first
  // render.
  const latest = useLatestRef({ selectedAlbumIds, onEditing, emptyViewLoadingStatus });
  // These two are refs, so a change does not render the screen. Readers have to look at `current`
  // when they need the value.
  const loadingMore = useRef(false);
  const hasLoadMore = useRef(false);
  const loadingTip = useDelayCallback(TIP_KEY);
  const later = useTimeouts();

  // The initializer runs once, so the actions keep their identity for the life of the screen, and
  // the variables in it are shared by all of them.
  const [actions] = useState(() => {
    // The record that is shown, kept beside the state so that an action can read at once what an
    // earlier step has set, without waiting for a render.
    let current: PlayHistoryRecord | null = null;
    const firstPages = newestAnswer();
    let isDeleting = false;
    let isEditing = false;
    let isRefreshDue = false;
    const currentItems = () => current?.items ?? [];
    const paging = createPaging((isLoading) => {
      loadingMore.current = isLoading;
    });

    // Makes the record current and displays it. Null entries are dropped, and entries are matched
    // by album id with those shown before, so that unchanged ones can keep their objects.
    // `replace` relies on this when it compares the arrays by identity.
    function show(record: PlayHistoryRecord | null): void {
      current = record && {
        ...record,
        items: shareStructureById(currentItems(), withoutNulls(record.items), albumIdOf),
      };
      setHistory(current);
    }

    // Puts a new first page, or nothing, in place of the whole history. If that changes the
    // entries while a further page is loading, the page no longer fits: it is dropped and
    // requested again from the new last entry, provided that there is more.
    function replace(record: PlayHistoryRecord | null): void {
      const before = current?.items;
      show(record);
      // If the entries are unchanged, a page that is loading still fits and is not dropped.
      if (current?.items !== before && paging.reset() && current?.hasMore) {
        loadMoreData();
      }
    }

    function showWallet(wallet: TimeWalletInfo | null): void {
      if (wallet) {
        setWallet((before) => shareStructure(before, wallet));
      }
    }

    // Fetches the first page. If calls overlap, only the answer to the newest is shown and stored,
    // but each caller still gets its own answer. A null answer leaves the shown history alone.
    async function syncData() {
      const isNewest = firstPages.begin();
      const answer = await fetchPlayHistoryList({ count: FIRST_PAGE, maxIdx: 0 });
      if (isNewest()) {
        if (answer) {
          replace(answer);
          // Only a failure is cleared here. During the first load the status stays with
          // loadAndSyncPlayHistoryData, which waits for the wallet too.
          setStatus((status) => (status === 'fail' ? 'idle' : status));
        }
        store(KVKey.playHistory, answer);
      }
      return answer;
    }

    async function syncTimeWalletData() {
      const answer = await fetchTimeWalletInfo();
      showWallet(answer);
      store(KVKey.timeWallet, answer);
      return answer;
    }

    /** Returns whether a stored history is shown now. */
    async function loadStored(): Promise<boolean> {
      // If one of the three readings fails, the whole call rejects and nothing of it is shown.
      const [history, wallet, info] = await Promise.all([
        LKStorage.getAnswer<PlayHistoryRecord>(KVKey.playHistory),
        LKStorage.getAnswer<TimeWalletInfo>(KVKey.timeWallet),
        BridgeManager.getAppInfo(),
      ]);
      if (history) {
        replace(history);
      }
      showWallet(wallet);
      setAppInfo((before) => shareStructure(before, info ?? {}));
      setIsEmpty(false);
      // A stored record may exist without entries, such as the {} that dropAlbums writes. It
      // counts as no stored history, so the loading state stays until the server has answered.
      return withoutNulls(history?.items).length > 0;
    }

    // Shows the stored data first and then brings it up to date from the server. With a stored
    // history the viewer never sees a failed sync. Without one, a failure of either request sets
    // the status to 'fail', and the next `refresh` repeats the whole load.
    async function loadAndSyncPlayHistoryData(): Promise<void> {
      setStatus('loading');
      let hasStored: boolean;
      try {
        hasStored = await loadStored();
      } catch (error) {
        console.log('PlayHistory reading failed', error);
        setStatus('fail');
        setIsEmpty(true);
        return;
      }
      if (hasStored) {
        setStatus('idle');
      }
      try {
        await Promise.all([syncData(), syncTimeWalletData()]);
        setStatus('idle');
      } catch (error) {
        console.log('PlayHistory sync failed', error);
        setStatus(hasStored ? 'idle' : 'fail');
      }
    }

    function refresh(): void {
      if (latest.current.emptyViewLoadingStatus === 'fail') {
        loadAndSyncPlayHistoryData();
        return;
      }
      const logError = (error: unknown) => console.log('PlayHistory sync failed', error);
      // A new first page would drop further pages that the viewer has scrolled to. It can also move the rows, and
      // the viewer would select a wrong one for deletion.
      isRefreshDue = isEditing;
      // When this is skipped during editing, updateEditingState makes up for it at the end. The
      // wallet has neither problem and is fetched regardless.
      if (!isEditing && !hasLoadMore.current) {
        syncData().catch(logError);
      }
      syncTimeWalletData().catch(logError);
    }

    // Requests up to 20 entries that follow the last one shown, using its idx as the position.
    // Without entries there is no position to continue from.
    function loadMoreData(): void {
      const last = currentItems().at(-1);
      if (!last) {
        console.log('PlayHistory loadMoreData error: no items');
        return;
      }
      // Set before the answer arrives, so that a refresh in the meantime does not replace the
      // history under the loading page.
      hasLoadMore.current = true;
      paging.next({
        fetch: () => fetchPlayHistoryList({ count: FURTHER_PAGE, maxIdx: last.idx }),
        // The page is added to the entries current at this moment, not to those at the time of the
        // request, so albums deleted in between stay deleted.
        onPage: (page) => {
          const items = withoutNulls(page?.items);
          if (items.length > 0) {
            show({ ...current, items: [...currentItems(), ...items], hasMore: page?.hasMore });
          }
        },
      });
    }

    // `isEditing` has to change first, because `refresh` reads it and would otherwise postpone
    // itself again.
    function updateEditingState(isOn: boolean): void {
      isEditing = isOn;
      setEditing(isOn);
      latest.current.onEditing?.(isOn);
      if (!isOn && isRefreshDue) {
        refresh();
      }
    }

    // Toggles an album. Albums are compared by id, since a refresh can bring new objects for them.
    // With A and B selected, B leaves [A], while C gives [A, B, C].
    function updateSelectedAlbum(item: PlayHistoryItem): void {
      setSelected((selected) => {
        const others = selected.filter((other) => albumIdOf(other) !== albumIdOf(item));
        return others.length < selected.length ? others : [...selected, item];
      });
    }

    // Removes albums that the server has already deleted from the list, the selection and the
    // storage.
    function dropAlbums(albumIds: string[]): void {
      // An answer to an earlier request would bring the deleted albums back.
      firstPages.cancel();
      const isLeft = (item: PlayHistoryItem) => !albumIds.includes(albumIdOf(item));
      const items = currentItems().filter(isLeft);
      // The viewer may have selected further albums during the deletion.
      setSelected((selected) => selected.filter(isLeft));
      if (items.length > 0) {
        show({ ...current, items });
        store(KVKey.playHistory, current);
        // The selection is read when the delay is over, not now. If the viewer has selected
        // further albums by then, the edit mode goes on.
        later(END_EDITING_DELAY, () => {
          if (latest.current.selectedAlbumIds.length === 0) {
            updateEditingState(false);
          }
        });
        return;
      }
      // Has to be read before `replace(null)` clears the record. It tells whether an empty list is
      // the true end of the history or whether the server has more entries, in which case a failed
      // sync must show as a failure.
      const hasMore = Boolean(current?.hasMore);
      replace(null);
      store(KVKey.playHistory, {});
      syncData().catch((error) => {
        console.log('PlayHistory sync failed', error);
        // A return to the screen may have loaded the history meanwhile.
        if (hasMore && !current) {
          setStatus('fail');
        }
      });
      updateEditingState(false);
    }

    // Deletes on the server first and touches the list only when the answer has succ 1. The ids
    // are taken at the start, so albums selected during the request are not affected.
    async function deleteSelectedAlbums(): Promise<void> {
      const albumIds = latest.current.selectedAlbumIds;
      if (albumIds.length === 0) {
        console.error('no selected album id');
        return;
      }
      if (isDeleting) {
        return;
      }
      isDeleting = true;
      // The loading tip waits 300 ms, so that a quick deletion does not make it flash.
      loadingTip.triggerDelayFunc(TIP_KEY, TIP_DELAY, () => BridgeManager.showTips({ type: 'loading' }));
      try {
        if ((await removeFromHistory(albumIds))?.succ === 1) {
          dropAlbums(albumIds);
        }
      } catch (error) {
        console.log('PlayHistory delete failed', error);
        BridgeManager.showTips({ type: 'info', message: '删除失败，请检测网络后重试' });
      }
      isDeleting = false;
      loadingTip.resetDelay();
      BridgeManager.hideTips();
    }

    return {
      loadAndSyncPlayHistoryData,
      refresh,
      syncData,
      syncTimeWalletData,
      loadMoreData,
      updateEditingState,
      updateSelectedAlbum,
      // Selects the entries loaded so far, not those on pages still to be fetched.
      updateSelectAll: (all: boolean) => setSelected(all ? currentItems() : []),
      deleteSelectedAlbums,
    };
  });

  // `actions` never changes, so the first load runs once for each mounted screen.
  useEffect(() => {
    actions.loadAndSyncPlayHistoryData();
  }, [actions]);
  useWhenSeen(rnAppId, actions.refresh);

  return {
    appInfo,
    playHistoryData,
    timeWalletData,
    emptyViewLoadingStatus,
    emptyViewIsEmpty,
    loadingMore,
    /** True once a further page has been requested. */
    hasLoadMore,
    editing,
    selectedAlbums,
    selectedAlbumIds,
    ...actions,
  };
}

export type PlayHistoryData = ReturnType<typeof usePlayHistoryData>;
