import BridgeManager from 'src/Common/BridgeManager';
import type { User } from 'src/Common/NativeModelManager/records';
import { keepSynckeyIfSound } from 'src/Core/Network/keepSynckeyIfSound';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import type { NotifyMsg } from '../domain/model';

export interface DeletionMark {
  id: number;
  delTips?: string;
}

/** What has changed since the synckey that was sent. */
export interface NotificationChanges {
  synckey?: number;
  notifyMsgs: NotifyMsg[];
  users: User[];
  delNotifyIds: number[];
  markDelNotifyIds: DeletionMark[];
}

interface NotifyContext {
  isDel?: number;
  hint?: string;
}

export default {
  async fetchNotificationList(synckey: number): Promise<NotificationChanges> {
    const answer = keepSynckeyIfSound(
      await BridgeManager.getCGI<Partial<NotificationChanges>>('/notifications/list', { synckey }),
    );
    // One without an id could be neither sorted nor deleted, and would stay in the cache for good.
    const notifyMsgs = withoutNulls(answer.notifyMsgs).filter(({ notifId }) => Number.isFinite(notifId));
    if (synckey === 0 && notifyMsgs.length === 0 && (answer.notifyMsgs ?? []).length !== 0) {
      // With this answer's synckey the server would never send them again.
      throw new Error('No notification of the first answer can be read.');
    }
    return {
      synckey: answer.synckey,
      notifyMsgs,
      users: [...withoutNulls(answer.users)],
      delNotifyIds: [...withoutNulls(answer.delNotifyIds)],
      markDelNotifyIds: [...withoutNulls(answer.markDelNotifyIds)],
    };
  },

  /** The ids are joined by commas. */
  readNotificationList: (notifIds: string) => BridgeManager.postCGI('/notifications/read', { notifIds }),

  deleteNotification: (notifId: number) =>
    BridgeManager.postCGI('/notifications/delete', { notifIds: String(notifId) }),

  fetchNotificationContext: (notifyId: number) =>
    BridgeManager.getCGI<NotifyContext | null>('/notifications/context', { notifyId }),
};
