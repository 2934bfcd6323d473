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

/** The one store of all chat screens. It outlives them, so a conversation that is opened again shows at once. */
const ChatStore = createScreenStore(reducer);

export default ChatStore;

export const useChatDispatch = useDispatch.withTypes<typeof ChatStore.dispatch>();
export const useChatState = useSelector.withTypes<ChatState>();
