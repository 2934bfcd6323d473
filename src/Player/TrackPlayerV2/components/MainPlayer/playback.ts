// What the toolbar shows: the host's player where it is at the page's track, else the track as it was left.

import { type PlayItem, PlayStatus } from 'src/Common/Interface/iPlayer';
import type { AlbumInfoExtra, TrackInfo } from 'src/Common/NativeModelManager/records';
import { MACHINE_VOICE } from 'src/Core/BusinessUtils/albumLines';
import { getTTSDurationFrom } from 'src/Core/BusinessUtils/times';
import type { Player } from '../../hooks/usePlayer';

/** A track that is nearly over starts anew, from this percentage on. */
const NEARLY_OVER = 80;

/** By the track alone, whatever list it is played from. An item without a track is nowhere to be heard. */
export function isPlayed(shown: PlayItem, playing: PlayItem): boolean {
  return Boolean(shown.trackId) && shown.trackId === playing.trackId;
}

/** Seconds. A machine voice makes its sound while it reads, so the length is reckoned from the text. */
function trackLength(track?: TrackInfo | null, albumExtra?: AlbumInfoExtra | null): number {
  const isRead = albumExtra?.authorTypeName === MACHINE_VOICE;
  return (isRead ? getTTSDurationFrom(track?.wordCount ?? 0) : (track?.duration ?? 0)) / 1000;
}

export interface Playback {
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
