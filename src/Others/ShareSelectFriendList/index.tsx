// Selects one friend to share something with. The host then sends it.

import { useCallback } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import { type HostProps, readId } from 'src/Common/hostProps';
import type { User } from 'src/Common/NativeModelManager/records';
import { registerScreen } from 'src/Common/screens';
import { BundleName, ModuleName } from 'src/Core/Constant';
import { useNativeChangedEvent } from 'src/Core/hooks/useNativeChangedEvent';
import UserPicker from 'src/Core/UserPicker';
import { rememberPicks } from 'src/Core/UserPicker/recentPicks';
import { logFailure } from 'src/Core/utils/async';
import ShareSelectFriendItem from './components/ShareSelectFriendItem';

export const moduleName = ModuleName.shareSelectFriendList;
export const bundleName = BundleName.shareSelectFriendList;

function ShareSelectFriendList(props: HostProps) {
  const rnAppId = readId(props.rnAppId);
  const viewer = readId(props.vid);
  const changes = useNativeChangedEvent(props);

  // Every row receives this function, and the rows are memoized, so it must keep its identity
  // between renders. It changes only with the viewer or `rnAppId`.
  const pick = useCallback(
    (user: User) => {
      // The recent list gets the whole user, follow flags included, while the save below leaves
      // them out. With a contact that says `isFollow` 1 and a record that says 0, the record still
      // says 0 after the pick.
      rememberPicks(viewer, 'share', [user]);
      // A recent contact is an old copy, and the viewer may have followed or unfollowed them since.
      const { isFollow, isFollowBy, ...profile } = user;
      // Not awaited: the event goes to the host at once, and a failed save does not hold back the
      // share.
      logFailure(BridgeManager.saveModels('user', [profile]), 'saveModels user error =');
      BridgeManager.onJSEvent({
        rnAppId,
        moduleName,
        eventName: 'RNShareToUser',
        data: { vid: user.vid ?? 0 },
      });
    },
    [viewer, rnAppId],
  );

  return (
    <UserPicker
      hostProps={props}
      changes={changes}
      kind="share"
      recentTitle="最近联系"
      friendsTitle="朋友"
      renderRow={(row) => <ShareSelectFriendItem {...row} onClick={pick} />}
    />
  );
}

export const ComponentContainer = registerScreen(moduleName, ShareSelectFriendList);
