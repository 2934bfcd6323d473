/*
 * Reads, requests and stores the answer for one category. Reading and saving build the same key,
 * so a later start finds what the last save wrote.
 */
import BridgeManager from 'src/Common/BridgeManager';
import LKStorage from 'src/Common/LKStorage';
import { keepSynckeyIfSound } from 'src/Core/Network/keepSynckeyIfSound';
import { readStored } from 'src/Core/Recommend/api/storedPages';
import type { CategoryDetailData, CategoryId } from '../domain/networkModel';

function storageKey(categoryId: CategoryId): string {
  // Without an id, different calls would share the key "store/categoryDetail_undefined". The
  // exception leaves reload at once, not as a rejected promise.
  if (!categoryId) {
    throw new Error(`IllegalArguments categoryId:${categoryId}`);
  }
  return `store/categoryDetail_${categoryId}`;
}

export default {
  reload: (categoryId: CategoryId): Promise<CategoryDetailData> =>
    readStored<CategoryDetailData>(storageKey(categoryId), '[StoreCategoryDetail] reloadMainData fail:'),

  sync: (params: object) =>
    BridgeManager.getCGI<CategoryDetailData | null>('/store/categoryDetail', params).then(keepSynckeyIfSound),

  save(categoryId: CategoryId, data: CategoryDetailData | null): void {
    if (data) {
      LKStorage.setObject(storageKey(categoryId), data);
    }
  },

  // Sends the synckey of the data now in the store, or 0 if they have none.
  calcCGIParams: ({ data }: { data: CategoryDetailData }, categoryId: CategoryId) => ({
    categoryId,
    synckey: data.synckey ?? 0,
  }),
};
