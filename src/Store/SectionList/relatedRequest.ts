/*
 * Turns the screen's width and track page size into request counts, and returns the server's
 * answer, which may be null, without storing it.
 */
import BridgeManager from 'src/Common/BridgeManager';
import { parseQueryString } from 'src/Common/URLUtil';
import { calcRequestAlbumCount, calcRequestTracksCount } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import type { ExploreListAnswer } from 'src/Core/Recommend/domain/records';

/** Requests a section related to the opened album or track. `param` overrides the other parameters. */
export function requestRelatedSection(
  albumId: string,
  trackId: string,
  param: string,
  width: number,
  trackPageSize: number,
  utm: string,
): Promise<ExploreListAnswer | null> {
  // Both ids are sent, but `trackId` alone decides the type: an empty one gives 'albumRelated',
  // any other 'trackRelated'.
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
