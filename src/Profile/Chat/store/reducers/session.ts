// Every read from the host returns new objects. Equal ones are replaced by the previous objects, so that only
// changed rows render again.

import { shareStructure, shareStructureById } from 'src/Core/utils/structuralSharing';
import type { IChatSession } from '../../domain/model';

export function mergeSession(previous: IChatSession | undefined, fresh: IChatSession): IChatSession {
  if (!previous) {
    return fresh;
  }
  const msgs = shareStructureById([...previous.msgs], [...fresh.msgs], (message) => message._localId);
  return shareStructure(previous, { ...fresh, user: shareStructure(previous.user, fresh.user), msgs });
}

export function markRead(session: IChatSession): IChatSession {
  const msgs = session.msgs.map((message) => (message.isRead ? message : { ...message, isRead: true }));
  return shareStructure(session, { ...session, msgs, unreadCount: 0 });
}
