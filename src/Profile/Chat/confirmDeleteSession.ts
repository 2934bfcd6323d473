/*
 * Passes `confirmDelete` a callback that deletes the conversation. The store is looked up only
 * when that runs, so it is the current account's.
 */
import type { Id } from 'src/Common/hostRecords';
import { confirmDelete } from '../MessageWrapper/confirmDelete';
import { getChatStore } from './store';
import { deleteChatSession } from './store/actions/chatList';

export function confirmDeleteSession(rnAppId: Id, sessionVid: number): void {
  confirmDelete({ rnAppId, id: sessionVid, desc: '删除对话后，将无法找回。' }, () =>
    getChatStore().dispatch(deleteChatSession(sessionVid)),
  );
}
