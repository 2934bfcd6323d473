// Albums that people have received for free: beside the lyrics, as a friend's gift, with friends' help, or as a new
// listener's welfare.

import { savedState } from './savedState';
import type { State } from './state';

type Source = 'lyrics' | 'gift' | 'friends' | 'welfare';

/** How many albums a new listener may take. */
export const WELFARE_ALBUMS = 3;

/** By vid, then by album id: where the album came from. */
const receipts = savedState('albumReceipts', (): Record<number, Record<string, Source>> => ({}));

export const hasReceived = (state: State, viewer: number, albumId: string): boolean =>
  Boolean(receipts(state)[viewer]?.[albumId]);

export const receivedAlbums = (state: State, viewer: number): string[] =>
  Object.keys(receipts(state)[viewer] ?? {});

/** The first receipt of an album is the one that counts. */
export function receive(state: State, viewer: number, albumId: string, source: Source): void {
  receipts(state)[viewer] = { [albumId]: source, ...receipts(state)[viewer] };
}

const [PREFIX, SUFFIX] = ['gift-', '-free'];

/** The gift that an album is when it is received by sharing it. */
export const giftOfAlbum = (albumId: string) => `${PREFIX}${albumId}${SUFFIX}`;

export const albumOfGift = (giftId: string): string | undefined =>
  giftId.startsWith(PREFIX) && giftId.endsWith(SUFFIX)
    ? giftId.slice(PREFIX.length, -SUFFIX.length)
    : undefined;

export const welfareOf = (state: State, viewer: number) => ({
  maxCanRecvAlbumCount: WELFARE_ALBUMS,
  recvAlbumCount: Object.values(receipts(state)[viewer] ?? {}).filter((source) => source === 'welfare')
    .length,
});
