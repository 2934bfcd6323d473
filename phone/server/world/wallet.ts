// The one account of listening time: what the player uses up, what offers add, and what the wallet pages tell.
// Days and weeks are the phone's local ones. A guest has an account too, but no journal, and is granted nothing.

import { dayStart, daysSinceMonday, weekStart } from './days';
import { heardFromStart } from './listening';
import { ACCOUNTS } from './people';
import { albumOfGift, receive } from './receivedAlbums';
import { savedState } from './savedState';
import type { State } from './state';

const HOUR = 3600;
export const OFFER_SECONDS = 1800;
/** Listening that each weekly offer needs. */
const OFFER_HOURS = [1, 3, 5];

/** What these people have heard by the start of each week, and the offers they have claimed by then. */
const WEEK_STARTS: Record<number, { seconds: number; claimed: number[] }> = {
  1001: { seconds: 326 * 60, claimed: [] },
  1002: { seconds: 221 * 60, claimed: [0] },
  1020: { seconds: 48 * 60, claimed: [] },
};

interface Wallet {
  /** By the day's start: seconds heard, and seconds of free time used. */
  days: Record<number, { heard: number; used: number }>;
  /** By gift: the start of the day on which it was granted. */
  granted: Record<string, number>;
  /** The welfare web page was shared, so the next exchange is granted at once. */
  hasShared?: boolean;
}

const wallets = savedState('wallets', (): Record<number, Wallet> => ({}));

function walletOf(state: State, vid: number): Wallet {
  wallets(state)[vid] ??= { days: {}, granted: {} };
  return wallets(state)[vid];
}

export const dailySeconds = (state: State, vid: number) => (state.person(vid) ? 5400 : 600);

const daysHeard = (state: State, vid: number, since = 0) =>
  Object.entries(walletOf(state, vid).days).filter(([day, { heard }]) => Number(day) >= since && heard > 0);

const heardSince = (state: State, vid: number, since = 0) =>
  Math.floor(daysHeard(state, vid, since).reduce((sum, [, { heard }]) => sum + heard, 0));

/** What somebody had heard before the phone began to count. */
const secondsBefore = (state: State, vid: number) =>
  ACCOUNTS.includes(vid) || !state.person(vid)
    ? heardFromStart(state, vid)
    : state.dice.whole(`${vid}/listened`, 20 * HOUR, 2400 * HOUR);

export const totalListenSeconds = (state: State, vid: number) =>
  secondsBefore(state, vid) + heardSince(state, vid);

export function listeningOf(state: State, vid: number) {
  const monday = weekStart(state);
  const before = WEEK_STARTS[vid]?.seconds ?? 0;
  const days = new Set(daysHeard(state, vid, monday).map(([day]) => Number(day)));
  if (before) {
    days.add(monday);
  }
  for (let ago = 1; before && ago < daysSinceMonday(state); ago++) {
    days.add(dayStart(state, ago));
  }
  return {
    total: totalListenSeconds(state, vid),
    totalDays: Math.max(
      days.size,
      Math.round(secondsBefore(state, vid) / HOUR / 1.7) + daysHeard(state, vid).length,
    ),
    week: before + heardSince(state, vid, monday),
    weekDays: days.size,
    today: heardSince(state, vid, dayStart(state)),
  };
}

const giftOf = (state: State, vid: number, idx: number) => `time-${vid}-${weekStart(state)}-${idx}`;

/** The day on which each gift was granted, those of the week's start included. */
function grantsOf(state: State, vid: number): Record<string, number> {
  const first = (WEEK_STARTS[vid]?.claimed ?? []).map((idx) => [giftOf(state, vid, idx), weekStart(state)]);
  return { ...Object.fromEntries(first), ...walletOf(state, vid).granted };
}

export function offersOf(state: State, vid: number) {
  const { week } = listeningOf(state, vid);
  const grants = grantsOf(state, vid);
  return OFFER_HOURS.map((hours, itemIdx) => ({
    itemIdx,
    needSeconds: Math.max(0, hours * HOUR - week),
    alreadyHas: giftOf(state, vid, itemIdx) in grants,
  }));
}

