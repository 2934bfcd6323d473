// Stand-in for the crash reporter: it keeps the reports and gives each an id.

import type { Clock } from './clock';
import { copy } from './copy';

/** Milliseconds until a report is stored. */
const DELAY = 50;

export interface Recorded {
  tags: Record<string, string>;
  extras: Record<string, unknown>;
  reports: object[];
}

export class CrashRecorder {
  /**
   * The object is changed in place by the three module methods, and only `clear` replaces it.
   */
  private recorded: Recorded = { tags: {}, extras: {}, reports: [] };

  constructor(private readonly clock: Clock) {}

  readonly module = {
    setTag: (name: string, value: string): void => {
      this.recorded.tags[name] = String(value);
    },
    setExtra: (name: string, value: unknown): void => {
      this.recorded.extras[name] = copy(value);
    },
    capture: (report: object): Promise<string> => {
      // Ids count from the reports held: the first is "crash-1", and numbering starts again at 1
      // after `clear`.
      const eventId = `crash-${this.recorded.reports.length + 1}`;
      // The report is in the list at once. Only the id waits for the clock, so `read` can show a
      // report whose promise is still pending.
      this.recorded.reports.push({ ...copy(report), eventId });
      return new Promise((resolve) => this.clock.after(DELAY, () => resolve(eventId)));
    },
  };

  read(): Recorded {
    return copy(this.recorded);
  }

  clear(): void {
    this.recorded = { tags: {}, extras: {}, reports: [] };
  }
}
