/*
 * Builds the store of a screen whose list carries categories and app info beside its sections. One
 * action puts a whole answer into the state; other actions go to the shared list reducer.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import { createScreenStore } from 'src/Core/utils/createScreenStore';
import { reduceList, replaceList } from 'src/Store/SectionList/state';
import { listActions, replaceListData } from './actions';
import { initialState, type LiteListState } from './state';

function reducer(state = initialState, action: UnknownAction): LiteListState {
  if (replaceListData.match(action)) {
    const { categories, appInfo } = action.payload;
    // An answer that leaves out categories or app info keeps the previous values.
    return {
      ...replaceList(state, action.payload),
      categories: categories ?? state.categories,
      appInfo: appInfo ?? state.appInfo,
    };
  }
  return reduceList(listActions, state, action);
}

export default function createLiteListStore() {
  return createScreenStore(reducer);
}

export type LiteListStore = ReturnType<typeof createLiteListStore>;
