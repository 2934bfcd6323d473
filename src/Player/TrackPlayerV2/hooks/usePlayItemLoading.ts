import { useCallback, useEffect, useRef, useState } from 'react';
import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import { PlayStatus } from 'src/Common/Interface/iPlayer';
import { useHostEvent } from 'src/Common/useHostEvent';
import { useLatestRef } from 'src/Common/useLatestRef';
import { useIsMounted } from 'src/Core/utils/async';
import { type LoadingPage, runLoadPass } from '../utils/loadPass';
import { heardPercent, type ListenRecords, type ScreenItem } from '../utils/playItemRequests';

interface Options {
  /** Whether to start playback as soon as the first item is known. */
  autoPlay: boolean;
  /** Called if the item has no track, with the track that the player would start with. */
  onTrackFound(item: ScreenItem): void;
}

/** Milliseconds for which the page may still show the previous item while the next one loads. */
const ARRIVAL_TIME = 500;
/**
 * Minimum time in milliseconds before the load pass is repeated for an item that plays although it has not loaded.
 * It doubles with each repetition, up to the longest one.
 */
const FIRST_RETRY_DELAY = 5000;
const LONGEST_RETRY_DELAY = 30_000;

export interface Loading {
  /** Percentage of the track that the listener has heard. */
  progressOf(trackId?: string): number;
  /** The item's track has been deleted. */
  isDeleted: boolean;
  /** The item is new and still loading, so the page may show the previous one for a moment. */
  isArriving: boolean;
  /** Cancels auto-play, for when playback has been started elsewhere. */
  skipAutoPlay(): void;
  /** Repeats the load pass, for an item that is playing although it has not loaded. */
  reload(): void;
  /** "fail" after a failed load pass, "loading" while the viewer's retry runs, otherwise "idle". */
  status: LoadingStatus;
  /**
   * Repeats the load pass at the viewer's request. It does not report the visit or start playback a second
   * time.
   */
  retry(): void;
}

/**
 * Loads the item that the page shows, and starts playback if `autoPlay` is set. The page reads the track and
 * the album from the entity cache. Answers for an earlier item are ignored.
 */
export function usePlayItemLoading(item: ScreenItem, { autoPlay, onTrackFound }: Options): Loading {
  const [listenRecords, setListenRecords] = useState<ListenRecords>();
  const [deletedTrackId, setDeletedTrackId] = useState<string>();
  const [lateTrackId, setLateTrackId] = useState<string>();
  const [load, setLoad] = useState<{ trackId: string; status: LoadingStatus }>();
  const lastPass = useRef({ startedAt: 0, retryDelay: FIRST_RETRY_DELAY });
  const latest = useLatestRef({ item, onTrackFound });
  const isMounted = useIsMounted();
  const [page] = useState<LoadingPage>(() => ({
    memory: { loadedTrackId: '', mayAutoPlay: autoPlay },
    shownItem: () => (isMounted() ? latest.current.item : undefined),
    onTrackFound: (found) => latest.current.onTrackFound(found),
    onListenRecords: (next) =>
      setListenRecords((previous) =>
        next.remote || previous?.trackId !== next.trackId ? next : { ...next, remote: previous.remote },
      ),
    onDeleted: setDeletedTrackId,
    onLoaded: (trackId) => setLoad({ trackId, status: 'idle' }),
    onFailed: (trackId) => setLoad({ trackId, status: 'fail' }),
  }));

  const { playListType, playListId, albumId, trackId } = item;
  useEffect(() => {
    lastPass.current = { startedAt: Date.now(), retryDelay: FIRST_RETRY_DELAY };
    setLoad(undefined);
    runLoadPass({ playListType, playListId, albumId, trackId }, page);
    const timer = setTimeout(() => setLateTrackId(trackId), ARRIVAL_TIME);
    return () => clearTimeout(timer);
  }, [page, playListType, playListId, albumId, trackId]);

  const progressOf = useCallback((id?: string) => heardPercent(listenRecords, id), [listenRecords]);
  const skipAutoPlay = useCallback(() => {
    page.memory.mayAutoPlay = false;
  }, [page]);
  // Auto-play waits for the item's answers. A listener who has paused the track meanwhile wants silence. A pause
  // while it was still loading does not count: the host also reports one if the sound does not come.
  const wasPlaying = useRef(false);
  useHostEvent('PlayerStatusToRN', (player) => {
    const isShown = player.trackId === trackId;
    if (isShown && wasPlaying.current && player.status === PlayStatus.PlayStatus_Pause) {
      skipAutoPlay();
    }
    wasPlaying.current = isShown && player.status === PlayStatus.PlayStatus_Playing;
  });
  const reload = useCallback(() => {
    const shown = page.shownItem();
    const { startedAt, retryDelay } = lastPass.current;
    if (shown && Date.now() - startedAt >= retryDelay) {
      lastPass.current = {
        startedAt: Date.now(),
        retryDelay: Math.min(2 * retryDelay, LONGEST_RETRY_DELAY),
      };
      skipAutoPlay();
      runLoadPass(shown, page);
    }
  }, [page, skipAutoPlay]);
  const retry = useCallback(() => {
    const shown = page.shownItem();
    if (shown) {
      lastPass.current = { startedAt: Date.now(), retryDelay: FIRST_RETRY_DELAY };
      setLoad({ trackId: shown.trackId, status: 'loading' });
      runLoadPass(shown, page);
    }
  }, [page]);
  const status = load?.trackId === trackId ? load.status : 'idle';
  return {
    progressOf,
    isDeleted: deletedTrackId === trackId,
    isArriving: lateTrackId !== trackId && status === 'idle',
    skipAutoPlay,
    reload,
    status,
    retry,
  };
}
