// Every read from the host brings fresh records. The held ones stay wherever nothing differs, so that only the rows
// that changed render again.

import { holdTheSame } from 'src/Common/NativeModelManager/utils';
import type { IChatSession } from '../../domain/model';

export const keepHeld = <Value>(held: Value | undefined, fresh: Value): Value =>
  holdTheSame(held, fresh) ? (held as Value) : fresh;

export function mergeSession(held: IChatSession | undefined, fresh: IChatSession): IChatSession {
  const heldMessages = new Map(held?.msgs.map((message) => [message._localId, message]));
  const msgs = fresh.msgs.map((message) => keepHeld(heldMessages.get(message._localId), message));
  return keepHeld(held, { ...fresh, user: keepHeld(held?.user, fresh.user), msgs });
}

export function markRead(session: IChatSession): IChatSession {
  const msgs = session.msgs.map((message) => (message.isRead ? message : { ...message, isRead: true }));
  return keepHeld(session, { ...session, msgs, unreadCount: 0 });
}
