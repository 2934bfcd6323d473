// Loads the list of updates ("flow"): the stored copy, then the server's answer, then further pages. The host
// adds the current entities.

import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import LKStorage from 'src/Common/LKStorage';
import { selectRecord } from 'src/Core/Network/selectRecord';
import { afterRender, latestRequest, logFailure } from 'src/Core/utils/async';
import { createPaging } from 'src/Core/utils/paging';
import { shareStructureById } from 'src/Core/utils/structuralSharing';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import { type FlowItem, fetchUpdateFlow, storageKeys, type UpdateFlow, updateFlowTemplate } from '../api';
import { albumIdOf, appendPage, checkDataEmpty, isComplete, withFlowFields } from './domainHelper';
import { markRedDots } from './redDots';

/** Points. */
const WIDE_WINDOW = 560;
/** Number of albums in a page. */
const LARGE_PAGE = 30;
const SMALL_PAGE = 16;

interface Owner {
  vid: Id;
  rnAppId: Id;
  width(): number;
  /** The album to send with a request. May be empty. */
  targetAlbumId(): string;
  /** Called with the list and the host's entities in it. Unchanged items are the same objects as before. */
  onSelected(record: UpdateFlow): void;
  /** Called after each refresh. `hasNothing`: it has failed, and there is no stored list to show either. */
  onRefreshEnd(hasNothing: boolean): void;
}

function saveEntities(items: FlowItem[]): void {
  for (const name of ['albumInfo', 'trackInfo'] as const) {
    const models = items.filter((item) => item[name]).map((item) => ({ [name]: item[name] }));
    if (models.length > 0) {
      logFailure(BridgeManager.saveModels(name, models), '[ListenList] saveModels failed');
    }
  }
}

export function createFlowSource(owner: Owner) {
  let record: UpdateFlow | undefined;
  let selectedItems: FlowItem[] = [];
  let refresh: Promise<UpdateFlow | undefined> | undefined;
  const loadingMore = { current: false };
  const hasTriggerLoadMore = { current: false };
  const paging = createPaging((isLoading) => {
    loadingMore.current = isLoading;
  });
  const selections = latestRequest();

  async function selectUpdateFlowData(record: UpdateFlow): Promise<void> {
    const isLatest = selections.begin();
    const answer = await selectRecord(record, updateFlowTemplate, owner.rnAppId);
    if (!answer) {
      return;
    }
    // Saved first, because the cards read their red dots from the storage when they mount.
    await markRedDots(owner.vid, withoutNulls(record.updateAlbumList)).catch((error) =>
      console.log('[ListenList] red dots not saved', error),
    );
    if (isLatest()) {
      const items = (answer.updateAlbumList ?? []).map((item, index) =>
        withFlowFields(item, record.updateAlbumList?.[index]),
      );
      selectedItems = shareStructureById(selectedItems, items, albumIdOf);
      owner.onSelected({ ...answer, updateAlbumList: selectedItems });
    }
  }

  async function showAndStore(): Promise<void> {
    if (record) {
      logFailure(LKStorage.setObject(storageKeys(owner.vid).flow, record), '[ListenList] saving failed');
      await selectUpdateFlowData(record);
    }
  }

  async function request(initiative: boolean, loadMore: boolean): Promise<UpdateFlow | null> {
    hasTriggerLoadMore.current = loadMore;
    const answer = await fetchUpdateFlow({
      albumId: owner.targetAlbumId(),
      sessionId: record?.sessionId ?? '',
      count: loadMore || owner.width() >= WIDE_WINDOW ? LARGE_PAGE : SMALL_PAGE,
      initiative: Number(initiative),
      loadmore: Number(loadMore),
    });
    if (answer) {
      saveEntities(withoutNulls(answer.updateAlbumList));
    } else {
      console.log('[ListenList] empty answer');
    }
    return answer;
  }

  async function replace(initiative: boolean): Promise<UpdateFlow | undefined> {
    let hasFailed = false;
    let wasAtEnd = false;
    try {
      const answer = await request(initiative, false);
      if (answer) {
        wasAtEnd = paging.reset();
        record = answer;
      }
      await showAndStore();
    } catch (error) {
      console.log('[ListenList] sync failed', error);
      hasFailed = true;
    }
    refresh = undefined;
    // The host may have lost the albums of a stored list.
    const isShown = record && (checkDataEmpty(record) || selectedItems.some(isComplete));
    owner.onRefreshEnd(hasFailed && !isShown);
    if (wasAtEnd && record?.hasMore) {
      append(false);
    }
    return hasFailed ? undefined : record;
  }

  async function append(initiative: boolean): Promise<UpdateFlow | undefined> {
    if (!record) {
      console.error('[ListenList] load more without a record');
      return undefined;
    }
    let merged: UpdateFlow | undefined;
    await paging.next({
      fetch: () => request(initiative, true),
      onPage: (page) => {
        record = record && page ? appendPage(record, page) : record;
        merged = record;
        showAndStore();
      },
    });
    return merged;
  }

  return {
    loadingMore,
    /** Whether the latest request was for a further page. */
    hasTriggerLoadMore,
    /** The current refresh, if there is one. */
    running: () => refresh,

    /** Shows the stored list, unless the server has already answered. */
    async showStored(stored: UpdateFlow | null): Promise<void> {
      if (stored && !record) {
        record = stored;
        await selectUpdateFlowData(stored);
        await afterRender();
      }
    },

    /** Resolves with the new list, or with undefined if the request failed or was not sent. Never rejects. */
    async sync(initiative: boolean, loadMore: boolean): Promise<UpdateFlow | undefined> {
      if (loadMore) {
        return append(initiative);
      }
      if (refresh) {
        return undefined;
      }
      refresh = replace(initiative);
      return refresh;
    },
  };
}
