// The key-value store: JSON values under string keys, kept by the host for each account. Keys are used as given, so a
// value that belongs to one user or album needs that id in its key.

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

/** What `getAnswer` has read. Where a type asks for it, a value read in another way does not compile. */
export type StoredAnswer<Value> = Value & { readonly [isStoredAnswer]: true };

/** When each key was last read with `getAnswer`, in milliseconds. */
const answersRead = new Map<string, number>();

/** The answers that were read last, the newest at the end. */
const parsed = new Map<string, { text: unknown; value: unknown }>();
const MOST_PARSED = 50;

function readAnswer<Value>(key: string, text: unknown): Value | null {
  const cached = parsed.get(key);
  const answer = cached && cached.text === text ? cached : { text, value: read<Value>(key, text) };
  parsed.delete(key);
  parsed.set(key, answer);
  if (parsed.size > MOST_PARSED) {
    parsed.delete(parsed.keys().next().value as string);
  }
  return answer.value as Value | null;
}

const LKStorage = {
  /** The stored value, or null when there is none. Rejected when the host cannot read its store. */
  getObject: <Value = unknown>(key: string): Promise<Value | null> =>
    ignoreUnhandled(NativeBridge.getItem(key).then((text) => read<Value>(key, text))),

  /**
   * The same for a copy of the server's answer that a later answer may leave in place. When the screen that has read it
   * fails and is loaded anew, the copy is removed. A `synckey` under a key of its own is read in the same way: if it
   * stayed, the server would answer that nothing is new.
   *
   * Parsing the store's list takes a quarter of the time in which its page opens. So as long as an answer stays the same,
   * all who read it get the same value. Nobody may change it in place.
   *
   * `convert` turns what is stored into what the screen uses: `getAnswer(key, (topics: Topic[]) => withoutNulls(topics))`.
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

  /** Removes the answers that were read since this time. */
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
