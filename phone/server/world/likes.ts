import type { State } from './state';

/** How many like something and whether the viewer does: what the world was made with, and what was changed since. */
export function likesOf(
  state: State,
  id: string,
  base: number,
  viewer: number,
  likedFromStart: (vid: number) => boolean = () => false,
) {
  const changes = state.changes.likes[id] ?? {};
  const change = Object.entries(changes).reduce(
    (sum, [vid, isLike]) => sum + Number(isLike) - Number(likedFromStart(Number(vid))),
    0,
  );
  return { isLike: changes[viewer] ?? likedFromStart(viewer), count: Math.max(0, base + change) };
}
