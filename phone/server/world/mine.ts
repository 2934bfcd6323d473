// The red points of the tab "我的".

import { newFollowers } from './relations';
import { savedState } from './savedState';
import type { State } from './state';

export const TIME_WALLET = 'timeWallet';

/** By vid: ids of the activities that they have opened. */
const opened = savedState('openedActivities', (): Record<number, string[]> => ({}));

export const mineActions = (state: State) => ({
  redPoints: (viewer: number) => ({
    follow: newFollowers(state, viewer).length > 0,
    timeWallet: !opened(state)[viewer]?.includes(TIME_WALLET),
  }),

  openActivity(viewer: number, id: string): void {
    opened(state)[viewer] = [...new Set([...(opened(state)[viewer] ?? []), id])];
  },
});