/** The gift of an offer that can be claimed now; it is the same for an offer all week. */
export function giftFor(state: State, vid: number, idx: number): string | undefined {
  const offer = offersOf(state, vid)[idx];
  const isClaimable = state.person(vid) && offer && !offer.alreadyHas && offer.needSeconds === 0;
  return isClaimable ? giftOf(state, vid, idx) : undefined;
}

/** False for a gift that is not the viewer's, or not to be had any more. */
export function grant(state: State, vid: number, giftId: string): boolean {
  const isOpen = OFFER_HOURS.some((_, idx) => giftFor(state, vid, idx) === giftId);
  if (isOpen) {
    walletOf(state, vid).granted[giftId] = dayStart(state);
  }
  return isOpen;
}

/** Whether the welfare web page was shared since the last time this was asked. */
export function takeShare(state: State, vid: number): boolean {
  const wallet = walletOf(state, vid);
  const { hasShared = false } = wallet;
  wallet.hasShared = false;
  return hasShared;
}

/** A day's free time: the hours of the offers granted on it, and the seconds used if the phone counted any. */
export function freeTimeOn(state: State, vid: number, day: number) {
  const offers = Object.entries(grantsOf(state, vid))
    .filter(([, grantedOn]) => grantedOn === day)
    .map(([giftId]) => OFFER_HOURS[Number(giftId.at(-1))]);
  const obtained = dailySeconds(state, vid) + offers.length * OFFER_SECONDS;
  return { offers, obtained, used: walletOf(state, vid).days[day]?.used };
}

/** Seconds of free time used on a day before the phone began to count: this week no more than was heard in it. */
export function usedBefore(state: State, vid: number, daysAgo: number): number {
  const usualOf = (ago: number) => state.dice.whole(`used/${vid}/${dayStart(state, ago)}`, -900, 5400);
  const past = daysSinceMonday(state);
  if (daysAgo === 0) {
    return 0;
  }
  if (daysAgo > past) {
    return Math.max(0, usualOf(daysAgo));
  }
  const usual = Array.from({ length: past }, (_, i) => Math.max(1, usualOf(i + 1)));
  const most = (WEEK_STARTS[vid]?.seconds ?? 0) / usual.reduce((sum, each) => sum + each, 0);
  return usual[daysAgo - 1] * Math.min(1, most);
}

/** A timer may run a little early; the second it stands for has passed all the same. */
const EARLY = 0.05;

export function freeTimeToday(state: State, vid: number) {
  const { obtained, used = 0 } = freeTimeOn(state, vid, dayStart(state));
  return { obtained, left: Math.max(0, Math.ceil(obtained - used - EARLY)) };
}

export function walletActions(state: State) {
  const today = (vid: number) => {
    const { days } = walletOf(state, vid);
    days[dayStart(state)] ??= { heard: 0, used: 0 };
    return days[dayStart(state)];
  };
  return {
    /** Today's free seconds. */
    freeTime: (viewer: number) => freeTimeToday(state, viewer),
    /** Adds to today's seconds of listening and of free time used. */
    spendTime(viewer: number, { heard, used }: { heard: number; used: number }) {
      const day = today(viewer);
      day.heard += heard;
      day.used = Math.min(day.used + used, freeTimeToday(state, viewer).obtained);
    },
    /** A link with a gift counts as opened by a friend right away. */
    shareLink(viewer: number, address: string) {
      if (address.includes('/page/welfare')) {
        walletOf(state, viewer).hasShared = true;
      }
      const [, giftId] = /[?&]giftId=([^&]+)/.exec(address) ?? [];
      if (!giftId) {
        return;
      }
      const album = state.person(viewer) && state.album(albumOfGift(giftId) ?? '');
      if (album) {
        receive(state, viewer, album.id, 'lyrics');
      } else {
        grant(state, viewer, giftId);
      }
    },
  };
}
