// Key-value storage for JSON values. The host keeps a separate store for each account.
// A value that belongs to one user or album needs that id in its key.

import { ignoreUnhandled } from './hostCall';
import NativeBridge from './NativeBridge';

function read<Value>(key: string, text: unknown): Value | null {
  if (typeof text !== 'string' || text === '') {
    return null;
  }
  try {
    return JSON.parse(text);
  } catch {
    console.warn('[LKStorage] not readable:', key);
    return null;
  }
}

declare const isStoredAnswer: unique symbol;

/** A value that was read with `getAnswer`. Where this type is required, no other value compiles. */
export type StoredAnswer<Value> = Value & { readonly [isStoredAnswer]: true };

/** Time of the last `getAnswer` for each key, in milliseconds. */
const answersRead = new Map<string, number>();

/** Parsed answers by key, least recently read first. */
const parsed = new Map<string, { text: unknown; value: unknown }>();
const MAX_PARSED = 50;

function readAnswer<Value>(key: string, text: unknown): Value | null {
  const cached = parsed.get(key);
  const answer = cached && cached.text === text ? cached : { text, value: read<Value>(key, text) };
  parsed.delete(key);
  parsed.set(key, answer);
  if (parsed.size > MAX_PARSED) {
    parsed.delete(parsed.keys().next().value as string);
  }
  return answer.value as Value | null;
}

const LKStorage = {
  /** Returns the stored value, or null if there is none. Rejects if the host cannot read its store. */
  getObject: <Value = unknown>(key: string): Promise<Value | null> =>
    ignoreUnhandled(NativeBridge.getItem(key).then((text) => read<Value>(key, text))),

  /**
   * Reads a stored copy of a server's answer. If the screen that has read it crashes and is reloaded, the
   * copy is removed, because it may have caused the crash. A `synckey` with its own key is read in this way
   * too: if it were kept, the server would answer that nothing is new.
   *
   * Parsing a large answer is slow, so everyone gets the same object until the stored text changes. Never
   * modify it.
   *
   * `convert` turns the stored value into what the screen uses, as in `getAnswer(key, withoutNulls)`.
   */
  getAnswer<Stored = unknown, Value = Stored>(
    key: string,
    convert?: (stored: Stored) => Value,
  ): Promise<StoredAnswer<Value> | null> {
    answersRead.set(key, Date.now());
    const read = NativeBridge.getItem(key).then((text) => {
      const stored = readAnswer<Stored>(key, text);
      return (stored !== null && convert ? convert(stored) : stored) as StoredAnswer<Value> | null;
    });
    return ignoreUnhandled(read);
  },

  /** Removes the answers that were read since this time, in milliseconds. */
  removeAnswersReadSince(since: number): void {
    for (const [key, time] of answersRead) {
      if (time >= since) {
        answersRead.delete(key);
        LKStorage.removeObject(key);
      }
    }
  },

  setObject: (key: string, value: unknown): Promise<true> =>
    ignoreUnhandled(NativeBridge.setItem(key, JSON.stringify(value ?? null)).then(() => true as const)),

  removeObject: (key: string): Promise<true> =>
    ignoreUnhandled(NativeBridge.removeItem(key).then(() => true as const)),
};

export default LKStorage;
