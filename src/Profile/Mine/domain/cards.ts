// Texts and links of the cards on the me tab. Times are in milliseconds.

import type { MemberInfo, MineInfo, RedPoints } from './records';

const DAY = 86_400_000;
/** Time after its end for which a membership still counts. */
const GRACE = 10_000;
/** Subtracted from the end, so that a membership that ends at midnight ends on the day before. */
const END_MARGIN = 5_000;

function midnightOf(time: number): number {
  const date = new Date(time);
  return new Date(date.getFullYear(), date.getMonth(), date.getDate()).getTime();
}

/** Calendar days until the membership ends. 0 is today, -1 means that it has ended. */
export function memberDaysLeft(member: MemberInfo | undefined, now: number): number {
  const end = (member?.localEndTime ?? 0) * 1000 - END_MARGIN;
  // Rounded, because a day has 23 or 25 hours when daylight saving time starts or ends.
  return end > now ? Math.round((midnightOf(end) - midnightOf(now)) / DAY) : -1;
}

export type MemberTitle = { text: string } | { daysLeft: number } | { monthlyPrice: string };

export function memberTitle(member: MemberInfo, now: number): MemberTitle {
  const { isMember, localEndTime, isAutoRenewable, subscriptionPrice, subscriptionPeriod } = member;
  if (isMember && (localEndTime ?? 0) * 1000 - now >= -GRACE) {
    const daysLeft = memberDaysLeft(member, now);
    if (isAutoRenewable) {
      return { text: '连续包月中' };
    }
    return daysLeft > 0 ? { daysLeft } : { text: '今日到期' };
  }
  if (subscriptionPrice && subscriptionPrice > 0) {
    return { monthlyPrice: (subscriptionPrice / (subscriptionPeriod || 1) / 100).toFixed(2) };
  }
  return { text: '' };
}

/** Whether a paying member has trial cards and has not given any away. */
export const hasUnusedTrialCards = ({ isMember, isExperienceMember, experienceCard: card }: MemberInfo) =>
  Boolean(isMember) &&
  !isExperienceMember &&
  (card?.experienceCardNum ?? 0) > 0 &&
  card?.hasSendCardNum === 0 &&
  card.waitReceiveCardNum === 0;

function followPieces(mineInfo: MineInfo | undefined): string[] {
  const piece = (count: number | undefined, before: string, after: string) =>
    count && count > 0 ? [`${before}${count} ${after}`] : [];
  return [
    ...piece(mineInfo?.totalFollowingCount, '已关注 ', '人'),
    ...piece(mineInfo?.totalFollowerCount, '', '人关注我'),
    ...piece(mineInfo?.totalMvFriendCount, '', '个Mivo朋友'),
  ];
}

export const followLine = (mineInfo: MineInfo | undefined) =>
  followPieces(mineInfo).join(' · ') || '暂无关注好友';

const JUMP_TABS: Record<number, string | undefined> = { 1: 'following', 3: 'mvFriend', 4: 'recommend' };

export function followTab(
  mineInfo: MineInfo | undefined,
  { followRedPoint, followJumpTab }: RedPoints,
): string {
  if (followRedPoint) {
    return JUMP_TABS[followJumpTab ?? 0] ?? 'follower';
  }
  return followPieces(mineInfo).length > 0 ? 'following' : 'recommend';
}

/** "open" is the offer to open a podcast. Undefined if there is neither a podcast nor an offer. */
export function podcastMode({
  albumListInfo = [],
  podcast,
}: MineInfo): 'open' | 'single' | 'multi' | undefined {
  if (albumListInfo.length > 0) {
    return albumListInfo.length === 1 ? 'single' : 'multi';
  }
  return podcast?.name && podcast.scheme ? 'open' : undefined;
}
