/** What crosses the border between host and screens is a copy, and absent becomes null on the way, as on a phone. */
export function copy<Value>(value: Value): Value {
  if (value === undefined || value === null) {
    return null as Value;
  }
  // Nobody can change a text, and stored lists are long ones.
  return typeof value === 'string' ? value : JSON.parse(JSON.stringify(value));
}

export function isRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}
