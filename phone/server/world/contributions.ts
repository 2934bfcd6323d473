// Tracks with a title and an author of their own: those of a topic album, and uploads into any album. Uploads take the
// indexes after `album.tracks`, so `lastTrackIndex` is where an album ends now.

import type { AlbumFacts } from '../data/albums';
import { TOPIC_TRACKS } from '../data/topicTracks';
import { savedState } from './savedState';
import type { State } from './state';

interface Contribution {
  title: string;
  author: number;
  isTop?: boolean;
  /** Seconds since the epoch; only uploads have it. */
  uploadedAt?: number;
}

/** By album, oldest first. */
export const uploads = savedState('uploads', (): Record<string, Contribution[]> => ({}));

export const lastTrackIndex = (state: State, album: AlbumFacts): number =>
  album.tracks + (uploads(state)[album.id]?.length ?? 0);

export function contributionOf(state: State, album: AlbumFacts, index: number): Contribution | undefined {
  if (index > album.tracks) {
    return uploads(state)[album.id]?.[index - album.tracks - 1];
  }
  return album.isTopic ? TOPIC_TRACKS[index - 1] : undefined;
}
