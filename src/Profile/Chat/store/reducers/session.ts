// Every read from the host brings fresh records. The held ones stay wherever nothing differs, so that only the rows
// that changed render again.

import { keepIfSame, keepUnchanged } from 'src/Core/utils/records';
import type { IChatSession } from '../../domain/model';

export function mergeSession(held: IChatSession | undefined, fresh: IChatSession): IChatSession {
  if (!held) {
    return fresh;
  }
  const msgs = keepUnchanged([...held.msgs], [...fresh.msgs], (message) => message._localId);
  return keepIfSame(held, { ...fresh, user: keepIfSame(held.user, fresh.user), msgs });
}

export function markRead(session: IChatSession): IChatSession {
  const msgs = session.msgs.map((message) => (message.isRead ? message : { ...message, isRead: true }));
  return keepIfSame(session, { ...session, msgs, unreadCount: 0 });
}
