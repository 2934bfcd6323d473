import type { State } from './state';

/** Returns the current number of likes, and whether the viewer is among them. */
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
