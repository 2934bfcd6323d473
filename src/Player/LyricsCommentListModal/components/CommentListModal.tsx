/*
 * Puts the shared comment panel into a bottom sheet and connects it to the host and the reports.
 * The comments' data passes through unchanged; the list variant built here adds spacing, exposure
 * reports and scroll events. The parent opens the sheet through `ref`.
 */
import { type Ref, useMemo } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import BottomModal, { type BottomModalHandle } from 'src/Core/Components/BottomModal';
import { ModuleName } from 'src/Core/Constant';
import { useRNAppId } from 'src/Core/context/NativePropsContext';
import useCommentOssLog, { generateContextString } from 'src/Core/OssLog/hooks/useCommentOssLog';
import { OvPlayerAction, OvPlayScene } from 'src/Core/protos/reports';
import { useReactNativeDimensions } from 'src/Core/useReactNativeDimensions';
import { sendScrollEventUnlessPulled } from 'src/Core/utils/sendScrollEvent';
import type { CommentListVariant } from 'src/Player/common/TrackComments/components/CommentList';
import CommentPanel, { type TrackComments } from 'src/Player/common/TrackComments/components/CommentPanel';
import TrackLikeBtn from 'src/Player/common/TrackLikeBtn';

/** Sheet with the track's comments, over the host's lyrics page. */
export default function CommentListModal({
  ref,
  ...comments
}: TrackComments & { ref?: Ref<BottomModalHandle> }) {
  const { window } = useReactNativeDimensions();
  const rnAppId = useRNAppId();
  const writeReport = useCommentOssLog();

  // Memoized, so that a new like count, which renders this component again, does not hand the list
  // new callbacks.
  const listVariant = useMemo<CommentListVariant>(() => {
    // The scroll events are sent under this name, which is not the one that the sheet's own screen
    // is registered with.
    const moduleName = ModuleName.playerTrackDetail;
    const report = (action: OvPlayerAction, context: object) =>
      writeReport(OvPlayScene.lyrics, action, '', generateContextString(context));
    return {
      textGap: 6,
      onReviewExposed: (context) => report(OvPlayerAction.player_action_exposure_comment, context),
      // `Number` turns the flag into 1 or 0, so a track without comments is reported as
      // `comment=0&source=lyrics`.
      onReady: (hasRows) =>
        report(OvPlayerAction.player_action_exposure_comment_block, {
          comment: Number(hasRows),
          source: 'lyrics',
        }),
      // A pull past the top has a negative offset and is not passed on to the host.
      onScroll: (event) => sendScrollEventUnlessPulled(rnAppId, moduleName, event),
      // The data is empty: the host learns that a drag has begun, but not where.
      onScrollBeginDrag: () =>
        BridgeManager.onJSEvent({ rnAppId, moduleName, eventName: 'RNOnScrollBeginDragEvent', data: {} }),
    };
  }, [rnAppId, writeReport]);

  // `useTheme` is a hook called inside the JSX, so no early return may be placed above.
  return (
    <BottomModal ref={ref} backgroundType="blur" darkMode={useTheme() === 'dark'}>
      <CommentPanel
        {...comments}
        width={window.width}
        height={window.height}
        inputRadius={10}
        LikeButton={TrackLikeBtn}
        listVariant={listVariant}
      />
    </BottomModal>
  );
}
