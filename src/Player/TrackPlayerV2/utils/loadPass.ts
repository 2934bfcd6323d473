// A load pass: all requests that the player page makes for the item that it shows.

import BridgeManager from 'src/Common/BridgeManager';
import { PlayListType } from 'src/Common/Interface/iPlayer';
import { logFailure } from 'src/Core/utils/async';
import TrackPlayerApi from '../api';
import {
  fetchTrackAndAlbum,
  isTrackDeleted,
  type ListenRecords,
  readListenRecords,
  requestAutoPlayInfo,
  type ScreenItem,
} from './playItemRequests';

/** State shared by all load passes of a page. */
interface LoadMemory {
  /**
   * The track whose load pass has finished. Another pass for it only refreshes the listen history and the
   * entities.
   */
  loadedTrackId: string;
  /** True until playback has been started or auto-play has been cancelled. */
  mayAutoPlay: boolean;
}

/**
 * The page, as a load pass uses it. Callbacks are only called while the page still shows the item of the
 * pass.
 */
export interface LoadingPage {
  memory: LoadMemory;
  /** The item that the page shows now. Undefined after the page has unmounted. */
  shownItem(): ScreenItem | undefined;
  /** The item had no track. The player would start with this one, and the page runs a second pass for it. */
  onTrackFound(item: ScreenItem): void;
  /** `remote` is missing if the pass did not request it. */
  onListenRecords(listenRecords: ListenRecords): void;
  onDeleted(trackId: string): void;
  /** All requests have succeeded. */
  onLoaded(trackId: string): void;
  /** A request has failed, or there is no track to play. Not called for a deleted track. */
  onFailed(trackId: string): void;
}

/** Reports the visit, and starts playback if it is still wanted. */
function reportAndPlay({ playListType, playListId, albumId, trackId }: ScreenItem, memory: LoadMemory): void {
  const isAlbum = playListType === PlayListType.PlayListType_Album;
  const browsed = { playListId: isAlbum ? undefined : playListId, albumId, trackId };
  logFailure(TrackPlayerApi.reportBrowseTrackList(browsed), '[TrackPlayer] report browse failed');
  if (memory.mayAutoPlay) {
    memory.mayAutoPlay = false;
    console.log('[TrackPlayer] fallback trigger autoplay');
    const started = BridgeManager.triggerAutoPlayList({ playListType, playListId, trackId });
    logFailure(started, '[TrackPlayer] trigger autoplay failed');
  }
}

/** Never rejects. The page reads the track and its album from the entity cache. */
export async function runLoadPass(requested: ScreenItem, page: LoadingPage): Promise<void> {
  const { playListType, playListId, albumId } = requested;
  const { memory } = page;
  let { trackId } = requested;
  const isShown = () => {
    const shown = page.shownItem();
    const isSameList = shown?.playListType === playListType && shown.playListId === playListId;
    return isSameList && (shown.trackId === requested.trackId || shown.trackId === trackId);
  };
  const showListenRecords = (listenRecords: ListenRecords) =>
    isShown() && page.onListenRecords(listenRecords);

  try {
    if (trackId && trackId === memory.loadedTrackId) {
      showListenRecords(await readListenRecords(trackId));
    } else {
      const remote = await requestAutoPlayInfo(requested);
      if (!trackId && remote.trackId && isShown()) {
        trackId = remote.trackId;
        page.onTrackFound({ ...requested, trackId });
      }
      if (!trackId) {
        throw new Error('no track to play');
      }
      if (!isShown()) {
        return;
      }
      const isTrackList = playListType === PlayListType.PlayListType_TrackList;
      await Promise.all([
        readListenRecords(trackId, remote).then(showListenRecords),
        isTrackList && playListId && TrackPlayerApi.fetchTrackListEntity(playListId),
      ]);
      if (!isShown()) {
        return;
      }
      reportAndPlay({ ...requested, trackId }, memory);
    }
    try {
      await fetchTrackAndAlbum(trackId);
    } finally {
      // Not set by a pass that began without a track: the second pass still has to ask the player about the
      // track.
      if (requested.trackId && isShown()) {
        memory.loadedTrackId = trackId;
      }
    }
    if (isShown()) {
      page.onLoaded(trackId);
    }
  } catch (error) {
    if (!isShown()) {
      return;
    }
    if (!isTrackDeleted(error)) {
      page.onFailed(trackId);
    } else {
      page.onDeleted(trackId);
      if (albumId) {
        // The page still shows the album's cover above the message.
        logFailure(TrackPlayerApi.fetchAlbumEntity(albumId), '[TrackPlayer] fetch album failed');
      }
    }
  }
}
