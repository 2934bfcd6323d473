/*
 * Opens a user's profile page in the host; a vid of 0 counts as missing.
 */
import BridgeManager from 'src/Common/BridgeManager';
import { SchemeAction } from 'src/Core/Constant';

/** Without a vid nothing opens. */
export function openProfile(userVid: number | undefined): void {
  if (userVid) {
    BridgeManager.navigateToURL(SchemeAction.userProfile, { userVid, ps: 1 });
  }
}
