// The red points of the "我的" tab.

import { newFollowers } from './relations';
import { savedState } from './savedState';
import type { State } from './state';

export const TIME_WALLET = 'timeWallet';

/** Ids of the activities that each user has opened, by vid. */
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
