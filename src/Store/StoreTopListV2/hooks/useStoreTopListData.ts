import { useMemo, useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import type { Id } from 'src/Common/hostRecords';
import type { CardItem } from 'src/Core/Components/MultiColumnsCardList/records';
import { forget, latestRequest } from 'src/Core/utils/async';
import { createPaging } from 'src/Core/utils/paging';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import * as api from '../api/api';

export type HeldList = api.StoreTopListV2Response & { items: CardItem[] };

interface State {
  isLoading: boolean;
  hasFailed: boolean;
  hasMore: boolean;
  /** Only an answer with items is held. */
  storeTopList?: HeldList;
}

/** An answer's items; their albums go to the host's entity store. */
function takeItems(answer: api.StoreTopListV2Response | null): CardItem[] {
  const items = withoutNulls(answer?.items);
  const albums = items.flatMap(({ albumInfo }) => (albumInfo ? [{ albumInfo }] : []));
  if (albums.length > 0) {
    forget(BridgeManager.saveModels('albumInfo', albums), '[StoreTopListV2] saveModels');
  }
  return items;
}

function createLoader(id: Id, rnAppId: Id, change: (fields: Partial<State>) => void) {
  const log = (what: string) => (error?: unknown) => {
    console.log(`[StoreTopListV2] ${what}`, { id, rnAppId }, error);
    return null;
  };
  const paging = createPaging();
  const firstPageRequests = latestRequest();
  let held: HeldList | undefined;
  let sessionId = '';

  function replace(answer: api.StoreTopListV2Response): void {
    const items = takeItems(answer);
    if (items.length > 0) {
      paging.reset();
      held = { ...answer, items };
      change({ storeTopList: held, isLoading: false });
    }
  }

  async function loadFirstPage(): Promise<void> {
    const isLatest = firstPageRequests.begin();
    const answer = (await api.syncStoreTopList(id)) ?? {};
    // An overtaken retry is still better than the failure view.
    if (isLatest() || !held) {
      api.saveStoreTopList(id, answer);
      sessionId = answer.sessionId || sessionId;
      replace(answer);
      change({ hasMore: Boolean(answer.hasMore) });
    }
  }

  return {
    async loadStoreTopList(): Promise<void> {
      const stored = await api.loadLocalStoreTopList(id).catch(log('reading the stored list failed'));
      if (stored) {
        replace(stored);
      }
      try {
        await loadFirstPage();
        change({ isLoading: false });
      } catch (error) {
        log('the first page failed')(error);
        change({ isLoading: false, hasFailed: true });
      }
    },

    syncStoreTopList: () => loadFirstPage().catch(log('the retry failed')),

    fetchLoadMoreStoreTopList: () =>
      paging.next({
        ask() {
          if (!sessionId) {
            log('paging without a session')();
          }
          return api.fetchLoadMoreTopList(id, sessionId, held?.items.length ?? 0);
        },
        take(page) {
          const items = takeItems(page);
          if (held && items.length > 0) {
            held = { ...held, items: [...held.items, ...items] };
          }
          change({ storeTopList: held, hasMore: Boolean(page?.hasMore) });
        },
        fail: log('a further page failed'),
      }),
  };
}

/** One list of cards, shown from the cache first. A component keeps the `id` it was mounted with. */
export function useStoreTopListData(id: Id, rnAppId: Id) {
  const [{ isLoading, hasFailed, hasMore, storeTopList }, setState] = useState<State>({
    isLoading: true,
    hasFailed: false,
    hasMore: false,
  });
  const [loader] = useState(() =>
    createLoader(id, rnAppId, (fields) => setState((state) => ({ ...state, ...fields }))),
  );
  const tabObjects = withoutNulls(storeTopList?.recommendTags);
  const tabTexts = useMemo(() => tabObjects.map(({ tagName }) => tagName ?? ''), [tabObjects]);
  const emptyViewStatus: LoadingStatus = hasFailed ? 'fail' : isLoading ? 'loading' : 'idle';
  return { ...loader, emptyViewStatus, hasMore, storeTopList, tabObjects, tabTexts };
}

export type StoreTopListData = ReturnType<typeof useStoreTopListData>;
