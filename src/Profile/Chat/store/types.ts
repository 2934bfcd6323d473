import type { ThunkAction } from '@reduxjs/toolkit';
import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import type { Id } from 'src/Common/hostRecords';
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
  /** The viewer to whom the conversations belong. Each change of account creates a new object. */
  owner: { vid?: Id };
  chatList: ChatListState;
  chatSessionMap: ChatSessionMap;
}

export type ChatAction =
  | { type: 'SET_CHAT_OWNER'; vid?: Id }
  | { type: 'SET_CHATLIST_LOAD_STATUS'; status: LoadingStatus }
  | { type: 'SET_CHATLIST_DATA'; data: ChatSessionList }
  | { type: 'DELETE_CHAT_SESSION'; sessionVid: number }
  | { type: 'SET_CHATSESSION_LOAD_STATUS'; sessionVid: number; status: LoadingStatus }
  | { type: 'SET_CHATSESSION_DATA'; sessionVid: number; data: IChatSession }
  | { type: 'MARK_CHATSESSION_READ'; sessionVid: number };

export type ChatThunk = ThunkAction<Promise<void>, ChatState, undefined, ChatAction>;
