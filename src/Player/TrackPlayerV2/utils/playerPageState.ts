// How the player page follows the host's player. Events do not belong to a screen: every open player page
// gets all of them, and compares the play items to find those that concern it.

import type { HostEventOf } from 'src/Common/hostEvents';
import {
  PlayerCommand,
  type PlayerStatus,
  type PlayItem,
  PlayListType,
  PlayStatus,
} from 'src/Common/Interface/iPlayer';
import PlayerUtil from 'src/Core/PlayerUtil';

export interface PlayerPageState {
  /** Seconds. */
  elapse: number;
  /** Seconds. */
  duration: number;
  playStatus: PlayStatus;
  /** True from this page's "seek" until the host has reached that position or moved to another item. */
  seeking: boolean;
  /** The item in the host's player. */
  playingPlayItem: PlayItem;
  /**
   * The listener has chosen another item, on this page or in the host's catalogue. The next item that the
   * player moves to is that one.
   */
  isRequested: boolean;
}

/** The host has moved to another item. */
export interface ItemReport {
  item: PlayItem;
  previous: PlayItem;
  isRequested: boolean;
}

type Transition = [state: PlayerPageState, report?: ItemReport];

export function initialState(initial: Partial<PlayerStatus> = {}): PlayerPageState {
  return {
    elapse: initial.elapse ?? 0,
    duration: initial.duration ?? 0,
    playStatus: initial.status ?? PlayStatus.PlayStatus_Pause,
    seeking: false,
    playingPlayItem: {
      playListType: PlayListType.PlayListType_Album,
      playListId: '',
      albumId: '',
      trackId: '',
    },
    isRequested: false,
  };
}

const itemOf = ({ playListType, playListId, albumId, trackId }: PlayItem): PlayItem => ({
  playListType,
  playListId,
  albumId,
  trackId,
});

function moveTo(state: PlayerPageState, item: PlayItem): Transition {
  const report = { item, previous: state.playingPlayItem, isRequested: state.isRequested };
  return [{ ...state, seeking: false, playingPlayItem: item, isRequested: false }, report];
}

export function afterStatus(state: PlayerPageState, event: PlayerStatus): Transition {
  const { elapse = 0, duration = 0, status = state.playStatus } = event;
  const now = { ...state, elapse, duration, playStatus: status };
  const item = itemOf(event);
  return PlayerUtil.isSamePlayItem(item, state.playingPlayItem) ? [now] : moveTo(now, item);
}

export function afterCommand(
  state: PlayerPageState,
  event: HostEventOf<'PlayerCommandToRN'>,
  shown: PlayItem,
): Transition {
  const item = itemOf(event);
  const elapse = event.elapse ?? 0;
  const times = { elapse, duration: event.duration || state.duration };
  switch (event.command) {
    case PlayerCommand.PlayerCommand_Prepare:
      return PlayerUtil.isSamePlayItem(item, state.playingPlayItem) && !state.isRequested
        ? [state]
        : moveTo({ ...state, ...times }, item);
    case PlayerCommand.PlayerCommand_SelectCatalog:
      return event.playListId === shown.playListId && event.playListType === shown.playListType
        ? moveTo({ ...state, ...times, isRequested: true }, item)
        : [state];
    case PlayerCommand.PlayerCommand_SeekEnd:
      return PlayerUtil.isSamePlayItem(item, shown) ? [{ ...state, elapse, seeking: false }] : [state];
    default:
      return [state];
  }
}

const itemCommands = new Set([
  PlayerCommand.PlayerCommand_Next,
  PlayerCommand.PlayerCommand_Prev,
  PlayerCommand.PlayerCommand_Play,
]);

/** State after this page has sent a command and before the host has answered. */
export function afterSending(state: PlayerPageState, command: PlayerCommand): PlayerPageState {
  if (itemCommands.has(command)) {
    return { ...state, isRequested: true };
  }
  return command === PlayerCommand.PlayerCommand_Seek ? { ...state, seeking: true } : state;
}
