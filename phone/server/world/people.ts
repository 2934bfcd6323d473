import { accounts } from '../data/accounts';
import { authorOfFan } from '../data/fans';
import type { PersonFacts } from '../data/people';
import { notFound } from '../errors';
import { avatarUrl, backgroundUrl } from '../pictures/addresses';
import type { State } from './state';

export function findPerson(state: State, vid: unknown): PersonFacts {
  const person = state.person(Number(vid));
  if (!person) {
    throw notFound('user', vid);
  }
  return person;
}

/** True for people who have used the app before the world was created. Guests and new listeners have not. */
export const hasPast = (state: State, vid: number): boolean => state.person(vid)?.isNew === false;

/** The owner of the phone. Her friends are marked in `data/people.ts`. */
const OWNER = 1001;

/**
 * Vids of the phone's accounts. They start without likes and subscriptions that a user of the phone would
 * want to try.
 */
export const ACCOUNTS = Object.values(accounts).flatMap(({ vid, isGuest }) => (isGuest ? [] : [vid]));

function followedFromStart(state: State, vid: number, followed: number): boolean {
  const [person, other] = [state.person(vid), state.person(followed)];
  if (!person || !other || vid === followed || person.isNew || other.isNew) {
    return false;
  }
  if (authorOfFan(vid) || authorOfFan(followed)) {
    return authorOfFan(vid) === followed;
  }
  if ((vid === OWNER && other.friend) || (followed === OWNER && person.friend)) {
    return true;
  }
  return state.dice.chance(`follow/${vid}/${followed}`, other.podcaster ? 0.4 : 0.1);
}

export const follows = (state: State, vid: number, followed: number): boolean =>
  state.changes.follows[followed]?.[vid] ?? followedFromStart(state, vid, followed);

export const isFriend = (state: State, vid: number, other: number) =>
  follows(state, vid, other) && follows(state, other, vid);

export function user(state: State, vid: unknown, viewer: number) {
  const person = findPerson(state, vid);
  return {
    vid: person.vid,
    name: person.name,
    avatar: avatarUrl(person.vid),
    intro: person.intro,
    // Every fifth person has no background of their own.
    ...(person.vid % 5 !== 0 && { backgroundCover: backgroundUrl(person.vid) }),
    isFollow: Number(follows(state, viewer, person.vid)),
    isFollowBy: Number(follows(state, person.vid, viewer)),
    isV: Number(person.verified),
    supportAuthor: Number(person.podcaster),
    type: Number(person.podcaster),
  };
}

/** Returns the users with these vids, without duplicates. */
export const usersOf = (state: State, vids: number[], viewer: number) =>
  [...new Set(vids)].map((vid) => user(state, vid, viewer));
