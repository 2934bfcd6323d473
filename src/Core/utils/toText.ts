/**
 * Reads a text from a server's answer, which may hold a number instead. Returns an empty text for anything
 * else.
 */
export const toText = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : '';
