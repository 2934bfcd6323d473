/*
 * Requests top lists from the host and keeps the main answer in local storage, one record for each
 * list id and `expand` value. The two `calc…Params` methods build the parameters that a caller
 * passes to the request methods, and each answer goes through `keepSynckeyIfSound` before it is
 * handed on.
 */
import BridgeManager from 'src/Common/BridgeManager';
import LKStorage from 'src/Common/LKStorage';
import { keepSynckeyIfSound } from 'src/Core/Network/keepSynckeyIfSound';
import { modelHelper } from '../domain/networkModel';
import type { CategoryState, StoreTopListResponse, TopListId, topListChildState } from '../domain/records';

export const PAGE_SIZE = 20;

const request = (params: object) =>
  BridgeManager.getCGI<StoreTopListResponse | null>('/store/toplist', params).then(keepSynckeyIfSound);

function calcLocalDataKey(topListId: TopListId, expand = 0): string {
  // An invalid id throws before storage is touched. A valid id 's18' with `expand` 1 gives
  // 'store/toplist_s18_1'.
  if (!modelHelper.isTopListIdValid(topListId)) {
    throw new Error(`calcLocalDataKey IllegalArguments topListId:${JSON.stringify(topListId)}`);
  }
  return `store/toplist_${topListId.id}_${expand}`;
}

export const topListApi = {
  /** Resolves with the stored answer, or with an empty record if there is none or reading fails. */
  reloadMainData: (topListId: TopListId, expand?: number): Promise<StoreTopListResponse> =>
    LKStorage.getAnswer<StoreTopListResponse>(calcLocalDataKey(topListId, expand)).then(
      (stored) => stored ?? {},
      (error) => {
        console.log('[StoreTopList] reloadMainData fail:', error);
        return {};
      },
    ),

  saveMainData(topListId: TopListId, answer: StoreTopListResponse | null, expand?: number): void {
    // A null answer leaves the stored record as it is.
    if (answer) {
      LKStorage.setObject(calcLocalDataKey(topListId, expand), answer);
    }
  },

  // The version comes after the spread, so 3 replaces the 2 set by `calcCGIParams`.
  syncMainData: (params: object) => request({ ...params, version: 3 }),
  fetchLoadMore: request,
  syncTopListNetwork3Data: request,

  calcCGIParams: ({ synckey }: CategoryState, { id }: TopListId, expand = 0) => ({
    id,
    expand,
    count: PAGE_SIZE,
    maxIdx: 0,
    synckey: synckey ?? 0,
    needPeer: 1,
    version: 2,
  }),

  // The page starts at `listIdx`; if that is 0 or missing, the number of loaded rows is used, so
  // 20 rows give `maxIdx` 20.
  calcLoadMoreCGIParams: ({ synckey }: CategoryState, child: topListChildState, expand = 0) => ({
    id: child.id,
    count: PAGE_SIZE,
    maxIdx: child.listIdx || modelHelper.getChildListDataList(child).length,
    synckey: synckey ?? 0,
    version: 2,
    expand,
  }),
};
