// Every answer of the server or the host consists of new objects. These functions reuse the previous objects
// where nothing has changed, so that memoised components do not render again.

import { isRecord } from 'src/Common/NativeModelManager/normalize';

/**
 * Returns `previous` if `next` is equal to it. Otherwise returns a copy of `next` in which every part that
 * has not changed is the previous object.
 */
export function shareStructure<Value>(previous: Value, next: Value): Value;
export function shareStructure(previous: unknown, next: unknown): unknown {
  if (Object.is(previous, next)) {
    return previous;
  }
  if (Array.isArray(previous) && Array.isArray(next)) {
    const items = next.map((item, index) => shareStructure(previous[index], item));
    return items.length === previous.length && items.every((item, index) => Object.is(item, previous[index]))
      ? previous
      : items;
  }
  if (!isRecord(previous) || !isRecord(next)) {
    return next;
  }
  const fields = Object.entries(next).map(
    ([name, value]) => [name, shareStructure(previous[name], value)] as const,
  );
  return fields.length === Object.keys(previous).length &&
    fields.every(([name, value]) => Object.hasOwn(previous, name) && Object.is(value, previous[name]))
    ? previous
    : Object.fromEntries(fields);
}

/** Like `shareStructure`, but compares each item with the previous item of the same id. */
export function shareStructureById<Item>(
  previous: Item[],
  next: Item[],
  idOf: (item: Item) => unknown,
): Item[] {
  const byId = new Map(previous.map((item) => [idOf(item), item]));
  const result = next.map((item) => shareStructure(byId.get(idOf(item)) ?? item, item));
  return result.length === previous.length && result.every((item, index) => item === previous[index])
    ? previous
    : result;
}
