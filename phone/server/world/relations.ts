// Lists of people: their members, their order, and which followers are new.

import { readFan, readFans } from '../data/fans';
import type { PersonFacts } from '../data/people';
import type { WorldActions } from './actions';
import { firstSubscribers } from './albumFacts';
import { follows, isFriend } from './people';
import { savedState } from './savedState';
import type { State } from './state';

const OWNER = 1001;
const NEW_FOLLOWERS = 3;

interface Relations {
  /** Number of each follow since the world was created, by "follower/followed". Earlier follows have none. */
  order: Record<string, number>;
  count: number;
  /** Number of the last follow that a user has seen in their list of followers, by vid. */
  seen: Record<number, number>;
  /** Vids of users who let the app read their friends from the messenger. */
  friendScope: Record<number, true>;
}

const relations = savedState('relations', (state): Relations => {
  const fans = state.people.filter(({ vid, friend }) => !friend && follows(state, vid, OWNER));
  const newest = fans.slice(-NEW_FOLLOWERS).map(({ vid }, i) => [`${vid}/${OWNER}`, i + 1]);
  return { order: Object.fromEntries(newest), count: newest.length, seen: {}, friendScope: {} };
});

export const hasFriendScope = (state: State, vid: number) => Boolean(relations(state).friendScope[vid]);

/** Authors with at least this many subscribers have fans: one for every twenty subscribers. */
const WELL_KNOWN = 10_000;

const fansOf = (state: State, author: number): PersonFacts[] =>
  state.remember(`fans/${author}`, () => {
    const albums = state.albums.filter(({ reader }) => reader === author);
    const subscribers = albums.reduce((sum, album) => sum + firstSubscribers(state, album), 0);
    return subscribers < WELL_KNOWN ? [] : readFans(author, Math.round(subscribers / 20));
  });

/** Fans whom an author has followed back. */
const knownFans = (state: State): PersonFacts[] =>
  Object.keys(state.changes.follows).flatMap((vid) => readFan(Number(vid)) ?? []);

/** Returns the members of a person's list, by the list's name. */
export function related(state: State, kind: string, vid: number, viewer: number): PersonFacts[] {
  if (kind === 'follower') {
    return [...state.people.filter((other) => follows(state, other.vid, vid)), ...fansOf(state, vid)];
  }
  const others = [...state.people, ...knownFans(state)].filter((person) => person.vid !== vid);
  if (kind === 'following') {
    return others.filter((other) => follows(state, vid, other.vid));
  }
  if (kind === 'mutual') {
    return others.filter((other) => isFriend(state, vid, other.vid) && isFriend(state, viewer, other.vid));
  }
  if (kind === 'mvFriend' && !hasFriendScope(state, vid)) {
    return [];
  }
  // The remaining kinds list friends: people to invite, and friends from the messenger.
  return others.filter((other) => isFriend(state, vid, other.vid));
}

function orderOf(state: State, kind: string, vid: number, other: number): number {
  if (kind !== 'following' && kind !== 'follower') {
    return 0;
  }
  return relations(state).order[kind === 'following' ? `${vid}/${other}` : `${other}/${vid}`] ?? 0;
}

/** Smallest `idx` of earlier follows. Those of new follows count down from it. */
const OLD = 1_000_000;

/**
 * Returns the list with the newest follow first. A person's `idx` does not change when others come or go, so
 * it can be the cursor.
 */
export function relationsInOrder(state: State, kind: string, vid: number, viewer: number) {
  return related(state, kind, vid, viewer)
    .map((person) => {
      const order = orderOf(state, kind, vid, person.vid);
      return { person, idx: order ? OLD - order : OLD + person.vid };
    })
    .sort((a, b) => a.idx - b.idx);
}

/** Followers that a user has not seen in their list yet, newest first. */
export const newFollowers = (state: State, vid: number): number[] =>
  relationsInOrder(state, 'follower', vid, vid)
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
