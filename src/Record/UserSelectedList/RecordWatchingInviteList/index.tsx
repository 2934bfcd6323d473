// Invites listeners to a recording room. Each row has its own button.

import { useCallback, useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import { readId } from 'src/Common/hostProps';
import type { User } from 'src/Common/NativeModelManager/records';
import { registerScreen } from 'src/Common/screens';
import { BundleName, ModuleName } from 'src/Core/Constant';
import { useNativeChangedEvent } from 'src/Core/hooks/useNativeChangedEvent';
import UserPicker from 'src/Core/UserPicker';
import { rememberPicks } from 'src/Core/UserPicker/recentPicks';
import { isPrivateRoom, type RoomProps, readVids } from '../room';
import InviteListHeader from './components/InviteListHeader';
import InviteUserItem from './components/InviteUserItem';

/**
 * The name is used both to register the screen and to label the events that it sends to the host.
 */
export const moduleName = ModuleName.recordWatchingInviteList;
export const bundleName = BundleName.recordInviteList;

function RecordWatchingInviteList(props: RoomProps & { speakerVids?: string }) {
  const { roomId } = props;
  const rnAppId = readId(props.rnAppId);
  const viewer = readId(props.vid);
  const changes = useNativeChangedEvent(props);
  // The function runs only on the first render, so a later change of props.invitedVids does not
  // reset the list and the rows invited here stay marked.
  const [invited, setInvited] = useState(() => readVids(props.invitedVids));
  // Unlike the invited ids, the speakers are read again on each render and so follow the prop.
  const speakers = readVids(props.speakerVids);

  // A row turns to invited as soon as the event is sent; no answer from the host is awaited.
  const invite = useCallback(
    (user: User) => {
      const { vid = 0 } = user;
      rememberPicks(viewer, 'watching', [user]);
      BridgeManager.onJSEvent({
        rnAppId,
        moduleName,
        eventName: 'RecordInviteWatchingFromList',
        data: { vid, roomId },
      });
      // The id is stored as text because readVids gives texts and includes compares strictly: the
      // number 12 would not match '12'. Building on the previous list keeps both ids when two rows
      // are tapped quickly, and keeps the list out of the dependencies of the callback.
      setInvited((previous) => [...previous, String(vid)]);
    },
    [viewer, rnAppId, roomId],
  );

  return (
    <UserPicker
      hostProps={props}
      changes={changes}
      kind="watching"
      recentTitle="最近邀请"
      friendsTitle="关注"
      header={
        isPrivateRoom(props.isPrivate) ? undefined : <InviteListHeader rnAppId={rnAppId} roomId={roomId} />
      }
      renderRow={(row) => (
        <InviteUserItem
          {...row}
          isInvited={invited.includes(String(row.user.vid))}
          isSpeaker={speakers.includes(String(row.user.vid))}
          onClick={invite}
        />
      )}
    />
  );
}

export const ComponentContainer = registerScreen(moduleName, RecordWatchingInviteList);
