/*
 * Adapts the player's like button to the interact row: it picks the ids out of the optional
 * records and adds the row's styles and colours. Liking itself is left to the wrapped button.
 */
import type { TrackLikeBtnProps } from 'src/Player/common/TrackLikeBtn';
import TrackLikeBtn from '../../TrackLikeBtn';
import commonStyles from '../commonStyles';
import { InteractButtonHitSlop, InteractColor, InteractColorActive } from '../constants';
import type { MainPlayerInteractProps } from '../props';

type PlayerLikeButtonProps = Pick<
  MainPlayerInteractProps,
  'albumInfo' | 'trackInfo' | 'trackInfoExtra' | 'playListId'
> &
  Pick<TrackLikeBtnProps, 'accessibilityProps'>;

/**
 * Extends the touch area by 30 points to each side and keeps the shared 10 above and below.
 * Defined once, so each render passes the same object.
 */
const hitSlop = { ...InteractButtonHitSlop, left: 30, right: 30 };

export default function PlayerLikeButton(props: PlayerLikeButtonProps) {
  return (
    <TrackLikeBtn
      style={commonStyles.interactContainer}
      textStyle={commonStyles.interactText}
      iconStyle={commonStyles.interactIcon}
      albumId={props.albumInfo?.albumId}
      trackId={props.trackInfo?.trackId}
      playListId={props.playListId}
      trackInfoExtra={props.trackInfoExtra}
      color={InteractColor}
      activeColor={InteractColorActive}
      hitSlop={hitSlop}
      accessibilityProps={props.accessibilityProps}
    />
  );
}
