import { useCallback, useMemo, useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import type { Id } from 'src/Common/hostRecords';
import { type PlayItem, PlayListType, PlayStatus } from 'src/Common/Interface/iPlayer';
import { useNativeModel } from 'src/Common/NativeModelManager';
import type { TrackList } from 'src/Common/NativeModelManager/records';
import { useHostEvent } from 'src/Common/useHostEvent';
import { ModuleName } from 'src/Core/Constant';
import type { InitialProps } from 'src/Core/context/InitialPropsContext';
import { useCloseWhen } from 'src/Core/hooks/useCloseWhen';
import type { ScreenItem } from '../utils/playItemRequests';
import { nextShown, type ShownRecords } from '../utils/shownRecords';
import { usePaidTracks } from './usePaidTracks';
import { type Loading, usePlayItemLoading } from './usePlayItemLoading';

/** Props from the host, in addition to those that every screen gets. */
export interface TrackPlayerProps extends InitialProps {
  rnAppId?: Id;
  albumId?: string;
  trackId?: string;
  playListType?: PlayListType;
  playListId?: string;
  autoPlay?: number | boolean;
  /** Playback was started before the page was opened. */
  alreadyAutoPlay?: number | boolean;
  targetCommentId?: string;
  targetReviewId?: string;
  /** View tag of the cover that was tapped. The host animates it into place. */
  coverContainerViewTag?: number;
}

export interface TrackPlayerPageData extends ShownRecords {
  /** True during the first read of the entity cache, which is too short for placeholders. */
  isOpening: boolean;
  trackListInfo?: TrackList | null;
  playListType: PlayListType;
  playListId: string;
  currentPlayItem: PlayItem;
  /** Percentage of the shown track that has been heard. */
  initialProgress: number;
  /** The reason why nothing can be played. Empty if there is none. */
  emptyViewEmptyTitle: string;
  /** Load status. Always "idle" once the item's track and album are shown. */
  status: LoadingStatus;
  retry(): void;
  /** The viewer has bought the track. */
  isPaid: boolean;
  /** Shows the item that the host's player has moved to. */
  handlePlayItemChanged(item: PlayItem): void;
}

function playItemOf({ playListType, playListId, albumId, trackId }: TrackPlayerProps): ScreenItem {
  const ids = { albumId: albumId ?? '', trackId: trackId ?? '' };
  if (playListId) {
    return { ...ids, playListId, playListType: playListType || PlayListType.PlayListType_TrackList };
  }
  return albumId
    ? { ...ids, playListId: albumId, playListType: PlayListType.PlayListType_Album }
    : { ...ids, playListId: '', playListType: PlayListType.PlayListType_Unknown };
}

/** The item for which the page was opened. Later changes of the props are ignored. */
export function useInitialPlayItem(props: TrackPlayerProps): ScreenItem {
  const [item] = useState(() => playItemOf(props));
  return item;
}

function useCloseWhenDeleted(trackId: string, rnAppId: Id | undefined): void {
  const [deletedId, setDeletedId] = useState<string>();
  useHostEvent('NativeModelUpdate', ({ action, type, remoteId }) => {
    if (action === 'delete' && type === 'trackInfo' && trackId && remoteId?.includes(trackId)) {
      setDeletedId(trackId);
    }
  });
  useCloseWhen(deletedId === trackId, rnAppId);
}

/**
 * Repeats a failed load when the track is played and when the viewer returns to the page. The page may already
 * show the host's copy of the track, without its counts. Then the load does not start playback. While a track
 * plays that is not shown yet, its load is repeated even if it has not failed: a request can hang for long.
 */
function useReloadAfterFailure(
  { status, isDeleted, reload, retry, skipAutoPlay }: Loading,
  isShown: boolean,
  trackId: string,
  rnAppId: Id | undefined,
) {
  const hasFailed = status === 'fail';
  const loadAgain = () => {
    if (isShown) {
      skipAutoPlay();
    }
    retry();
  };
  useHostEvent('PlayerStatusToRN', (player) => {
    const isMissing = !isShown && !isDeleted && player.status === PlayStatus.PlayStatus_Playing;
    if ((hasFailed || isMissing) && player.trackId === trackId) {
      reload();
    }
  });
  useHostEvent('ExposedPage', rnAppId, ({ isExposed }) => hasFailed && isExposed && loadAgain());
  useHostEvent('DidBecomeActive', () => hasFailed && loadAgain());
}

/**
 * Decides which item the page shows, and collects all data about it. The result keeps its identity while
 * nothing changes.
 */
export function useTrackPlayerPageData(props: TrackPlayerProps): TrackPlayerPageData {
  const { rnAppId, autoPlay, alreadyAutoPlay } = props;
  const [item, setItem] = useState(useInitialPlayItem(props));
  const { playListType, playListId, albumId, trackId } = item;

  const moveTo = useCallback(
    (next: ScreenItem) => {
      BridgeManager.onJSEvent({
        rnAppId,
        moduleName: ModuleName.trackPlayer,
        eventName: 'RNTrackPlayerDidUpdateInfo',
        playListType: next.playListType,
        playListId: next.playListId,
        trackId: next.trackId,
      });
      setItem(next);
    },
    [rnAppId],
  );
  const loading = usePlayItemLoading(item, {
    autoPlay: Boolean(autoPlay) && !alreadyAutoPlay,
    onTrackFound: moveTo,
  });
  const { progressOf, isDeleted, isArriving, skipAutoPlay, retry } = loading;
  const handlePlayItemChanged = useCallback(
    (next: PlayItem) => {
      if (next.playListType && next.playListId && next.trackId) {
        skipAutoPlay();
        moveTo({ albumId: '', ...next } as ScreenItem);
      }
    },
    [moveTo, skipAutoPlay],
  );
  useCloseWhenDeleted(trackId, rnAppId);

  const [track, isReadingTrack] = useNativeModel(['trackInfo', 'trackInfoExtra'], trackId);
  const isItsTrack = track?.trackInfo?.trackId === trackId;
  const [album, isReadingAlbum] = useNativeModel(
    ['albumInfo', 'albumInfoExtra'],
    (isItsTrack && track?.trackInfo?.albumId) || albumId,
  );
  const [trackListInfo] = useNativeModel('trackList', playListId);
  const [previous, setPrevious] = useState<ShownRecords>({});
  const shown = nextShown(previous, { item, records: { ...track, ...album }, isArriving, isDeleted });
  if (shown !== previous) {
    setPrevious(shown);
  }

  // The host plays the next track while that is still loading, so the playback controls already refer to it.
  const hasArrived = shown.trackInfo?.trackId === trackId;
  const shownAlbumId = (hasArrived && shown.albumInfo?.albumId) || albumId;
  const currentPlayItem = useMemo(
    () => ({ playListType, playListId, albumId: shownAlbumId, trackId }),
    [playListType, playListId, shownAlbumId, trackId],
  );

  const [isOpening, setOpening] = useState(true);
  if (isOpening && !isReadingTrack && !isReadingAlbum) {
    setOpening(false);
  }
  const initialProgress = progressOf(trackId);
  const emptyViewEmptyTitle = emptyTitle(shown, isDeleted);
  const isPaid = usePaidTracks(albumId).includes(trackId);
  const isShown = hasArrived && Boolean(shown.albumInfo);
  const status = isShown ? 'idle' : loading.status;
  useReloadAfterFailure(loading, isShown, trackId, rnAppId);
  return useMemo(
    () => ({
      ...shown,
      isOpening,
      trackListInfo,
      playListType,
      playListId,
      currentPlayItem,
      initialProgress,
      emptyViewEmptyTitle,
      isPaid,
      handlePlayItemChanged,
      status,
      retry,
    }),
    [
      shown,
      isOpening,
      trackListInfo,
      playListType,
      playListId,
      currentPlayItem,
      initialProgress,
      emptyViewEmptyTitle,
      isPaid,
      handlePlayItemChanged,
      status,
      retry,
    ],
  );
}

function emptyTitle({ albumInfo, albumInfoExtra }: ShownRecords, isDeleted: boolean): string {
  if (isDeleted) {
    return '音频已删除';
  }
  return albumInfo?.off && !albumInfoExtra?.offListen ? '音频已下架' : '';
}
