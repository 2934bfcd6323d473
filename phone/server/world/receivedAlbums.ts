// Albums that users have received for free: from an offer beside the lyrics, as a gift from a friend, with
// the help of friends, or as a welcome gift.

import { savedState } from './savedState';
import type { State } from './state';

type Source = 'lyrics' | 'gift' | 'friends' | 'welfare';

/** Number of albums that a new listener may choose. */
export const WELFARE_ALBUMS = 3;

/** Where each album came from, by vid and album id. */
const receipts = savedState('albumReceipts', (): Record<number, Record<string, Source>> => ({}));

export const hasReceived = (state: State, viewer: number, albumId: string): boolean =>
  Boolean(receipts(state)[viewer]?.[albumId]);

export const receivedAlbums = (state: State, viewer: number): string[] =>
  Object.keys(receipts(state)[viewer] ?? {});

/** If an album is received twice, the first time counts. */
export function receive(state: State, viewer: number, albumId: string, source: Source): void {
  receipts(state)[viewer] = { [albumId]: source, ...receipts(state)[viewer] };
}

const [PREFIX, SUFFIX] = ['gift-', '-free'];

/** Id of the gift with which an album is received by sharing it. */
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
