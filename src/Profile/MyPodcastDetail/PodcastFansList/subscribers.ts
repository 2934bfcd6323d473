import { withoutNulls } from 'src/Core/utils/withoutNulls';
import type { FansAnswer, Subscriber } from '../api/records';

/** The server lists no more subscribers than this. */
const MOST_LISTED = 100;

/** The records whose user the host has stored, in the order of the rows. */
export const listedOf = (answer: FansAnswer | null | undefined): Subscriber[] =>
  withoutNulls(answer?.userList).filter(({ user }) => user?._localId);

/** Guests count as subscribers, although they are not listed. */
export const hasNobody = (answer: FansAnswer) => (answer.totalCnt ?? listedOf(answer).length) === 0;

/** The further page's fields, with its subscribers after the held ones. Somebody on both pages keeps the first place. */
export function withFurtherPage(previous: FansAnswer, page: FansAnswer): FansAnswer {
  if (!page.totalCnt) {
    return { ...previous, sessionId: page.sessionId };
  }
  const all = [...withoutNulls(previous.userList), ...withoutNulls(page.userList)];
  const userList = all.filter(
    ({ user }, at) => all.findIndex((other) => other.user?.vid === user?.vid) === at,
  );
  return { ...page, userList };
}

/** The words before, in and after the figure of the line that closes a complete list. */
export function closingLine(rowCount: number, guestCount: number): [string, string, string] | undefined {
  if (rowCount >= MOST_LISTED) {
    return ['最多展示', ` ${MOST_LISTED} `, '名订阅用户'];
  }
  return guestCount > 0 ? ['还有', `${guestCount}`, '个游客已订阅'] : undefined;
}
