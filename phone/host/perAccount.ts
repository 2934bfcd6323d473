import type { Persistable } from './persistence';

/** Keeps one state per account and restores it when the account logs in again. */
export class PerAccount<Saved> implements Persistable {
  /** States of the accounts that are not logged in. */
  private away: Record<string, Saved> = {};

  constructor(
    private readonly part: { save(): Saved; load(saved: Saved): void; reset(): void },
    private readonly owner: () => number,
  ) {}

  change(before: number): void {
    // Copied, because the part goes on changing its own records.
    this.away[before] = JSON.parse(JSON.stringify(this.part.save()));
    this.part.reset();
    this.loadOwn();
  }

  save(): Record<string, Saved> {
    return { ...this.away, [this.owner()]: this.part.save() };
  }

  load(saved: Record<string, Saved>): void {
    this.away = saved;
    this.loadOwn();
  }

  reset(): void {
    this.away = {};
    this.part.reset();
  }

  private loadOwn(): void {
    const own = this.away[this.owner()];
    if (own) {
      this.part.load(own);
    }
  }
}
