/*
 * Checks both texts of the free-time card for members, viewers who must log in, and ordinary
 * viewers.
 */
import { freeTimeLines } from './freeTimeLines';

const member = { memberInfo: { isMember: true } };

// Used time is rounded down but is at least one minute, so 130 seconds give 2 and 30 give 1. A
// member's 61 seconds are rounded up to 2. A missing `remainSeconds` counts as used up.
test.each([
  [
    member,
    { todayListenSeconds: 61, todayConsumeFreeTime: 0 },
    '你是会员 · 拥有无限时长',
    '今日已收听 2 分钟',
  ],
  [member, {}, '你是会员 · 拥有无限时长', '今日未开始收听'],
  [{ isEmailLogin: true }, { remainSeconds: 0 }, '今日免费时长已用完', '登录可获得90分钟'],
  [{}, { remainSeconds: 1, todayObtainFreeTime: 1 }, '今日免费时长', '今日已获得1分钟 · 未开始收听'],
  [
    {},
    { todayObtainFreeTime: 5400, todayConsumeFreeTime: 130, remainSeconds: 5270 },
    '今日免费时长',
    '今日已获得90分钟 · 已使用2分钟',
  ],
  [
    {},
    { todayObtainFreeTime: 5400, todayConsumeFreeTime: 30, remainSeconds: 5370 },
    '今日免费时长',
    '今日已获得90分钟 · 已使用1分钟',
  ],
  [
    {},
    { todayObtainFreeTime: 5400, todayConsumeFreeTime: 5400 },
    '今日免费时长已用完',
    '今日已获得90分钟 · 已使用90分钟',
  ],
])('%j with %j', (appInfo, wallet, title, detail) => {
  expect(freeTimeLines(appInfo, wallet)).toEqual([title, detail]);
});
