// The key-value store: JSON values under string keys, kept by the host for each account. Keys are used as given, so a
// value that belongs to one user or album needs that id in its key.

import { forgettable } from './hostCall';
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

const LKStorage = {
  /** The stored value, or null when there is none. Rejected when the host cannot read its store. */
  getObject: <Value = unknown>(key: string): Promise<Value | null> =>
    forgettable(NativeBridge.getItem(key).then((text) => read<Value>(key, text))),

  setObject: (key: string, value: unknown): Promise<true> =>
    forgettable(NativeBridge.setItem(key, JSON.stringify(value ?? null)).then(() => true as const)),

  removeObject: (key: string): Promise<true> =>
    forgettable(NativeBridge.removeItem(key).then(() => true as const)),
};

export default LKStorage;
