// The times that the toolbar shows: the player's while it plays the page's track, otherwise where that track was left.

import { type PlayItem, PlayStatus } from 'src/Common/Interface/iPlayer';
import type { AlbumInfoExtra, TrackInfo } from 'src/Common/NativeModelManager/records';
import { MACHINE_VOICE } from 'src/Core/BusinessUtils/albumLines';
import { getTTSDurationFrom } from 'src/Core/BusinessUtils/times';
import type { Player } from '../../hooks/usePlayer';

/** A track that was heard to at least this percentage starts from its beginning. */
const NEARLY_OVER = 80;

/** Compares only the tracks, not the play lists. An item without a track never counts as played. */
export function isPlayed(shown: PlayItem, playing: PlayItem): boolean {
  return Boolean(shown.trackId) && shown.trackId === playing.trackId;
}

/** The track's length in seconds. For text-to-speech it is estimated from the length of the text. */
function trackLength(track?: TrackInfo | null, albumExtra?: AlbumInfoExtra | null): number {
  const isRead = albumExtra?.authorTypeName === MACHINE_VOICE;
  return (isRead ? getTTSDurationFrom(track?.wordCount ?? 0) : (track?.duration ?? 0)) / 1000;
}

interface Playback {
  isCurrentTrack: boolean;
  playStatus: PlayStatus;
  /** Seconds. */
  elapse: number;
  /** Seconds. */
  duration: number;
}

interface Shown {
  item: PlayItem;
  trackInfo?: TrackInfo | null;
  albumInfoExtra?: AlbumInfoExtra | null;
  /** Percent that the listener has heard. */
  initialProgress: number;
}

export function playbackOf(player: Player, shown: Shown): Playback {
  if (isPlayed(shown.item, player.playingPlayItem)) {
    const { playStatus, elapse, duration } = player;
    return { isCurrentTrack: true, playStatus, elapse, duration };
  }
  const duration = trackLength(shown.trackInfo, shown.albumInfoExtra);
  const progress = shown.initialProgress < NEARLY_OVER ? shown.initialProgress : 0;
  return {
    isCurrentTrack: false,
    playStatus: PlayStatus.PlayStatus_Stop,
    elapse: (progress * duration) / 100,
    duration,
  };
}
