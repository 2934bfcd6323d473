// How the player page follows the host's player. The events name no screen, so every open player page gets all of them,
// and tells by the play item which concern it.

import type { HostEventOf } from 'src/Common/hostEvents';
import {
  PlayerCommand,
  type PlayerStatus,
  type PlayItem,
  PlayListType,
  PlayStatus,
} from 'src/Common/Interface/iPlayer';
import PlayerUtil from 'src/Core/PlayerUtil';

export interface PlayerCourse {
  /** Seconds. */
  elapse: number;
  /** Seconds. */
  duration: number;
  playStatus: PlayStatus;
  /** True from this page's "seek" until the host has reached that position or moved to another item. */
  seeking: boolean;
  /** What the host plays. */
  playingPlayItem: PlayItem;
  /** This page, or the host's catalogue, asked for another item, so the next one that comes is wanted. */
  isAsked: boolean;
}

/** The host has moved to another item. */
export interface ItemReport {
  item: PlayItem;
  previous: PlayItem;
  isAsked: boolean;
}

type Step = [course: PlayerCourse, report?: ItemReport];

export function startCourse(initial: Partial<PlayerStatus> = {}): PlayerCourse {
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
    isAsked: false,
  };
}

const itemOf = ({ playListType, playListId, albumId, trackId }: PlayItem): PlayItem => ({
  playListType,
  playListId,
  albumId,
  trackId,
});

function moveTo(course: PlayerCourse, item: PlayItem): Step {
  const report = { item, previous: course.playingPlayItem, isAsked: course.isAsked };
  return [{ ...course, seeking: false, playingPlayItem: item, isAsked: false }, report];
}

export function afterStatus(course: PlayerCourse, event: PlayerStatus): Step {
  const { elapse = 0, duration = 0, status = course.playStatus } = event;
  const now = { ...course, elapse, duration, playStatus: status };
  const item = itemOf(event);
  return PlayerUtil.isSamePlayItem(item, course.playingPlayItem) ? [now] : moveTo(now, item);
}

export function afterCommand(
  course: PlayerCourse,
  event: HostEventOf<'PlayerCommandToRN'>,
  shown: PlayItem,
): Step {
  const item = itemOf(event);
  const elapse = event.elapse ?? 0;
  const times = { elapse, duration: event.duration || course.duration };
  switch (event.command) {
    case PlayerCommand.PlayerCommand_Prepare:
      return PlayerUtil.isSamePlayItem(item, course.playingPlayItem) && !course.isAsked
        ? [course]
        : moveTo({ ...course, ...times }, item);
    case PlayerCommand.PlayerCommand_SelectCatalog:
      return event.playListId === shown.playListId && event.playListType === shown.playListType
        ? moveTo({ ...course, ...times, isAsked: true }, item)
        : [course];
    case PlayerCommand.PlayerCommand_SeekEnd:
      return PlayerUtil.isSamePlayItem(item, shown) ? [{ ...course, elapse, seeking: false }] : [course];
    default:
      return [course];
  }
}

const asksForAnItem = new Set([
  PlayerCommand.PlayerCommand_Next,
  PlayerCommand.PlayerCommand_Prev,
  PlayerCommand.PlayerCommand_Play,
]);

/** The state after this page has sent a command, before the host has answered. */
export function afterSending(course: PlayerCourse, command: PlayerCommand): PlayerCourse {
  if (asksForAnItem.has(command)) {
    return { ...course, isAsked: true };
  }
  return command === PlayerCommand.PlayerCommand_Seek ? { ...course, seeking: true } : course;
}
