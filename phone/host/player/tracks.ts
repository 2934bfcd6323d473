// Track data for the player: from the stored entities, or else from the world.

import type { Server } from '../../server';
import type { HostEvent } from '../channel';
import { isRecord } from '../copy';
import type { Entity, EntityStore } from '../entityStore';
import { tryGet } from '../lazyServer';
import type { PlayItem, Track } from './player';

/**
 * Lookups prefer the stored entity and turn to the world only when the store has none; `ofAlbum`
 * does the reverse. `viewer` is a function, so each question to the world names the account that
 * is current at that moment. Except for `info`, methods read a track through `infoOrNone` and fall
 * back to a default when it is missing.
 */
export class Tracks {
  constructor(
    private readonly entities: EntityStore,
    private readonly server: Server,
    private readonly viewer: () => number,
  ) {}

  /** Throws the server's error if the track has been deleted. */
  info(trackId: string): Entity {
    // A stored track is returned without asking the world, so it stays readable even where the
    // world would throw.
    const stored = this.entities.get('trackInfo', trackId);
    if (stored) {
      return stored;
    }
    return this.server.world.entity('trackInfo', trackId, this.viewer()) as Entity;
  }

  exists(trackId: string): boolean {
    return this.infoOrNone(trackId) !== undefined;
  }

  seconds(trackId: string): number {
    // The stored duration is in milliseconds and is rounded down: 61900 gives 61. A missing or
    // non-numeric duration gives 0, which `Player` treats as an unknown length: it neither caps
    // the position nor detects the end.
    return Math.floor((Number(this.infoOrNone(trackId)?.duration) || 0) / 1000);
  }

  title(trackId: string): string {
    return String(this.infoOrNone(trackId)?.title ?? trackId);
  }

  /** Title, album and cover, for the host's own views. */
  names({ albumId, trackId }: Track): { title: string; album: string; cover: string } {
    // Wrapped in a function so that the world is asked only if the store lacks the album.
    const fromWorld = () => this.server.world.entity('albumInfo', albumId, this.viewer()) as Entity;
    const album = this.entities.get('albumInfo', albumId) ?? tryGet(fromWorld);
    const [name, cover] = [album?.name, album?.cover].map((text) => String(text ?? ''));
    return { title: this.title(trackId), album: name, cover };
  }

  albumOf(trackId: string): string {
    return String(this.infoOrNone(trackId)?.albumId ?? '');
  }

  /** The event with which an album's pages follow the playing track. */
  current({ albumId, trackId }: Track, status: string): HostEvent {
    // The album comes from the store alone; if it is not there, the event carries just its id.
    // Only 'playing' is renamed, other states pass through as they are.
    return {
      subevent: 'UpdateCurrentPlayingAlbum',
      albumData: { albumInfo: this.entities.get('albumInfo', albumId) ?? { albumId } },
      trackData: { trackInfo: this.infoOrNone(trackId) ?? { trackId } },
      playStatus: status === 'playing' ? 'play' : status,
    };
  }

  /** How much of a track the viewer has heard, on this or another device. */
  history(trackId: string) {
    const heard = this.server.world.listened(this.viewer(), trackId);
    if (!heard) {
      return undefined;
    }
    const { progress, time: lastPlayTime } = heard;
    return { progress, isFinish: progress >= 100, duration: this.seconds(trackId), lastPlayTime };
  }

  lastHeard(list: Track[]): Track | undefined {
    // A track that was never heard counts as time 0, so an empty or unheard list ends in
    // undefined. On a tie the later track wins: times 50, 0, 50 choose index 2.
    const times = list.map(({ trackId }) => this.history(trackId)?.lastPlayTime ?? 0);
    const last = Math.max(0, ...times);
    return last > 0 ? list[times.lastIndexOf(last)] : undefined;
  }

  /** Returns the tracks in playing order. An unknown list contains only the requested track. */
  playList(item: PlayItem): Track[] {
    // Every type other than 'trackList' is read as an album id.
    const list =
      item.playListType === 'trackList' ? this.ofList(item.playListId) : this.ofAlbum(item.playListId);
    return list.length > 0 || !item.trackId ? list : [{ albumId: item.albumId, trackId: item.trackId }];
  }

  private infoOrNone(trackId: string): Entity | undefined {
    return tryGet(() => this.info(trackId));
  }

  private ofList(listId: string): Track[] {
    const fromWorld = () => this.server.world.entity('trackList', listId, this.viewer()) as Entity;
    const items = (this.entities.get('trackList', listId) ?? tryGet(fromWorld))?.trackItems;
    // Ids become strings because `Player` finds its place in the list with a strict comparison.
    return (Array.isArray(items) ? items : []).map(({ albumId, trackId }) => ({
      albumId: String(albumId),
      trackId: String(trackId),
    }));
  }

  private ofAlbum(albumId: string): Track[] {
    const fromWorld = tryGet(() => this.server.world.trackIds(albumId));
    // An empty list from the world also counts as an answer; the stored rows are used only when
    // there is none.
    if (fromWorld) {
      return fromWorld.map((trackId) => ({ albumId, trackId }));
    }
    const rows = this.entities.get('album', albumId)?.trackList;
    return (Array.isArray(rows) ? rows : [])
      .map((row) => row?.trackInfo)
      .filter(isRecord)
      .map(({ trackId }) => ({ albumId, trackId: String(trackId) }));
  }
}
