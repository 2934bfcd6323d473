/*
 * Keeps one entry per conversation, keyed by `sessionVid`, and passes each action to the entry it
 * names.
 */
import type { ChatAction, ChatSessionMap, ChatSessionState } from '../types';
import { markRead, mergeSession } from './session';

const initialEntry: ChatSessionState = { mainLoadingStatus: 'idle' };

function chatSession(state = initialEntry, action: ChatAction): ChatSessionState {
  switch (action.type) {
    case 'SET_CHATSESSION_LOAD_STATUS':
      return { ...state, mainLoadingStatus: action.status };
    case 'SET_CHATSESSION_DATA':
      return { ...state, data: mergeSession(state.data, action.data) };
    case 'MARK_CHATSESSION_READ':
      return state.data ? { ...state, data: markRead(state.data) } : state;
    default:
      return state;
  }
}

export function chatSessionMap(state: ChatSessionMap = {}, action: ChatAction): ChatSessionMap {
  // List actions carry no `sessionVid` and leave the map untouched.
  if (!('sessionVid' in action) || action.sessionVid == null) {
    return state;
  }
  // Taking the entry out first serves both cases: deletion returns the others, and any other
  // action puts the updated entry back. A missing entry starts from `initialEntry`.
  const { [action.sessionVid]: entry, ...others } = state;
  return action.type === 'DELETE_CHAT_SESSION'
    ? others
    : { ...others, [action.sessionVid]: chatSession(entry, action) };
}
