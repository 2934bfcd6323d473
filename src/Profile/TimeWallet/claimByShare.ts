/*
 * Trades a share of the welfare page for free listening time. The share comes first and the
 * exchange is requested only after it has succeeded; then a tip is shown and the time wallet
 * module gets two events. Both steps catch their own errors and turn them into false, so the
 * caller reads the outcome from the result: true, false or undefined.
 */
import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import { buildURL } from 'src/Common/URLUtil';
import { ModuleName } from 'src/Core/Constant';
import type { Identity } from 'src/Core/OssLog/writeReport';
import { OvChargeTimeWalletShare } from 'src/Core/protos/charge/OssReportCharge';
import { exchangeTimeWallet } from 'src/Core/TimeWallet/api';
import { isExchanged } from 'src/Core/TimeWallet/offers';
import type { WeeklyExchangeItem } from 'src/Core/TimeWallet/records';
import { chooseShareTarget } from 'src/Core/utils/chooseShareTarget';
import { showError } from 'src/Core/utils/showError';
import settings from 'src/settings';
import { logError, logInfo } from './log';

/** Shares the welfare web page. Resolves with whether the viewer has done so. */
async function share(identity: Identity, shareUserVid: Id | undefined): Promise<boolean> {
  // The login check and the choice of the share target are inside the try as well, so a failure in
  // either is logged and counts as not shared.
  try {
    if (await BridgeManager.showGuestLoginAlert()) {
      return false;
    }
    // Reported after the login check but before the target is chosen, so a share that is then
    // cancelled or fails has been reported too.
    OvChargeTimeWalletShare(identity, '', '');
    const succeed = await BridgeManager.shareMivoWebpage({
      title: '我正在使用Orvia，这些免费专辑还不错，一起来听吧！',
      abstract: '送你精彩专辑，开始畅听吧！',
      scene: await chooseShareTarget(logInfo),
      webpageUrl: buildURL(`${settings.site}/page/welfare`, { source: 'exchange', shareUserVid }),
    });
    logInfo('succeed =', succeed);
    return Boolean(succeed);
  } catch (error) {
    logInfo('share err =', error);
    return false;
  }
}

/**
 * A request that throws and an answer that `isExchanged` rejects both end as false; only the first
 * is logged as an error.
 */
async function exchange(item: WeeklyExchangeItem): Promise<boolean> {
  try {
    const answer = await exchangeTimeWallet(item.itemIdx);
    logInfo('exchange res =', answer);
    return isExchanged(answer);
  } catch (error) {
    logError('exchange err =', error);
    return false;
  }
}

interface Claim {
  item: WeeklyExchangeItem;
  identity: Identity;
  /** The viewer's `vid` from the host's app info. */
  shareUserVid: Id | undefined;
  rnAppId: Id;
}

/** Resolves with whether free listening time was added. Undefined if the viewer has not shared. */
export async function claimByShare(claim: Claim): Promise<boolean | undefined> {
  const { item, identity, shareUserVid, rnAppId } = claim;
  // Ends without a message, and undefined keeps this case apart from a refused exchange, after
  // which the caller reloads the wallet.
  if (!(await share(identity, shareUserVid))) {
    return undefined;
  }
  if (!(await exchange(item))) {
    showError('兑换时长失败');
    return false;
  }
  BridgeManager.showTips({ type: 'success', message: '兑换时长成功' });
  // Sent only after a successful exchange, both to the time wallet module under the same
  // `rnAppId`.
  BridgeManager.onJSEvent({ rnAppId, moduleName: ModuleName.timeWallet, eventName: 'SyncTimeWalletInfo' });
  BridgeManager.onJSEvent({ rnAppId, moduleName: ModuleName.timeWallet, eventName: 'CommentOrviaApp' });
  return true;
}
