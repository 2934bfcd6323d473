import { useEffect, useMemo, useState, useSyncExternalStore } from 'react';
import type { Id } from 'src/Common/hostRecords';
import { useMultiNativeModel, useNativeModelTools } from 'src/Common/NativeModelManager';
import {
  SendingState,
  SendingType,
} from 'src/Common/NativeModelManager/plugins/SendingModelEvent/iSendingInterface';
import type { Album, TrackSketch, User } from 'src/Common/NativeModelManager/records';
import { useHostEvent } from 'src/Common/useHostEvent';
import { useLatestRef } from 'src/Common/useLatestRef';
import { sameId } from 'src/Core/utils/ids';
import { AlbumSketches, type SketchAnswer } from './AlbumSketches';
import { inOrder, newestTrackIds } from './sketches';

/** Milliseconds to wait until the server lists a published sketch among the album's tracks. */
const RELOAD_DELAY = 1000;

interface TrackSketchData {
  trackSketchList: TrackSketch[];
  trackSketchUsers: User[];
  /** The server's last answer. */
  trackSketchModel?: SketchAnswer;
  /** Call this first. Never rejects. */
  loadTrackSketchList: () => Promise<string[]>;
  /** Call this with the result of `loadTrackSketchList`. */
  syncTrackSketchList: (localIds: readonly string[]) => Promise<void>;
}

/**
 * The recordings of an album that are not published yet. `reload` is called after one has been published, to
 * load the album's tracks again. `album` holds the tracks that the screen shows.
 */
export function useTrackSketchData(
  _rnAppId: Id,
  albumId: string,
  reload: (albumId: string) => unknown,
  album: Album | null | undefined,
): TrackSketchData {
  const { batchSyncNativeModel } = useNativeModelTools();
  const albumSketches = useMemo(() => new AlbumSketches(albumId), [albumId]);
  const { ids, answer } = useSyncExternalStore(
    albumSketches.subscribe,
    albumSketches.getState,
    albumSketches.getState,
  );
  const validIds = useMemo(() => ids.filter(Boolean), [ids]);
  const [sketches] = useMultiNativeModel('trackSketch', validIds);

  const trackSketchList = useMemo(() => {
    const ordered = inOrder(sketches);
    const newest = newestTrackIds(album);
    if (newest.length === 0 || ordered.length === 0) {
      return ordered;
    }
    console.log('albumListIds', newest);
    return ordered.filter(({ trackInfo }) => !trackInfo?.trackId || !newest.includes(trackInfo.trackId));
  }, [sketches, album]);

  const reloadWhileMounted = useReloadLater(reload);
  useHostEvent('SendStateChange', async (event) => {
    const { type, _localId, state } = event;
    if (type !== SendingType.TrackSketch || !_localId || !sameId(event.albumId, albumId)) {
      return;
    }
    console.log('TrackSketch SendStateChange params', event);
    albumSketches.moveToFront(_localId);
    if (state === SendingState.Success) {
      console.log('updateTrackList', albumId);
      albumSketches.remove(_localId);
      reloadWhileMounted(albumId);
      console.log('batchSyncNativeModel res', await batchSyncNativeModel('trackSketch', [_localId]));
    }
  });

  return {
    trackSketchList,
    trackSketchUsers: useAuthors(trackSketchList, Boolean(album?.trackList?.length)),
    trackSketchModel: answer,
    loadTrackSketchList: albumSketches.load,
    syncTrackSketchList: albumSketches.sync,
  };
}

/**
 * Returns a function that calls `reload` after `RELOAD_DELAY`, unless the component has unmounted by then.
 */
function useReloadLater(reload: (albumId: string) => unknown): (albumId: string) => void {
  const latest = useLatestRef(reload);
  const [timers] = useState(() => new Set<ReturnType<typeof setTimeout>>());
  useEffect(() => () => timers.forEach(clearTimeout), [timers]);
  return (albumId) => {
    timers.add(setTimeout(() => latest.current(albumId), RELOAD_DELAY));
  };
}

/** The users who recorded the sketches. They are loaded again only when there is a new one among them. */
function useAuthors(sketches: readonly TrackSketch[], isAlbumKnown: boolean): User[] {
  const [vids, setVids] = useState<readonly string[]>([]);
  useEffect(() => {
    const authors = sketches.flatMap(({ trackInfo }) =>
      trackInfo?.authorVid === undefined ? [] : [String(trackInfo.authorVid)],
    );
    if (isAlbumKnown) {
      setVids((previous) => (authors.every((vid) => previous.includes(vid)) ? previous : authors));
    }
  }, [sketches, isAlbumKnown]);
  const [users] = useMultiNativeModel('user', vids);
  return useMemo(() => users.filter((user): user is User => Boolean(user)), [users]);
}
