import LKStorage from 'src/Common/LKStorage';
import { forget } from 'src/Core/utils/async';
import { type Milestone, MilestoneType } from './milestones';

/** The marks that one play list has shown on this phone, oldest first. Gifts are shown each time and not kept. */
export class MilestoneHistory {
  /** Undefined until they have been read: nothing may be written over them before. */
  shown?: readonly Milestone[];
  private isReading = false;

  constructor(readonly playListId: string) {
    this.read();
  }

  /** Also again, after it has failed. */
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
    forget(LKStorage.setObject(this.key, kept), 'set local milstone error');
  }

  private get key(): string {
    return `/Local/Player/Milestone/${this.playListId}`;
  }
}
