/*
 * Shows the comment button with its count and owns the sheet of comments. The sheet opens by a
 * tap, or by itself after a delay if the player was started for a certain comment. Both ways go
 * through the same ref and the same one-time flag, so the automatic opening cannot follow a tap.
 * While the records of the next track are missing, the sheet keeps the last complete ones, but
 * taps do nothing.
 */
import { useEffect, useRef } from 'react';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { useLatestRef } from 'src/Common/useLatestRef';
import BusinessUtils from 'src/Core/BusinessUtils';
import type { BottomModalHandle } from 'src/Core/Components/BottomModal';
import { useInitialProps } from 'src/Core/context/InitialPropsContext';
import { useRNAppId } from 'src/Core/context/NativePropsContext';
import { useTimeouts } from 'src/Core/hooks/useTimeouts';
import { OvPlayerAction } from 'src/Core/protos/reports';
import { sameId } from 'src/Core/utils/ids';
import { showCommentInput } from 'src/Player/common/TrackComments/showCommentInput';
import type { TrackPlayerProps } from '../../../../hooks/useTrackPlayerPageData';
import useTrackPlayerOssLog from '../../../../logger/useTrackPlayerOssLog';
import commonStyles from '../../commonStyles';
import { InteractButtonHitSlop } from '../../constants';
import type { MainPlayerInteractProps } from '../../props';
import { useLastComplete } from '../../useLastComplete';
import CommentListModal from './CommentListModal';

/**
 * Milliseconds until the panel opens for a target comment, and until the host's input opens over the panel.
 */
const OPEN_DELAY = 500;

type PlayerCommentButtonProps = Pick<MainPlayerInteractProps, 'albumInfo' | 'trackInfo' | 'trackInfoExtra'>;

export default function PlayerCommentButton(props: PlayerCommentButtonProps) {
  const { albumInfo, trackInfo, trackInfoExtra } = props;
  const { trackId: openedTrackId, targetReviewId, targetCommentId } = useInitialProps<TrackPlayerProps>();
  const rnAppId = useRNAppId();
  const sheet = useRef<BottomModalHandle>(null);
  const report = useTrackPlayerOssLog();
  // An unknown count also becomes 0 here, which hides the number. Code that must tell the two
  // apart reads `trackInfoExtra` itself.
  const reviewCount = trackInfoExtra?.reviewCount ?? 0;

  // If the player was opened for a comment, the panel opens as soon as the track has loaded.
  const opensForTarget = useRef(Boolean(targetReviewId || targetCommentId));
  // Read through a ref when the timer fires, so it sees the track of that moment and not the one
  // for which the timer was set.
  const openForTarget = useLatestRef(() => {
    // If the player was opened for t1 and another track is loaded by now, the panel stays closed.
    // Without an opening track id, whichever track is loaded will do.
    const hasMovedOn = openedTrackId && !sameId(openedTrackId, trackInfo?.trackId);
    if (opensForTarget.current && !hasMovedOn) {
      sheet.current?.show();
      report(OvPlayerAction.player_action_exposure_comment_block, { comment: 1 });
    }
    // Cleared even if the panel was not opened, so returning to the target's track later does not
    // open it.
    opensForTarget.current = false;
  });
  const later = useTimeouts();
  // The effect below depends on this flag and not on the records, so going straight from one
  // complete track to the next does not start the delay again.
  const hasPanel = Boolean(albumInfo && trackInfo);
  useEffect(
    () => (hasPanel ? later(OPEN_DELAY, () => openForTarget.current()) : undefined),
    [hasPanel, later],
  );

  // Keeps the sheet mounted with the old records while the new ones are incomplete; otherwise an
  // open panel would vanish between two tracks.
  const panel = useLastComplete(props, hasPanel);

  const open = () => {
    // The sheet may still be mounted with the previous track's records, so the current ones are
    // checked as well as the ref.
    if (!hasPanel || !sheet.current) {
      return;
    }
    // A tap during the delay takes the place of the automatic opening, which would otherwise show
    // and report the panel again.
    opensForTarget.current = false;
    sheet.current.show();
    report(OvPlayerAction.player_action_click_comment_button);
    report(OvPlayerAction.player_action_exposure_comment_block, {
      comment: reviewCount === 0 ? 0 : 1,
      source: 'track_player',
    });
    // Only a known count of 0 opens the input. An undefined count must not, since the track may
    // have comments.
    if (trackInfoExtra?.reviewCount === 0) {
      setTimeout(() => showCommentInput(rnAppId, albumInfo?.albumId, trackInfo?.trackId), OPEN_DELAY);
    }
  };

  return (
    <>
      <CustomTouchable
        style={commonStyles.interactContainer}
        hitSlop={InteractButtonHitSlop}
        accessible
        accessibilityRole="button"
        accessibilityLabel="评论"
        testID="ViewID_PlayerCommentButton"
        onPress={open}
      >
        <LKImage
          imageKey="IconPlayerComment"
          source={require('assets/icon_player_comment.png')}
          style={commonStyles.interactIcon}
        />
        {reviewCount !== 0 && (
          <LKText style={commonStyles.interactText}>
            {BusinessUtils.formatCountNumber(reviewCount, undefined, false)}
          </LKText>
        )}
      </CustomTouchable>
      {panel.albumInfo && panel.trackInfo && (
        <CommentListModal
          ref={sheet}
          albumInfo={panel.albumInfo}
          trackInfo={panel.trackInfo}
          trackInfoExtra={panel.trackInfoExtra}
          targetReviewId={targetReviewId}
          targetCommentId={targetCommentId}
        />
      )}
    </>
  );
}
