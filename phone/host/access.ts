// Which albums and tracks the current account may play. The rule itself is in the world; the player, the
// lyrics page and the stored albums apply it.

import type { Server } from '../server';
import type { DeviceHolder } from './device';
import type { EntityStore } from './entityStore';
import type { ServerConnection } from './serverConnection';

interface AlbumAnswer {
  albumInfo: { albumId: string };
}

export class Access {
  constructor(
    private readonly server: Server,
    private readonly device: DeviceHolder,
    private readonly entities: EntityStore,
    private readonly connection: ServerConnection,
  ) {
    // Opening an album, or receiving it as a gift, unlocks its tracks.
    connection.watch('/album/info', (_, answer) =>
      this.storePaidTracks((answer as AlbumAnswer).albumInfo.albumId),
    );
    connection.watch('/album/free_recv', (body) => this.storePaidTracks(String(body?.albumId)));
  }

  /** Returns why the track does not play: for members only, or no free time left. Undefined if it plays. */
  limitOf(trackId: string) {
    return this.server.world.limitOf(this.listener, trackId);
  }

  takesFreeTime(albumId: string): boolean {
    return this.server.world.takesFreeTime(this.listener, albumId);
  }

  /** Ids of the albums that the viewer has received for free. */
  received(): string[] {
    return this.server.world.receivedAlbums(this.listener.viewer);
  }

  /** The player's page reads from the stored album which tracks the viewer has unlocked. */
  storePaidTracks(albumId: string): void {
    const paidTracks = this.paidTracks(albumId);
    if (paidTracks.length > 0) {
      this.entities.put('album', [{ albumId, paidTracks }]);
    }
  }

  async unlockWithFriends(albumId: string): Promise<void> {
    await this.connection.connect();
    this.server.world.unlockWithFriends(this.listener.viewer, albumId);
    this.storePaidTracks(albumId);
  }

  private paidTracks(albumId: string): string[] {
    return this.server.world.paidTracks(this.listener.viewer, albumId);
  }

  private get listener() {
    const { vid: viewer, isMember } = this.device.account;
    return { viewer, isMember };
  }
}
