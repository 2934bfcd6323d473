/*
 * Asks the host to open a user's profile page; a vid of 0 or an empty text counts as missing.
 */
import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import { SchemeAction } from 'src/Core/Constant';

/** Does nothing without a vid. */
export function openProfile(userVid: Id | undefined): void {
  if (userVid) {
    BridgeManager.navigateToURL(SchemeAction.userProfile, { userVid, ps: 1 });
  }
}
