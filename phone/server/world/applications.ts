// Applications to become a podcaster: first the form, then the phone number. They stay under review for ever.

import { savedState } from './savedState';
import type { State } from './state';

interface Application {
  /** The submitted form. */
  data?: Record<string, unknown>;
  /** The validated phone number. */
  tel?: string;
  /** The last verification code, and the number it was sent to. */
  sent?: { tel: string; code: string };
}

const applications = savedState('applications', (): Record<number, Application> => ({}));

export function applicationOf(state: State, vid: number): Application {
  const all = applications(state);
  all[vid] ??= {};
  return all[vid];
}

export const UNDER_REVIEW = 3;

/** 0 cannot apply, 1 fills in the form, 2 validates a phone number, 3 is under review, 4 is a podcaster. */
export function applicationStatus(state: State, vid: number): number {
  if (!state.person(vid)) {
    return 0;
  }
  if (state.albums.some((album) => album.reader === vid)) {
    return 4;
  }
  const { data, tel } = applicationOf(state, vid);
  if (!data) {
    return 1;
  }
  return tel ? UNDER_REVIEW : 2;
}

export const applicationActions = (state: State) => ({
  /** Returns the verification code that was last sent to the viewer. */
  verifyCode: (viewer: number) => applicationOf(state, viewer).sent?.code,
});
