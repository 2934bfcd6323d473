// Albums that people have received for free: beside the lyrics, as a friend's gift, or as a new listener's welfare.

import { savedState } from './savedState';
import { offered } from './selection';
import type { State } from './state';

type Source = 'lyrics' | 'gift' | 'welfare';

/** How many albums a new listener may take. */
const WELFARE_ALBUMS = 3;

/** By vid, then by album id: where the album came from. */
const receipts = savedState('albumReceipts', (): Record<number, Record<string, Source>> => ({}));

export const hasReceived = (state: State, viewer: number, albumId: string): boolean =>
  Boolean(receipts(state)[viewer]?.[albumId]);

/** The first receipt of an album is the one that counts. */
export function receive(state: State, viewer: number, albumId: string, source: Source): void {
  receipts(state)[viewer] = { [albumId]: source, ...receipts(state)[viewer] };
}

export const welfareOf = (state: State, viewer: number) => ({
  maxCanRecvAlbumCount: WELFARE_ALBUMS,
  recvAlbumCount: Object.values(receipts(state)[viewer] ?? {}).filter((source) => source === 'welfare')
    .length,
});

export const welfareDeeds = (state: State) => ({
  /** Gives a members' album. Returns how many the viewer may still take, or null when none was left to take. */
  takeWelfareAlbum(viewer: number): number | null {
    const left = WELFARE_ALBUMS - welfareOf(state, viewer).recvAlbumCount;
    const album = offered(state).find(
      ({ id, access }) => access === 'member' && !hasReceived(state, viewer, id),
    );
    if (left === 0 || !album) return null;
    receive(state, viewer, album.id, 'welfare');
    return left - 1;
  },
});
