/*
 * Builds the short Chinese texts of a user's header from the user's records, without any state.
 */
import type { User } from 'src/Common/NativeModelManager/records';
import type { UserInfoExtra } from '../../api/records';
import { pronounOf } from '../../components/pronoun';

export function sexAndRegion(extra: UserInfoExtra | undefined): string {
  const sex = extra?.sex === 1 ? '男' : extra?.sex === 2 ? '女' : '';
  // Sex 1 with region "上海" gives "男 · 上海". If one part is missing, the separator goes too; if both
  // are, the result is empty.
  return [sex, extra?.region].filter(Boolean).join(' · ');
}

export function countCaptions(user: User | undefined, extra: UserInfoExtra | undefined, isOwn: boolean) {
  const who = !user || !extra ? 'TA' : isOwn ? '我' : pronounOf(extra.sex);
  return { followers: `关注${who}的`, following: `${who}关注的` };
}

/** The small text below the follow button's label. It can be empty. */
export function followHint(user: User, extra: UserInfoExtra | undefined): string {
  // Friends in common come first. A count of 0 or none falls through to the hint that this user
  // follows the viewer.
  if (extra?.mutualFiendCount) {
    return `你有${extra.mutualFiendCount}个朋友关注他`;
  }
  return user.isFollowBy && !user.isFollow ? `${pronounOf(extra?.sex)}关注了你` : '';
}
