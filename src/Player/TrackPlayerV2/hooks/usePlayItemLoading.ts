import { useCallback, useEffect, useRef, useState } from 'react';
import { useLatestRef } from 'src/Common/useLatestRef';
import { useIsMounted } from 'src/Core/utils/async';
import { type LoadingPage, runLoadPass } from '../utils/loadPass';
import { heardPercent, type Listened, type ScreenItem } from '../utils/playItemRequests';

interface Options {
  /** Start the player once the first item is known. */
  autoPlay: boolean;
  /** The item named no track; this is it with the track that the player would start with. */
  onTrackLearned(item: ScreenItem): void;
}

/** A request that was lost on its way deserves another one, but not every second. */
const ASK_AGAIN_AFTER = 5000;

interface Loading {
  /** Percent of the track that the listener has heard. */
  heard(trackId?: string): number;
  /** The item's track is gone. */
  isDeleted: boolean;
  /** Nothing more of the item is on its way. */
  isSettled: boolean;
  /** Somebody else has started the player. */
  skipAutoPlay(): void;
  /** The item plays and is still not known. */
  askAgain(): void;
}

/**
 * Asks the host and the server for everything about the item that the page shows, and has it played where that is
 * wanted. Its track and album reach the page through the entity cache. Answers for an item that the page has left
 * count for nothing.
 */
export function usePlayItemLoading(item: ScreenItem, { autoPlay, onTrackLearned }: Options): Loading {
  const [listened, setListened] = useState<Listened>();
  const [deletedTrackId, setDeletedTrackId] = useState<string>();
  const [settledTrackId, setSettledTrackId] = useState<string>();
  const askedAt = useRef(0);
  const latest = useLatestRef({ item, onTrackLearned });
  const isMounted = useIsMounted();
  const [page] = useState<LoadingPage>(() => ({
    memory: { loadedTrackId: '', mayAutoPlay: autoPlay },
    shownItem: () => (isMounted() ? latest.current.item : undefined),
    onTrackLearned: (learned) => latest.current.onTrackLearned(learned),
    onListened: (next) =>
      setListened((held) =>
        next.remote || held?.trackId !== next.trackId ? next : { ...next, remote: held.remote },
      ),
    onDeleted: setDeletedTrackId,
    onSettled: setSettledTrackId,
  }));

  const { playListType, playListId, albumId, trackId } = item;
  useEffect(() => {
    askedAt.current = Date.now();
    runLoadPass({ playListType, playListId, albumId, trackId }, page);
  }, [page, playListType, playListId, albumId, trackId]);

  const heard = useCallback((id?: string) => heardPercent(listened, id), [listened]);
  const skipAutoPlay = useCallback(() => {
    page.memory.mayAutoPlay = false;
  }, [page]);
  const askAgain = useCallback(() => {
    const shown = page.shownItem();
    if (shown && Date.now() - askedAt.current >= ASK_AGAIN_AFTER) {
      askedAt.current = Date.now();
      skipAutoPlay();
      runLoadPass(shown, page);
    }
  }, [page, skipAutoPlay]);
  return {
    heard,
    isDeleted: deletedTrackId === trackId,
    isSettled: settledTrackId === trackId,
    skipAutoPlay,
    askAgain,
  };
}
