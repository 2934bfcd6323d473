/*
 * Loads one topic from local storage and from the server and gives the page whichever valid result
 * is newest. `createLoader` holds the state outside React, and the hook subscribes to it and
 * starts the loading in an effect. Both sources pass through `selectSingleTopicData`, which turns
 * ids into full records before anything is shown. The session id of the shown topic is stored and
 * sent with the next request.
 */
import { useEffect, useMemo, useSyncExternalStore } from 'react';
import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import type { Id } from 'src/Common/hostRecords';
import { createListeners } from 'src/Common/listeners';
import { normalize } from 'src/Common/NativeModelManager/normalize';
import { useMountEvent } from 'src/Common/screens';
import { ModuleName } from 'src/Core/Constant';
import { selectRecord } from 'src/Core/Network/selectRecord';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import api, { singleTopicTemplate } from '../api/api';
import type { SingleTopic, StoredTopic } from './records';

interface State {
  singleTopicData?: SingleTopic;
  /** True until the stored topic and the server's have both been loaded. */
  isLoading: boolean;
  hasFailed: boolean;
}

/** Replaces the ids in the record by entities from the host's store. */
async function selectTopic(record: StoredTopic, rnAppId: Id): Promise<SingleTopic | undefined> {
  const { userInfo } = record;
  // A numeric user id is turned into a string in a copy, so the caller's record stays unchanged.
  const origin = typeof userInfo === 'number' ? { ...record, userInfo: String(userInfo) } : record;
  const topic = await selectRecord<SingleTopic, StoredTopic>(origin, singleTopicTemplate, rnAppId);
  if (!topic) {
    console.log('selectSingleTopicData error');
    return undefined;
  }
  // Keeps only albums for which both the info and the extra info were found.
  const albumList = withoutNulls(topic.albumList).filter((album) => album.albumInfo && album.albumInfoExtra);
  return { ...topic, albumList };
}

function createLoader(vid: Id, rnAppId: Id, topicId: string) {
  const { subscribe, notify } = createListeners();
  let state: State = { isLoading: true, hasFailed: false };
  let selectionCount = 0;
  let shownSelection = 0;

  function change(fields: Partial<State>): void {
    // Builds a new object each time, because `useSyncExternalStore` compares snapshots by identity
    // and would miss a change made in place.
    state = { ...state, ...fields };
    notify();
  }

  async function selectSingleTopicData(record: StoredTopic): Promise<void> {
    // Numbers are given at the start, before the wait. If the stored topic takes 1 and the
    // server's takes 2 but finishes first, `shownSelection` is 2 and the late 1 is discarded.
    const selection = ++selectionCount;
    const topic = await selectTopic(record, rnAppId);
    // The stored topic must not replace the server's, even if it is ready later.
    if (topic && selection > shownSelection) {
      shownSelection = selection;
      api.setSessionIdToKV(vid, topic.sessionId);
      change({ singleTopicData: topic });
    }
  }

  async function syncSingleTopicData(): Promise<void> {
    try {
      // A failed read of the session id counts as having none, so it does not stop the request.
      const sessionId = await api.getSessionIdFormKv(vid).catch(() => null);
      const answer = await api.fetchSingleTopic(topicId, sessionId);
      if (answer?.topicInfo) {
        const record = normalize<StoredTopic>(answer, singleTopicTemplate).result;
        api.saveSingleTopic(vid, topicId, record);
        await selectSingleTopicData(record);
      }
    } catch (error) {
      console.log('syncSingleTopicData error', error);
      change({ hasFailed: true });
    }
  }

  async function loadAndSyncData(): Promise<void> {
    // `singleTopicData` is left alone, so a reload keeps the current topic on screen.
    change({ isLoading: true, hasFailed: false });
    const stored = await api.loadSingleTopic(vid, topicId).catch(() => undefined);
    // The order in the array matters: the stored topic must take its selection number before the
    // server's. Without a stored topic only the request runs.
    await Promise.all([stored && selectSingleTopicData(stored), syncSingleTopicData()]);
    change({ isLoading: false });
  }

  return { subscribe, getState: () => state, loadAndSyncData };
}

/** Loads a topic: first the stored one, then the server's. */
export function useSingleTopicData(vid: Id, rnAppId: Id, topicId: string) {
  // A new user, app or topic id creates a fresh loader, which starts without data. The effect
  // below then runs again, since `loadAndSyncData` is new as well.
  const { subscribe, getState, loadAndSyncData } = useMemo(
    () => createLoader(vid, rnAppId, topicId),
    [vid, rnAppId, topicId],
  );
  // An external store renders synchronously, so the stored topic is visible before the response is processed.
  const { singleTopicData, isLoading, hasFailed } = useSyncExternalStore(subscribe, getState);
  useEffect(() => {
    loadAndSyncData();
  }, [loadAndSyncData]);
  useMountEvent(rnAppId, ModuleName.storeTopicList);

  // A stored topic ends the loading view at once. After a failed request the status is 'fail' even
  // if a stored topic is available.
  const emptyViewStatus: LoadingStatus =
    isLoading && !singleTopicData ? 'loading' : hasFailed ? 'fail' : 'idle';
  return { emptyViewStatus, singleTopicData, loadAndSyncData };
}
