import { useCallback, useEffect } from 'react';
import { useRNAppId } from 'src/Core/context/NativePropsContext';
import { DataLoadingState } from 'src/Core/hooks/useNetworkData';
import { useReturn } from 'src/Core/hooks/useReturn';
import { useAfterReviewChange } from 'src/Player/common/hooks/useAfterReviewChange';
import { useAlbumInfo } from './useAlbumInfo';
import { useAlbumReviewList } from './useAlbumReviewList';
import { useRecommandData } from './useRecommandData';

export function useAlbumDetailPageData({ albumId }: { albumId: string }) {
  const { albumInfo, albumInfoExtra, fetchAlbumInfo, isModelLoading, loadingStatus } = useAlbumInfo(albumId);
  const { reviewList, hasMore, loadReviewList } = useAlbumReviewList(albumId);
  const { recommandAlbumCombineInfo, loadRecommandData } = useRecommandData(albumId);

  const load = useCallback(() => {
    fetchAlbumInfo();
    loadReviewList().catch((error) => console.log('[AlbumDetail] reviews not loaded', error));
    loadRecommandData();
  }, [fetchAlbumInfo, loadReviewList, loadRecommandData]);
  useEffect(load, [load]);
  // An album that the host knows is shown without a retry button, but with counts of 0 and without reviews.
  const hasRequestFailed = loadingStatus === DataLoadingState.Failed;
  useReturn(useRNAppId(), { status: hasRequestFailed ? 'fail' : 'idle', load });
  // A new or deleted review changes the album's score.
  useAfterReviewChange(fetchAlbumInfo);

  const hasFailed = !albumInfo && hasRequestFailed && !isModelLoading;
  return {
    albumId,
    albumInfo,
    albumInfoExtra,
    load,
    emptyViewLoadingStatus: hasFailed ? 'fail' : 'idle',
    dataList: reviewList,
    hasMore,
    recommandAlbumCombineInfo,
  };
}
