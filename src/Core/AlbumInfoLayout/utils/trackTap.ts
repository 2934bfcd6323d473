import BridgeManager from 'src/Common/BridgeManager';
import type { AlbumInfo } from 'src/Common/NativeModelManager/records';
import { parseQueryString } from 'src/Common/URLUtil';
import { Scheme } from 'src/Core/Constant';

export interface TrackToPlay {
  trackId?: string;
  albumId?: string;
  albumInfo?: AlbumInfo | null;
  /** A query text; its parameters go into the link. */
  utm?: string;
  /** Part of the link only when given. */
  autoPlay?: boolean | number;
}

/**
 * Opens the player at a track; the host hears first which track to load. Without both ids nothing opens.
 * `beforeOpening` is for whoever must know while the list still stands.
 */
export function openTrack(
  { trackId, albumId, albumInfo, utm, autoPlay }: TrackToPlay,
  beforeOpening?: (albumId: string, trackId: string) => void,
): void {
  if (!trackId || !albumId) {
    return;
  }
  const link = Scheme.playerScheme(albumId, undefined, {
    ...parseQueryString(utm),
    trackId,
    playerType: albumInfo?.majorCategoryType,
    ...(autoPlay === undefined ? undefined : { autoPlay }),
    resourceType: albumInfo?.resourceType || 0,
  });
  BridgeManager.onJSEvent({
    eventName: 'PreloadAlbums',
    data: { albums: [{ priority: 1, albumId, trackId }] },
  });
  beforeOpening?.(albumId, trackId);
  BridgeManager.navigateToURL(link, {});
}
