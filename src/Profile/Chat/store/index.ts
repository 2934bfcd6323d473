import { useDispatch, useSelector, useStore } from 'react-redux';
import { watchAccount } from 'src/Common/hostCall';
import { createScreenStore } from 'src/Core/utils/createScreenStore';
import { chatList } from './reducers/chatList';
import { chatSessionMap } from './reducers/chatSessionMap';
import type { ChatAction, ChatState, ChatStoreContext } from './types';

const reducer = (state: ChatState | undefined, action: ChatAction): ChatState => ({
  chatList: chatList(state?.chatList, action),
  chatSessionMap: chatSessionMap(state?.chatSessionMap, action),
});

function createChatStore() {
  const context: ChatStoreContext = { isSameAccount: watchAccount() };
  return { ...createScreenStore(reducer, context), ...context };
}

let current = createChatStore();

/**
 * Returns the store shared by all chat screens of the account that is logged in. It stays when they close, so
 * a conversation appears at once when it is opened again.
 */
export function getChatStore() {
  if (!current.isSameAccount()) {
    current = createChatStore();
  }
  return current;
}

type ChatStore = ReturnType<typeof getChatStore>;

export const useChatStore = useStore.withTypes<ChatStore>();
export const useChatDispatch = useDispatch.withTypes<ChatStore['dispatch']>();
export const useChatState = useSelector.withTypes<ChatState>();
