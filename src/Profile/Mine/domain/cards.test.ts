/*
 * Checks the texts and tabs of the cards against a clock fixed at noon, so that each expected
 * value can be worked out by hand. The memberships end a given number of seconds from that noon,
 * which puts them right at the limits of the rules.
 */
import { followLine, followTab, hasUnusedTrialCards, memberDaysLeft, memberTitle } from './cards';

/**
 * Local time, because the days left are counted between local midnights.
 */
const now = new Date(2025, 5, 20, 12).getTime();
const endingIn = (seconds: number) => ({ isMember: true, localEndTime: now / 1000 + seconds });
const HOUR = 3600;

// An end 13 hours after noon is 1:00 on the 21st, so 1 day is left. 10 seconds past the end still
// counts as a membership, 11 do not, and then the price is shown: 1500 / 3 / 100 = 5.00. A period
// of 0 is taken as 1.
test.each([
  [endingIn(13 * HOUR), { daysLeft: 1 }],
  [endingIn(12 * HOUR), { text: '今日到期' }],
  [endingIn(-10), { text: '今日到期' }],
  [{ ...endingIn(HOUR), isAutoRenewable: true }, { text: '连续包月中' }],
  [{ ...endingIn(-11), subscriptionPrice: 1500, subscriptionPeriod: 3 }, { monthlyPrice: '5.00' }],
  [{ subscriptionPrice: 1500, subscriptionPeriod: 0 }, { monthlyPrice: '15.00' }],
  [{}, { text: '' }],
])('the member %j has the title %j', (member, title) => {
  expect(memberTitle(member, now)).toEqual(title);
});

test('a day of 23 hours counts as a day', () => {
  // The test's time zone may have no daylight saving time, so midnight is shifted here by an hour.
  const { getTime } = Date.prototype;
  // The two midnights are now 23 hours apart: 23 / 24 = 0.96, which must be rounded to 1 and not
  // cut to 0.
  const spy = jest.spyOn(Date.prototype, 'getTime').mockImplementation(function (this: Date) {
    return getTime.call(this) - (this.getDate() === 21 ? HOUR * 1000 : 0);
  });
  expect(memberDaysLeft(endingIn(24 * HOUR), now)).toBe(1);
  spy.mockRestore();
});

test('trial cards are unused only for a paying member whose other counts are both 0', () => {
  const experienceCard = { experienceCardNum: 3, hasSendCardNum: 0, waitReceiveCardNum: 0 };
  const changes = [
    {},
    { isMember: false },
    { isExperienceMember: true },
    { experienceCard: { ...experienceCard, hasSendCardNum: undefined } },
    { experienceCard: { ...experienceCard, waitReceiveCardNum: 1 } },
    { experienceCard: { ...experienceCard, experienceCardNum: 0 } },
  ];
  const unused = changes.filter((change) =>
    hasUnusedTrialCards({ isMember: true, experienceCard, ...change }),
  );
  expect(unused).toEqual([{}]);
});

// Counts of 0 add no piece to the line, and without a red point the 3 in followJumpTab has no
// effect.
test.each([
  [{}, '暂无关注好友', 'recommend'],
  [
    { totalFollowingCount: 0, totalFollowerCount: 5, totalMvFriendCount: 2 },
    '5 人关注我 · 2 个Mivo朋友',
    'following',
  ],
  [{ totalFollowingCount: 12345 }, '已关注 12345 人', 'following'],
])('the counts %j read %s and open %s', (counts, line, tab) => {
  expect([followLine(counts), followTab(counts, { followJumpTab: 3 })]).toEqual([line, tab]);
});

test('the red point chooses the tab', () => {
  // 2 and undefined have no entry in the table and fall back to 'follower'.
  const tabs = [1, 2, 3, 4, undefined].map((followJumpTab) =>
    followTab({}, { followRedPoint: 1, followJumpTab }),
  );
  expect(tabs).toEqual(['following', 'follower', 'mvFriend', 'recommend', 'follower']);
});
