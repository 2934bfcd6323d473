/*
 * Passes its props on to the shared like button and picks the telemetry action from the new state.
 * The handler stands after the spread props, so it takes the place of an `onChange` among them.
 */
import { OvPlayerAction } from 'src/Core/protos/reports';
import UnreportedLikeBtn, { type TrackLikeBtnProps } from 'src/Player/common/TrackLikeBtn';
import useTrackPlayerOssLog from '../logger/useTrackPlayerOssLog';

/** Like button that also reports each change. */
export default function TrackLikeBtn(props: TrackLikeBtnProps) {
  const report = useTrackPlayerOssLog(props.albumId, props.trackId, props.playListId);
  return (
    <UnreportedLikeBtn
      {...props}
      onChange={(isLike) =>
        report(isLike ? OvPlayerAction.player_action_like : OvPlayerAction.player_action_cancel_like)
      }
    />
  );
}
