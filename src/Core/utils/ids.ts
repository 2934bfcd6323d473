type Id = string | number | null | undefined;

/** Ids come as numbers from some sources and as texts from others. Two missing ids are not the same. */
export function sameId(one: Id, other: Id): boolean {
  return one != null && other != null && String(one) === String(other);
}
