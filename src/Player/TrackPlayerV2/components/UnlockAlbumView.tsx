/*
 * Renders a pill that opens the host's dialog for asking friends for help and reports the press.
 * Both effects start from the same handler and use the same ids. The component is memoised, so a
 * parent that passes the same `albumInfo` object and track does not make it render again.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import type { AlbumInfo } from 'src/Common/NativeModelManager/records';
import { FontWeightBold } from 'src/Core/Constant';
import { OvPlayerAction, OvPlayScene } from 'src/Core/protos/reports';
import { logFailure } from 'src/Core/utils/async';
import writePlayerAction from 'src/Player/common/logger/OVPlayerOssLog';

/**
 * Height of the pill without its top margin of 12, so it takes up 36 points in a column. It also
 * serves as the corner radius: anything from half the height upwards gives fully round ends.
 */
export const ViewHeightDefault = 24;

/**
 * Used as the visible text and as the accessibility label, so that both say the same.
 */
const INVITATION = '会员专享 · 邀请好友助力解锁';

interface UnlockAlbumViewProps {
  darkMode?: boolean;
  albumInfo: AlbumInfo;
  /** Empty while the track is not known. */
  trackId: string;
}

/** Button to ask friends for help with unlocking an album that is for members. */
export default memo(function UnlockAlbumView({ darkMode, albumInfo, trackId }: UnlockAlbumViewProps) {
  const invite = () => {
    // The record's id is optional. A missing one becomes an empty string in the dialog's call and
    // in the report alike.
    const { albumId = '' } = albumInfo;
    // Not awaited, so the press is reported whatever becomes of the dialog.
    logFailure(BridgeManager.showFriendHelpAlertView(albumId, trackId), '[UnlockAlbumView]');
    writePlayerAction({
      scene: OvPlayScene.track_player,
      action: OvPlayerAction.player_action_unlock_share,
      actionContext: `albumid=${albumId}&trackid=${trackId}&playlistid=${albumId}`,
    });
  };
  return (
    <CustomTouchable
      style={styles.pill}
      accessible
      accessibilityRole="button"
      accessibilityLabel={INVITATION}
      testID="ViewID_UnlockAlbumView"
      onPress={invite}
    >
      <View style={styles.content}>
        <LKText numberOfLines={1} style={styles.text}>
          {INVITATION}
        </LKText>
        <LKImage
          imageKey="tagArrow"
          source={require('assets/icon_arrow.png')}
          darkMode={darkMode}
          style={styles.arrow}
        />
      </View>
    </CustomTouchable>
  );
});

/**
 * Shared by the text and the arrow's tint, which should look like one piece.
 */
const COLOUR = 'rgba(255, 255, 255, 0.75)';

const styles = StyleSheet.create({
  pill: {
    height: ViewHeightDefault,
    marginTop: 12,
    borderRadius: ViewHeightDefault,
    overflow: 'hidden',
    flexDirection: 'row',
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.15)',
  },
  content: { height: '100%', flexDirection: 'row', alignItems: 'center', paddingHorizontal: 20 },
  text: { fontSize: 12, fontFamily: 'DIN-Medium', fontWeight: FontWeightBold, color: COLOUR },
  arrow: { width: 8, height: 12, marginLeft: 3, tintColor: COLOUR },
});
