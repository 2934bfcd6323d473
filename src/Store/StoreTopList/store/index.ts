/*
 * Creates the store from the reducer and an empty map of pagings, which thunks receive as their
 * extra argument. The map belongs to one store, so a reset does not affect other screens.
 */
import { createScreenStore } from 'src/Core/utils/createScreenStore';
import type { CategoryState } from '../domain/records';
import type { Pagings } from './actions';
import reducers from './reducers';

/** Each mounted screen has a store of its own. */
export default function createTopListStore() {
  const pagings: Pagings = new Map();
  return createScreenStore(
    reducers as (state: CategoryState | undefined, action: { type: string }) => CategoryState,
    pagings,
  );
}

export type TopListStore = ReturnType<typeof createTopListStore>;
