/*
 * Reads a podcast's album from the server and sends its edited data back, both through the host's
 * bridge.
 */
import BridgeManager from 'src/Common/BridgeManager';
import type { AlbumInfoAnswer } from 'src/Core/Network/CommApi';

/**
 * The title is what the loaded album calls name. All three fields are sent at every save.
 */
export interface AlbumInfoChange {
  cover: string;
  title: string;
  intro: string;
}

const NEW_ALBUM_INFO = 2;

export const fetchAlbumInfo = (albumId: string | undefined) =>
  BridgeManager.getCGI<AlbumInfoAnswer | null>('/album/info', { albumId });

export const editAlbumInfo = (albumId: string, updateAlbumInfo: AlbumInfoChange) =>
  BridgeManager.postCGI<{ succ?: number } | null>('/album/edit', {
    updateAlbumInfo,
    albumId,
    updateType: NEW_ALBUM_INFO,
  });
