import type { Persistable } from './persistence';

/** Keeps one state per account and restores it when the account logs in again. */
export class PerAccount<Saved> implements Persistable {
  /** States of the accounts that are not logged in. */
  private inactive: Record<string, Saved> = {};

  constructor(
    private readonly part: { save(): Saved; load(saved: Saved): void; reset(): void },
    private readonly owner: () => number,
  ) {}

  change(before: number): void {
    // Copied, because the part goes on changing its own records.
    this.inactive[before] = JSON.parse(JSON.stringify(this.part.save()));
    this.part.reset();
    this.loadOwn();
  }

  save(): Record<string, Saved> {
    return { ...this.inactive, [this.owner()]: this.part.save() };
  }

  load(saved: Record<string, Saved>): void {
    this.inactive = saved;
    this.loadOwn();
  }

  reset(): void {
    this.inactive = {};
    this.part.reset();
  }

  private loadOwn(): void {
    const own = this.inactive[this.owner()];
    if (own) {
      this.part.load(own);
    }
  }
}
