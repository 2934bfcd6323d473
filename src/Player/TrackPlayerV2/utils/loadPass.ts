// One load pass: everything the player page asks the host and the server for when it shows an item.

import BridgeManager from 'src/Common/BridgeManager';
import { PlayListType } from 'src/Common/Interface/iPlayer';
import { logFailure } from 'src/Core/utils/async';
import TrackPlayerApi from '../api';
import {
  fetchTrackAndAlbum,
  isTrackDeleted,
  type Listened,
  readListened,
  requestAutoPlayInfo,
  type ScreenItem,
} from './playItemRequests';

/** What the passes of one page share. */
interface LoadMemory {
  /** Track whose pass has finished. A further pass for it only refreshes the listen history and the entities. */
  loadedTrackId: string;
  /** Playback is still to be started. */
  mayAutoPlay: boolean;
}

/** The page as a pass sees it. The callbacks are only called while the page still shows the item of the pass. */
export interface LoadingPage {
  memory: LoadMemory;
  /** The item on the page now; none once the page has unmounted. */
  shownItem(): ScreenItem | undefined;
  /** The item named no track, and the player would start with this one. The page then runs a second pass for it. */
  onTrackFound(item: ScreenItem): void;
  /** `remote` is absent when the pass did not ask for it again. */
  onListened(listened: Listened): void;
  onDeleted(trackId: string): void;
  /** A request has failed, or the player names no track. A deleted track is no failure. */
  onFailed(trackId: string): void;
  /** The pass has ended, in success or failure. */
  onSettled(trackId: string): void;
}

/** Reports the visit, and starts playback if the page was opened for that. */
function announce({ playListType, playListId, albumId, trackId }: ScreenItem, memory: LoadMemory): void {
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

/** Never rejects. The track and its album reach the page through the entity cache. */
export async function runLoadPass(asked: ScreenItem, page: LoadingPage): Promise<void> {
  const { playListType, playListId, albumId } = asked;
  const { memory } = page;
  let { trackId } = asked;
  const isShown = () => {
    const shown = page.shownItem();
    const isSameList = shown?.playListType === playListType && shown.playListId === playListId;
    return isSameList && (shown.trackId === asked.trackId || shown.trackId === trackId);
  };
  const showListened = (listened: Listened) => isShown() && page.onListened(listened);

  try {
    if (trackId && trackId === memory.loadedTrackId) {
      showListened(await readListened(trackId));
    } else {
      const remote = await requestAutoPlayInfo(asked);
      if (!trackId && remote.trackId && isShown()) {
        trackId = remote.trackId;
        page.onTrackFound({ ...asked, trackId });
      }
      if (!trackId) {
        throw new Error('no track to play');
      }
      if (!isShown()) {
        return;
      }
      const isTrackList = playListType === PlayListType.PlayListType_TrackList;
      await Promise.all([
        readListened(trackId, remote).then(showListened),
        isTrackList && playListId && TrackPlayerApi.fetchTrackListEntity(playListId),
      ]);
      if (!isShown()) {
        return;
      }
      announce({ ...asked, trackId }, memory);
    }
    try {
      await fetchTrackAndAlbum(trackId);
    } finally {
      // A pass that began without a track leaves this to the second pass, which must ask the player with the track.
      if (asked.trackId && isShown()) {
        memory.loadedTrackId = trackId;
      }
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
        // The album's cover is still shown above the notice.
        logFailure(TrackPlayerApi.fetchAlbumEntity(albumId), '[TrackPlayer] fetch album failed');
      }
    }
  } finally {
    if (isShown()) {
      page.onSettled(trackId);
    }
  }
}
