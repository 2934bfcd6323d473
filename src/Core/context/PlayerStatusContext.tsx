// Status of the host's player, in three contexts. The elapsed time changes every second, and must not render
// every play button and member badge again.

import { type Context, createContext, type ReactNode, useContext, useEffect, useMemo, useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import { PlayStatus } from 'src/Common/Interface/iPlayer';
import { useHostEvent } from 'src/Common/useHostEvent';
import {
  assumedRemainSeconds,
  type PlayerState,
  statusBeforeAnswer,
  withAnswer,
  withCommand,
  withStatus,
} from './playerStatus';

type PlayerBaseStatus = Pick<
  PlayerState,
  'playListType' | 'playListId' | 'albumId' | 'trackId' | 'playStatus' | 'speed' | 'wavefilter'
>;
type PlayerTimingStatus = Pick<PlayerState, 'elapse' | 'duration' | 'timingRest' | 'posInfo'>;
type PlayerTimeWalletStatus = Pick<PlayerState, 'isMember' | 'remainSeconds'>;

/**
 * Tells a value from the provider apart from a context's default, which has plausible fields too.
 */
type Offered<Status> = Status & { hasProvider: boolean };

/**
 * Partial, because the default lacks fields such as `playListType`. The hooks below throw before
 * they return it, so only code that reads the context directly gets these values.
 */
export const PlayerBaseStatusContext = createContext<Offered<Partial<PlayerBaseStatus>>>({
  speed: 0,
  playStatus: PlayStatus.PlayStatus_Stop,
  hasProvider: false,
});
export const PlayerTimingStatusContext = createContext<Offered<PlayerTimingStatus>>({
  elapse: 0,
  duration: 0,
  timingRest: 0,
  hasProvider: false,
});
export const PlayerTimeWalletStatusContext = createContext<Offered<PlayerTimeWalletStatus>>({
  remainSeconds: assumedRemainSeconds,
  isMember: false,
  hasProvider: false,
});

function useHostPlayer(): PlayerState {
  const [state, setState] = useState(statusBeforeAnswer);

  // Asks once per mount. If the request fails or has no data, the state stays as it is and later
  // events still update it.
  useEffect(() => {
    BridgeManager.getPlayerStatus().then(
      (answer) => {
        console.log('[PlayerStatusContext] init play status', answer);
        const status = answer?.data;
        if (status) {
          // The updater form applies the answer to the state at that moment, which events may have
          // changed since the mount. Status, speed and membership keep that newer state where the
          // answer omits them.
          setState((now) => withAnswer(now, status));
        }
      },
      (error) => console.log('[PlayerStatusContext] get player status failed', error),
    );
  }, []);

  useHostEvent('PlayerStatusToRN', (event) => setState((now) => withStatus(now, event)));
  // `withCommand` returns the same object for a command that does not concern the state, and React
  // then leaves the contexts alone.
  useHostEvent('PlayerCommandToRN', (event) => setState((now) => withCommand(now, event)));
  return state;
}

export function PlayerStatusProvider({
  children,
}: {
  /** Not used, because all screens share one player. */
  rnAppId?: Id;
  children?: ReactNode;
}): ReactNode {
  const { playListType, playListId, albumId, trackId, playStatus, speed, wavefilter, ...rest } =
    useHostPlayer();
  const { elapse, duration, timingRest, posInfo, isMember, remainSeconds } = rest;

  // Depends on the single fields, not on the state object, since `withStatus` makes a new object
  // for each event. When `elapse` goes from 12 to 13 and nothing else changes, only `timing` gets
  // a new identity and only its readers render.
  const base = useMemo(
    () => ({ playListType, playListId, albumId, trackId, playStatus, speed, wavefilter, hasProvider: true }),
    [playListType, playListId, albumId, trackId, playStatus, speed, wavefilter],
  );
  const timeWallet = useMemo(
    () => ({ isMember, remainSeconds, hasProvider: true }),
    [isMember, remainSeconds],
  );
  // `posInfo` is compared by identity, so an event with a new but equal object still renders the
  // readers of this context.
  const timing = useMemo(
    () => ({ elapse, duration, timingRest, posInfo, hasProvider: true }),
    [elapse, duration, timingRest, posInfo],
  );
  return (
    <PlayerBaseStatusContext value={base}>
      <PlayerTimeWalletStatusContext value={timeWallet}>
        <PlayerTimingStatusContext value={timing}>{children}</PlayerTimingStatusContext>
      </PlayerTimeWalletStatusContext>
    </PlayerBaseStatusContext>
  );
}

/**
 * Returns the context's fields without the marker, or throws outside the provider. The memo keeps
 * the result identical while the context value is, so callers can use it as a dependency.
 */
function useOffered<Status>(context: Context<Offered<Status>>): Status {
  const offered = useContext(context);
  const status = useMemo(() => {
    const { hasProvider, ...fields } = offered;
    return fields as Status;
  }, [offered]);
  if (!offered.hasProvider) {
    console.error('[PlayerStatusContext] 请在最外层添加 PlayerStatusProvider');
    throw new Error('PlayerStatusProvider required');
  }
  return status;
}

export function usePlayerBaseStatus(): PlayerBaseStatus {
  // The cast hides the fields missing from the default. It holds because `useOffered` throws for
  // that default.
  return useOffered(PlayerBaseStatusContext as Context<Offered<PlayerBaseStatus>>);
}

export function usePlayerTimingStatus(): PlayerTimingStatus {
  return useOffered(PlayerTimingStatusContext);
}

export function usePlayerTimeWalletStatus(): PlayerTimeWalletStatus {
  return useOffered(PlayerTimeWalletStatusContext);
}

/** Play status and track id, for components without a provider. */
export function usePlayerStatus(_rnAppId?: Id): { playStatus: PlayStatus; playingTrackId: string } {
  // Starts as stopped and learns of the player only from later events, as it does not ask the
  // host. A field missing from an event keeps its last value. Each status event sets a new object,
  // so the component renders even if both fields are equal.
  const [status, setStatus] = useState({ playStatus: PlayStatus.PlayStatus_Stop, playingTrackId: '' });
  useHostEvent('PlayerStatusToRN', ({ status: playStatus, trackId: playingTrackId }) =>
    setStatus((now) => ({
      playStatus: playStatus ?? now.playStatus,
      playingTrackId: playingTrackId ?? now.playingTrackId,
    })),
  );
  return status;
}
