// The albums of the classify page. After a new selection the old rows stay on screen until its first page
// arrives. `rowsKey` is the selection of these rows, and only its further pages may be appended.

import LKStorage from 'src/Common/LKStorage';
import { createListeners } from 'src/Common/listeners';
import type { recommendItem } from 'src/Core/RecommendListSections/records';
import { latestRequest } from 'src/Core/utils/async';
import { createPaging } from 'src/Core/utils/paging';
import { showError } from 'src/Core/utils/showError';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import { PAGE_SIZE, topListApi } from '../api/api';
import { ListType, type LoadMoreStatus, type RecommendTag, type StoreTopListResponse } from './records';
import { type FilterRow, filterRowsOf, keyOf, type Selection } from './selection';

interface ClassifyState {
  albums: recommendItem[];
  tags: RecommendTag[];
  filterRows: FilterRow[];
  loadMoreStatus: LoadMoreStatus;
  /** True while a first page is loading. */
  isOutstanding: boolean;
}

async function request(selection: Selection, maxIdx: number): Promise<StoreTopListResponse> {
  const key = keyOf(selection);
  const synckey = (await LKStorage.getObject<number>(key).catch(() => null)) ?? 0;
  const answer = await topListApi.syncTopListNetwork3Data({
    ...selection,
    count: PAGE_SIZE,
    version: 3,
    maxIdx,
    synckey,
  });
  if (!answer) {
    throw new Error('no answer');
  }
  LKStorage.setObject(key, answer.synckey ?? 0);
  return answer;
}

function firstPage(answer: StoreTopListResponse, currentTags: RecommendTag[]): ClassifyState {
  const tags = withoutNulls(answer.recommendTags);
  return {
    albums: withoutNulls(answer.albumList),
    tags: tags.length > 0 ? tags : currentTags,
    filterRows: filterRowsOf(answer),
    loadMoreStatus: 'idle',
    isOutstanding: false,
  };
}

/** `answer` is the screen's own answer, with the albums of the whole category. */
export function createClassifyList(categoryId: string, answer: StoreTopListResponse) {
  const { subscribe, notify } = createListeners();
  const firstPageRequests = latestRequest();
  const paging = createPaging();
  let state = firstPage(answer, []);
  let selection: Selection = { id: categoryId, filter: 0, sort: 0 };
  let rowsKey = keyOf(selection);
  /** True if the list has reached its end while a first page was loading. */
  let hasMissedEnd = false;

  const areRowsStale = () => rowsKey !== keyOf(selection);

  function change(fields: Partial<ClassifyState>): void {
    state = { ...state, ...fields };
    notify();
  }

  async function loadFirstPage(): Promise<void> {
    const isLatest = firstPageRequests.begin();
    const requestedSelection = selection;
    if (!state.isOutstanding) {
      hasMissedEnd = state.loadMoreStatus !== 'idle';
    }
    paging.reset();
    change({ loadMoreStatus: 'idle', isOutstanding: true });
    const page = await request(requestedSelection, 0).catch((error) =>
      console.log('[ClassifyDetailPage] first page', error),
    );
    if (!isLatest()) {
      return;
    }
    if (page?.listType === ListType.classify) {
      rowsKey = keyOf(requestedSelection);
      change(firstPage(page, state.tags));
      return;
    }
    if (!page) {
      showError('获取分类失败');
    }
    change({ isOutstanding: false, loadMoreStatus: hasMissedEnd || areRowsStale() ? 'fail' : 'idle' });
  }

  async function loadMore(): Promise<void> {
    if (state.isOutstanding) {
      hasMissedEnd = true;
    } else if (areRowsStale()) {
      await loadFirstPage();
    } else if (state.albums.length > 0) {
      await paging.next({
        fetch() {
          change({ loadMoreStatus: 'loading' });
          return request(selection, state.albums.length);
        },
        onPage: ({ listType, albumList, hasMore }) =>
          change(
            listType === ListType.classify
              ? {
                  albums: [...state.albums, ...withoutNulls(albumList)],
                  loadMoreStatus: hasMore ? 'idle' : 'noMore',
                }
              : { loadMoreStatus: 'fail' },
          ),
        onError: () => change({ loadMoreStatus: 'fail' }),
      });
    }
  }

  /** Loads the new selection. The same selection is loaded again only if its first page has failed. */
  async function select(choice: Partial<Selection>): Promise<void> {
    const before = keyOf(selection);
    selection = { ...selection, ...choice };
    if (keyOf(selection) !== before || (areRowsStale() && !state.isOutstanding)) {
      await loadFirstPage();
    }
  }

  return {
    loadFirstPage,
    loadMore,
    select,
    /** Ignores the response to a running request. Call this when the page closes. */
    stop: firstPageRequests.cancel,
    getState: () => state,
    subscribe,
  };
}
