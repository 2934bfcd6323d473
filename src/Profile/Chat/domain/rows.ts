import type { Id } from 'src/Common/hostRecords';
import { type IChatMessage, type IChatSession, type IUIChatMessage, IUIChatMessageType } from './model';

/** If two messages are at least this many seconds apart, the later one gets a time row. */
const TIME_GAP = 300;

const timeOf = (message: IChatMessage | undefined) => message?.content?.createtime ?? 0;

export function buildMessageRows(msgs: readonly IChatMessage[] = []): IUIChatMessage[] {
  const uses = new Map<string, number>();
  /**
   * Makes the key unique: two messages can have the same uuid, and rows with equal keys would stay in the
   * list after their deletion.
   */
  const uniqueKey = (id: Id | undefined) => {
    const text = String(id);
    const earlier = uses.get(text) ?? 0;
    uses.set(text, earlier + 1);
    return earlier > 0 ? `${text}_${earlier}` : text;
  };

  return msgs.flatMap((message, index): IUIChatMessage[] => {
    const time = message.content?.createtime;
    const showsTime = index === 0 || timeOf(message) - timeOf(msgs[index - 1]) >= TIME_GAP;
    const timeRow = showsTime && { type: IUIChatMessageType.Time as const, key: uniqueKey(time), data: time };
    const key = uniqueKey(message.content?.content?.uuid || message._localId);
    const row = { type: IUIChatMessageType.NormalData as const, key, data: message };
    return timeRow ? [timeRow, row] : [row];
  });
}

export const rowKey = ({ key }: IUIChatMessage): string => key;

/** Returns a copy, sorted by each conversation's latest message. */
export const newestFirst = (sessions: readonly IChatSession[]): IChatSession[] =>
  [...sessions].sort((a, b) => timeOf(b.msgs.at(-1)) - timeOf(a.msgs.at(-1)));

export const totalUnread = (sessions: readonly IChatSession[]): number =>
  sessions.reduce((sum, { unreadCount }) => sum + unreadCount, 0);
