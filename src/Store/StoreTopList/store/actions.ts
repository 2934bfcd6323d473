/*
 * Thunks that fill the screen's store from storage and from the server. A screen first awaits the
 * reload, which shows the stored answer, and then syncs, which sends the synckey now in the state
 * and replaces the rows if the answer differs. Further pages go through one paging object per
 * child list, kept in the map that the store passes to each thunk as its third argument.
 */
import type { ThunkAction } from '@reduxjs/toolkit';
import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import { ItemDataType } from 'src/Core/Interface/iEntity';
import { createPaging, type Paging } from 'src/Core/utils/paging';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import { topListApi } from '../api/api';
import { modelHelper } from '../domain/networkModel';
import type {
  CategoryState,
  ChildList,
  LoadMoreStatus,
  StoreTopListResponse,
  TopListId,
} from '../domain/records';
import {
  APPEND_LIST_DATA,
  REPLACE_MAIN_LIST_DATA,
  SET_LOAD_MORE_STATUS,
  SET_MAIN_LOADING_STATUS,
  type TopListAction,
} from './actionTypes';

/** The paging of each child list, by list id. */
export type Pagings = Map<string | undefined, Paging>;

type Thunk<Result = Promise<void>> = ThunkAction<Result, CategoryState, Pagings, TopListAction>;

const setMainStatus = (mainLoadingStatus: LoadingStatus): TopListAction => ({
  type: SET_MAIN_LOADING_STATUS,
  payload: { mainLoadingStatus },
});

/**
 * Replacing the rows also resets the paging of each list. Without that, a page requested for the
 * old rows could still be appended to the new ones, or keep them from loading their own.
 */
const replaceData =
  (data: StoreTopListResponse): Thunk<void> =>
  (dispatch, _getState, pagings) => {
    dispatch({ type: REPLACE_MAIN_LIST_DATA, payload: { data, mainLoadingStatus: 'idle' } });
    for (const paging of pagings.values()) {
      paging.reset();
    }
  };

/** Shows the stored answer. If there is none, the status stays "loading" until `syncMainData` has ended. */
export const reloadMainData =
  (topListId: TopListId, expand?: number): Thunk =>
  async (dispatch, getState) => {
    // With nothing stored, the status is still "loading" after this thunk has ended, so another
    // reload is rejected until a sync has changed it.
    if (getState().mainLoadingStatus === 'loading') {
      return Promise.reject('loading');
    }
    dispatch(setMainStatus('loading'));
    try {
      const stored = await topListApi.reloadMainData(topListId, expand);
      if (!modelHelper.isEmpty(stored)) {
        dispatch(replaceData(stored));
      }
    } catch (error) {
      console.log('[storeTopList] reloadMainData fail:', error);
    }
  };

export const syncMainData =
  (topListId: TopListId, expand?: number): Thunk =>
  async (dispatch, getState) => {
    // Calculated before the request, so that the answer is compared with the synckey that was
    // really sent, even if the state changes in the meantime.
    const params = topListApi.calcCGIParams(getState(), topListId, expand);
    try {
      const answer = await topListApi.syncMainData(params);
      if (!answer) {
        throw new Error('no answer');
      }
      // An equal synckey means that the shown rows are current: 7 sent and 7 answered changes
      // neither state nor storage, and further pages already loaded stay. A request with synckey 0
      // has nothing to compare with, so its answer is taken in any case.
      if (params.synckey === 0 || answer.synckey !== params.synckey) {
        dispatch(replaceData(answer));
        topListApi.saveMainData(topListId, answer, expand);
      }
    } catch (error) {
      console.log('[storeTopList] syncMainData fail:', error);
      // "idle" means that an answer is already shown, and a failed refresh must not replace it
      // with an error.
      if (getState().mainLoadingStatus !== 'idle') {
        dispatch(setMainStatus('fail'));
      }
    }
  };

const isKnownKind = (list?: ChildList) =>
  list?.dataType === ItemDataType.album || list?.dataType === ItemDataType.track;

export const fetchLoadMore =
  (_topListId: TopListId, childKey: string | undefined, expand?: number): Thunk =>
  (dispatch, getState, pagings) => {
    const child = getState().data.find(({ id }) => id === childKey);
    if (!child) {
      return Promise.reject(`Cannot find topListChildState with childKey:${childKey}`);
    }
    if (child.loadMoreStatus === 'loading') {
      return Promise.reject('loading');
    }
    const setStatus = (loadMoreStatus: LoadMoreStatus) =>
      dispatch({ type: SET_LOAD_MORE_STATUS, payload: { childKey, loadMoreStatus } });
    // The same object has to be used for each page of a list, and has to be in the map for
    // `replaceData` to reach it.
    const paging = pagings.get(childKey) ?? createPaging();
    pagings.set(childKey, paging);
    return paging.next({
      fetch() {
        setStatus('loading');
        // The position comes from the list as it was when the thunk started. A failure leaves it
        // unchanged, so the next attempt asks for the same page.
        return topListApi.fetchLoadMore(topListApi.calcLoadMoreCGIParams(getState(), child, expand));
      },
      onPage(data) {
        // Both the shown list and the first list of the page must hold albums or tracks. An answer
        // with `data: []` has no first list and therefore ends the paging with "noMore".
        if (data && isKnownKind(child) && isKnownKind(withoutNulls(data.data)[0])) {
          dispatch({ type: APPEND_LIST_DATA, payload: { childKey, data, loadMoreStatus: 'idle' } });
        } else {
          setStatus('noMore');
        }
      },
      onError(error) {
        console.log('[storeTopList] fetchLoadMore fail:', error);
        setStatus('fail');
      },
    });
  };
