// What the player knows of tracks: the entities on the phone first, then the world.

import type { Server } from '../../server';
import { isRecord } from '../copy';
import type { Entity, EntityStore } from '../entityStore';
import type { PlayItem, Track } from './player';

export class Tracks {
  constructor(
    private readonly entities: EntityStore,
    private readonly server: Server,
    private readonly viewer: () => number,
  ) {}

  /** Throws the server's error for a track that is gone. */
  info(trackId: string): Entity {
    const held = this.entities.get('trackInfo', trackId);
    if (held) return held;
    const answer = this.server.answer({ path: '/track/info', params: { trackId }, viewer: this.viewer() });
    return (answer as { trackInfo: Entity }).trackInfo;
  }

  seconds({ trackId }: Track): number {
    return Math.floor((Number(this.infoOrNone(trackId)?.duration) || 0) / 1000);
  }

  title({ trackId }: Track): string {
    return String(this.infoOrNone(trackId)?.title ?? trackId);
  }

  albumOf(trackId: string): string {
    return String(this.infoOrNone(trackId)?.albumId ?? '');
  }

  /** In the order in which they play. A list that nobody knows holds what was asked for alone. */
  playList(item: PlayItem): Track[] {
    const list =
      item.playListType === 'trackList' ? this.ofList(item.playListId) : this.ofAlbum(item.playListId);
    return list.length > 0 || !item.trackId ? list : [{ albumId: item.albumId, trackId: item.trackId }];
  }

  private infoOrNone(trackId: string): Entity | undefined {
    try {
      return this.info(trackId);
    } catch {
      return undefined;
    }
  }

  private ofList(listId: string): Track[] {
    const items = this.entities.get('trackList', listId)?.trackItems;
    return (Array.isArray(items) ? items : []).map(({ albumId, trackId }) => ({
      albumId: String(albumId),
      trackId: String(trackId),
    }));
  }

  private ofAlbum(albumId: string): Track[] {
    try {
      return this.server.world.trackIds(albumId).map((trackId) => ({ albumId, trackId }));
    } catch {
      const rows = this.entities.get('album', albumId)?.trackList;
      return (Array.isArray(rows) ? rows : [])
        .map((row) => row?.trackInfo)
        .filter(isRecord)
        .map(({ trackId }) => ({ albumId, trackId: String(trackId) }));
    }
  }
}
