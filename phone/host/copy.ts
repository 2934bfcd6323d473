/** What crosses the border between host and screens is a copy, and absent becomes null on the way, as on a phone. */
export function copy<Value>(value: Value): Value {
  return value === undefined || value === null ? (null as Value) : JSON.parse(JSON.stringify(value));
}

export function isRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}
