import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import type { PlayListType, PlayStatus } from 'src/Common/Interface/iPlayer';
import type { AlbumInfo } from 'src/Common/NativeModelManager/records';
import { ModuleName } from 'src/Core/Constant';
import { useRNAppId } from 'src/Core/context/NativePropsContext';
import { useWindowHeightWithProvider } from '../../contexts/CommonDataContext';
import type { MilestoneScene } from '../../hooks/useMilestone';
import type { SendPlayerCommand } from '../../hooks/usePlayer';
import {
  TrackPlayerSpaceBetweenToolAndInteract,
  TrackPlayerToolModuleFloatingTimerHeight,
  TrackPlayerToolProgressModuleHeight,
  usePlayerModuleStyle,
} from '../../hooks/usePlayerModuleStyle';
import { CanPlayStatus } from '../../utils/dataParser';
import ControlRow from './ControlRow';
import ProgressBar from './ProgressBar';
import SkipButton from './SkipButton';
import { useTransport } from './useTransport';

export interface ToolbarProps {
  darkMode?: boolean;
  /** Seconds, of the shown track. */
  duration: number;
  /** Seconds, of the shown track. */
  elapse: number;
  /** Stopped when the host plays another track. */
  playStatus: PlayStatus;
  albumId?: string;
  trackId?: string;
  playListType?: PlayListType;
  playListId?: string;
  /** From a seek until the host has moved there. */
  seeking: boolean;
  /** The host's player is at the shown track. */
  isCurrentTrack: boolean;
  /** Hears when a finger takes the time pill and when it lets go. */
  toggleTouching?(isDragging: boolean): void;
  sendPlayerCommand: SendPlayerCommand;
  canPlayStatus: CanPlayStatus;
  trackCount?: number;
  albumInfo?: AlbumInfo | null;
  /** The first row. */
  moduleComponent?: ReactNode;
  loadMilestoneInfo(scene: MilestoneScene): void;
  /** The window's share unless given. */
  height?: number;
  /** The screen's unless given. */
  paddingHorizontal?: number;
}

/**
 * Everything that moves the player. It draws with every second that passes, but of its parts only the progress line and
 * the time pill do.
 */
export default function Toolbar(props: ToolbarProps) {
  const { darkMode, elapse, duration, playStatus, seeking, isCurrentTrack, canPlayStatus } = props;
  const { albumId, trackId, albumInfo, trackCount, moduleComponent, toggleTouching } = props;
  const rnAppId = useRNAppId();
  const sizes = usePlayerModuleStyle(useWindowHeightWithProvider(), false);
  const transport = useTransport(props);

  const disabled = !albumId || !trackId;
  const { height = sizes.TrackPlayerToolHeight, paddingHorizontal = sizes.ScreenPaddingHorizontal } = props;
  const spaceAboveLine = sizes.ToolModuleSpaceBetweenOperationAndProgress;
  const onDragging = (isDragging: boolean) => {
    BridgeManager.onJSEvent({
      rnAppId,
      moduleName: ModuleName.trackPlayer,
      eventName: 'RNOnDragEvent',
      data: { isDragging },
    });
    toggleTouching?.(isDragging);
  };
  return (
    <View style={[styles.toolbar, { height, paddingVertical: Math.max(0, sizes.ToolModuleMarginTop) }]}>
      {moduleComponent}
      <View style={[styles.progress, { paddingHorizontal }]}>
        <SkipButton way="back" darkMode={darkMode} disabled={disabled} onPress={transport.back} />
        <ProgressBar
          duration={duration}
          elapse={elapse}
          seeking={seeking}
          trackId={trackId}
          isCurrentTrack={isCurrentTrack}
          playStatus={playStatus}
          canPlay={canPlayStatus === CanPlayStatus.CanPlay}
          disabled={disabled}
          hasFloatingTime={spaceAboveLine >= TrackPlayerToolModuleFloatingTimerHeight}
          onDragging={onDragging}
          onDrop={transport.drop}
        />
        <SkipButton way="ahead" darkMode={darkMode} disabled={disabled} onPress={transport.ahead} />
      </View>
      <ControlRow
        darkMode={darkMode}
        disabled={disabled}
        playStatus={playStatus}
        trackCount={trackCount}
        isUpdate={albumInfo?.isUpdate}
        paddingHorizontal={paddingHorizontal}
        transport={transport}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  toolbar: {
    alignSelf: 'stretch',
    justifyContent: 'space-between',
    marginBottom: TrackPlayerSpaceBetweenToolAndInteract,
  },
  progress: {
    height: TrackPlayerToolProgressModuleHeight,
    flexDirection: 'row',
    alignItems: 'center',
  },
});
