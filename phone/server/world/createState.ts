/*
 * Builds the state of the world from a seed and a clock in milliseconds: albums and people with
 * lookups by id, an empty set of changes, and a memory for computed values.
 */
import { readAlbums } from '../data/albums';
import { readFan } from '../data/fans';
import { readPeople, SERVICE_ACCOUNT } from '../data/people';
import { dice, hash } from '../random';
import { editable } from './albumEdits';
import { noChanges } from './changes';
import { DAY } from './days';
import type { State } from './state';

const FIRST = 8;

export function createState(seed: number, now: () => number): State {
  // `state` is assigned further down, so nothing before that may read an album's `name` or
  // `intro`: the getters would throw.
  const all = readAlbums().map((album) => editable(album, () => state));
  const first = all.slice(0, FIRST);
  // The hash does not take the seed, so the order is the same in every world. Topic albums left
  // out here can still be found by id.
  const others = all
    .slice(FIRST)
    .filter(({ isTopic }) => !isTopic)
    .sort((a, b) => hash(`order/${a.id}`) - hash(`order/${b.id}`));
  const people = readPeople();
  const albumById = new Map(all.map((album) => [album.id, album]));
  const personByVid = new Map([...people, SERVICE_ACCOUNT].map((person) => [person.vid, person]));
  const remembered = new Map<string, unknown>();
  const seconds = () => Math.floor(now() / 1000);
  const state: State = {
    dice: dice(seed),
    now: seconds,
    // Rounded to a whole day, so that times stay the same after a reload.
    start: Math.floor(seconds() / DAY) * DAY,
    albums: [...first, ...others],
    first,
    album: (id) => albumById.get(id),
    people,
    person: (vid) => personByVid.get(vid) ?? readFan(vid),
    remember<T>(key: string, make: () => T): T {
      // Testing the key lets undefined be remembered too. Entries are never dropped, so a key must
      // name everything that can change its value.
      if (!remembered.has(key)) {
        remembered.set(key, make());
      }
      return remembered.get(key) as T;
    },
    listPositions: new Map(),
    changes: noChanges(),
  };
  return state;
}
