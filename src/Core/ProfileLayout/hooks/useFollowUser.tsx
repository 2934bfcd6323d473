// Follows and unfollows users. A screen needs one provider around its lists. Rows show the relation in the
// users' records, which the screen updates when the host reports a change.

import { createContext, type ReactNode, useCallback, useContext } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import { useHostEvent } from 'src/Common/useHostEvent';
import { DOUBLE_TAP_TIME, useOneAtATime } from 'src/Core/hooks/useOneAtATime';

type FollowUser = (vid: number, isFollow: boolean) => Promise<void>;

/** Without a provider, following does nothing. */
export const FollowUserContext = createContext<FollowUser>(async () => {});

/** `onFollow` runs before each follow or unfollow. The second tap of a double tap does neither. */
export function useFollowUser(onFollow?: (isFollow: boolean) => void): FollowUser {
  const followUser = useContext(FollowUserContext);
  return useOneAtATime((vid: number, isFollow: boolean) => {
    onFollow?.(isFollow);
    return followUser(vid, isFollow);
  }, DOUBLE_TAP_TIME);
}

/**
 * Prefix of the alert's action id. The user's id follows it, so that the alert's event tells whom to
 * unfollow.
 */
const UNFOLLOW = 'UnFollow_';

function send(vid: number, isFollow: boolean): Promise<unknown> {
  return BridgeManager.followUser([vid], isFollow).catch((error) => {
    console.error('[FollowUser] follow user failed', error);
    BridgeManager.showTips({
      type: 'error',
      message: isFollow ? '关注失败，请重试' : '取关失败，请重试',
    });
  });
}

async function follow(vid: number, isFollow: boolean, rnAppId: Id | undefined): Promise<void> {
  if (await BridgeManager.showGuestOrAccountLoginAlert()) {
    return;
  }
  if (isFollow) {
    await send(vid, true);
    return;
  }
  BridgeManager.showAlert({
    rnAppId,
    alertId: `${rnAppId}_UnFollow`,
    desc: '取消关注后将不会再收到该用户的动态信息',
    actions: [
      { name: '关 闭', style: 0, actionId: 'cancel' },
      { name: '取消关注', style: 1, actionId: `${UNFOLLOW}${vid}` },
    ],
  });
}

export function FollowUserProvider({ rnAppId, children }: { rnAppId?: Id; children?: ReactNode }) {
  useHostEvent('AlertSelectionEvent', rnAppId, (event) => {
    const [, vid] = new RegExp(`${UNFOLLOW}(\\d+)`).exec(event.actionId ?? '') ?? [];
    if (vid) {
      send(Number(vid), false);
    }
  });
  const followUser = useCallback<FollowUser>(
    (vid, isFollow) =>
      follow(vid, isFollow, rnAppId).catch((error) =>
        console.error('[FollowUser] no word about the login', error),
      ),
    [rnAppId],
  );
  return <FollowUserContext value={followUser}>{children}</FollowUserContext>;
}
