import type { AlbumFacts } from '../data/albums';
import type { PersonFacts } from '../data/people';
import type { Dice } from '../random';
import type { Changes } from './changes';

/** The world as its makers see it: what it grew from, and what was changed since. */
export interface State {
  dice: Dice;
  /** Seconds since the epoch. */
  now(): number;
  /** When the world was made, in seconds; all that happened before is told from here. */
  start: number;
  /** The albums in the order in which pages offer them. Topic albums are found by id only. */
  albums: AlbumFacts[];
  /** Those that every first page shows. */
  first: AlbumFacts[];
  album(id: string): AlbumFacts | undefined;
  people: PersonFacts[];
  person(vid: number): PersonFacts | undefined;
  /** Keeps what the world was made with, once it has been written out. */
  remember<T>(key: string, make: () => T): T;
  /** How much of a list that is handed out in turns has been given, by viewer and list. */
  given: Map<string, number>;
  changes: Changes;
}
