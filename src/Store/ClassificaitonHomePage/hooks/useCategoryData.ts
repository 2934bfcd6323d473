import { useState } from 'react';
import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import { useCachedData } from 'src/Core/hooks/useCachedData';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import {
  type CategoryListSection,
  fetchCategoryList,
  loadLocalCategoryList,
  saveLocalCategoryList,
} from '../api';

export interface CategoryData {
  synckey: number;
  categoryList: CategoryListSection[];
  /** Requests the catalogue again. */
  fetchData: () => Promise<void>;
  mainLoadingStatus: LoadingStatus;
}

/** The catalogue for the screen `from`. Each screen stores its own copy under `storageKey`. */
export function useCategoryData(from: string, storageKey = from): CategoryData {
  const [synckey, setSynckey] = useState(0);
  const { data, status, load } = useCachedData<CategoryListSection[]>(
    () => ({
      read: () => loadLocalCategoryList(storageKey).catch(() => null),
      async fetch() {
        const answer = await fetchCategoryList(from);
        if (answer?.synckey) {
          setSynckey(answer.synckey);
        }
        // An empty catalogue is a valid answer, which also replaces the stored one.
        return answer && withoutNulls(answer.categoryList);
      },
      save: (list) => saveLocalCategoryList(list, storageKey),
      onError: (error) => console.log('[CategoryList] fetchCategoryList fail:', error),
    }),
    [from, storageKey],
  );
  return { synckey, categoryList: withoutNulls(data), fetchData: load, mainLoadingStatus: status };
}
