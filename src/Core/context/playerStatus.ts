// Updates the state of the host's player from its events. There is one player for the whole app, so the
// screen id of an event is ignored.

import {
  PlayerCommand,
  type PlayerStatus,
  type PlayItem,
  PlayListType,
  PlayStatus,
} from 'src/Common/Interface/iPlayer';

export interface PlayerState extends PlayItem {
  playStatus: PlayStatus;
  elapse: number;
  duration: number;
  speed: number;
  timingRest: number;
  wavefilter: boolean;
  posInfo?: object;
  isMember: boolean;
  remainSeconds: number;
}

/** Free listening time in seconds that is assumed until the host answers: 90 minutes. */
export const assumedRemainSeconds = 5400;

export const statusBeforeAnswer: PlayerState = {
  playListType: PlayListType.PlayListType_Unknown,
  playListId: undefined,
  albumId: undefined,
  trackId: undefined,
  playStatus: PlayStatus.PlayStatus_Stop,
  elapse: 0,
  duration: 0,
  speed: 1,
  timingRest: 0,
  wavefilter: false,
  posInfo: undefined,
  isMember: false,
  remainSeconds: assumedRemainSeconds,
};

/** Applies a "PlayerStatusToRN" event. Its play item is ignored, because that only changes with commands. */
export function withStatus(state: PlayerState, status: PlayerStatus): PlayerState {
  return {
    ...state,
    elapse: status.elapse || 0,
    duration: status.duration || 0,
    playStatus: status.status ?? state.playStatus,
    speed: status.speed ?? state.speed,
    isMember: status.isMember ?? state.isMember,
    remainSeconds: status.remainSeconds || 0,
    posInfo: status.posInfo,
    wavefilter: Boolean(status.wavefilter),
  };
}

/** Applies the host's answer on mount: status, play item and sleep timer. */
export function withAnswer(state: PlayerState, answer: PlayerStatus): PlayerState {
  return {
    ...withStatus(state, answer),
    playListType: answer.playListType ?? PlayListType.PlayListType_Unknown,
    playListId: answer.playListId,
    albumId: answer.albumId,
    trackId: answer.trackId,
    timingRest: answer.timingRest || 0,
  };
}

/** Applies a "PlayerCommandToRN" event. */
export function withCommand(state: PlayerState, event: PlayerStatus & { command?: string }): PlayerState {
  const times = { elapse: event.elapse || 0, duration: event.duration || state.duration };
  const { playListType, playListId, albumId, trackId } = event;
  switch (event.command) {
    case PlayerCommand.PlayerCommand_UpdateTiming:
      return { ...state, timingRest: event.timingRest || 0 };
    case PlayerCommand.PlayerCommand_Prepare:
      return { ...state, ...times, playListType, playListId, albumId, trackId };
    case PlayerCommand.PlayerCommand_SelectCatalog: {
      const isCurrentList = playListId === state.playListId && playListType === state.playListType;
      return albumId === state.albumId || isCurrentList ? { ...state, ...times, albumId, trackId } : state;
    }
    default:
      return state;
  }
}
