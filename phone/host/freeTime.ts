// The phone's side of the free listening time. The account itself is the world's, so the player, the circles and the
// wallet pages always agree.

import type { Server } from '../server';
import type { Channel } from './channel';
import type { DeviceHolder } from './device';

export class FreeTime {
  constructor(
    private readonly server: Server,
    private readonly device: DeviceHolder,
    private readonly channel: Channel,
  ) {}

  /** Today's seconds. */
  today(): { obtained: number; left: number } {
    return this.server.world.freeTime(this.device.account.vid);
  }

  /** The player has played so long, with or without using free time. */
  count(heard: number, used: number): void {
    this.watch(() => this.server.world.spendTime(this.device.account.vid, { heard, used }));
  }

  /** Leaves only so many seconds for today. */
  useUp(rest = 0): void {
    const used = Math.max(0, this.today().left - rest);
    this.watch(() => this.server.world.spendTime(this.device.account.vid, { heard: 0, used }));
  }

  /** Some links earn time when they are shared. */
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
