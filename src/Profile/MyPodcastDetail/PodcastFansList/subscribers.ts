import { withoutNulls } from 'src/Core/utils/withoutNulls';
import type { FansAnswer, Subscriber } from '../api/records';

/** Maximum number of subscribers that the server lists. */
const MAX_LISTED = 100;

/** Subscribers whose user the host has stored. These are the rows of the list. */
export const listedOf = (answer: FansAnswer | null | undefined): Subscriber[] =>
  withoutNulls(answer?.userList).filter(({ user }) => user?._localId);

/** Whether there are no subscribers at all. Guests are not listed, but they count. */
export const hasNobody = (answer: FansAnswer) => (answer.totalCnt ?? listedOf(answer).length) === 0;

/** Appends a further page. A subscriber on both pages stays at the first position. */
export function withFurtherPage(previous: FansAnswer, page: FansAnswer): FansAnswer {
  if (!page.totalCnt) {
    return { ...previous, sessionId: page.sessionId };
  }
  const all = [...withoutNulls(previous.userList), ...withoutNulls(page.userList)];
  const userList = all.filter(
    ({ user }, index) => all.findIndex((other) => other.user?.vid === user?.vid) === index,
  );
  return { ...page, userList };
}

/** The text below a complete list, in three parts. The middle part is the number. */
export function closingLine(rowCount: number, guestCount: number): [string, string, string] | undefined {
  if (rowCount >= MAX_LISTED) {
    return ['最多展示', ` ${MAX_LISTED} `, '名订阅用户'];
  }
  return guestCount > 0 ? ['还有', `${guestCount}`, '个游客已订阅'] : undefined;
}
