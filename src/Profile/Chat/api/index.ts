// The host stores, sends and receives all messages. `sync: false` reads its stored copy, `sync: true` first
// asks the chat server.

import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import type { User } from 'src/Common/NativeModelManager/records';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import type { ChatSessionList, IChatSession } from '../domain/model';

const cleanSession = (session: Partial<IChatSession>): IChatSession => ({
  ...session,
  msgs: withoutNulls(session.msgs),
  unreadCount: Number(session.unreadCount) || 0,
});

export async function loadChatSessionList(sync: boolean, count: number): Promise<ChatSessionList> {
  const answer = await BridgeManager.getChatSessionList<Partial<ChatSessionList>>({ sync, count });
  const chatLists = withoutNulls(answer.chatLists).filter(({ user }) => user?.vid);
  return { loginUser: answer.loginUser, chatLists: chatLists.map(cleanSession) };
}

export async function loadChatSession(vid: number, sync: boolean, count: number, offset: number) {
  return cleanSession(
    await BridgeManager.getChatSession<Partial<IChatSession>>({ vid, sync, count, offset }),
  );
}

export const markChatSessionRead = (vid: number) => BridgeManager.markChatListRead({ vid });

export const resendChatMsg = (localId: Id) => BridgeManager.resendChatMsg({ localId });

export const deleteChatSession = (vid: number) => BridgeManager.deleteChatList({ vid });

/** The user's current record. It is also saved in the host's entity store. Never rejects. */
export async function syncUserInfo(userVid: number): Promise<User | undefined> {
  try {
    const answer = await BridgeManager.getCGI<{ userInfo?: User } | null>('/profile/user', { userVid });
    if (answer?.userInfo) {
      BridgeManager.saveModels('user', [answer.userInfo]).catch((error) =>
        console.log('[ChatApi] saving the user failed', error),
      );
      return answer.userInfo;
    }
  } catch (error) {
    console.log('[ChatApi] syncUserInfo failed', error);
  }
  return undefined;
}

interface ClaimAnswer {
  /** 0 or undefined: claimed. -1: the limit has been reached. Other values: refused. */
  status?: number;
  message?: string;
}

export const receiveAlbum = (userVid: number, albumId: string) =>
  BridgeManager.getCGI<ClaimAnswer | null>('/presentalbum/receive', { userVid, albumId });

export const reportChatAccuse = (report: { reasonType: number; userVid: number }) =>
  BridgeManager.postCGI<{ succ?: number; errmsg?: string } | null>('/chat/accuse', report);
