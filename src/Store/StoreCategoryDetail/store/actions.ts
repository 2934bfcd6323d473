/*
 * Loads a category in two steps that share the loading status. The first shows what is stored, and
 * the second asks the server with the synckey of the data then in the store. The reducer merges
 * both results into the state.
 */
import { createAction } from '@reduxjs/toolkit';
import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import type { Thunk } from 'src/Core/utils/createScreenStore';
import api from '../api/api';
import { type CategoryDetailData, type CategoryId, modelHelper } from '../domain/networkModel';
import type { CategoryDetailState } from './state';

export const setMainLoadingStatus = createAction(
  'storeCategoryDetail/SET_MAIN_LOADING_STATUS',
  (mainLoadingStatus: LoadingStatus) => ({ payload: { mainLoadingStatus } }),
);

/**
 * Without a status, the reducer keeps the current one.
 */
export const replaceListData = createAction(
  'storeCategoryDetail/REPLACE_LIST_DATA',
  (data: CategoryDetailData, mainLoadingStatus?: LoadingStatus) => ({ payload: { data, mainLoadingStatus } }),
);

/** Shows the stored answer. If there is none, the status stays "loading" until `syncMainData` has ended. */
export const reloadMainData =
  (categoryId: CategoryId): Thunk<CategoryDetailState> =>
  async (dispatch, getState) => {
    if (getState().mainLoadingStatus === 'loading') {
      return Promise.reject('loading');
    }
    dispatch(setMainLoadingStatus('loading'));
    try {
      const stored = await api.reload(categoryId);
      if (!modelHelper.isEmpty(stored)) {
        dispatch(replaceListData(stored, 'idle'));
      }
    } catch (error) {
      // A failed read is only logged and the promise resolves, with the status still "loading".
      console.log('[StoreCategoryDetail] reloadMainData fail:', error);
    }
  };

export const syncMainData =
  (categoryId: CategoryId): Thunk<CategoryDetailState> =>
  async (dispatch, getState) => {
    // Taken before the request, so the comparison below uses the synckey that was really sent.
    const params = api.calcCGIParams(getState(), categoryId);
    try {
      const answer = await api.sync(params);
      if (!answer) {
        throw new Error('The server sent no answer.');
      }
      // An equal synckey means that the stored answer is current, so only the display is updated.
      if (answer.synckey !== params.synckey) {
        api.save(categoryId, answer);
      }
      dispatch(replaceListData(answer, 'idle'));
    } catch (error) {
      console.log('[StoreCategoryDetail] syncMainData fail:', error);
      // With stored data on display the status is idle, and the failure stays invisible. Only a
      // screen that still waits changes to "fail".
      if (getState().mainLoadingStatus !== 'idle') {
        dispatch(setMainLoadingStatus('fail'));
      }
    }
  };
