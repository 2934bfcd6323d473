// Saves storage, entities and the world's changes for the next reload. They are saved together, so that none
// refers to something that another lacks.

import type { Clock } from './clock';

/** Where the saved state is kept, as one text. */
export interface StateStorage {
  read(): string | null;
  /** Null deletes the text. */
  write(text: string | null): void;
  /** Keeps a text that could not be parsed, for debugging. */
  keepUnreadable(text: string): void;
  /** True while something scrolls: writing now would drop frames. */
  isScrolling?(): boolean;
}

export function memoryStorage(text: string | null = null): StateStorage & { unreadableTexts: string[] } {
  const unreadableTexts: string[] = [];
  return {
    unreadableTexts,
    read: () => text,
    write(next) {
      text = next;
    },
    keepUnreadable: (unreadable) => void unreadableTexts.push(unreadable),
  };
}

export interface Persistable {
  save(): unknown;
  load(saved: never): void;
  reset(): void;
}

/** Milliseconds before a write, so that a burst of changes is written once. */
const PAUSE = 300;

export class StatePersister {
  private texts = new Map<string, string>();
  private changed = new Set<string>();
  private cancel: (() => void) | undefined;

  constructor(
    private readonly storage: StateStorage,
    private readonly clock: Clock,
    private readonly parts: Record<string, Persistable>,
  ) {}

  load(): void {
    const text = this.storage.read();
    if (text === null) {
      return;
    }
    try {
      const saved = JSON.parse(text) as Record<string, never>;
      for (const name of Object.keys(this.parts).filter((part) => part in saved)) {
        this.parts[name].load(saved[name]);
        this.changed.add(name);
      }
    } catch (error) {
      console.warn(
        '[phone] What was saved cannot be read; it is set aside, and the phone starts as new.',
        error,
      );
      this.storage.keepUnreadable(text);
      for (const part of Object.values(this.parts)) {
        part.reset();
      }
      this.changed.clear();
    }
  }

  markChanged(name: string): void {
    this.changed.add(name);
    if (!this.cancel) {
      this.writeSoon();
    }
  }

  private writeSoon(): void {
    this.cancel = this.clock.after(PAUSE, () =>
      this.storage.isScrolling?.() ? this.writeSoon() : this.write(),
    );
  }

  write(): void {
    this.cancel?.();
    this.cancel = undefined;
    if (this.changed.size === 0) {
      return;
    }
    for (const name of this.changed) {
      this.texts.set(name, JSON.stringify(this.parts[name].save()));
    }
    this.changed.clear();
    const fields = Array.from(this.texts, ([name, text]) => `${JSON.stringify(name)}:${text}`);
    try {
      this.storage.write(`{${fields.join(',')}}`);
    } catch (error) {
      console.warn('[phone] The last changes could not be saved; they are lost with this page.', error);
    }
  }

  clear(): void {
    this.cancel?.();
    this.cancel = undefined;
    this.changed.clear();
    this.texts.clear();
    this.storage.write(null);
  }
}
