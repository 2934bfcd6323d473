import type { ChatAction, ChatState, ChatThunk } from '../types';

/** A thunk whose actions are dropped once the store has passed to another account. */
export const forOwner =
  (run: (dispatch: (action: ChatAction) => void, state: ChatState) => Promise<void>): ChatThunk =>
  (dispatch, getState) => {
    const { owner } = getState();
    return run((action) => getState().owner === owner && dispatch(action), getState());
  };
