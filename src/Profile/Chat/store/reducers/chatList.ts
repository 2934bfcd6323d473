/*
 * Keeps the conversation list, its load status and the logged-in user. New data is merged with the
 * previous conversations, so unchanged ones keep their identity.
 */
import { shareStructure } from 'src/Core/utils/structuralSharing';
import type { ChatAction, ChatListState } from '../types';
import { markRead, mergeSession } from './session';

const initialState: ChatListState = { mainLoadingStatus: 'idle' };

export function chatList(state = initialState, action: ChatAction): ChatListState {
  switch (action.type) {
    case 'SET_CHATLIST_LOAD_STATUS':
      return { ...state, mainLoadingStatus: action.status };
    case 'SET_CHATLIST_DATA': {
      // Matched by user rather than by position, because a new message can move a conversation
      // within the list.
      const previousByVid = new Map(state.data?.map((session) => [session.user?.vid, session]));
      const data = action.data.chatLists.map((session) =>
        mergeSession(previousByVid.get(session.user?.vid), session),
      );
      return { ...state, loginUser: action.data.loginUser, data: shareStructure(state.data, data) };
    }
    case 'DELETE_CHAT_SESSION':
      // Before the first load `data` stays undefined, which differs from an empty list.
      return { ...state, data: state.data?.filter(({ user }) => user?.vid !== action.sessionVid) };
    case 'MARK_CHATSESSION_READ': {
      const data = state.data?.map((session) =>
        session.user?.vid === action.sessionVid ? markRead(session) : session,
      );
      // Spreading an undefined `data` adds no key, so an unloaded list gives back the same state.
      return shareStructure(state, { ...state, ...(data && { data }) });
    }
    default:
      return state;
  }
}
