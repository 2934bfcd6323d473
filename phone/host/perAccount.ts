import type { Persistable } from './persistence';

/** What belongs to a person: each account has its own, and finds it again after another has logged in. */
export class PerAccount<Saved> implements Persistable {
  /** Of those who are not logged in now. */
  private away: Record<string, Saved> = {};

  constructor(
    private readonly part: { save(): Saved; load(saved: Saved): void; reset(): void },
    private readonly owner: () => number,
  ) {}

  change(before: number): void {
    // A text, for the part goes on with its own records.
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
