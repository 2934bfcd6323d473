import type { State } from './state';

export type ListKind = 'tracks' | 'reviews' | 'comments';

/** The mark by which a screen knows that a list is still the one it holds; never 0, which means none. */
export const versionOf = ({ changes }: State, kind: ListKind, id: string): number =>
  1 + (changes.versions[`${kind}/${id}`] ?? 0);

export function countUp({ changes }: State, kind: ListKind, id: string): void {
  const key = `${kind}/${id}`;
  changes.versions[key] = (changes.versions[key] ?? 0) + 1;
}
