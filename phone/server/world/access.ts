// Rules for who may play which track, for the server's responses, the player and the offers.

import type { AlbumFacts } from '../data/albums';
import { isFreeTrack } from './albumFacts';
import { hasReceived, receive, receivedAlbums, WELFARE_ALBUMS, welfareOf } from './receivedAlbums';
import { availableAlbums } from './selection';
import type { State } from './state';
import { readTrackId, trackIdsOf } from './trackIds';
import { freeTimeToday } from './wallet';

export interface Listener {
  /** The listener's vid. */
  viewer: number;
  isMember: boolean;
}

/** Why a track does not play: it is for members only, or today's free listening time is used up. */
type Limit = 'members' | 'time';

/**
 * Members can play everything at any time. Others can do so only with their own albums and with those they
 * have received for free.
 */
const isUnlimited = (state: State, { viewer, isMember }: Listener, album: AlbumFacts) =>
  isMember || album.reader === viewer || hasReceived(state, viewer, album.id);

/** True if only the album's free tracks can be played. */
export const isLocked = (state: State, listener: Listener, album: AlbumFacts) =>
  album.access === 'member' && !isUnlimited(state, listener, album);

/** Ids of the album's tracks that the viewer keeps without a membership. */
export const paidTracks = (state: State, viewer: number, album: AlbumFacts): string[] =>
  hasReceived(state, viewer, album.id) ? trackIdsOf(state, album) : [];

export const accessActions = (state: State) => ({
  /** Returns why the listener may not play the track. Undefined if they may. */
  limitOf(listener: Listener, trackId: string): Limit | undefined {
    const track = readTrackId(trackId);
    const album = track && state.album(track.albumId);
    if (album ? isUnlimited(state, listener, album) : listener.isMember) {
      return undefined;
    }
    if (album && isLocked(state, listener, album) && !isFreeTrack(track.index)) {
      return 'members';
    }
    return freeTimeToday(state, listener.viewer).left > 0 ? undefined : 'time';
  },

  /** True if playing the album uses up free listening time. Free tracks of albums for members do not. */
  takesFreeTime(listener: Listener, albumId: string): boolean {
    const album = state.album(albumId);
    return album ? album.access === 'all' && !isUnlimited(state, listener, album) : !listener.isMember;
  },

  paidTracks(viewer: number, albumId: string): string[] {
    const album = state.album(albumId);
    return album ? paidTracks(state, viewer, album) : [];
  },

  receivedAlbums: (viewer: number): string[] => receivedAlbums(state, viewer),

  /** Friends help at once. */
  unlockWithFriends: (viewer: number, albumId: string) => receive(state, viewer, albumId, 'friends'),

  /**
   * Gives a new listener an album for members. Returns its name and how many albums they may still take, or
   * undefined if there is none left.
   */
  takeWelfareAlbum(viewer: number): { name: string; left: number } | undefined {
    const left = WELFARE_ALBUMS - welfareOf(state, viewer).recvAlbumCount;
    const album = availableAlbums(state).find((each) => isLocked(state, { viewer, isMember: false }, each));
    if (left === 0 || !album) {
      return undefined;
    }
    receive(state, viewer, album.id, 'welfare');
    return { name: album.name, left: left - 1 };
  },
});
