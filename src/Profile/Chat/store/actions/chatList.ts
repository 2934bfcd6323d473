// These actions never reject. A failure is logged. It changes the status only if there is nothing else to
// show.

import * as Api from '../../api';
import type { ChatThunk } from '../types';

const log = (...details: unknown[]) => console.log('[ChatListActions]', ...details);

/** Reads the list with the latest message of each conversation. Resolves with undefined after a failure. */
const read = (sync: boolean) =>
  Api.loadChatSessionList(sync, 1).catch((error) => void log('read failed, sync:', sync, error));

/** Shows first the conversations that the host has stored, then the server's. */
export const reloadAndFetch = (): ChatThunk => async (dispatch, getState) => {
  if (!getState().chatList.data?.length) {
    dispatch({ type: 'SET_CHATLIST_LOAD_STATUS', status: 'loading' });
  }
  const stored = await read(false);
  const hasStored = stored !== undefined && stored.chatLists.length > 0;
  if (hasStored) {
    dispatch({ type: 'SET_CHATLIST_DATA', data: stored });
    dispatch({ type: 'SET_CHATLIST_LOAD_STATUS', status: 'idle' });
  }
  const fetched = await read(true);
  if (fetched) {
    dispatch({ type: 'SET_CHATLIST_DATA', data: fetched });
  }
  dispatch({ type: 'SET_CHATLIST_LOAD_STATUS', status: fetched || hasStored ? 'idle' : 'fail' });
};

export const reloadData = (): ChatThunk => async (dispatch) => {
  const data = await read(false);
  if (data) {
    dispatch({ type: 'SET_CHATLIST_DATA', data });
  }
};

export const deleteChatSession =
  (sessionVid: number): ChatThunk =>
  async (dispatch) => {
    dispatch({ type: 'DELETE_CHAT_SESSION', sessionVid });
    await Api.deleteChatSession(sessionVid).then(
      (answer) => log('deleteChatSession', answer),
      (error) => log('deleteChatSession failed', error),
    );
  };
