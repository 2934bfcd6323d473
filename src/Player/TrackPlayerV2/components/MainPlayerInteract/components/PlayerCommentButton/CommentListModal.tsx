/*
 * Shows a track's comments in a blurred bottom sheet over the player. The outer component forwards
 * the ref that opens the sheet and passes the records on; the inner one measures the screen,
 * adapts the shared comment panel to the player and connects its exposure reports.
 */
import { type Ref, useMemo } from 'react';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import BottomModal, { type BottomModalHandle, ModalIndicatorHeight } from 'src/Core/Components/BottomModal';
import { useDimensionInfo } from 'src/Core/context/NativePropsContext';
import { OvPlayerAction } from 'src/Core/protos/reports';
import type { CommentListVariant } from 'src/Player/common/TrackComments/components/CommentList';
import CommentPanel, { type TrackComments } from 'src/Player/common/TrackComments/components/CommentPanel';
import useTrackPlayerOssLog from '../../../../logger/useTrackPlayerOssLog';
import { CommentFooterHeight } from '../../../MainPlayerBottomSheet/components/PlayerBottomModal';
import TrackLikeBtn from '../../../TrackLikeBtn';

interface CommentListModalProps extends TrackComments {
  ref?: Ref<BottomModalHandle>;
}

/** Height in points of the panel's header and of the space around the text of an empty list. */
const HEIGHT_WITHOUT_INVITATION = 100;

/** Sheet over the player with the track's comments. */
export default function CommentListModal({ ref, ...comments }: CommentListModalProps) {
  return (
    <BottomModal ref={ref} backgroundType="blur" darkMode={useTheme() === 'dark'}>
      <PlayerCommentPanel {...comments} />
    </BottomModal>
  );
}

/**
 * Kept apart from the sheet so that its hooks belong to the sheet's content.
 */
function PlayerCommentPanel(comments: TrackComments) {
  const { width, height, statusBarHeight, navigationBarHeight } = useDimensionInfo();
  const report = useTrackPlayerOssLog(comments.albumInfo.albumId, comments.trackInfo.trackId);
  const bodyHeight = height - navigationBarHeight - statusBarHeight - ModalIndicatorHeight;
  // Memoized so that the panel gets the same object until the height or the reporter changes. The
  // invitation fills what is left of the body: with a body of 700 points it gets 600 less the
  // footer's height.
  const listVariant = useMemo<CommentListVariant>(
    () => ({
      textGap: 10,
      invitationHeight: bodyHeight - HEIGHT_WITHOUT_INVITATION - CommentFooterHeight,
      onReviewExposed: (context) => report(OvPlayerAction.player_action_exposure_comment, context),
    }),
    [bodyHeight, report],
  );
  return (
    <CommentPanel
      {...comments}
      width={width}
      height={height}
      inputRadius={42}
      LikeButton={TrackLikeBtn}
      listVariant={listVariant}
    />
  );
}
