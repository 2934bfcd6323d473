import { useState } from 'react';
import {
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import type { TrackInfoExtra } from 'src/Common/NativeModelManager/records';
import { useLatestRef } from 'src/Common/useLatestRef';
import BusinessUtils from 'src/Core/BusinessUtils';
import BounceLikeButtom, { type BounceLikeButtomProps } from 'src/Core/Components/BounceLikeButtom';
import { logFailure } from 'src/Core/utils/async';

export interface TrackLikeBtnProps extends Pick<BounceLikeButtomProps, 'hitSlop' | 'accessibilityProps'> {
  trackInfoExtra?: TrackInfoExtra | null;
  albumId?: string;
  trackId?: string;
  playListId?: string;
  style?: StyleProp<ViewStyle>;
  /** Style of the like count. */
  textStyle?: StyleProp<TextStyle>;
  iconStyle?: StyleProp<ImageStyle>;
  color?: string;
  /** Colour while the viewer likes the track. */
  activeColor?: string;
  /** Called before the host receives the like. */
  onChange?: (isLike: boolean) => void;
}

/** Like button for a track. It writes no report; the player's own like button adds that. */
export default function TrackLikeBtn(props: TrackLikeBtnProps) {
  const { trackInfoExtra, trackId, onChange, style, textStyle, iconStyle } = props;
  const { color, activeColor, hitSlop, accessibilityProps } = props;

  // After a failed like the host changes the track's record back. Without a record, the button starts anew.
  const latestExtra = useLatestRef(trackInfoExtra);
  const [failures, setFailures] = useState(0);
  const like = (isLike: boolean) => {
    if (trackId) {
      onChange?.(isLike);
      const sending = BridgeManager.likeModel({ type: 'trackInfo', id: trackId, isLike });
      logFailure(sending, '[TrackLikeBtn] like failed');
      sending.catch(() => !latestExtra.current && setFailures((count) => count + 1));
    }
  };

  const renderLike = (isLike: boolean, likeCount: number) => {
    const tint = isLike ? activeColor : color;
    return (
      <View style={styles.row}>
        <LKImage
          imageKey={isLike ? 'IconPlayerLiked' : 'IconPlayerLike'}
          source={isLike ? require('assets/icon_player_liked.png') : require('assets/icon_player_like.png')}
          style={[iconStyle, { tintColor: tint }]}
        />
        {likeCount > 0 &&
          BusinessUtils.formatCountNumber2({
            count: likeCount,
            countStyle: [textStyle, styles.count, { color: tint }],
            unitStyle: [textStyle, styles.unit, { color: tint }],
          })}
      </View>
    );
  };

  return (
    <View style={style}>
      <BounceLikeButtom
        // Without the key, the viewer's like would stay for the next track if that has the same number of
        // likes.
        key={`${trackId} ${failures}`}
        isLike={trackInfoExtra?.isLike}
        likeCount={trackInfoExtra?.likeCount}
        renderLikeComponent={renderLike}
        onChange={like}
        disabled={!trackId}
        hitSlop={hitSlop}
        accessibilityProps={accessibilityProps}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  count: { fontFamily: 'DIN-Medium' },
  unit: { fontFamily: undefined, marginLeft: 1 },
});
