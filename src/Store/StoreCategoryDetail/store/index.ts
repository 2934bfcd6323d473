/*
 * Applies the two actions to the state of one screen and creates a separate store for each call.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import { createScreenStore } from 'src/Core/utils/createScreenStore';
import { replaceListData, setMainLoadingStatus } from './actions';
import { type CategoryDetailState, initialState } from './state';

function reducer(state = initialState, action: UnknownAction): CategoryDetailState {
  if (setMainLoadingStatus.match(action)) {
    return { ...state, ...action.payload };
  }
  if (replaceListData.match(action)) {
    const { data, mainLoadingStatus = state.mainLoadingStatus } = action.payload;
    // Fields missing from the answer keep their old value, while null replaces it: { title: 'new'
    // } leaves datas untouched.
    return { data: { ...state.data, ...data }, mainLoadingStatus };
  }
  return state;
}

export default function createCategoryDetailStore() {
  return createScreenStore(reducer);
}
