// The times in the toolbar: those of the player while it plays the page's track, otherwise the position at
// which the listener left the track.

import { type PlayItem, PlayStatus } from 'src/Common/Interface/iPlayer';
import type { AlbumInfoExtra, TrackInfo } from 'src/Common/NativeModelManager/records';
import { MACHINE_VOICE } from 'src/Core/BusinessUtils/albumLines';
import { getTTSDurationFrom } from 'src/Core/BusinessUtils/times';
import type { Player } from '../../hooks/usePlayer';

/** From this percentage on, a track counts as finished and starts from its beginning. */
const FINISHED_PERCENT = 80;

/** Compares only the tracks, not the play lists. Items without a track never match. */
export function isSameTrack(shown: PlayItem, playing: PlayItem): boolean {
  return Boolean(shown.trackId) && shown.trackId === playing.trackId;
}

/** Length of the track in seconds. For text-to-speech it is estimated from the word count. */
function trackLength(track?: TrackInfo | null, albumExtra?: AlbumInfoExtra | null): number {
  const isTextToSpeech = albumExtra?.authorTypeName === MACHINE_VOICE;
  return (isTextToSpeech ? getTTSDurationFrom(track?.wordCount ?? 0) : (track?.duration ?? 0)) / 1000;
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
  /** Percentage of the track that the listener has heard. */
  initialProgress: number;
}

export function playbackOf(player: Player, shown: Shown): Playback {
  if (isSameTrack(shown.item, player.playingPlayItem)) {
    const { playStatus, elapse, duration } = player;
    return { isCurrentTrack: true, playStatus, elapse, duration };
  }
  const duration = trackLength(shown.trackInfo, shown.albumInfoExtra);
  const progress = shown.initialProgress < FINISHED_PERCENT ? shown.initialProgress : 0;
  return {
    isCurrentTrack: false,
    playStatus: PlayStatus.PlayStatus_Stop,
    elapse: (progress * duration) / 100,
    duration,
  };
}
