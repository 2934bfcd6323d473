type ServerList<Entry> = readonly (Entry | null | undefined)[] | null | undefined;

const NONE: never[] = [];
const cleaned = new WeakMap<object, unknown[]>();

/**
 * A list from the server without its null entries; an absent list counts as empty. The same list always gives
 * the same array, so this can be called during render without `useMemo`. Do not change the result.
 */
export function withoutNulls<Entry>(list: ServerList<Entry>): Entry[] {
  if (!Array.isArray(list)) {
    return NONE;
  }
  if (list.every((entry) => entry != null)) {
    return list;
  }
  if (!cleaned.has(list)) {
    console.warn('Oops, a list from the server holds null');
    cleaned.set(
      list,
      list.filter((entry) => entry != null),
    );
  }
  return cleaned.get(list) as Entry[];
}
