import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import { ModuleName } from 'src/Core/Constant';
import { IReviewType } from 'src/Core/Interface/iCommunity';

/** Opens the host's input for a comment on the track. */
export function showCommentInput(rnAppId: Id, albumId?: string, trackId?: string): void {
  BridgeManager.onJSEvent({
    rnAppId,
    moduleName: ModuleName.trackPlayer,
    eventName: 'ShowInputLayout',
    data: { reviewType: IReviewType.TrackComment, albumId, trackId },
  });
}
