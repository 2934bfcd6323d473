/*
 * Creates the store of a search screen and the extras that its thunks receive as their third
 * argument.
 */
import { createScreenStore } from 'src/Core/utils/createScreenStore';
import type { SearchState } from '../domain/records';
import type { StoreExtras } from './actions';
import { reducers } from './reducers';
import { createStoredHistory } from './storedHistory';

/** Each mounted search screen has its own store. */
export default function createSearchStore() {
  // Kept outside the state, so that a change to a paging or a count notifies no subscriber.
  const extraArgument: StoreExtras = {
    pagings: new Map(),
    searchCounts: new Map(),
    history: createStoredHistory(),
  };
  // Redux also dispatches actions of its own, for which the reducer's default case returns the
  // state.
  return createScreenStore(
    reducers as (state: SearchState | undefined, action: { type: string }) => SearchState,
    extraArgument,
  );
}

export type SearchStore = ReturnType<typeof createSearchStore>;
