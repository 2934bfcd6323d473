import BridgeManager from 'src/Common/BridgeManager';
import { parseQueryString } from 'src/Common/URLUtil';
import { calcRequestAlbumCount, calcRequestTracksCount } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import type { ExploreListAnswer } from 'src/Core/Recommend/domain/records';

/** Asks for a section of what resembles the opened album or track. `param` is the opened section's, and wins. */
export function requestRelatedSection(
  albumId: string,
  trackId: string,
  param: string,
  width: number,
  trackPageSize: number,
  utm: string,
): Promise<ExploreListAnswer | null> {
  return BridgeManager.getCGI('/recommend/explorelist', {
    albumCount: calcRequestAlbumCount(width),
    trackCount: calcRequestTracksCount(trackPageSize),
    albumId,
    trackId,
    type: trackId ? 'trackRelated' : 'albumRelated',
    utm_source: utm,
    ...parseQueryString(param),
  });
}
