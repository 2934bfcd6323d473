import type { ChatAction, ChatState, ChatThunk } from '../types';

/** Creates a thunk whose actions are ignored once another account is logged in. */
export const forOwner =
  (run: (dispatch: (action: ChatAction) => void, state: ChatState) => Promise<void>): ChatThunk =>
  (dispatch, getState) => {
    const { owner } = getState();
    return run((action) => getState().owner === owner && dispatch(action), getState());
  };
