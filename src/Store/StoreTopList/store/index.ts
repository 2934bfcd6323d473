import { configureStore } from '@reduxjs/toolkit';
import type { CategoryState } from '../domain/records';
import type { Pagings } from './actions';
import reducers from './reducers';

/** The store of one mounted screen. */
export default function createTopListStore() {
  const pagings: Pagings = new Map();
  return configureStore({
    reducer: reducers as (state: CategoryState | undefined, action: { type: string }) => CategoryState,
    middleware: (defaults) =>
      defaults({ thunk: { extraArgument: pagings }, immutableCheck: false, serializableCheck: false }),
    devTools: false,
  });
}

export type TopListStore = ReturnType<typeof createTopListStore>;
