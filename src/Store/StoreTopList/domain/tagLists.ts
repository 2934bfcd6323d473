// The lists of the tag pager, one for each tag. A new answer in the screen's store creates new lists, so that
// late responses for the old ones have no effect.

import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import { createListeners } from 'src/Common/listeners';
import type { recommendItem } from 'src/Core/RecommendListSections/records';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import { PAGE_SIZE, topListApi } from '../api/api';
import { ListType, type StoreTopListResponse } from './records';

export interface TagEntry {
  /** Undefined until the first page has loaded. */
  data?: { albumList: recommendItem[]; hasMore: boolean; synckey?: number };
  loadMoreStatus: LoadingStatus;
}

const FIRST_PAGE_SIZE = 30;

function readPage({ itemList, synckey }: StoreTopListResponse) {
  const [list] = withoutNulls(itemList);
  return { albumList: withoutNulls(list?.albumList), hasMore: list?.hasMore ?? true, synckey };
}

export function createTagLists(answer: StoreTopListResponse, expand: number) {
  const { subscribe, notify } = createListeners();
  let entries = new Map<string, TagEntry>([
    [answer.categoryId ?? '', { data: readPage(answer), loadMoreStatus: 'idle' }],
  ]);
  /** Tags whose list has reached its end while a request was running. */
  const missedEnds = new Set<string>();

  function change(id: string, loadMoreStatus: LoadingStatus, data = entries.get(id)?.data): void {
    entries = new Map(entries).set(id, { data, loadMoreStatus });
    notify();
  }

  async function loadFirstPage(id: string): Promise<void> {
    const { data, loadMoreStatus = 'idle' } = entries.get(id) ?? {};
    if (loadMoreStatus === 'loading') {
      return;
    }
    missedEnds.delete(id);
    change(id, 'loading');
    try {
      const page = await topListApi.syncMainData({
        id,
        count: FIRST_PAGE_SIZE,
        maxIdx: 0,
        synckey: 0,
        needPeer: 1,
      });
      if (page?.listType === ListType.tags) {
        change(id, 'idle', readPage(page));
        return;
      }
      console.log('fetchNewCategory then error', page);
    } catch (error) {
      console.log('fetchNewCategory error', error);
    }
    change(id, data ? loadMoreStatus : 'fail');
    // The rows have not changed, so the list does not report its end a second time.
    if (missedEnds.has(id)) {
      await loadMore(id);
    }
  }

  async function loadMore(id: string): Promise<void> {
    const { data, loadMoreStatus } = entries.get(id) ?? {};
    if (!data?.hasMore) {
      return;
    }
    if (loadMoreStatus === 'loading') {
      missedEnds.add(id);
      return;
    }
    change(id, 'loading');
    try {
      const page = readPage(
        (await topListApi.fetchLoadMore({
          id,
          maxIdx: data.albumList.length,
          count: PAGE_SIZE,
          synckey: data.synckey ?? 0,
          needPeer: 0,
          expand,
          version: 2,
        })) ?? {},
      );
      change(id, 'idle', {
        albumList: [...data.albumList, ...page.albumList],
        hasMore: page.hasMore,
        synckey: page.synckey ?? data.synckey,
      });
    } catch (error) {
      console.log('StoreList3 loadMore', error);
      change(id, 'fail');
    }
  }

  return {
    loadFirstPage,
    loadMore,
    getEntries: () => entries,
    subscribe,
  };
}

export type TagLists = ReturnType<typeof createTagLists>;
