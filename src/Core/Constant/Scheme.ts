import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import { buildURL } from 'src/Common/URLUtil';
import { logFailure } from 'src/Core/utils/async';
import { SchemeAction } from './names';

/** What the player's link needs to know of an album. */
interface PlayableAlbum {
  albumId?: Id;
  firstTrackId?: Id;
  authorCompilationAlbumId?: Id;
  majorCategoryType?: number;
  resourceType?: number;
}

/** The link into the host's player, empty without an album. A compilation is opened in place of the album. */
export function playerScheme(
  albumId?: Id | null,
  compilationAlbumId?: Id | null,
  params?: object | null,
): string {
  if (!albumId) {
    return '';
  }
  const { albumId: _other, ...query } = { ps: 1, ...params } as { albumId?: unknown };
  return buildURL(SchemeAction.player, { ...query, albumId: compilationAlbumId || albumId });
}

/**
 * Opens the player for an album. The link names the caller's track or none, so that the host picks the one to go on
 * with; the preload needs a track in any case.
 */
export function jumpToPlayer(
  albumData?: { albumInfo?: PlayableAlbum | null } | null,
  options?: object | null,
): void {
  const albumInfo = albumData?.albumInfo;
  if (!albumInfo) {
    console.error('error album data');
    return;
  }
  const trackId = (options as { trackId?: Id } | null | undefined)?.trackId || '';
  const preloadTrackId = trackId || albumInfo.firstTrackId || '';
  logFailure(BridgeManager.saveModels('albumInfo', [{ albumInfo }]), 'saveModels albumInfos error =');
  const { albumId } = albumInfo;
  if (albumId && preloadTrackId) {
    BridgeManager.onJSEvent({
      eventName: 'PreloadAlbums',
      data: { albums: [{ priority: 1, albumId, trackId: preloadTrackId }] },
    });
  }
  const link = playerScheme(albumId, albumInfo.authorCompilationAlbumId, {
    ...options,
    trackId,
    playerType: albumInfo.majorCategoryType,
    resourceType: albumInfo.resourceType ?? 0,
  });
  if (!link) {
    console.error('error scheme');
    return;
  }
  BridgeManager.navigateToURL(link, {});
}
