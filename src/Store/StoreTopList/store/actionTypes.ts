/*
 * Defines the actions that the thunks dispatch and the reducer handles. The literal type strings
 * tell the members of the union apart, so a switch on `type` also narrows the payload.
 */
import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import type { LoadMoreStatus, StoreTopListResponse } from '../domain/records';

export const SET_MAIN_LOADING_STATUS = 'TopList/SET_MAIN_LOADING_STATUS';
export const REPLACE_MAIN_LIST_DATA = 'TopList/REPLACE_MAIN_LIST_DATA';
export const SET_LOAD_MORE_STATUS = 'TopList/SET_LOAD_MORE_STATUS';
export const APPEND_LIST_DATA = 'TopList/APPEND_LIST_DATA';

/**
 * `childKey` is compared with the ids of the lists in the state, and an undefined key can match a
 * list without an id.
 */
type ChildChange = { childKey: string | undefined; loadMoreStatus: LoadMoreStatus };

export type TopListAction =
  | { type: typeof SET_MAIN_LOADING_STATUS; payload: { mainLoadingStatus: LoadingStatus } }
  | {
      type: typeof REPLACE_MAIN_LIST_DATA;
      payload: { data: StoreTopListResponse; mainLoadingStatus: LoadingStatus };
    }
  | { type: typeof SET_LOAD_MORE_STATUS; payload: ChildChange }
  | { type: typeof APPEND_LIST_DATA; payload: ChildChange & { data: StoreTopListResponse } };
