/*
 * Turns taps on the toolbar's buttons and drops of the time pill into player commands, telemetry
 * and milestone requests. The handlers are built once per mounted toolbar and fetch the current
 * props through `now` when they run, so they act on the latest `elapse` and `playStatus` without
 * being rebuilt. Skips and drops both end in `goTo`, and the two buttons that change the track end
 * in `moveTo`.
 */
import { useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import { PlayerCommand, PlayStatus } from 'src/Common/Interface/iPlayer';
import { useLatestRef } from 'src/Common/useLatestRef';
import { SchemeAction } from 'src/Core/Constant';
import { OvPlayerAction } from 'src/Core/protos/reports';
import { logFailure } from 'src/Core/utils/async';
import { MilestoneScene } from '../../hooks/useMilestone';
import useTrackPlayerOssLog from '../../logger/useTrackPlayerOssLog';
import type { ToolbarProps } from './props';

/**
 * Seconds that the skip buttons skip. Their icons show this number too: change it in `jump` of
 * `tools/icons/drawings.mjs`, and run `npm run icons -- icon_player`.
 */
const SKIP = 15;

/**
 * The actions of the toolbar's buttons. They keep their identity, so that the buttons do not render every
 * second.
 */
export type Transport = ReturnType<typeof transportOf>;

/**
 * What a handler can read at the moment of the tap: the toolbar's props and the report function
 * for the same album, track and play list.
 */
type Now = ToolbarProps & { report: ReturnType<typeof useTrackPlayerOssLog> };

/**
 * Takes a getter instead of the props themselves. Props captured here would stay those of the
 * first render, and a skip would then start from an outdated `elapse`.
 */
function transportOf(now: () => Now) {
  const track = () => {
    const { albumId, trackId } = now();
    return { albumId, trackId };
  };

  /** Seeks to the time. If the track is not the playing one, it starts there. */
  const goTo = (seekTime: number) => {
    const { playStatus, report, sendPlayerCommand } = now();
    if (playStatus === PlayStatus.PlayStatus_Stop) {
      report(OvPlayerAction.play, { autoPlay: 2 });
      sendPlayerCommand({ command: PlayerCommand.PlayerCommand_Play, seekTime, ...track() });
    } else {
      sendPlayerCommand({ command: PlayerCommand.PlayerCommand_Seek, seekTime, ...track(), autoPlay: 1 });
    }
  };

  // The ids are those of the track being left. Which track comes before or after it is for the
  // host to decide.
  const moveTo = (
    action: OvPlayerAction,
    command: PlayerCommand.PlayerCommand_Prev | PlayerCommand.PlayerCommand_Next,
    scene: MilestoneScene,
  ) => {
    const { report, sendPlayerCommand, loadMilestoneInfo } = now();
    report(action);
    sendPlayerCommand({ command, ...track(), seekTime: -1 });
    loadMilestoneInfo(scene);
  };

  return {
    back() {
      BridgeManager.shake();
      now().report(OvPlayerAction.play_rewind);
      // Near the start the result is held at 0: with 10 seconds elapsed, 10 - 15 gives -5, and the
      // seek goes to 0.
      goTo(Math.max(now().elapse - SKIP, 0));
    },

    ahead() {
      BridgeManager.shake();
      now().report(OvPlayerAction.play_fast_forward);
      goTo(now().elapse + SKIP);
    },

    /** The pill was dragged from `from` to `time`, both in seconds. */
    drop(time: number, from: number) {
      // Negative for a drag backwards. `Math.floor` rounds down, so a drag from 100 to 90.5
      // reports -10, and one from 100 to 112.7 reports 12. The seek itself gets the unrounded
      // time.
      now().report(OvPlayerAction.player_action_use_progress_bar, { progress: Math.floor(time - from) });
      goTo(time);
    },

    // No `shake()` here: these buttons give their haptic tick on touch.
    previous: () => moveTo(OvPlayerAction.play_pre, PlayerCommand.PlayerCommand_Prev, MilestoneScene.Prev),
    next: () => moveTo(OvPlayerAction.play_next, PlayerCommand.PlayerCommand_Next, MilestoneScene.Next),

    playOrPause() {
      const { playStatus, report, sendPlayerCommand, loadMilestoneInfo } = now();
      BridgeManager.shake();
      // A paused track is resumed, while a stopped one needs a fresh Play command with its ids,
      // because the host's player then holds another track.
      if (playStatus === PlayStatus.PlayStatus_Pause || playStatus === PlayStatus.PlayStatus_Stop) {
        const isPaused = playStatus === PlayStatus.PlayStatus_Pause;
        report(OvPlayerAction.play);
        sendPlayerCommand({
          command: isPaused ? PlayerCommand.PlayerCommand_Resume : PlayerCommand.PlayerCommand_Play,
          ...track(),
          seekTime: -1,
        });
      } else {
        report(OvPlayerAction.pause);
        sendPlayerCommand({ command: PlayerCommand.PlayerCommand_Pause });
      }
      // Uses the status read before the command was sent, so the scene describes what this tap
      // does and not the state it leads to.
      const isStopping = playStatus === PlayStatus.PlayStatus_Playing;
      loadMilestoneInfo(isStopping ? MilestoneScene.Stop : MilestoneScene.Play);
    },

    openTranscript() {
      const { playListType, playListId, report } = now();
      BridgeManager.shake();
      report(OvPlayerAction.player_action_go_lyrics);
      BridgeManager.navigateToURL(SchemeAction.lyrics, { playListType, playListId, ...track(), ps: 1 });
    },

    openCatalogue() {
      const { albumId, trackId, playListType, playListId, report, sendPlayerCommand } = now();
      BridgeManager.shake();
      report(OvPlayerAction.open_menu);
      // The catalogue needs both ids. Without them no command is sent, although the tap has been
      // felt and reported by then.
      if (albumId && trackId) {
        // Not awaited: the catalogue opens without waiting for the flag to be cleared, and also if
        // that fails.
        logFailure(BridgeManager.cleanTracksUpdateFlagInAlbum(albumId), '[Toolbar]');
        sendPlayerCommand({
          command: PlayerCommand.PlayerCommand_Catalog,
          albumId,
          trackId,
          playListType,
          playListId,
        });
      }
    },
  };
}

export function useTransport(props: ToolbarProps): Transport {
  const report = useTrackPlayerOssLog(props.albumId, props.trackId, props.playListId);
  const now = useLatestRef({ ...props, report });
  // `useState` runs this initialiser on the first render only, which gives the handlers their
  // lasting identity. The ref must be read inside the getter: reading `now.current` here would
  // freeze the first props.
  const [transport] = useState(() => transportOf(() => now.current));
  return transport;
}
