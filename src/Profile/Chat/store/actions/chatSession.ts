// None of these rejects: a failure is logged, and the conversation stays as the store holds it.

import type { Id } from 'src/Common/hostRecords';
import * as Api from '../../api';
import type { ChatThunk } from '../types';
import { forOwner } from './forOwner';

/** A conversation has no paging. */
const ALL_MESSAGES = 999999;

const log = (...details: unknown[]) => console.log('[ChatSessionActions]', ...details);

/** Nothing when the read fails. */
const read = (sessionVid: number, sync: boolean) =>
  Api.loadChatSession(sessionVid, sync, ALL_MESSAGES, 0).catch(
    (error) => void log('read failed, sync:', sync, error),
  );

/**
 * The host's stored messages first, then the server's. The stored copy answers also when it is empty, so the load has
 * failed when the server does not answer and there is no message.
 */
export const reloadAndFetch = (sessionVid: number): ChatThunk =>
  forOwner(async (dispatch, { chatSessionMap }) => {
    dispatch({ type: 'SET_CHATSESSION_LOAD_STATUS', sessionVid, status: 'loading' });
    let hasMessages = Boolean(chatSessionMap[sessionVid]?.data?.msgs.length);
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
  });

export const reloadData = (sessionVid: number): ChatThunk =>
  forOwner(async (dispatch) => {
    const data = await read(sessionVid, false);
    if (data) {
      dispatch({ type: 'SET_CHATSESSION_DATA', sessionVid, data });
    }
  });

/** The store shows the conversation as read whatever the host answers. */
export const markChatSessionRead = (sessionVid: number): ChatThunk =>
  forOwner(async (dispatch) => {
    await Api.markChatSessionRead(sessionVid).catch((error) => log('markChatSessionRead failed', error));
    dispatch({ type: 'MARK_CHATSESSION_READ', sessionVid });
  });

/** The new attempt's progress comes back as "SendStateChange". */
export const resendChatMsg =
  (localId: Id): ChatThunk =>
  () =>
    Api.resendChatMsg(localId).then(
      (answer) => log('resendChatMsg', answer),
      (error) => log('resendChatMsg failed', error),
    );
