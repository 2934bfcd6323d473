/*
 * Answers the requests of the notification inbox, and also handles reports against users and the
 * claim of a gift album. The inbox is synchronized by version: each list sends the current
 * `version` as `synckey`, and a request that brings a `synckey` gets only changes with a higher
 * number. Reading and deleting change the notices of the inbox in place.
 */
import type { Answers, RequestContext } from '../requestContext';
import { findAlbum } from '../world/albumFacts';
import { claimedGifts } from '../world/chats';
import { inboxOf, type Notice } from '../world/notifications';
import { usersOf } from '../world/people';
import { receive } from '../world/receivedAlbums';

const DELETED = '该评论已删除';

/**
 * Ids that are not in the viewer's own inbox find nothing and are ignored. `notifIds` is text:
 * "12,15" selects the notices 12 and 15.
 */
function named({ state, viewer, body }: RequestContext): Notice[] {
  const ids = String(body.notifIds).split(',').map(Number);
  return inboxOf(state, viewer).notices.filter(({ notifId }) => ids.includes(notifId));
}

export const messageAnswers: Answers = {
  '/notifications/list'({ state, viewer, number }) {
    const { version, notices } = inboxOf(state, viewer);
    // The default 0 stands for a change that never happened. With `synckey` 7, a change numbered 8
    // is news and one numbered 7 is not.
    const isNews = (changedAt = 0) => changedAt > number('synckey');
    const kept = notices.filter(({ removed }) => !removed);
    // `reverse` works on the copy that `filter` made, so the order of the inbox itself stays as it
    // is.
    const added = kept.filter((notice) => isNews(notice.added)).reverse();
    return {
      synckey: version,
      notifyMsgs: added.map(({ notifId, type, createTime, vid, isRead, content }) => ({
        notifId,
        type,
        createTime,
        vid,
        isRead,
        content,
      })),
      users: usersOf(
        state,
        added.map(({ vid }) => vid),
        viewer,
      ),
      delNotifyIds: notices.filter(({ removed }) => isNews(removed)).map(({ notifId }) => notifId),
      markDelNotifyIds: kept
        .filter(({ marked }) => isNews(marked))
        .map(({ notifId }) => ({ id: notifId, delTips: DELETED })),
    };
  },

  '/notifications/read'(context) {
    for (const notice of named(context)) {
      notice.isRead = 1;
    }
    return { succ: 1 };
  },

  '/notifications/delete'(context) {
    for (const notice of named(context)) {
      // Raising the version gives the removal a number above the `synckey` of earlier lists, so
      // the next list reports it in `delNotifyIds`. At version 7, deleting two notices numbers
      // them 8 and 9.
      notice.removed = ++inboxOf(context.state, context.viewer).version;
    }
    return { succ: 1 };
  },

  '/notifications/context'({ state, viewer, number }) {
    const notice = inboxOf(state, viewer).notices.find(({ notifId }) => notifId === number('notifyId'));
    // A notice that is not found counts as not deleted.
    return notice?.isGone || notice?.marked ? { isDel: 1, hint: DELETED } : { isDel: 0 };
  },

  '/chat/accuse': ({ state, body }) =>
    state.person(Number(body.userVid)) ? { succ: 1 } : { succ: 0, errmsg: '用户不存在' },

  '/presentalbum/receive'({ state, viewer, text }) {
    const { id } = findAlbum(state, text('albumId'));
    if (!state.person(viewer)) {
      return { status: 1, message: '登录后才能领取' };
    }
    const claimed = claimedGifts(state)[viewer];
    if (claimed && claimed !== id) {
      return { status: -1, message: '每人只能领取一张专辑' };
    }
    // Claiming the same album again also succeeds, but `receive` runs only the first time.
    if (!claimed) {
      receive(state, viewer, id, 'gift');
    }
    claimedGifts(state)[viewer] = id;
    return { status: 0 };
  },
};
