const none: never[] = [];

/** The entries of a server list that are present. A list without gaps is returned as the same array. */
export function listOf<Entry>(list: readonly (Entry | null | undefined)[] | null | undefined): Entry[] {
  if (!Array.isArray(list) || list.length === 0) {
    return none;
  }
  return list.every(Boolean) ? list : list.filter(Boolean);
}
