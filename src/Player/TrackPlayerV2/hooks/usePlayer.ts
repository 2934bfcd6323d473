import { useCallback, useEffect, useRef, useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import {
  PlayerCommand,
  type PlayerCommandRecord,
  type PlayerStatus,
  type PlayItem,
} from 'src/Common/Interface/iPlayer';
import { useHostEvent } from 'src/Common/useHostEvent';
import { useLatestRef } from 'src/Common/useLatestRef';
import { isSampled, playerLogger } from '../logger/playerLogger';
import {
  afterCommand,
  afterSending,
  afterStatus,
  type ItemReport,
  initialState,
  type PlayerPageState,
} from '../utils/playerPageState';

/** `isRequested` is true if the listener has chosen the item, on this page or in the host's catalogue. */
export type OnItemChanged = (item: PlayItem, previous: PlayItem, isRequested: boolean) => void;

export type SendPlayerCommand = (command: PlayerCommandRecord) => void;

export interface Player extends Omit<PlayerPageState, 'isRequested'> {
  sendPlayerCommand: SendPlayerCommand;
}

/**
 * Connects the page to the host's player. The caller renders on every status event, which is once a second
 * during playback. `sendPlayerCommand` keeps its identity.
 */
export function usePlayer(
  shownItem: PlayItem,
  rnAppId: Id | undefined,
  onItemChanged?: OnItemChanged,
  initialStatus?: Pick<PlayerStatus, 'elapse' | 'duration' | 'status'>,
): Player {
  const [state, setState] = useState(() => initialState(initialStatus));
  // Several events can arrive before the next render. Each one is based on the state after the last.
  const latestState = useRef(state);
  const latest = useLatestRef({ shownItem, rnAppId, onItemChanged });

  const update = useCallback((next: PlayerPageState, report?: ItemReport) => {
    latestState.current = next;
    setState(next);
    if (report) {
      latest.current.onItemChanged?.(report.item, report.previous, report.isRequested);
    }
  }, []);

  useHostEvent('PlayerStatusToRN', (event) => {
    if (event.status !== 'playing' || isSampled()) {
      playerLogger.info('player status: ', event);
    }
    update(...afterStatus(latestState.current, event));
  });
  useHostEvent('PlayerCommandToRN', (event) => {
    if (!event.timingRest || isSampled()) {
      playerLogger.info('player command: ', event);
    }
    update(...afterCommand(latestState.current, event, shownItem));
  });

  const sendPlayerCommand = useCallback<SendPlayerCommand>(
    (command) => {
      playerLogger.info('sendPlayerCommand: ', JSON.stringify(command));
      update(afterSending(latestState.current, command.command));
      const { shownItem: item, rnAppId: screen } = latest.current;
      BridgeManager.playerCommandToNative({
        ...command,
        rnAppId: screen,
        playListType: command.playListType ?? item.playListType,
        playListId: command.playListId ?? item.playListId,
        seekTime: command.seekTime ?? -1,
      });
    },
    [update],
  );

  // The host answers with a status event, which renders again. To avoid a loop, the effect depends on the
  // items' ids and not on the objects.
  const shownIds = itemIds(shownItem);
  const playingIds = itemIds(state.playingPlayItem);
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs when another item is shown or played
  useEffect(() => {
    sendPlayerCommand({ command: PlayerCommand.PlayerCommand_CheckStatus });
  }, [sendPlayerCommand, shownIds, playingIds, rnAppId]);

  const { elapse, duration, playStatus, seeking, playingPlayItem } = state;
  return { elapse, duration, playStatus, seeking, playingPlayItem, sendPlayerCommand };
}

function itemIds({ playListType, playListId, albumId, trackId }: PlayItem): string {
  return JSON.stringify([playListType, playListId, albumId, trackId]);
}
