import type { State } from './state';

export type ListKind = 'tracks' | 'reviews' | 'comments';

/**
 * Returns the version of a list. Screens send it to find out whether their copy is current. It is never 0,
 * which means no version.
 */
export const versionOf = ({ changes }: State, kind: ListKind, id: string): number =>
  1 + (changes.versions[`${kind}/${id}`] ?? 0);

export function countUp({ changes }: State, kind: ListKind, id: string): void {
  const key = `${kind}/${id}`;
  changes.versions[key] = (changes.versions[key] ?? 0) + 1;
}
