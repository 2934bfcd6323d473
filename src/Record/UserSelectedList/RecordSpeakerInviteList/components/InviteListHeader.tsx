/*
 * Shows the row for inviting speakers from elsewhere. A tap only sends an event with the room to
 * the host, under the module name of the speaker list.
 */
import { memo } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import { ModuleName } from 'src/Core/Constant';
import InviteElsewhereRow from '../../InviteElsewhereRow';

function InviteListHeader({ rnAppId, roomId }: { rnAppId: Id; roomId: Id }) {
  const invite = () =>
    BridgeManager.onJSEvent({
      rnAppId,
      moduleName: ModuleName.recordSpeakerInviteList,
      eventName: 'RecordInviteSpeakerFromFriends',
      data: { roomId },
    });
  return <InviteElsewhereRow app="Mivo" onPress={invite} />;
}

export default memo(InviteListHeader);
