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
    /** Shows the user why the phone starts as new. */
    private readonly showProblem: (message: string) => void,
  ) {}

  load(): void {
    let text: string | null;
    try {
      text = this.storage.read();
    } catch (error) {
      this.report('Your browser lets this page store nothing, so the phone starts as new each time.', error);
      return;
    }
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
      this.report('What the phone had saved cannot be read, so it starts as new.', error);
      for (const part of Object.values(this.parts)) {
        part.reset();
      }
      this.changed.clear();
      this.tryStorage('The unreadable text could not be kept.', () => this.storage.keepUnreadable(text));
    }
  }

  private report(problem: string, error: unknown): void {
    console.warn(`[phone] ${problem}`, error);
    this.showProblem(problem);
  }

  /** The browser may block its storage, or it may be full. The phone goes on without it. */
  private tryStorage(problem: string, use: () => void): void {
    try {
      use();
    } catch (error) {
      console.warn(`[phone] ${problem}`, error);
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
    this.tryStorage('The last changes could not be saved; they are lost with this page.', () =>
      this.storage.write(`{${fields.join(',')}}`),
    );
  }

  clear(): void {
    this.cancel?.();
    this.cancel = undefined;
    this.changed.clear();
    this.texts.clear();
    this.tryStorage('What was saved could not be deleted.', () => this.storage.write(null));
  }
}
