/*
 * Configures `ExploreAlbumRecommend` for the albums of one module by building its `variant`. The
 * title and the button share one link function, and both stay without an action if the item has no
 * link.
 */
import BridgeManager from 'src/Common/BridgeManager';
import { parseQueryString } from 'src/Common/URLUtil';
import { OvExploreAction } from 'src/Core/protos/reports';
import { logFailure } from 'src/Core/utils/async';
import { pageSizeOf } from '../albumCards';
import { fetchRecommendAlbum } from '../api';
import { reportCard } from '../utils';
import ExploreAlbumRecommend, { type AlbumCardProps } from './ExploreAlbumRecommend';

/** Albums from one of the server's recommendation modules. */
export default function RecommendAlbumCard(card: AlbumCardProps) {
  const { itemScheme, utm, albumInfo, moduleId, loadMoreStyle } = card.item;
  // The `true` has to agree with `showsNames` below, because the page size depends on whether
  // names are shown.
  const pageSize = pageSizeOf(card.fullWidth, true);
  // A missing `loadMoreStyle` also counts as "see more"; only 1 gives the button that changes the
  // batch.
  const isSeeMore = loadMoreStyle !== 1;

  const openLink = itemScheme
    ? () => BridgeManager.navigateToURL(itemScheme, parseQueryString(utm))
    : undefined;
  // Saving the album is started before navigation but not awaited, so a failed save is logged and
  // the link still opens.
  const openFromTitle = () => {
    if (albumInfo?.albumId) {
      logFailure(BridgeManager.saveModels('albumInfo', [{ albumInfo }]), 'saveModels albumInfo error =');
    }
    reportCard(card, OvExploreAction.click);
    openLink?.();
  };

  return (
    <ExploreAlbumRecommend
      {...card}
      variant={{
        pageSize,
        slots: () => pageSize,
        showsNames: true,
        showsUpdateBadges: false,
        fetchAlbums: (count) => fetchRecommendAlbum(moduleId ?? '', count),
        fetchFailure: 'HandleFetchMoreRecommend',
        changeBatchRowId: 'NewExploreAlbumRecChangeBatch2',
        button: () => ({ isSeeMore, open: isSeeMore ? openLink : undefined }),
        onPressTitle: openLink && openFromTitle,
      }}
    />
  );
}
