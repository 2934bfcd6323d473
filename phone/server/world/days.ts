import type { State } from './state';

/** In seconds. */
export const DAY = 86400;

/** The number of the world's day. Lists that are made up anew each day take it as their synckey. */
export const today = ({ start }: State): number => Math.floor(start / DAY);
