/*
 * Supplies a list of cards from local storage and from the server, and appends further pages to
 * it. The reading, fetching, saving and paging steps are handed to `useCachedData`, which runs
 * them and reports the status. Stored, fetched and appended answers all pass through
 * `prepareAnswer`, so the items never contain nulls.
 */
import { useMemo } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import type { CardItem } from 'src/Core/Components/MultiColumnsCardList/records';
import { useCachedData } from 'src/Core/hooks/useCachedData';
import { logFailure } from 'src/Core/utils/async';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import * as api from '../api/api';

/**
 * Unlike in the raw answer, `items` is always present here.
 */
export type CardList = api.StoreTopListV2Response & { items: CardItem[] };

/** Removes null items from the answer, and saves its albums in the host's entity store. */
function prepareAnswer<Answer extends api.StoreTopListV2Response>(answer: Answer): Answer & CardList {
  const items = withoutNulls(answer.items);
  const albums = items.flatMap(({ albumInfo }) => (albumInfo ? [{ albumInfo }] : []));
  if (albums.length > 0) {
    // Not awaited: the cards are returned at once, and a failed save is only logged.
    logFailure(BridgeManager.saveModels('albumInfo', albums), '[StoreTopListV2] saveModels');
  }
  return { ...answer, items };
}

/** Loads a list of cards. */
export function useStoreTopListData(id: Id, rnAppId: Id) {
  const { data, status, hasMore, load, loadMore } = useCachedData<
    CardList,
    api.StoreTopListV2Response
  >(() => {
    const log = (what: string, error?: unknown) =>
      console.log(`[StoreTopListV2] ${what}`, { id, rnAppId }, error);
    return {
      // A failed read is logged and then treated like an empty store, so it gives null.
      async read() {
        const stored = await api.loadLocalStoreTopList(id).catch((error) => log('read failed', error));
        return stored ? prepareAnswer(stored) : null;
      },
      // A null answer becomes a list without items, which `isUsable` rejects.
      fetch: async () => prepareAnswer((await api.syncStoreTopList(id)) ?? {}),
      save: (answer) => api.saveStoreTopList(id, answer),
      isUsable: ({ items }) => items.length > 0,
      onError: (error, step) => log(`${step} failed`, error),
      nextPage: {
        // A stored `sessionId` is from an earlier visit, so further pages wait for the server's first one.
        exists: (list, isStored) => list.hasMore && !isStored,
        // A missing session is logged, but the request is still sent. The number of items held so
        // far goes with it.
        fetch({ sessionId = '', items }) {
          if (!sessionId) {
            log('paging without a session');
          }
          return api.fetchLoadMoreTopList(id, sessionId, items.length);
        },
        // Only the items and `hasMore` change. The title, tags and session stay those of the list
        // already held.
        append: (list, page) => ({
          ...list,
          items: [...list.items, ...prepareAnswer(page).items],
          hasMore: page.hasMore,
        }),
      },
    };
  }, [id, rnAppId]);
  const tabObjects = withoutNulls(data?.recommendTags);
  // A tag without a name becomes an empty text instead of being dropped, so indexes match those of
  // `tabObjects`.
  const tabTexts = useMemo(() => tabObjects.map(({ tagName }) => tagName ?? ''), [tabObjects]);
  return {
    emptyViewStatus: status,
    hasMore,
    storeTopList: data,
    tabObjects,
    tabTexts,
    syncStoreTopList: load,
    fetchLoadMoreStoreTopList: loadMore,
  };
}

export type StoreTopListData = ReturnType<typeof useStoreTopListData>;
