import BridgeManager from 'src/Common/BridgeManager';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { PlayerCommand } from 'src/Common/Interface/iPlayer';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import BusinessUtils from 'src/Core/BusinessUtils';
import { usePlayerBaseStatus } from 'src/Core/context/PlayerStatusContext';
import { OvPlayerAction } from 'src/Core/protos/reports';
import usePlayerCommand from '../../../hooks/usePlayerCommand';
import useTrackPlayerOssLog from '../../../logger/useTrackPlayerOssLog';
import commonStyles from '../commonStyles';
import { ModuleHitSlop } from '../constants';

/** Switch for the background music. The music is on while the host's filter is off. */
export default function PlayerBgMusicModule() {
  const darkMode = useTheme() === 'dark';
  const isOn = !usePlayerBaseStatus().wavefilter;
  const report = useTrackPlayerOssLog();
  const send = usePlayerCommand();
  const toggle = () => {
    BridgeManager.shake();
    report(
      isOn
        ? OvPlayerAction.player_action_mute_background_sound
        : OvPlayerAction.player_aciton_open_background_sound,
    );
    send({ command: PlayerCommand.PlayerCommand_ChangeWavefilter, wavefilter: isOn ? 1 : 0 });
    BridgeManager.showTips({ type: 'success', message: isOn ? '已关闭背景音乐' : '已开启背景音乐' });
  };
  return (
    <CustomTouchable
      style={commonStyles.control}
      hitSlop={ModuleHitSlop}
      accessible
      accessibilityRole="button"
      accessibilityLabel="背景音乐"
      accessibilityState={{ selected: isOn }}
      testID="ViewID_PlayerToolBarBgMusic"
      onPress={toggle}
    >
      <LKImage
        imageKey={isOn ? 'IconPlayerBGMOn' : 'IconPlayerBGMOff'}
        source={isOn ? require('assets/icon_player_bgm_on.png') : require('assets/icon_player_bgm_off.png')}
        darkMode={darkMode}
        style={commonStyles.icon}
      />
      <LKText numberOfLines={1} style={[commonStyles.label, commonStyles.overIcon]}>
        {BusinessUtils.formatTextWithNumber(isOn ? 'on' : 'off')}
      </LKText>
    </CustomTouchable>
  );
}
