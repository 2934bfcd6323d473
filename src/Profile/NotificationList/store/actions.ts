/*
 * Moves notifications between the server, the cache and the list's state. `reloadAndSync` shows
 * the cached pages first, then `syncMainData` fetches changes, stores them and shows the cache
 * again. `loadMoreData` reads older pages from the cache only. Loaded lists pass through
 * `without`, so notifications deleted meanwhile don't come back.
 */
import type { ThunkAction } from '@reduxjs/toolkit';
import { watchAccount } from 'src/Common/hostCall';
import type { Paging } from 'src/Core/utils/paging';
import { showError } from 'src/Core/utils/showError';
import Api from '../api';
import type { ListData, NotifyMsg } from '../domain/model';
import { logError, logInfo } from '../log';
import {
  applyChanges,
  loadPagesBelow,
  loadSyncInfo,
  removeNotification,
  saveAckNotifyId,
  withUnstoredChanges,
} from './cache';
import {
  appendListData,
  NO_ITEMS,
  type NotificationAction,
  type NotificationState,
  replaceListData,
  setMainLoadingStatus,
} from './reducer';

export { saveReadHistory } from './cache';

/** Data of a list that does not belong to its rendered state. */
export interface ListMemory {
  paging: Paging;
  /** Ids deleted from this list. A load that started before the deletion still contains them. */
  deleted: Set<number>;
}

type Thunk<Result = Promise<void>> = ThunkAction<Result, NotificationState, ListMemory, NotificationAction>;

/**
 * Keeps `hasMore` even if no item is left, since older pages may still follow.
 */
const without = (deleted: ReadonlySet<number>, { items, hasMore }: ListData): ListData => ({
  items: items.filter(({ notifId }) => !deleted.has(notifId)),
  hasMore,
});

/**
 * Paging starts over because the next page depends on the oldest item of the new list.
 */
const replaceList =
  (data: ListData): Thunk<void> =>
  (dispatch, _getState, { paging, deleted }) => {
    paging.reset();
    dispatch(replaceListData(without(deleted, data), 'idle'));
  };

/**
 * Loads the list from the cache. If the cache is empty, the status stays "loading" until the sync has ended.
 */
export const reloadMainData = (): Thunk => async (dispatch, getState) => {
  const { data, mainLoadingStatus } = getState();
  // The rejection also keeps `reloadAndSync` from starting a second sync.
  if (mainLoadingStatus === 'loading') {
    throw new Error('loading');
  }
  if (data.items.length === 0) {
    dispatch(setMainLoadingStatus('loading'));
  }
  try {
    const cached = await loadPagesBelow();
    if (cached.items.length > 0) {
      dispatch(replaceList(cached));
    }
  } catch (error) {
    // Rethrown after the state is set, so that no sync follows a cache that can't be read.
    dispatch(replaceListData(NO_ITEMS, 'fail'));
    throw error;
  }
};

export const syncMainData = (): Thunk => async (dispatch, getState) => {
  // Taken before the first `await`, so that an account change during any later step is noticed.
  const isSameAccount = watchAccount();
  try {
    const { synckey } = await loadSyncInfo();
    const changes = await Api.fetchNotificationList(synckey);
    let isStored: boolean;
    try {
      isStored = await applyChanges(changes, synckey);
    } catch (error) {
      // After an account change, these changes must not be shown. The outer `catch` then ends the
      // loading without a message.
      if (!isSameAccount()) {
        throw error;
      }
      logInfo('[actions] changes not stored', error);
      // The cache could not be written, so the changes are combined with the list in memory and
      // still shown.
      dispatch(replaceList(await withUnstoredChanges(getState().data, changes)));
      return;
    }
    // Nothing was stored, so the sync starts again and reads the current `synckey` anew.
    if (!isStored) {
      await dispatch(syncMainData());
    } else if (changes.synckey === synckey) {
      // An unchanged `synckey` means no news: the shown list stays, and an empty one stops
      // loading.
      dispatch(setMainLoadingStatus('idle'));
    } else {
      dispatch(replaceList(await loadPagesBelow()));
    }
  } catch (error) {
    logInfo('[actions] syncMainData failed', error);
    if (isSameAccount()) {
      showError('拉取通知失败');
    }
    // A list that already shows items keeps its status; only a pending first load turns into a
    // failure.
    if (getState().mainLoadingStatus === 'loading') {
      dispatch(setMainLoadingStatus('fail'));
    }
  }
};

/** For the first load, retries and refreshes: loads from the cache, then from the server. */
export const reloadAndSync = (): Thunk => (dispatch) =>
  dispatch(reloadMainData()).then(
    () => dispatch(syncMainData()),
    (error) => logInfo('[actions] reloadMainData failed', error),
  );

export const loadMoreData =
  (): Thunk =>
  (dispatch, getState, { paging, deleted }) =>
    paging.next({
      fetch: async () => {
        // With 41 as the oldest shown id, this loads pages below 41. An empty list must not call
        // `loadPagesBelow` without a bound, which would load the newest pages.
        const oldest = getState().data.items.at(-1);
        return oldest ? loadPagesBelow(oldest.notifId) : NO_ITEMS;
      },
      onPage: (older) => dispatch(appendListData(without(deleted, older), 'idle')),
      onError: (error) => logInfo('[actions] loadMoreData failed', error),
    });

export const deleteNotifyById =
  (notifId: number): Thunk =>
  async (dispatch, getState, { deleted }) => {
    // Recorded before any `await`, so that a load finishing later leaves the item out.
    deleted.add(notifId);
    // Unlike `replaceList`, this doesn't reset paging, because the list keeps its position.
    dispatch(replaceListData(without(deleted, getState().data), 'idle'));
    try {
      // Has its own `catch`, so that a cache failure doesn't stop the deletion on the server.
      await removeNotification(notifId).catch((error) => logInfo('[actions] deletion not stored', error));
      await Api.deleteNotification(notifId);
    } catch (error) {
      logInfo('[actions] deleteNotifyById failed', notifId, error);
    }
  };

/** Reports the shown notifications to the server as read, except those that have been reported before. */
export async function sendReadAck(items: readonly NotifyMsg[]): Promise<void> {
  const { ackNotifyId } = await loadSyncInfo();
  // With `ackNotifyId` 30 and the ids 33, 31, 30 and 28, '33,31' is sent and 33 is saved.
  const ids = items.map(({ notifId }) => notifId).filter((id) => id > ackNotifyId);
  if (ids.length === 0) {
    return;
  }
  try {
    await Api.readNotificationList(ids.join(','));
    // The first id is the largest, as the items are newest first. It is saved only after the
    // request succeeded, so a failed report is repeated by a later call.
    await saveAckNotifyId(ids[0]);
  } catch (error) {
    logError('[actions] sendReadAck failed. ids:', ids.join(','), error);
  }
}
