// The albums that a new listener may take for free.

import { savedState } from './savedState';
import type { State } from './state';

const OFFERED = 3;

/** How many albums each viewer has taken, by vid. */
const taken = savedState('welfareAlbums', (): Record<number, number> => ({}));

export const welfareOf = (state: State, viewer: number) => ({
  maxCanRecvAlbumCount: OFFERED,
  recvAlbumCount: taken(state)[viewer] ?? 0,
});

export const welfareDeeds = (state: State) => ({
  /** Returns how many albums the viewer may still take, or null when none was left to take. */
  takeWelfareAlbum(viewer: number): number | null {
    const count = (taken(state)[viewer] ?? 0) + 1;
    if (count > OFFERED) return null;
    taken(state)[viewer] = count;
    return OFFERED - count;
  },
});
