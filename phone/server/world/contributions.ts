// Tracks with a title and author of their own: those of a topic album, and uploads to any album. Uploads get
// the indexes after `album.tracks`, so `lastTrackIndex` is the current end of an album.

import type { AlbumFacts } from '../data/albums';
import { TOPIC_TRACKS } from '../data/topicTracks';
import { savedState } from './savedState';
import type { State } from './state';

interface Contribution {
  title: string;
  author: number;
  isTop?: boolean;
  /** In seconds since the epoch. Only uploads have it. */
  uploadedAt?: number;
}

/** By album id, oldest first. */
export const uploads = savedState('uploads', (): Record<string, Contribution[]> => ({}));

export const lastTrackIndex = (state: State, album: AlbumFacts): number =>
  album.tracks + (uploads(state)[album.id]?.length ?? 0);

export function contributionOf(state: State, album: AlbumFacts, index: number): Contribution | undefined {
  if (index > album.tracks) {
    return uploads(state)[album.id]?.[index - album.tracks - 1];
  }
  return album.isTopic ? TOPIC_TRACKS[index - 1] : undefined;
}
