// What people have done to the world since it was made. This alone is saved; everything else grows again from the seed.
// A new subject needs no field here: it declares its state in its own module, with `savedState`.

import type { CommentFacts, ReviewFacts } from './written';

/** By the id of what is changed, then by the vid of who changed it. */
type ByViewer<T> = Record<string, Record<string, T>>;

export interface Listened {
  /** Percent of the track. */
  progress: number;
  /** Seconds since the epoch. */
  time: number;
}

export interface Changes {
  /** By the id of a review, a comment or a track; no two of them are the same. */
  likes: ByViewer<boolean>;
  /** By the followed vid. */
  follows: ByViewer<boolean>;
  /** By album: when it was subscribed to, or 0 for a subscription given up. */
  subscriptions: ByViewer<number>;
  /** By album: a score of 100, 60 or 20, or 0 for a rating taken back. */
  ratings: ByViewer<number>;
  /** By track. */
  listened: ByViewer<Listened>;
  /** By album: when the viewer last saw what is new. */
  seen: ByViewer<number>;
  reviews: ReviewFacts[];
  comments: CommentFacts[];
  /** Ids of deleted albums, tracks, reviews and comments. */
  deleted: Record<string, true>;
  /** Spares looking each track up. */
  anyTrackDeleted: boolean;
  /** How many reviews and comments have been written. */
  written: number;
  /** How often a list has changed, by the id of the album or track it belongs to. */
  versions: Record<string, number>;
  /** State declared with `savedState`, by its name. */
  declared: Record<string, unknown>;
}

export const noChanges = (): Changes => ({
  likes: {},
  follows: {},
  subscriptions: {},
  ratings: {},
  listened: {},
  seen: {},
  reviews: [],
  comments: [],
  deleted: {},
  anyTrackDeleted: false,
  written: 0,
  versions: {},
  declared: {},
});

export function setByViewer<T>(table: ByViewer<T>, id: string | number, viewer: number, value: T): void {
  table[id] = { ...table[id], [viewer]: value };
}
