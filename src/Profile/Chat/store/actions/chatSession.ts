// These actions never reject. A failure is logged, and the conversation in the store stays unchanged.

import type { Id } from 'src/Common/hostRecords';
import * as Api from '../../api';
import type { ChatThunk } from '../types';

/** Requests all messages at once, because conversations have no paging. */
const ALL_MESSAGES = 999999;

const log = (...details: unknown[]) => console.log('[ChatSessionActions]', ...details);

/** Resolves with undefined after a failure. */
const read = (sessionVid: number, sync: boolean) =>
  Api.loadChatSession(sessionVid, sync, ALL_MESSAGES, 0).catch(
    (error) => void log('read failed, sync:', sync, error),
  );

/**
 * Shows first the messages that the host has stored, then the server's. The stored copy can be empty. So the
 * load counts as failed if the server does not answer and there are no messages.
 */
export const reloadAndFetch =
  (sessionVid: number): ChatThunk =>
  async (dispatch, getState) => {
    dispatch({ type: 'SET_CHATSESSION_LOAD_STATUS', sessionVid, status: 'loading' });
    let hasMessages = Boolean(getState().chatSessionMap[sessionVid]?.data?.msgs.length);
    let hasServerAnswer = false;
    for (const sync of [false, true]) {
      const data = await read(sessionVid, sync);
      if (data) {
        hasServerAnswer = sync;
        hasMessages = data.msgs.length > 0;
        dispatch({ type: 'SET_CHATSESSION_DATA', sessionVid, data });
        dispatch({ type: 'SET_CHATSESSION_LOAD_STATUS', sessionVid, status: 'idle' });
      }
    }
    const status = hasServerAnswer || hasMessages ? 'idle' : 'fail';
    dispatch({ type: 'SET_CHATSESSION_LOAD_STATUS', sessionVid, status });
  };

export const reloadData =
  (sessionVid: number): ChatThunk =>
  async (dispatch) => {
    const data = await read(sessionVid, false);
    if (data) {
      dispatch({ type: 'SET_CHATSESSION_DATA', sessionVid, data });
    }
  };

/**
 * In the store, the conversation is marked as read even if the host fails. A screen that closes because of
 * another account marks nothing, because the host would mark that account's conversation.
 */
export const markChatSessionRead =
  (sessionVid: number): ChatThunk =>
  async (dispatch, _getState, { isSameAccount }) => {
    if (!isSameAccount()) {
      return;
    }
    await Api.markChatSessionRead(sessionVid).catch((error) => log('markChatSessionRead failed', error));
    dispatch({ type: 'MARK_CHATSESSION_READ', sessionVid });
  };

/** The host reports the progress of the new attempt as "SendStateChange". */
export const resendChatMsg =
  (localId: Id): ChatThunk =>
  () =>
    Api.resendChatMsg(localId).then(
      (answer) => log('resendChatMsg', answer),
      (error) => log('resendChatMsg failed', error),
    );
