import { useCallback, useState } from 'react';
import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import { keepIfSame } from 'src/Core/utils/records';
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
  /** Shows the stored copy, then asks the server. The hook starts no load by itself. */
  fetchData: () => Promise<void>;
  mainLoadingStatus: LoadingStatus;
}

/** The catalogue as the screen `from` gets it. Each screen keeps its own stored copy, under `storageKey`. */
export function useCategoryData(from: string, storageKey = from): CategoryData {
  const [synckey, setSynckey] = useState(0);
  const [categoryList, setList] = useState<CategoryListSection[]>([]);
  const [lastLoad, setLastLoad] = useState<LoadingStatus>('loading');

  const fetchData = useCallback(async () => {
    const show = (list: CategoryListSection[]) => setList((held) => keepIfSame(held, list));
    setLastLoad('loading');
    const stored = await loadLocalCategoryList(storageKey).catch(() => null);
    if (stored) show(withoutNulls(stored));
    try {
      const answer = await fetchCategoryList(from);
      if (answer?.synckey) setSynckey(answer.synckey);
      if (answer) {
        // An empty catalogue counts too: it replaces the list and the stored copy.
        const list = withoutNulls(answer.categoryList);
        show(list);
        saveLocalCategoryList(list, storageKey);
      }
      setLastLoad('idle');
    } catch (error) {
      console.log('[CategoryList] fetchCategoryList fail:', error);
      setLastLoad('fail');
    }
  }, [from, storageKey]);

  return { synckey, categoryList, fetchData, mainLoadingStatus: categoryList.length > 0 ? 'idle' : lastLoad };
}
