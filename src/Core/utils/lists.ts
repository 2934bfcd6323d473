/** Joins the lists, keeping the first occurrence of each value. */
export const union = <Item>(...lists: (readonly Item[] | null | undefined)[]): Item[] => [
  ...new Set(lists.flatMap((list) => list ?? [])),
];

/** Keeps the first entry for each key. */
export function uniqueBy<Entry>(entries: readonly Entry[], keyOf: (entry: Entry) => unknown): Entry[] {
  const seen = new Set<unknown>();
  return entries.filter((entry) => !seen.has(keyOf(entry)) && seen.add(keyOf(entry)));
}
