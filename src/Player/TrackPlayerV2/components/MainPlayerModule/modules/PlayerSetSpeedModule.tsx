import { StyleSheet, View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { PlayerCommand, type PlayListType } from 'src/Common/Interface/iPlayer';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import BusinessUtils from 'src/Core/BusinessUtils';
import { useRNAppId } from 'src/Core/context/NativePropsContext';
import usePlayerCommand from '../../../hooks/usePlayerCommand';
import { usePlayerSpeed } from '../../../hooks/usePlayerSpeed';
import commonStyles from '../commonStyles';
import { ModuleColor, ModuleHitSlop, ModuleIconSize } from '../constants';

/** Angle of the needle in degrees: -30 at half speed, 30 at triple speed. */
export function needleAngle(speed: number): number {
  return ((speed - 0.5) / 2.5) * 60 - 30;
}

interface PlayerSetSpeedModuleProps {
  albumId?: string;
  trackId?: string;
  playListId?: string;
  playListType: PlayListType;
}

export default function PlayerSetSpeedModule(props: PlayerSetSpeedModuleProps) {
  const { albumId, trackId, playListId, playListType } = props;
  const darkMode = useTheme() === 'dark';
  const [speed] = usePlayerSpeed(playListId, useRNAppId());
  const speedText = `${(speed || 1).toFixed(1)}x`;
  const send = usePlayerCommand(albumId, trackId);
  return (
    <CustomTouchable
      style={commonStyles.control}
      hitSlop={ModuleHitSlop}
      accessible
      accessibilityRole="button"
      accessibilityLabel="语速设置"
      accessibilityValue={{ text: speedText }}
      testID="ViewID_PlayerToolBarSetSpeed"
      onPress={() => {
        BridgeManager.shake();
        send({ command: PlayerCommand.PlayerCommand_SetSpeed, playListType, playListId });
      }}
    >
      <LKImage
        imageKey="IconLectureSpeedRound"
        source={require('assets/icon_speed_1.png')}
        darkMode={darkMode}
        style={commonStyles.icon}
      />
      <View style={[styles.needleBox, { transform: [{ rotate: `${needleAngle(speed)}deg` }] }]}>
        <LKImage
          imageKey="IconLectureSpeedNeedle"
          source={require('assets/icon_speed_2.png')}
          darkMode={darkMode}
          style={styles.needle}
        />
      </View>
      <LKText numberOfLines={1} style={[commonStyles.label, commonStyles.overIcon]}>
        {BusinessUtils.formatTextWithNumber(speedText)}
      </LKText>
    </CustomTouchable>
  );
}

const styles = StyleSheet.create({
  needleBox: {
    position: 'absolute',
    left: 12,
    top: 8,
    width: 4,
    height: ModuleIconSize,
    alignItems: 'center',
    justifyContent: 'center',
  },
  needle: { width: 4, height: 10, marginBottom: 8, tintColor: ModuleColor },
});
