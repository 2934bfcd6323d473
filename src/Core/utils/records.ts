// Each answer of the server or the host is made of new objects. These keep the old ones where nothing has changed.

import { holdTheSame } from 'src/Common/NativeModelManager/utils';

/** The held value if the next one is equal to it, so that memoised components do not render again. */
export function keepIfSame<Value>(held: Value, next: Value): Value {
  return holdTheSame(held, next) ? held : next;
}

/** The next list, with each unchanged item being the held object. An unchanged list is the held list. */
export function keepUnchanged<Item>(held: Item[], next: Item[], idOf: (item: Item) => unknown): Item[] {
  const byId = new Map(held.map((item) => [idOf(item), item]));
  const kept = next.map((item) => keepIfSame(byId.get(idOf(item)) ?? item, item));
  return kept.length === held.length && kept.every((item, index) => item === held[index]) ? held : kept;
}
