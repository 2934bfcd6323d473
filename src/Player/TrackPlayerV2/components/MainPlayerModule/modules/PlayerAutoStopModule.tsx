import BridgeManager from 'src/Common/BridgeManager';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { PlayerCommand } from 'src/Common/Interface/iPlayer';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import BusinessUtils from 'src/Core/BusinessUtils';
import { usePlayerTimingStatus } from 'src/Core/context/PlayerStatusContext';
import usePlayerCommand from 'src/Core/hooks/usePlayerCommand';
import { OvPlayerAction } from 'src/Core/protos/reports';
import useTrackPlayerOssLog from '../../../logger/useTrackPlayerOssLog';
import { formatPlayTime } from '../../../utils/dataParser';
import commonStyles from '../commonStyles';
import { ModuleHitSlop } from '../constants';

/** A separate component, so that only this text renders every second. */
function TimeLeft() {
  const { timingRest } = usePlayerTimingStatus();
  return timingRest ? (
    <LKText numberOfLines={1} style={[commonStyles.label, commonStyles.besideIcon]}>
      {BusinessUtils.formatTextWithNumber(formatPlayTime(timingRest))}
    </LKText>
  ) : null;
}

interface PlayerAutoStopModuleProps {
  albumId?: string;
  trackId?: string;
}

export default function PlayerAutoStopModule({ albumId, trackId }: PlayerAutoStopModuleProps) {
  const darkMode = useTheme() === 'dark';
  const report = useTrackPlayerOssLog(albumId, trackId);
  const send = usePlayerCommand(albumId, trackId);
  return (
    <CustomTouchable
      style={commonStyles.control}
      hitSlop={ModuleHitSlop}
      accessible
      accessibilityRole="button"
      accessibilityLabel="定时关闭"
      testID="ViewID_PlayerToolBarSetTime"
      onPress={() => {
        BridgeManager.shake();
        report(OvPlayerAction.player_action_setting);
        send({ command: PlayerCommand.PlayerCommand_SetTiming });
      }}
    >
      <LKImage
        imageKey="IconPlayerClock"
        source={require('assets/icon_player_clock.png')}
        darkMode={darkMode}
        style={commonStyles.icon}
      />
      <TimeLeft />
    </CustomTouchable>
  );
}
