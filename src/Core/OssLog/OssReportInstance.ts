// Caches the viewer's id and the app version, for reports whose screen does not supply them. Each bundle has
// its own cache.

import BridgeManager from 'src/Common/BridgeManager';
import { type HostEvent, LKRCTNativeEvent } from 'src/Common/hostEvents';
import type { Id } from 'src/Common/hostRecords';
import type { Identity } from './writeReport';

class IdentityHolder {
  curVid: Id = 0;
  curAppVersion = '';

  constructor() {
    BridgeManager.addEventListener(LKRCTNativeEvent, this.handleRCTNativeEvent);
    this.curVidAndAppVersion(true).then(
      (identity) => console.log('FirstGetCurVidAndAppVersion', identity),
      (reason) => console.error('curVidAndAppVersion error 2', reason),
    );
  }

  handleRCTNativeEvent = (event: HostEvent): void => {
    if (event.subevent === 'Logout') {
      console.log('RNLogout', event);
      this.curVid = 0;
      this.curAppVersion = '';
    }
  };

  /**
   * Asks the host if the id or the version is unknown, or with `force`. Rejects if the host does not know
   * them either.
   */
  curVidAndAppVersion = async (force = false): Promise<Required<Identity>> => {
    if (force || !(Number(this.curVid) > 0 && this.curAppVersion)) {
      const info = await BridgeManager.getAppInfo().catch((failure) => {
        console.log('curVidAndAppVersion', failure);
        throw failure;
      });
      console.log('curVidAndAppVersion', info);
      if (!info?.user?.vid || !info.version) {
        throw new Error('no vid or appVersion');
      }
      this.curVid = info.user.vid;
      this.curAppVersion = info.version;
    }
    return { vid: this.curVid, appVersion: this.curAppVersion };
  };
}

const OssReportInstance = new IdentityHolder();

export default OssReportInstance;

/**
 * Writes a report with the cached identity, always asynchronously. Without an identity the report is dropped,
 * and `errorNumber` tells in the log which kind of report it was.
 */
export function withIdentity(
  errorNumber: number,
  write: (identity: Required<Identity>) => void,
  tag?: string,
): void {
  OssReportInstance.curVidAndAppVersion().then(write, (reason) => {
    if (tag) {
      console.error(tag, reason);
    }
    console.error(`curVidAndAppVersion error ${errorNumber}`, reason);
  });
}
