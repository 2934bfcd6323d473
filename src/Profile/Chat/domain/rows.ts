import { type IChatMessage, type IChatSession, type IUIChatMessage, IUIChatMessageType } from './model';

/** Seconds between two messages from which the later one gets a time row. */
const TIME_GAP = 300;

const timeOf = (message: IChatMessage | undefined) => message?.content?.createtime ?? 0;

/** Oldest first, like the messages. */
export function buildMessageRows(msgs: readonly IChatMessage[] = []): IUIChatMessage[] {
  return msgs.flatMap((message, index): IUIChatMessage[] => {
    const row = { type: IUIChatMessageType.NormalData, data: message } as const;
    const showsTime = index === 0 || timeOf(message) - timeOf(msgs[index - 1]) >= TIME_GAP;
    return showsTime ? [{ type: IUIChatMessageType.Time, data: message.content?.createtime }, row] : [row];
  });
}

export function rowKey(row: IUIChatMessage): string {
  if (row.type === IUIChatMessageType.Time) {
    return String(row.data);
  }
  return String(row.data.content?.content?.uuid || row.data._localId);
}

/** A copy with the conversation of the latest message first. */
export const newestFirst = (sessions: readonly IChatSession[]): IChatSession[] =>
  [...sessions].sort((a, b) => timeOf(b.msgs.at(-1)) - timeOf(a.msgs.at(-1)));

export const totalUnread = (sessions: readonly IChatSession[]): number =>
  sessions.reduce((sum, { unreadCount }) => sum + unreadCount, 0);
