import type { EntityStore, SavedEntities } from './entityStore';

/** Entities say what the viewer likes and follows, so each account has its own. */
export class AccountEntities {
  /** Of those who are not logged in now. */
  private away: Record<string, SavedEntities> = {};

  constructor(
    private readonly entities: EntityStore,
    private readonly owner: () => number,
  ) {}

  change(before: number): void {
    this.away[before] = this.entities.save();
    this.entities.clear();
    const held = this.away[this.owner()];
    if (held) this.entities.load(held);
  }

  save(): Record<string, SavedEntities> {
    return { ...this.away, [this.owner()]: this.entities.save() };
  }

  load(saved: Record<string, SavedEntities>): void {
    this.away = saved;
    const own = saved[this.owner()];
    if (own) this.entities.load(own);
  }

  reset(): void {
    this.away = {};
    this.entities.clear();
  }
}
