/*
 * Shows two rows for inviting listeners from other apps. Both send the same room to the host and
 * differ only in the event name, which tells the host where to invite from.
 */
import { memo } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import { ModuleName } from 'src/Core/Constant';
import InviteElsewhereRow from '../../InviteElsewhereRow';

function InviteListHeader({ rnAppId, roomId }: { rnAppId: Id; roomId: Id }) {
  // Returns a handler, so calling it during a render sends nothing yet.
  const sender = (eventName: 'RecordInviteWatchingFromFriends' | 'RecordInviteWatchingFromVimmel') => () =>
    BridgeManager.onJSEvent({
      rnAppId,
      moduleName: ModuleName.recordWatchingInviteList,
      eventName,
      data: { roomId },
    });
  return (
    <>
      <InviteElsewhereRow app="Mivo" onPress={sender('RecordInviteWatchingFromFriends')} />
      <InviteElsewhereRow app="Vimmel" onPress={sender('RecordInviteWatchingFromVimmel')} />
    </>
  );
}

export default memo(InviteListHeader);
