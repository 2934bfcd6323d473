import type { AppInfo } from 'src/Common/hostRecords';
import { fullMinutes, startedMinutes } from 'src/Core/BusinessUtils/times';
import type { TimeWalletInfo } from './records';

/** Returns the two texts of the free-time card. */
export function freeTimeLines(appInfo: AppInfo, wallet: TimeWalletInfo): [title: string, detail: string] {
  if (appInfo.memberInfo?.isMember) {
    const listened = startedMinutes(wallet.todayListenSeconds);
    return ['你是会员 · 拥有无限时长', listened > 0 ? `今日已收听 ${listened} 分钟` : '今日未开始收听'];
  }
  const title = startedMinutes(wallet.remainSeconds) > 0 ? '今日免费时长' : '今日免费时长已用完';
  if (appInfo.isGuest || appInfo.isEmailLogin) {
    return [title, '登录可获得90分钟'];
  }
  const obtained = startedMinutes(wallet.todayObtainFreeTime);
  const consumed = wallet.todayConsumeFreeTime ?? 0;
  // The remaining minutes in the card's circle are rounded up, so the used minutes are rounded down. At least
  // one is shown, because the viewer has already started listening.
  const used = `已使用${Math.max(1, fullMinutes(consumed))}分钟`;
  return [title, `今日已获得${obtained}分钟 · ${consumed > 0 ? used : '未开始收听'}`];
}
