import { useCallback, useEffect, useRef, useState } from 'react';
import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import { useLatestRef } from 'src/Common/useLatestRef';
import { useIsMounted } from 'src/Core/utils/async';
import { type LoadingPage, runLoadPass } from '../utils/loadPass';
import { heardPercent, type Listened, type ScreenItem } from '../utils/playItemRequests';

interface Options {
  /** Start the player once the first item is known. */
  autoPlay: boolean;
  /** Called when the item named no track, with the track that the player would start with. */
  onTrackFound(item: ScreenItem): void;
}

/** Least time in milliseconds between two load passes for an item that has failed to load. */
const RETRY_DELAY = 5000;

interface Loading {
  /** Percent of the track that the listener has heard. */
  heard(trackId?: string): number;
  /** The item's track has been deleted. */
  isDeleted: boolean;
  /** The load pass for the item has ended. */
  isSettled: boolean;
  /** Cancels the auto-play, because playback was started elsewhere. */
  skipAutoPlay(): void;
  /** Repeats the load pass, for an item that plays but has not loaded. */
  reload(): void;
  /** "fail" after a failed load pass, "loading" during its repetition, otherwise "idle". */
  status: LoadingStatus;
  /** Repeats the load pass for the viewer. What it has reported or started already is not done again. */
  retry(): void;
}

/**
 * Loads the item that the page shows, and starts playback if asked to. Track and album reach the page through the
 * entity cache. Answers for an item that the page has left are ignored.
 */
export function usePlayItemLoading(item: ScreenItem, { autoPlay, onTrackFound }: Options): Loading {
  const [listened, setListened] = useState<Listened>();
  const [deletedTrackId, setDeletedTrackId] = useState<string>();
  const [settledTrackId, setSettledTrackId] = useState<string>();
  const [failure, setFailure] = useState<{ trackId: string; status: LoadingStatus }>();
  const requestedAt = useRef(0);
  const latest = useLatestRef({ item, onTrackFound });
  const isMounted = useIsMounted();
  const [page] = useState<LoadingPage>(() => ({
    memory: { loadedTrackId: '', mayAutoPlay: autoPlay },
    shownItem: () => (isMounted() ? latest.current.item : undefined),
    onTrackFound: (learned) => latest.current.onTrackFound(learned),
    onListened: (next) =>
      setListened((previous) =>
        next.remote || previous?.trackId !== next.trackId ? next : { ...next, remote: previous.remote },
      ),
    onDeleted: setDeletedTrackId,
    onFailed: (trackId) => setFailure({ trackId, status: 'fail' }),
    onSettled: setSettledTrackId,
  }));

  const { playListType, playListId, albumId, trackId } = item;
  useEffect(() => {
    requestedAt.current = Date.now();
    setFailure(undefined);
    runLoadPass({ playListType, playListId, albumId, trackId }, page);
  }, [page, playListType, playListId, albumId, trackId]);

  const heard = useCallback((id?: string) => heardPercent(listened, id), [listened]);
  const skipAutoPlay = useCallback(() => {
    page.memory.mayAutoPlay = false;
  }, [page]);
  const reload = useCallback(() => {
    const shown = page.shownItem();
    if (shown && Date.now() - requestedAt.current >= RETRY_DELAY) {
      requestedAt.current = Date.now();
      skipAutoPlay();
      runLoadPass(shown, page);
    }
  }, [page, skipAutoPlay]);
  const retry = useCallback(() => {
    const shown = page.shownItem();
    if (shown) {
      setFailure({ trackId: shown.trackId, status: 'loading' });
      runLoadPass(shown, page);
    }
  }, [page]);
  return {
    heard,
    isDeleted: deletedTrackId === trackId,
    isSettled: settledTrackId === trackId,
    skipAutoPlay,
    reload,
    status: failure?.trackId === trackId ? failure.status : 'idle',
    retry,
  };
}
