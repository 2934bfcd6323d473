import LKStorage from 'src/Common/LKStorage';
import { logFailure } from 'src/Core/utils/async';
import { type Milestone, MilestoneType } from './milestones';

/**
 * Milestones of a play list that have been shown on this phone, oldest first. Gifts are not stored, because
 * they are shown every time.
 */
export class MilestoneHistory {
  /** Undefined until the stored milestones have been read. Until then nothing may be written. */
  shown?: readonly Milestone[];
  private isReading = false;

  constructor(readonly playListId: string) {
    this.read();
  }

  /** Reads the stored milestones. Call it again after a failure. */
  async read(): Promise<void> {
    if (this.shown || this.isReading) {
      return;
    }
    this.isReading = true;
    try {
      const stored = await LKStorage.getObject(this.key);
      this.shown = Array.isArray(stored) ? stored : [];
    } catch (error) {
      console.error('get local milestone error', error);
    }
    this.isReading = false;
  }

  add(milestone: Milestone): void {
    this.shown = [...(this.shown ?? []), milestone];
    const kept = this.shown.filter(({ type, received }) => type !== MilestoneType.Reflow || !received);
    logFailure(LKStorage.setObject(this.key, kept), 'set local milstone error');
  }

  private get key(): string {
    return `/Local/Player/Milestone/${this.playListId}`;
  }
}
