/*
 * Asks for milestones of a play list, keeps the one on show and turns the cover when one appears
 * or goes. An accepted answer passes through `show` into the state; from there effects flip the
 * cover and report the exposure, and the tap and share handlers work on the same state. The
 * `history` ref belongs to the current play list and links the request to the tap handler. A
 * request goes out only once that history has its `shown` list.
 */
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import type { ImageSourcePropType } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import { PlayerCommand, type PlayListType, PlayStatus } from 'src/Common/Interface/iPlayer';
import { useDelayCallback } from 'src/Core/hooks/useDelayCallback';
import { OvPlayerAction, OvPlayScene } from 'src/Core/protos/reports';
import { logFailure } from 'src/Core/utils/async';
import writePlayerAction from 'src/Player/common/logger/OVPlayerOssLog';
import { MilestoneHistory } from '../utils/MilestoneHistory';
import { getMilestoneImage } from '../utils/milestonePictures';
import {
  afterTap,
  coverTypeOf,
  isMilestone,
  isNewMilestone,
  type Milestone,
  MilestoneScene,
  type MilestoneState,
  MilestoneType,
  milestoneButtonText,
} from '../utils/milestones';
import { useGiftTip } from './useGiftTip';
import { sendPlayerCommand } from './usePlayerCommand';

export { getMilestoneImage } from '../utils/milestonePictures';
export { MilestoneScene, MilestoneType } from '../utils/milestones';

/** For this many milliseconds after the first render, a start of playback triggers a milestone request. */
const AUTO_REQUEST_TIME = 10_000;
const RETRY_DELAY = 1000;

const noMilestone: MilestoneState = { current: null, dismissed: null };

export interface MilestoneFace {
  /** Empty if the milestone has no picture. */
  image: ImageSourcePropType | '';
  buttonText: string;
}

/** Returns a function that requests a milestone of the play list. */
function useMilestoneRequest(playListId: string, show: (milestone: Milestone) => void) {
  const history = useRef<MilestoneHistory>(undefined);
  const { triggerDelayFunc } = useDelayCallback('milestone');
  // This effect must stay ahead of the auto-request effect in `useMilestone`. Effects run in
  // order, so the first request already finds a history; without one it would end silently, as it
  // does for an empty `playListId`.
  useEffect(() => {
    history.current = playListId ? new MilestoneHistory(playListId) : undefined;
    return () => {
      history.current = undefined;
    };
  }, [playListId]);

  const loadMilestoneInfo = useCallback(
    (scene: MilestoneScene) => {
      const request = async () => {
        const requested = history.current;
        if (!requested) {
          return;
        }
        if (!requested.shown) {
          // The history is still unread. The callback uses `history.current` and not `requested`,
          // so after a change of play list it goes on with the new list and the same scene.
          triggerDelayFunc('milestone', RETRY_DELAY, async () => {
            await history.current?.read();
            logFailure(request(), '[useMilestone]');
          });
          return;
        }
        const answer = await BridgeManager.getCGI<Milestone>('/album/listendata', {
          scene,
          albumId: requested.playListId,
        });
        // Compares the objects, not the ids. After a switch from list A to B and back, A has a new
        // history, so an answer to the first request is dropped.
        const isSameList = history.current === requested;
        if (isSameList && isMilestone(answer) && isNewMilestone(answer, requested.shown)) {
          if (answer.type !== MilestoneType.Reflow) {
            requested.add(answer);
          }
          show(answer);
        }
      };
      logFailure(request(), '[useMilestone]');
    },
    [triggerDelayFunc, show],
  );
  return { history, loadMilestoneInfo };
}

/**
 * The milestone that the listener has reached with the play list, shown on the back of the cover. The
 * returned values do not change every second, so that the cover does not render while a track plays.
 */
