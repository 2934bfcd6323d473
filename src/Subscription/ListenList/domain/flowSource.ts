// Holds the update flow: reads it from the storage, syncs and pages it, and has the host fill in its entities.

import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import LKStorage from 'src/Common/LKStorage';
import { selectRecord } from 'src/Core/Network/selectRecord';
import { afterRender, latestRequest, logFailure } from 'src/Core/utils/async';
import { createPaging } from 'src/Core/utils/paging';
import { shareStructureById } from 'src/Core/utils/structuralSharing';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import { type FlowItem, fetchUpdateFlow, storageKeys, type UpdateFlow, updateFlowTemplate } from '../api';
import { albumIdOf, appendPage, withFlowFields } from './domainHelper';
import { markRedDots } from './redDots';

const WIDE_WINDOW = 560;
const LARGE_PAGE = 30;
const SMALL_PAGE = 16;

interface Owner {
  vid: Id;
  rnAppId: Id;
  width(): number;
  /** The album at which a request is aimed; may be empty. */
  targetAlbumId(): string;
  /** The held record with the host's entities in it, not filtered. Unchanged items keep their identity. */
  onSelected(record: UpdateFlow): void;
  /** A sync that was no load more has ended. `isLost`: it failed, and no record is held. */
  onRefreshEnd(isLost: boolean): void;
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
    // The cards read their red dots from the storage when they mount.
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
    owner.onRefreshEnd(hasFailed && !record);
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
    /** The latest request was for a further page. */
    hasTriggerLoadMore,
    /** The sync under way, unless it is a load more. */
    running: () => refresh,

    /** A record from the server is never replaced by the stored one. */
    async showStored(stored: UpdateFlow | null): Promise<void> {
      if (stored && !record) {
        record = stored;
        await selectUpdateFlowData(stored);
        await afterRender();
      }
    },

    /** Resolves to the held record, or to nothing when the request failed or was dropped. Never rejects. */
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
