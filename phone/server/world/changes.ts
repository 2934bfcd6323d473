// Everything that users have changed since the world was created. Only this is saved, because the rest is
// created again from the seed.
// New features need no field here: they declare their state in their own module, with `savedState`.

import type { CommentFacts, ReviewFacts } from './written';

/** By the id of what was changed, then by the vid of the user. */
type ByViewer<T> = Record<string, Record<string, T>>;

export interface Listened {
  /** In percent of the track. */
  progress: number;
  /** In seconds since the epoch. */
  time: number;
}

export interface Changes {
  /** By the id of a review, a comment or a track. These ids never collide. */
  likes: ByViewer<boolean>;
  /** By the vid of the followed person. */
  follows: ByViewer<boolean>;
  /** By album id: when the user subscribed, or 0 after they have unsubscribed. */
  subscriptions: ByViewer<number>;
  /** By album id: a score of 100, 60 or 20, or 0 after the rating was removed. */
  ratings: ByViewer<number>;
  /** By track id. */
  listened: ByViewer<Listened>;
  /** By album id: when the viewer last opened the list of tracks. */
  seen: ByViewer<number>;
  reviews: ReviewFacts[];
  comments: CommentFacts[];
  /** Ids of deleted albums, tracks, reviews and comments. */
  deleted: Record<string, true>;
  /** False as long as no track is deleted, which saves looking up every track. */
  anyTrackDeleted: boolean;
  /** Number of reviews and comments that users have written. */
  written: number;
  /** Number of changes of each list, by the id of its album or track. */
  versions: Record<string, number>;
  /** State declared with `savedState`, by name. */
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
