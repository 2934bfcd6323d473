/*
 * Keeps an object's identity across renders by comparing the record in a ref with the new one, one
 * level deep.
 */
import { useRef } from 'react';

function isSameRecord(one?: object, other?: object): boolean {
  if (one === other || !one || !other) {
    return one === other;
  }
  const fields = Object.entries(one);
  // A nested object created anew counts as a difference, while NaN equals NaN.
  return (
    fields.length === Object.keys(other).length &&
    fields.every(([name, value]) => Object.is(value, (other as Record<string, unknown>)[name]))
  );
}

/** Returns the previous record until one of its fields differs. */
export function useStableRecord<Fields extends object | undefined>(fields: Fields): Fields {
  const latest = useRef(fields);
  if (!isSameRecord(latest.current, fields)) {
    latest.current = fields;
  }
  return latest.current;
}
