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
  /** Hears when a finger takes the time pill and when it lets go. */
  onToggleTouching(isTouching: boolean): void;
}

/** Free listening time runs down while a track plays, so what depends on it is found out here, not for all pages. */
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
    />
  );
});
