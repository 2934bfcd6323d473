import type { Action } from '@reduxjs/toolkit';
import { configureStore, type Reducer, type ThunkAction, type UnknownAction } from '@reduxjs/toolkit';

/** An asynchronous action of a screen's store. */
export type Thunk<State, Result = Promise<void>> = ThunkAction<Result, State, unknown, UnknownAction>;

/** A new store with asynchronous actions. Each of those gets `extraArgument` as its third argument. */
export function createScreenStore<State, Actions extends Action = UnknownAction, Extra = undefined>(
  reducer: Reducer<State, Actions>,
  extraArgument?: Extra,
) {
  return configureStore({
    reducer,
    devTools: false,
    // In development the two checks would walk every album of the list at each action.
    middleware: (defaults) =>
      defaults({
        thunk: { extraArgument: extraArgument as Extra },
        immutableCheck: false,
        serializableCheck: false,
      }),
  });
}

/** Shows the stored answer, then asks the server. Does nothing while another load is under way. */
export function loadThenSync(reload: Promise<unknown>, sync: () => unknown): void {
  reload.then(sync, (reason) => console.log('load refused:', reason));
}
