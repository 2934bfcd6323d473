import type { ThunkAction } from '@reduxjs/toolkit';
import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import type { User } from 'src/Common/NativeModelManager/records';
import type { ChatSessionList, IChatSession } from '../domain/model';

export interface ChatListState {
  mainLoadingStatus: LoadingStatus;
  loginUser?: User | null;
  /** Undefined until the first answer. Each conversation contains only its latest message. */
  data?: readonly IChatSession[];
}

export interface ChatSessionState {
  mainLoadingStatus: LoadingStatus;
  data?: IChatSession;
}

/** Keys are the `vid`s of the other users. */
export type ChatSessionMap = Readonly<Record<number, ChatSessionState | undefined>>;

export interface ChatState {
  chatList: ChatListState;
  chatSessionMap: ChatSessionMap;
}

export type ChatAction =
  | { type: 'SET_CHATLIST_LOAD_STATUS'; status: LoadingStatus }
  | { type: 'SET_CHATLIST_DATA'; data: ChatSessionList }
  | { type: 'DELETE_CHAT_SESSION'; sessionVid: number }
  | { type: 'SET_CHATSESSION_LOAD_STATUS'; sessionVid: number; status: LoadingStatus }
  | { type: 'SET_CHATSESSION_DATA'; sessionVid: number; data: IChatSession }
  | { type: 'MARK_CHATSESSION_READ'; sessionVid: number };

export interface ChatStoreContext {
  /** False once another account than the store's has logged in. */
  isSameAccount(): boolean;
}

export type ChatThunk = ThunkAction<Promise<void>, ChatState, ChatStoreContext, ChatAction>;
