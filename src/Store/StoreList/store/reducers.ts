/*
 * Computes the store list's next state. The screen's own actions are matched first, and whatever
 * is left goes to the shared list reducer.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import { reduceList, replaceList } from 'src/Store/SectionList/state';
import {
  listActions,
  replaceContinueListen,
  replaceListData,
  replaceLiveItems,
  replaceNewUserWelfare,
} from './actions';
import { initialState, type StoreListState } from './state';
import { withWelfare } from './welfare';

export default function reducer(state = initialState, action: UnknownAction): StoreListState {
  if (replaceListData.match(action)) {
    const { continueListen, appInfo } = action.payload;
    // The fields after the spread win over those from `replaceList`. Here `continueListen` is
    // replaced whole, and missing app information becomes an empty object.
    return { ...replaceList(state, action.payload), continueListen, appInfo: appInfo ?? {} };
  }
  if (replaceNewUserWelfare.match(action)) {
    return { ...state, data: withWelfare(state.data, action.payload) };
  }
  if (replaceContinueListen.match(action)) {
    // Merged, unlike in the full replacement above: a field missing from the payload keeps its
    // value.
    return { ...state, continueListen: { ...state.continueListen, ...action.payload } };
  }
  if (replaceLiveItems.match(action)) {
    return { ...state, liveItems: { ...state.liveItems, ...action.payload } };
  }
  return reduceList(listActions, state, action);
}
