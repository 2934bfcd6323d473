/*
 * Decides who follows whom and builds the user record in answers. What users changed comes first;
 * otherwise the dice decide from a key that names both people in order, so following need not be
 * mutual.
 */
import { notFound } from './errors';
import { avatarUrl, backgroundUrl } from './pictures/addresses';
import type { State } from './state';

/** Who may look: a viewer without a place in the world (a guest) follows nobody. */
export function follows(state: State, viewer: number, vid: number): boolean {
  // Stored under the followed person first, then the follower. A stored false means unfollowed and
  // must win over the dice, hence the check for undefined.
  const changed = state.changes.follows[vid]?.[viewer];
  if (changed !== undefined) return changed;
  return viewer !== vid && !!state.person(viewer) && state.dice.chance(`follow/${viewer}/${vid}`, 0.35);
}

export function user(state: State, vid: unknown, viewer: number) {
  const person = state.person(Number(vid));
  if (!person) throw notFound('user', vid);
  const has = (mark: string) => (person.marks.includes(mark) ? 1 : 0);
  return {
    vid: person.vid,
    name: person.name,
    avatar: avatarUrl(person.vid),
    intro: person.intro,
    backgroundCover: backgroundUrl(person.vid),
    isFollow: follows(state, viewer, person.vid) ? 1 : 0,
    isFollowBy: follows(state, person.vid, viewer) ? 1 : 0,
    isV: has('verified'),
    supportAuthor: has('supporter'),
    type: has('podcaster'),
  };
}
