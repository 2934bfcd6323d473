// The host's part of the free listening time. The world has the account, so the player, the host's views and
// the wallet pages always agree.

import type { Server } from '../server';
import type { Channel } from './channel';
import type { DeviceHolder } from './device';

export class FreeTime {
  constructor(
    private readonly server: Server,
    private readonly device: DeviceHolder,
    private readonly channel: Channel,
  ) {}

  /** Today's free listening time, in seconds. */
  today(): { obtained: number; left: number } {
    return this.server.world.freeTime(this.device.account.vid);
  }

  /** Counts seconds of a track that were played (`heard`), and those of them that cost free time (`used`). */
  count(trackId: string, heard: number, used: number): void {
    this.watch(() => this.server.world.spendTime(this.device.account.vid, { heard, used, trackId }));
  }

  /** Uses up today's free time, except for `rest` seconds. */
  useUp(rest = 0): void {
    const used = Math.max(0, this.today().left - rest);
    this.watch(() => this.server.world.spendTime(this.device.account.vid, { heard: 0, used }));
  }

  /** Counts a shared link, which may earn free time. */
  share(address: string): void {
    this.watch(() => this.server.world.shareLink(this.device.account.vid, address));
  }

  sendChange(): void {
    this.channel.send({ subevent: 'FreeTimeCircleRemainTimeChanged' });
  }

  private watch(change: () => void): void {
    const minutes = () => Math.ceil(this.today().left / 60);
    const before = minutes();
    change();
    if (minutes() !== before) {
      this.sendChange();
    }
  }
}
