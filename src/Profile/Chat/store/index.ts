import { useDispatch, useSelector } from 'react-redux';
import { createScreenStore } from 'src/Core/utils/createScreenStore';
import { chatList } from './reducers/chatList';
import { chatSessionMap } from './reducers/chatSessionMap';
import type { ChatAction, ChatState } from './types';

function reducer(state: ChatState | undefined, action: ChatAction): ChatState {
  const changesOwner = action.type === 'SET_CHAT_OWNER' && action.vid !== state?.owner.vid;
  const previous = changesOwner ? undefined : state;
  return {
    owner: changesOwner ? { vid: action.vid } : (state?.owner ?? {}),
    chatList: chatList(previous?.chatList, action),
    chatSessionMap: chatSessionMap(previous?.chatSessionMap, action),
  };
}

/**
 * The store shared by all chat screens. It stays when they close, so a conversation appears at once when it
 * is opened again.
 */
const ChatStore = createScreenStore(reducer);

export default ChatStore;

export const useChatDispatch = useDispatch.withTypes<typeof ChatStore.dispatch>();
export const useChatState = useSelector.withTypes<ChatState>();