export function useMilestone(
  playListId: string,
  /** Shows the milestone, or with false the cover. */
  flip: (toMilestone: boolean) => void,
  playListType: PlayListType,
  albumId: string,
  trackId: string,
  rnAppId: Id,
  playStatus: PlayStatus,
): [
  loadMilestoneInfo: (scene: MilestoneScene) => void,
  handleMilestoneTap: () => void,
  handleMilestoneShare: () => void,
  face: MilestoneFace,
] {
  const [{ current }, setState] = useState(noMilestone);
  const [milestoneListId, setMilestoneListId] = useState(playListId);
  // Resetting during the render keeps a milestone of the previous play list from being committed
  // with the new one.
  if (milestoneListId !== playListId) {
    setMilestoneListId(playListId);
    setState(noMilestone);
  }
  // Needs a fixed identity: `loadMilestoneInfo` depends on it, and a new one would run the
  // auto-request effect again.
  const show = useCallback(
    (milestone: Milestone) => setState((state) => ({ ...state, current: milestone })),
    [],
  );
  const { history, loadMilestoneInfo } = useMilestoneRequest(playListId, show);

  const [mountTime] = useState(() => Date.now());
  const isPlaying = playStatus === PlayStatus.PlayStatus_Playing;
  // biome-ignore lint/correctness/useExhaustiveDependencies: another play list has milestones of its own
  useEffect(() => {
    // The time counts from the mount, also after a change of play list. A start after 10,000 ms
    // still requests, one after 10,001 ms does not.
    if (isPlaying && Date.now() - mountTime <= AUTO_REQUEST_TIME) {
      loadMilestoneInfo(MilestoneScene.Play);
    }
  }, [isPlaying, playListId, mountTime, loadMilestoneInfo]);

  const isShown = current !== null;
  const wasShown = useRef(false);
  useEffect(() => {
    // The first render does not flip, since both values are false. Neither does a new `flip`
    // function, nor a milestone that replaces another.
    if (wasShown.current !== isShown) {
      wasShown.current = isShown;
      flip(isShown);
    }
  }, [isShown, flip]);

  const report = useCallback(
    (milestone: Milestone, giftAction: OvPlayerAction, milestoneAction: OvPlayerAction) => {
      const isGift = milestone.type === MilestoneType.Reflow;
      const ids = `albumId=${albumId}&trackId=${trackId}&playListId=${playListId}`;
      writePlayerAction({
        scene: OvPlayScene.track_player,
        action: isGift ? giftAction : milestoneAction,
        actionContext: isGift ? ids : `${ids}&cover_type=${coverTypeOf(milestone)}`,
      });
    },
    [albumId, trackId, playListId],
  );
  // Waits until both ids are known. If the track changes while a milestone is on show, the
  // exposure is reported again with the new ids.
  useEffect(() => {
    if (current && trackId && playListId) {
      report(
        current,
        OvPlayerAction.player_action_exposure_welfare,
        OvPlayerAction.player_action_exposure_milestone,
      );
    }
  }, [current, trackId, playListId, report]);

  const handleMilestoneTap = useCallback(
    () => setState((state) => afterTap(state, history.current?.shown ?? [])),
    [history],
  );
  const handleMilestoneShare = useCallback(() => {
    // With no milestone, or with a gift that has been received, there is nothing to share, so the
    // button acts like a tap.
    if (!current || (current.type === MilestoneType.Reflow && current.received)) {
      handleMilestoneTap();
      return;
    }
    sendPlayerCommand({
      command: PlayerCommand.PlayerCommand_Share,
      playListType,
      playListId,
      albumId,
      trackId,
      shareTabIndex: 0,
      rnAppId,
      giftId: current.giftId,
    });
    report(
      current,
      OvPlayerAction.player_action_welfare_share_click,
      OvPlayerAction.player_action_milestone_share_click,
    );
  }, [current, handleMilestoneTap, playListType, playListId, albumId, trackId, rnAppId, report]);

  useGiftTip(rnAppId, current?.type === MilestoneType.Reflow);

  // The last milestone stays on the cover's back while that turns away.
  const [lastMilestone, setLastMilestone] = useState(current);
  // Set during the render, so a new milestone gets its own picture and text before the cover
  // turns. The comparison ends the repeated rendering.
  if (current && current !== lastMilestone) {
    setLastMilestone(current);
  }
  const face = useMemo<MilestoneFace>(
    () =>
      lastMilestone
        ? { image: getMilestoneImage(lastMilestone), buttonText: milestoneButtonText(lastMilestone) }
        : { image: '', buttonText: '' },
    [lastMilestone],
  );
  return [loadMilestoneInfo, handleMilestoneTap, handleMilestoneShare, face];
}
