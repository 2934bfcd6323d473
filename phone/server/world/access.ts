// Who may hear what. The server's answers, the player and the offers beside the lyrics all ask here.

import type { AlbumFacts } from '../data/albums';
import { isFreeTrack } from './albumFacts';
import { hasReceived, receive, receivedAlbums, WELFARE_ALBUMS, welfareOf } from './receivedAlbums';
import { offered } from './selection';
import type { State } from './state';
import { readTrackId, trackIdsOf } from './trackIds';
import { freeTimeToday } from './wallet';

export interface Listener {
  /** A vid. */
  viewer: number;
  isMember: boolean;
}

/** Why a track does not play: it is for members only, or today's free listening time is used up. */
type Limit = 'members' | 'time';

/** Members hear everything at any time, others only what is their own: as its author, or received for free. */
const isUnlimited = (state: State, { viewer, isMember }: Listener, album: AlbumFacts) =>
  isMember || album.reader === viewer || hasReceived(state, viewer, album.id);

/** Only the album's free tracks play. */
export const isLocked = (state: State, listener: Listener, album: AlbumFacts) =>
  album.access === 'member' && !isUnlimited(state, listener, album);

/** The ids of the album's tracks that stay the viewer's without a membership. */
export const paidTracks = (state: State, viewer: number, album: AlbumFacts): string[] =>
  hasReceived(state, viewer, album.id) ? trackIdsOf(state, album) : [];

export const accessActions = (state: State) => ({
  /** Nothing while the listener may hear the track. */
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

  /** Whether listening to the album takes from today's free time. Trying what is for members does not. */
  takesFreeTime(listener: Listener, albumId: string): boolean {
    const album = state.album(albumId);
    return album ? album.access === 'all' && !isUnlimited(state, listener, album) : !listener.isMember;
  },

  paidTracks(viewer: number, albumId: string): string[] {
    const album = state.album(albumId);
    return album ? paidTracks(state, viewer, album) : [];
  },

  receivedAlbums: (viewer: number): string[] => receivedAlbums(state, viewer),

  /** Friends whom the viewer has asked to help do so at once. */
  unlockWithFriends: (viewer: number, albumId: string) => receive(state, viewer, albumId, 'friends'),

  /** Gives a new listener a members' album: its name, and how many are left to take. Nothing when none was left. */
  takeWelfareAlbum(viewer: number): { name: string; left: number } | undefined {
    const left = WELFARE_ALBUMS - welfareOf(state, viewer).recvAlbumCount;
    const album = offered(state).find((each) => isLocked(state, { viewer, isMember: false }, each));
    if (left === 0 || !album) {
      return undefined;
    }
    receive(state, viewer, album.id, 'welfare');
    return { name: album.name, left: left - 1 };
  },
});
