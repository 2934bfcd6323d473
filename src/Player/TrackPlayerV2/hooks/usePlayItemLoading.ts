import { useCallback, useEffect, useRef, useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import { PlayListType } from 'src/Common/Interface/iPlayer';
import { useLatestRef } from 'src/Common/useLatestRef';
import { forget } from 'src/Core/utils/async';
import TrackPlayerApi from '../api';
import {
  askPlayer,
  fetchTrackAndAlbum,
  heardPercent,
  isTrackDeleted,
  type Listened,
  readListened,
  type ScreenItem,
} from '../utils/playItemRequests';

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
  // The tracks of which it is true.
  const [deleted, setDeleted] = useState<string>();
  const [settled, setSettled] = useState<string>();
  const loaded = useRef('');
  const askedAt = useRef(0);
  const mayAutoPlay = useRef(autoPlay);
  const latest = useLatestRef({ item, onTrackLearned });
  const isMounted = useRef(false);
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);

  const load = useCallback(async (asked: ScreenItem) => {
    askedAt.current = Date.now();
    const { playListType, playListId, albumId } = asked;
    let { trackId } = asked;
    const isShown = () => {
      const shown = latest.current.item;
      const isSameList = shown.playListType === playListType && shown.playListId === playListId;
      return (
        isMounted.current && isSameList && (shown.trackId === asked.trackId || shown.trackId === trackId)
      );
    };

    /** Answers whether there is something to go on with. */
    const prepare = async (): Promise<boolean> => {
      const remote = await askPlayer(asked);
      if (!isShown()) {
        return false;
      }
      if (!trackId && remote.trackId) {
        trackId = remote.trackId;
        latest.current.onTrackLearned({ ...asked, trackId });
      }
      if (!trackId) {
        return false;
      }
      const isTrackList = playListType === PlayListType.PlayListType_TrackList;
      await Promise.all([
        readListened(trackId, remote).then((heard) => isShown() && setListened(heard)),
        isTrackList && playListId && TrackPlayerApi.fetchTrackListEntity(playListId),
      ]);
      if (!isShown()) {
        return false;
      }
      const isAlbum = playListType === PlayListType.PlayListType_Album;
      const browsed = { playListId: isAlbum ? undefined : playListId, albumId, trackId };
      forget(TrackPlayerApi.reportBrowseTrackList(browsed), '[TrackPlayer] report browse failed');
      if (mayAutoPlay.current) {
        mayAutoPlay.current = false;
        console.log('[TrackPlayer] fallback trigger autoplay');
        const started = BridgeManager.triggerAutoPlayList({ playListType, playListId, trackId });
        forget(started, '[TrackPlayer] trigger autoplay failed');
      }
      return true;
    };

    try {
      if (trackId && trackId === loaded.current) {
        const heard = await readListened(trackId);
        setListened((before) => ({
          ...heard,
          remote: before?.trackId === trackId ? before.remote : undefined,
        }));
      } else if (!(await prepare())) {
        return;
      }
      loaded.current = trackId;
      await fetchTrackAndAlbum(trackId);
    } catch (error) {
      if (isTrackDeleted(error) && isShown()) {
        setDeleted(trackId);
        if (albumId) {
          // Its cover still stands above the notice.
          forget(TrackPlayerApi.fetchAlbumEntity(albumId), '[TrackPlayer] fetch album failed');
        }
      }
    } finally {
      if (isShown()) {
        setSettled(trackId);
      }
    }
  }, []);

  const { playListType, playListId, albumId, trackId } = item;
  useEffect(() => {
    load({ playListType, playListId, albumId, trackId });
  }, [load, playListType, playListId, albumId, trackId]);

  const heard = useCallback((id?: string) => heardPercent(listened, id), [listened]);
  const skipAutoPlay = useCallback(() => {
    mayAutoPlay.current = false;
  }, []);
  const askAgain = useCallback(() => {
    if (isMounted.current && Date.now() - askedAt.current >= ASK_AGAIN_AFTER) {
      mayAutoPlay.current = false;
      load(latest.current.item);
    }
  }, [load]);
  return { heard, isDeleted: deleted === trackId, isSettled: settled === trackId, skipAutoPlay, askAgain };
}
