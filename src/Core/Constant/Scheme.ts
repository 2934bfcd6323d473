import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import { buildURL } from 'src/Common/URLUtil';
import { logFailure } from 'src/Core/utils/async';
import { SchemeAction } from './names';

/** The fields of an album that the player's link needs. */
interface PlayableAlbum {
  albumId?: Id;
  firstTrackId?: Id;
  authorCompilationAlbumId?: Id;
  majorCategoryType?: number;
  resourceType?: number;
}

/**
 * Link to the host's player, or an empty text without an album. If there is a compilation, the link opens it
 * instead of the album.
 */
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
 * Opens the player for an album. Without a track in `options` the host chooses where to continue. The preload
 * always needs a track, so it then uses the album's first one.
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
