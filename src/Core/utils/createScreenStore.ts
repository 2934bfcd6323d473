import type { Action } from '@reduxjs/toolkit';
import { configureStore, type Reducer, type ThunkAction, type UnknownAction } from '@reduxjs/toolkit';

export type Thunk<State, Result = Promise<void>> = ThunkAction<Result, State, unknown, UnknownAction>;

/** Creates a store with thunks. Each thunk gets `extraArgument` as its third argument. */
export function createScreenStore<State, Actions extends Action = UnknownAction, Extra = undefined>(
  reducer: Reducer<State, Actions>,
  extraArgument?: Extra,
) {
  return configureStore({
    reducer,
    devTools: false,
    // These two development checks would traverse every album of the list on each action.
    middleware: (defaults) =>
      defaults({
        thunk: { extraArgument: extraArgument as Extra },
        immutableCheck: false,
        serializableCheck: false,
      }),
  });
}

/**
 * Calls `sync` after `reload` has shown the stored answer. `reload` rejects while another load is in
 * progress, and `sync` is then not called.
 */
export function loadThenSync(reload: Promise<unknown>, sync: () => unknown): void {
  reload.then(sync, (reason) => console.log('load refused:', reason));
}
