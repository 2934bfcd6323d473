// Each answer of the server or the host is made of new objects. These keep the old ones where nothing has changed.

import { isRecord } from 'src/Common/NativeModelManager/normalize';

/**
 * The held value if the next one is equal to it, so that memoised components do not render again. Otherwise the next one,
 * in which every part that is equal to the held value's is the held object.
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

/** The next list, with each unchanged item being the held object. An unchanged list is the held list. */
export function shareStructureById<Item>(
  previous: Item[],
  next: Item[],
  idOf: (item: Item) => unknown,
): Item[] {
  const byId = new Map(previous.map((item) => [idOf(item), item]));
  const kept = next.map((item) => shareStructure(byId.get(idOf(item)) ?? item, item));
  return kept.length === previous.length && kept.every((item, index) => item === previous[index])
    ? previous
    : kept;
}
