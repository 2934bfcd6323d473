import type { Id } from 'src/Common/hostRecords';

/** Ids come as numbers from some sources and as texts from others. Two missing ids are not the same. */
export function sameId(one: Id | null | undefined, other: Id | null | undefined): boolean {
  return one != null && other != null && String(one) === String(other);
}
