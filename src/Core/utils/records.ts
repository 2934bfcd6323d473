// Each answer of the server or the host is made of new objects. These keep the old ones where nothing has changed.

import { isRecord } from 'src/Common/NativeModelManager/normalize';

/**
 * The held value if the next one is equal to it, so that memoised components do not render again. Otherwise the next one,
 * in which every part that is equal to the held value's is the held object.
 */
export function keepIfSame<Value>(held: Value, next: Value): Value;
export function keepIfSame(held: unknown, next: unknown): unknown {
  if (Object.is(held, next)) {
    return held;
  }
  if (Array.isArray(held) && Array.isArray(next)) {
    const items = next.map((item, index) => keepIfSame(held[index], item));
    return items.length === held.length && items.every((item, index) => Object.is(item, held[index]))
      ? held
      : items;
  }
  if (!isRecord(held) || !isRecord(next)) {
    return next;
  }
  const fields = Object.entries(next).map(([name, value]) => [name, keepIfSame(held[name], value)] as const);
  return fields.length === Object.keys(held).length &&
    fields.every(([name, value]) => Object.hasOwn(held, name) && Object.is(value, held[name]))
    ? held
    : Object.fromEntries(fields);
}

/** The next list, with each unchanged item being the held object. An unchanged list is the held list. */
export function keepUnchanged<Item>(held: Item[], next: Item[], idOf: (item: Item) => unknown): Item[] {
  const byId = new Map(held.map((item) => [idOf(item), item]));
  const kept = next.map((item) => keepIfSame(byId.get(idOf(item)) ?? item, item));
  return kept.length === held.length && kept.every((item, index) => item === held[index]) ? held : kept;
}
