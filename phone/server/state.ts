import { type Changes, noChanges } from './changes';
import { type AlbumFacts, readAlbums } from './data/albums';
import { type PersonFacts, readPeople } from './data/people';
import { type Dice, dice } from './random';

/** The world as its makers see it: what it grew from, and what was changed since. */
export interface State {
  dice: Dice;
  /** Seconds since the epoch. */
  now(): number;
  /** The moment the world was made at, in seconds; all that happened before it is told from here. */
  start: number;
  albums: AlbumFacts[];
  album(id: string): AlbumFacts | undefined;
  people: PersonFacts[];
  person(vid: number): PersonFacts | undefined;
  changes: Changes;
}

export function createState(seed: number, now: () => number): State {
  const albums = readAlbums();
  const people = readPeople();
  const albumById = new Map(albums.map((album) => [album.id, album]));
  const personByVid = new Map(people.map((person) => [person.vid, person]));
  const seconds = () => Math.floor(now() / 1000);
  return {
    dice: dice(seed),
    now: seconds,
    // A whole day, so that times stay the same when the page is loaded again.
    start: Math.floor(seconds() / 86400) * 86400,
    albums,
    album: (id) => albumById.get(id),
    people,
    person: (vid) => personByVid.get(vid),
    changes: noChanges(),
  };
}
