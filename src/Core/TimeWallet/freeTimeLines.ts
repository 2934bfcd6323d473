import type { AppInfo } from 'src/Common/hostRecords';
import { fullMinutes, startedMinutes } from 'src/Core/BusinessUtils/times';
import type { TimeWalletInfo } from './records';

/** The two lines of the free-time card. */
export function freeTimeLines(appInfo: AppInfo, wallet: TimeWalletInfo): [title: string, detail: string] {
  if (appInfo.memberInfo?.isMember) {
    const heard = startedMinutes(wallet.todayListenSeconds);
    return ['你是会员 · 拥有无限时长', heard > 0 ? `今日已收听 ${heard} 分钟` : '今日未开始收听'];
  }
  const title = startedMinutes(wallet.remainSeconds) > 0 ? '今日免费时长' : '今日免费时长已用完';
  if (appInfo.isGuest || appInfo.isEmailLogin) {
    return [title, '登录可获得90分钟'];
  }
  const obtained = startedMinutes(wallet.todayObtainFreeTime);
  const consumed = wallet.todayConsumeFreeTime ?? 0;
  // The circle on the card rounds the minutes left up, so the minutes used are rounded down. The first one counts from
  // its start, because the viewer is listening already.
  const used = `已使用${Math.max(1, fullMinutes(consumed))}分钟`;
  return [title, `今日已获得${obtained}分钟 · ${consumed > 0 ? used : '未开始收听'}`];
}
