// Lists of people: who stands in them, in which order, and which followers are new.

import type { PersonFacts } from '../data/people';
import type { WorldActions } from './actions';
import { follows, isFriend } from './people';
import { savedState } from './savedState';
import type { State } from './state';

const OWNER = 1001;
const NEW_FOLLOWERS = 3;

interface Relations {
  /** Follows are numbered as they happen, by "follower/followed". Old ones have no number. */
  order: Record<string, number>;
  count: number;
  /** By vid: the number of the last follow that they have seen among their followers. */
  seen: Record<number, number>;
  /** Vids of those who let the app see their friends from the messenger. */
  friendScope: Record<number, true>;
}

const relations = savedState('relations', (state): Relations => {
  const fans = state.people.filter(({ vid, friend }) => !friend && follows(state, vid, OWNER));
  const newest = fans.slice(-NEW_FOLLOWERS).map(({ vid }, i) => [`${vid}/${OWNER}`, i + 1]);
  return { order: Object.fromEntries(newest), count: newest.length, seen: {}, friendScope: {} };
});

export const hasFriendScope = (state: State, vid: number) => Boolean(relations(state).friendScope[vid]);

/** Who stands in somebody's lists of people, by the list's name. */
export function related(state: State, kind: string, vid: number, viewer: number): PersonFacts[] {
  const others = state.people.filter((person) => person.vid !== vid);
  if (kind === 'following') {
    return others.filter((other) => follows(state, vid, other.vid));
  }
  if (kind === 'follower') {
    return others.filter((other) => follows(state, other.vid, vid));
  }
  if (kind === 'mutual') {
    return others.filter((other) => isFriend(state, vid, other.vid) && isFriend(state, viewer, other.vid));
  }
  if (kind === 'mvFriend' && !hasFriendScope(state, vid)) {
    return [];
  }
  // Who may be invited, and who came from the messenger.
  return others.filter((other) => isFriend(state, vid, other.vid));
}

function orderOf(state: State, kind: string, vid: number, other: number): number {
  if (kind !== 'following' && kind !== 'follower') {
    return 0;
  }
  return relations(state).order[kind === 'following' ? `${vid}/${other}` : `${other}/${vid}`] ?? 0;
}

/** Old follows stand from here on; new ones count down from it. */
const OLD = 1_000_000;

/** The list with the newest follow first. A person keeps their `idx` when others come or go, so it serves as a cursor. */
export function inOrder(state: State, kind: string, vid: number, viewer: number) {
  return related(state, kind, vid, viewer)
    .map((person) => {
      const order = orderOf(state, kind, vid, person.vid);
      return { person, idx: order ? OLD - order : OLD + person.vid };
    })
    .sort((a, b) => a.idx - b.idx);
}

/** Followers that somebody has not seen in their list yet, the newest first. */
export const newFollowers = (state: State, vid: number): number[] =>
  inOrder(state, 'follower', vid, vid)
    .map(({ person }) => person.vid)
    .filter((other) => orderOf(state, 'follower', vid, other) > (relations(state).seen[vid] ?? 0));

export function seeFollowers(state: State, vid: number): void {
  relations(state).seen[vid] = relations(state).count;
}

export const relationActions = (state: State, plain: WorldActions) => ({
  follow(viewer: number, vids: number[], isFollow: boolean): void {
    const fresh = isFollow ? vids.filter((vid) => !follows(state, viewer, vid)) : [];
    plain.follow(viewer, vids, isFollow);
    for (const vid of fresh) {
      relations(state).order[`${viewer}/${vid}`] = ++relations(state).count;
    }
  },

  grantFriendScope(viewer: number): void {
    relations(state).friendScope[viewer] = true;
  },
});
