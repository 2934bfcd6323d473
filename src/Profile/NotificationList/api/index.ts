import BridgeManager from 'src/Common/BridgeManager';
import type { User } from 'src/Common/NativeModelManager/records';
import { keepSynckeyIfSound } from 'src/Core/Network/keepSynckeyIfSound';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import type { NotifyMsg } from '../domain/model';

export interface DeletionMark {
  id: number;
  delTips?: string;
}

/** The changes since the `synckey` that was sent. */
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
    // A notification without an id could not be sorted or deleted, and would stay in the cache forever.
    const notifyMsgs = withoutNulls(answer.notifyMsgs).filter(({ notifId }) => Number.isFinite(notifId));
    if (synckey === 0 && notifyMsgs.length === 0 && (answer.notifyMsgs ?? []).length !== 0) {
      // With the `synckey` of this answer, the server would never send them again.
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

  /** `notifIds` is a comma-separated list. */
  readNotificationList: (notifIds: string) => BridgeManager.postCGI('/notifications/read', { notifIds }),

  deleteNotification: (notifId: number) =>
    BridgeManager.postCGI('/notifications/delete', { notifIds: String(notifId) }),

  fetchNotificationContext: (notifyId: number) =>
    BridgeManager.getCGI<NotifyContext | null>('/notifications/context', { notifyId }),
};
