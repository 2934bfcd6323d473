import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import { SchemeAction } from 'src/Core/Constant';

/** Without a vid nothing opens. */
export function openProfile(userVid: Id | undefined): void {
  if (userVid) {
    BridgeManager.navigateToURL(SchemeAction.userProfile, { userVid, ps: 1 });
  }
}
