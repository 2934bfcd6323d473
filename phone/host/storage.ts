/*
 * Keeps key-value data in memory, separately for each account, and offers it in two forms:
 * `storageMethods` passes values through as they are, while `jsonStorage` writes and parses JSON
 * texts. Both work on a shared `Storage`, which asks for the current owner on each read or write,
 * so a change of account switches the data by itself. `set` and `remove` report a change; `load`
 * and `reset` do not.
 */
import type { Methods } from './dispatcher';

type Values = Record<string, unknown>;

/** The key-value store. Each account has its own. */
export class Storage {
  private stores = new Map<string, Map<string, unknown>>();

  constructor(
    private readonly owner: () => number,
    private readonly onChange: () => void,
  ) {}

  get(key: string): unknown {
    return this.own().get(key) ?? null;
  }

  set(key: string, value: unknown): void {
    this.own().set(key, value);
    this.onChange();
  }

  remove(key: string): void {
    this.own().delete(key);
    this.onChange();
  }

  save(): Record<string, Values> {
    return Object.fromEntries(
      Array.from(this.stores, ([owner, store]) => [owner, Object.fromEntries(store)]),
    );
  }

  load(saved: Record<string, Values>): void {
    this.stores = new Map(
      Object.entries(saved).map(([owner, values]) => [owner, new Map(Object.entries(values))]),
    );
  }

  reset(): void {
    this.stores.clear();
  }

  /**
   * Creates the store on first use, even for a read. The owner becomes a string because `save`
   * yields an object with string keys: 1001 is found again as "1001" after `load`.
   */
  private own(): Map<string, unknown> {
    const owner = String(this.owner());
    const store = this.stores.get(owner) ?? new Map<string, unknown>();
    this.stores.set(owner, store);
    return store;
  }
}

export function storageMethods(storage: Storage): Methods {
  return {
    getItem: ({ key }: { key: string }) => storage.get(key),
    setItem({ key, value }: { key: string; value: unknown }) {
      storage.set(key, value);
      return true;
    },
    removeItem({ key }: { key: string }) {
      storage.remove(key);
      return true;
    },
  };
}

/** Access to the store in the form in which screens write it: each value as a JSON text. */
export function jsonStorage(storage: Storage) {
  return {
    get(key: string): unknown {
      const text = storage.get(key);
      // A missing key gives null, which is returned here without parsing.
      if (typeof text !== 'string') {
        return text;
      }
      try {
        return JSON.parse(text);
      } catch {
        console.warn(`[phone] What is stored under "${key}" is not JSON: ${text.slice(0, 80)}`);
        return null;
      }
    },
    set(key: string, value: unknown): void {
      // `JSON.stringify(undefined)` gives no text, so undefined is stored as "null".
      storage.set(key, JSON.stringify(value ?? null));
    },
  };
}
