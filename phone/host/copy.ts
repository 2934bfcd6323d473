/** Copies a value that passes between host and screens. As on a phone, undefined becomes null. */
export function copy<Value>(value: Value): Value {
  if (value === undefined || value === null) {
    return null as Value;
  }
  // Strings cannot change, and copying long stored lists would cost time.
  return typeof value === 'string' ? value : JSON.parse(JSON.stringify(value));
}

export function isRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}
