/*
 * Lays out the player's controls: an optional module on top, the progress line between two skip
 * buttons, and the row of buttons below. `useTransport` supplies the actions for both rows, and
 * the sizes are worked out from the window height. Drag notices come up from `ProgressBar` and are
 * passed on from here to the native host and to the parent.
 */
import { StyleSheet, View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import { ModuleName } from 'src/Core/Constant';
import { useRNAppId } from 'src/Core/context/NativePropsContext';
import { useWindowHeightWithProvider } from '../../contexts/CommonDataContext';
import {
  TrackPlayerSpaceBetweenToolAndInteract,
  TrackPlayerToolModuleFloatingTimerHeight,
  TrackPlayerToolProgressModuleHeight,
  usePlayerModuleStyle,
} from '../../hooks/usePlayerModuleStyle';
import { CanPlayStatus } from '../../utils/dataParser';
import ControlRow from './ControlRow';
import ProgressBar from './ProgressBar';
import type { ToolbarProps } from './props';
import SkipButton from './SkipButton';
import { useTransport } from './useTransport';

/** The playback controls. The toolbar renders every second, but of its children only `ProgressBar` does. */
export default function Toolbar(props: ToolbarProps) {
  const { darkMode, elapse, duration, playStatus, seeking, isCurrentTrack, canPlayStatus } = props;
  const { albumId, trackId, albumInfo, trackCount, moduleComponent, toggleTouching } = props;
  const rnAppId = useRNAppId();
  const sizes = usePlayerModuleStyle(useWindowHeightWithProvider(), false);
  // Receives the props anew in every render; `ControlRow` is spared only if the same object comes
  // back, the skip buttons if their functions do.
  const transport = useTransport(props);

  // Both ids are needed, as the commands that start or seek a track carry them.
  const disabled = !albumId || !trackId;
  // The defaults replace only undefined, so a given height or padding of 0 is kept.
  const { height = sizes.TrackPlayerToolHeight, paddingHorizontal = sizes.ScreenPaddingHorizontal } = props;
  const spaceAboveLine = sizes.ToolModuleSpaceBetweenOperationAndProgress;
  // Each true must be followed by a false, however the drag ends, because the pages cannot be
  // swiped in between.
  const onDragging = (isDragging: boolean) => {
    BridgeManager.onJSEvent({
      rnAppId,
      moduleName: ModuleName.trackPlayer,
      eventName: 'RNOnDragEvent',
      data: { isDragging },
    });
    toggleTouching?.(isDragging);
  };
  // Padding cannot be negative, so a margin of -6 counts as 0. Height left over is spread between
  // the parts by `space-between`.
  return (
    <View style={[styles.toolbar, { height, paddingVertical: Math.max(0, sizes.ToolModuleMarginTop) }]}>
      {moduleComponent}
      <View style={[styles.progress, { paddingHorizontal }]}>
        <SkipButton direction="back" darkMode={darkMode} disabled={disabled} onPress={transport.back} />
        <ProgressBar
          duration={duration}
          elapse={elapse}
          isTitleOld={props.isTitleOld}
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
        <SkipButton direction="ahead" darkMode={darkMode} disabled={disabled} onPress={transport.ahead} />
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
