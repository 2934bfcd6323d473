/*
 * Compares the player's state with the list of the card to choose between a play and a pause
 * button, and sends the matching command when pressed. The ids passed in decide which track a
 * command is for; the player's context decides which command it is. The button holds no state of
 * its own, so its icon changes when the player reports a new status, not when it is pressed.
 */
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { PlayerCommand, PlayListType, PlayStatus } from 'src/Common/Interface/iPlayer';
import EStyleSheet from 'src/Common/styleSheet';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { usePlayerBaseStatus } from 'src/Core/context/PlayerStatusContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import usePlayerCommand from 'src/Core/hooks/usePlayerCommand';

interface FMCardPlayButtonProps {
  tracklistId?: string;
  albumId?: string;
  trackId?: string;
  iconColor?: string;
  /** True if the player is playing this list, but a track that the card does not know. */
  isNotFound?: boolean;
  /** Called with true to play and false to pause. */
  onClick?: (plays: boolean) => void;
}

/** As `seekTime`, continues at the position stored by the host. */
const LAST_POSITION = -1;

/** Plays or pauses the radio without opening the player. */
export default function FMCardPlayButton(props: FMCardPlayButtonProps) {
  const { tracklistId, albumId, trackId, iconColor = '#000000', isNotFound = false, onClick } = props;
  const styles = useEStyleSheetFix(sheet);
  const darkMode = useTheme() === 'dark';
  const { playListType, playListId, playStatus } = usePlayerBaseStatus();
  const list = PlayListType.PlayListType_TrackList;
  const sendCommand = usePlayerCommand(albumId, trackId, list, tracklistId);
  const isPlayersList = playListType === list && playListId === tracklistId;
  // Loading counts as playing, so a press during loading pauses instead of sending a second
  // command to play.
  const isBusy = playStatus === PlayStatus.PlayStatus_Playing || playStatus === PlayStatus.PlayStatus_Loading;
  const isPlaying = isPlayersList && isBusy && !isNotFound;

  const onPress = () => {
    // Without the three ids there is nothing to play, so neither a command is sent nor `onClick`
    // called.
    if (!tracklistId || !albumId || !trackId) {
      return;
    }
    if (isPlaying) {
      sendCommand({ command: PlayerCommand.PlayerCommand_Pause });
    } else {
      // A player that still holds this list can resume, also when `isNotFound` is true. After a
      // stop, or with another list, it must be given the list again.
      const goesOn = isPlayersList && playStatus !== PlayStatus.PlayStatus_Stop;
      const command = goesOn ? PlayerCommand.PlayerCommand_Resume : PlayerCommand.PlayerCommand_Play;
      sendCommand({ command, seekTime: LAST_POSITION });
    }
    // `isPlaying` is the state before the press, so its opposite is what was asked for.
    onClick?.(!isPlaying);
  };

  return (
    <CustomTouchable
      style={[styles.button, darkMode && styles.darkButton]}
      hitSlop={10}
      accessibilityRole="button"
      accessibilityLabel={isPlaying ? '暂停' : '播放'}
      testID="ViewID_FMCardPlay"
      onPress={onPress}
    >
      <LKImage
        imageKey={isPlaying ? 'FMCard_IconPause' : 'FMCard_IconPlay'}
        source={isPlaying ? require('assets/icon_fm_pause.png') : require('assets/icon_fm_play.png')}
        style={[styles.icon, { tintColor: iconColor }]}
      />
    </CustomTouchable>
  );
}

const sheet = EStyleSheet.create({
  button: {
    width: 32,
    height: 32,
    borderRadius: 32,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFFFFF',
  },
  darkButton: { backgroundColor: '#444444' },
  icon: { width: 12, height: 14 },
});
