import type { AlbumFacts } from '../data/albums';
import type { PersonFacts } from '../data/people';
import type { Dice } from '../random';
import type { Changes } from './changes';

/** The whole state of the world: its initial data, and the changes since. */
export interface State {
  dice: Dice;
  /** Returns the time in seconds since the epoch. */
  now(): number;
  /** When the world was created, in seconds. Initial events are dated back from here. */
  start: number;
  /** The albums in the order of the pages. Topic albums are missing here; `album` finds them. */
  albums: AlbumFacts[];
  /** Albums on the first pages. */
  first: AlbumFacts[];
  album(id: string): AlbumFacts | undefined;
  /** Everybody except the fans of well-known authors; `person` finds them too. */
  people: PersonFacts[];
  person(vid: number): PersonFacts | undefined;
  /** Caches initial data that is created when it is first read. */
  remember<T>(key: string, make: () => T): T;
  /** Number of entries that each viewer has got of a list without a cursor, by viewer and list. */
  listPositions: Map<string, number>;
  changes: Changes;
}
