/*
 * Holds the data of one topic album and keeps it current. A load first shows what is stored and
 * then asks the server, whose usable answers replace the stored ones and are saved for the next
 * load. Host events later refresh single parts, drop a deleted track or update the playing one.
 * These requests can overlap, so state is changed through functional updates that merge into the
 * latest state. Further pages run through one paging object, which is restarted when a new first
 * page arrives during a request.
 */
import { useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import type { AppInfo, Id } from 'src/Common/hostRecords';
import type { TrackEntry } from 'src/Common/NativeModelManager/records';
import { useHostEvent } from 'src/Common/useHostEvent';
import { useReturn } from 'src/Core/hooks/useReturn';
import { useTrackSketchData } from 'src/Core/hooks/useTrackSketchData';
import CommApi, { type AlbumInfoAnswer } from 'src/Core/Network/CommApi';
import { sameId } from 'src/Core/utils/ids';
import { createPaging } from 'src/Core/utils/paging';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import { fetchTrackPage, loadRoomTopicList, saveRoomTopicList, syncRoomTopicList } from '../api';
import type { RoomList, TrackPage } from '../types';
import { findFirstTrackId, tracksOf, withNextPage, withoutTrack } from '../utils';

/**
 * Loading and saving the track list must use the same type, or a saved page would not be found
 * again.
 */
const LIST_TYPE = 'topic';

export interface TopicListState {
  /** Status of the rooms and tracks. The album's header can be shown before them. */
  emptyViewLoadingStatus: LoadingStatus;
  emptyViewIsEmpty: boolean;
  albumInfoModel?: AlbumInfoAnswer;
  roomTopicListModel?: RoomList | null;
  albumListModel: TrackPage;
  /** First unpinned track at the last full load. Tracks before it have been uploaded since. */
  firstTrackId: string;
  appInfo?: AppInfo;
  playStatus: string;
  playingTrack: TrackEntry;
}

interface TopicAlbum {
  rnAppId: Id;
  vid: Id;
  albumId: string;
  playingTrackId?: Id;
  playStatus?: string;
}

/**
 * Status pairs that are always set together, so that a failure is not left with the emptiness of
 * an earlier result.
 */
const SHOWN = { emptyViewLoadingStatus: 'idle', emptyViewIsEmpty: false } as const;
const FAILED = { emptyViewLoadingStatus: 'fail', emptyViewIsEmpty: true } as const;

const hasAlbum = (info: AlbumInfoAnswer | null | undefined) => Boolean(info?.albumInfo?.albumId);
const hasTracks = (page: TrackPage) => tracksOf(page).length > 0;
const hasRooms = (rooms: RoomList | null) => withoutNulls(rooms?.roomlist).length > 0;

/** State fields for the album and the tracks. Empty answers are left out, so that they replace nothing. */
const nonEmptyState = (info: AlbumInfoAnswer, page: TrackPage): Partial<TopicListState> => ({
  ...(hasAlbum(info) && { albumInfoModel: info }),
  ...(hasTracks(page) && { albumListModel: page, firstTrackId: findFirstTrackId(tracksOf(page)) }),
});

/** A topic album's rooms, sketches and tracks: first the stored ones, then the server's. */
export function useTopicListData({ rnAppId, vid, albumId, playingTrackId, playStatus }: TopicAlbum) {
  const [state, setState] = useState<TopicListState>({
    ...SHOWN,
    albumListModel: {},
    firstTrackId: '',
    playStatus: playStatus ?? 'stop',
    playingTrack: {},
  });
  // Merges into the latest state, not the rendered one, so answers that arrive close together keep
  // each other's fields.
  const change = (fields: Partial<TopicListState>) => setState((previous) => ({ ...previous, ...fields }));
  const changeTracks = (next: (previous: TrackPage) => TrackPage) =>
    setState((previous) => ({ ...previous, albumListModel: next(previous.albumListModel) }));
  const [paging] = useState(() => createPaging());

  // Continues after the last loaded track: if its `rankIdx` is 37, the request asks with `maxIdx`
  // 37. Without tracks there is no position to continue from and nothing is sent. The answer is
  // joined to the tracks current at that time, so a track deleted meanwhile is not brought back by
  // the older `previous`.
  function requestPageAfter(previous: TrackPage): void {
    const last = tracksOf(previous).at(-1);
    if (last) {
      void paging.next({
        fetch: () => fetchTrackPage(albumId, last.trackInfoExtra?.rankIdx ?? 0, previous.synckey),
        onPage: (page) => changeTracks((current) => withNextPage(current, page)),
      });
    }
  }

  /**
   * A pending page continues the old tracks. After the new first page it would leave a gap, so it is
   * requested again.
   */
  function repeatPendingPage(firstPage: TrackPage): void {
    // The reset comes first because the old request is still pending. The new first page is passed
    // in directly, since the state set just before is not yet visible in this closure.
    if (paging.isLoading()) {
      paging.reset();
      requestPageAfter(firstPage);
    }
  }

  // An empty or failed page leaves the list alone. `firstTrackId` is kept on purpose, so that new
  // uploads still count as coming before it.
  async function refreshFirstPage(): Promise<void> {
    const page = await fetchTrackPage(albumId);
    if (hasTracks(page)) {
      change({ albumListModel: page });
      repeatPendingPage(page);
      CommApi.saveAlbumList(page, albumId, LIST_TYPE);
    }
  }

  async function refreshAlbumInfo(): Promise<void> {
    const info = await CommApi.syncAlbumInfo({ albumId }).catch(() => undefined);
    if (info && hasAlbum(info)) {
      change({ albumInfoModel: info });
      CommApi.saveAlbumInfo(info, albumId);
    }
  }

  // A failed or empty answer keeps the rooms on screen, unlike during a full load.
  async function refreshRooms(): Promise<void> {
    const rooms = await syncRoomTopicList(albumId);
    if (rooms && !rooms.error) {
      change({ roomTopicListModel: rooms });
      saveRoomTopicList(vid, albumId, rooms);
    }
  }

  const sketches = useTrackSketchData(rnAppId, albumId, refreshFirstPage, state.albumListModel);

  async function showStored() {
    // The results are matched by position, so the array and the names must keep the same order.
    // Without a playing track id the empty array leaves `playingTrack` undefined and the state's
    // value untouched.
    const [rooms, page, info, appInfo, sketchIds, [playingTrack]] = await Promise.all([
      loadRoomTopicList(vid, albumId),
      CommApi.loadAlbumList(albumId, LIST_TYPE),
      CommApi.loadAlbumInfo(albumId),
      BridgeManager.getAppInfo(),
      sketches.loadTrackSketchList(),
      playingTrackId ? BridgeManager.getModels<TrackEntry>('trackInfo', [playingTrackId]) : [],
    ]);
    // Stored rooms or tracks end the loading state early. With neither, it lasts until the server
    // has answered.
    const isFound = hasRooms(rooms) || hasTracks(page);
    change({
      ...nonEmptyState(info, page),
      ...(hasRooms(rooms) && { roomTopicListModel: rooms }),
      ...(isFound && SHOWN),
      ...(playingTrack && { playingTrack }),
      appInfo,
    });
    return { isFound, hasStoredTracks: hasTracks(page), sketchIds };
  }

  async function showFresh(hasStoredTracks: boolean, sketchIds: string[]): Promise<void> {
    const [rooms, page, info] = await Promise.all([
      syncRoomTopicList(albumId),
      fetchTrackPage(albumId),
      CommApi.syncAlbumInfo({ albumId }),
      sketches.syncTrackSketchList(sketchIds),
    ]);
    // Stored tracks count because an empty page does not replace them; stored rooms do not, as the
    // rooms are overwritten below. With failed rooms, an empty page and no stored tracks the
    // status is a failure. With failed rooms and 20 tracks the list is shown as usual.
    const hasCards = hasRooms(rooms) || hasTracks(page) || hasStoredTracks;
    const status =
      !hasCards && (rooms?.error || page.error) ? FAILED : { ...SHOWN, emptyViewIsEmpty: !hasCards };
    // A failed request empties the rooms too, because a room may have closed.
    change({ ...nonEmptyState(info, page), roomTopicListModel: rooms, ...status });
    saveRoomTopicList(vid, albumId, rooms);
    if (hasTracks(page)) {
      repeatPendingPage(page);
      CommApi.saveAlbumList(page, albumId, LIST_TYPE);
    }
    if (hasAlbum(info)) {
      CommApi.saveAlbumInfo(info, albumId);
    }
  }

  // The stages run in order because the second needs the sketch ids and the stored-track flag from
  // the first. If the first fails, the second is skipped. If the second fails, stored cards stay
  // visible, and the failure is shown only when there were none.
  async function loadTopicListData(): Promise<void> {
    change({ emptyViewLoadingStatus: 'loading' });
    const stored = await showStored().catch((error) => {
      console.log('loadUserListModel error', error);
      change(FAILED);
    });
    if (stored) {
      await showFresh(stored.hasStoredTracks, stored.sketchIds).catch((error) => {
        console.log('syncUserListModel error', error);
        change(stored.isFound ? SHOWN : FAILED);
      });
    }
  }

  useHostEvent('TrackEditEvent', ({ albumId: editedAlbum, trackId, isDelete }) => {
    if (trackId && sameId(editedAlbum, albumId)) {
      void refreshAlbumInfo();
      // The event is also sent for edits. Without `isDelete` it means a deletion.
      if (isDelete === undefined || isDelete) {
        changeTracks((previous) => withoutTrack(previous, trackId));
      }
    }
  });
  // Other refresh events, and uploads to other albums, are ignored.
  useHostEvent('PageRefresh', (event) => {
    if (event.type === 'audioUpload' && sameId(event.albumId, albumId)) {
      void refreshFirstPage();
    }
  });
  useReturn(rnAppId, {
    status: state.emptyViewLoadingStatus,
    load: loadTopicListData,
    refresh: refreshRooms,
  });
  // An event for this album without a status counts as stopped. Missing or empty track data keeps
  // the last playing track.
  useHostEvent('UpdateCurrentPlayingAlbum', ({ albumData, trackData, playStatus: status }) => {
    if (sameId(albumData?.albumInfo?.albumId, albumId)) {
      const hasTrack = trackData && Object.keys(trackData).length > 0;
      change({ playStatus: status ?? 'stop', ...(hasTrack && { playingTrack: trackData }) });
    }
  });

  const { trackSketchList, trackSketchUsers } = sketches;
  // Continues from the rendered page, so the list must call the function from its latest render.
  const loadMore = () => requestPageAfter(state.albumListModel);
  return { ...state, trackSketchList, trackSketchUsers, loadTopicListData, loadMore };
}
