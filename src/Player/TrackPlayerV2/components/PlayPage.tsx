import { memo } from 'react';
import { useUserVid } from 'src/Core/context/NativePropsContext';
import { usePlayerTimeWalletStatus } from 'src/Core/context/PlayerStatusContext';
import { sameId } from 'src/Core/utils/ids';
import type { TrackPlayerPageData } from '../hooks/useTrackPlayerPageData';
import { CanPlayStatus, getCanPlayStatus } from '../utils/dataParser';
import MainPlayer from './MainPlayer';

interface PlayPageProps {
  data: TrackPlayerPageData;
  coverContainerViewTag?: number;
  /** Called when a drag of the time pill starts and ends. */
  onToggleTouching(isTouching: boolean): void;
}

/**
 * The free listening time changes while a track plays. It is read here, so that the other page does not
 * render each time.
 */
export default memo(function PlayPage({ data, coverContainerViewTag, onToggleTouching }: PlayPageProps) {
  const { albumInfo, trackInfo, isPaid } = data;
  const vid = useUserVid();
  const { remainSeconds, isMember } = usePlayerTimeWalletStatus();
  const canPlayStatus = trackInfo
    ? getCanPlayStatus({
        payType: trackInfo.payType,
        remainSeconds,
        isMember,
        isPaid,
        isAuthor: Number(vid) > 0 && sameId(vid, albumInfo?.authorVid),
      })
    : CanPlayStatus.Unknown;
  return (
    <MainPlayer
      playListType={data.playListType}
      playListId={data.playListId}
      albumInfo={albumInfo}
      albumInfoExtra={data.albumInfoExtra}
      trackInfo={trackInfo}
      trackInfoExtra={data.trackInfoExtra}
      trackListInfo={data.trackListInfo}
      onPlayItemChanged={data.handlePlayItemChanged}
      onToggleTouching={onToggleTouching}
      initialProgress={data.initialProgress}
      canPlayStatus={canPlayStatus}
      currentPlayItem={data.currentPlayItem}
      coverContainerViewTag={coverContainerViewTag}
      emptyViewEmptyTitle={data.emptyViewEmptyTitle}
      status={data.status}
      onRetry={data.retry}
    />
  );
});
