// Albums that people have received for free.

import { savedState } from './savedState';
import type { State } from './state';

/** Album ids by vid. */
const received = savedState('receivedAlbums', (): Record<number, string[]> => ({}));

export const hasReceived = (state: State, viewer: number, albumId: string): boolean =>
  received(state)[viewer]?.includes(albumId) ?? false;

export function receive(state: State, viewer: number, albumId: string): void {
  received(state)[viewer] = [...(received(state)[viewer] ?? []), albumId];
}
