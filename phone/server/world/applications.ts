// Applications to become a podcaster: first the form, then the phone number. Nobody ever reviews them.

import { savedState } from './savedState';
import type { State } from './state';

interface Application {
  /** The form as it was sent. */
  data?: Record<string, unknown>;
  /** The number once it is validated. */
  tel?: string;
  /** The code that was sent last, and to which number. */
  sent?: { tel: string; code: string };
}

const applications = savedState('applications', (): Record<number, Application> => ({}));

export function applicationOf(state: State, vid: number): Application {
  const all = applications(state);
  all[vid] ??= {};
  return all[vid];
}

export const UNDER_REVIEW = 3;

/** 0 may not apply, 1 has the form to fill in, 2 has a number to validate, 3 is being reviewed, 4 is a podcaster. */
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
  /** The verification code that was last sent to the viewer. */
  verifyCode: (viewer: number) => applicationOf(state, viewer).sent?.code,
});
