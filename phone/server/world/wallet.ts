// Listening time and free time: what the player uses up, what offers add, and what the wallet pages show.
// Days and weeks are in local time. Guests have an account too, but no journal and no gifts.

import { dayStart, daysSinceMonday, weekStart } from './days';
import { addPlayed, heardFromStart } from './listening';
import { ACCOUNTS, hasPast } from './people';
import { albumOfGift, receive } from './receivedAlbums';
import { savedState } from './savedState';
import type { State } from './state';

const HOUR = 3600;
export const OFFER_SECONDS = 1800;
/** Hours of listening per week that each offer requires. */
const OFFER_HOURS = [1, 3, 5];

/** Seconds that these people have heard at the start of each week, and offers that they have claimed. */
const WEEK_STARTS: Record<number, { seconds: number; claimed: number[] }> = {
  1001: { seconds: 326 * 60, claimed: [] },
  1002: { seconds: 221 * 60, claimed: [0] },
};

interface Wallet {
  /** Seconds heard and seconds of free time used, by the start of the day. */
  days: Record<number, { heard: number; used: number }>;
  /** The start of the day on which each gift was granted, by gift id. */
  granted: Record<string, number>;
  /** True if the welfare web page was shared, so the next exchange is granted at once. */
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

/**
 * Seconds that a user had heard when the world was created. For people other than the phone's accounts it is
 * more than their profile shows for all albums together, which is up to about 1,100 hours.
 */
const secondsBefore = (state: State, vid: number) =>
  ACCOUNTS.includes(vid) || !state.person(vid)
    ? heardFromStart(state, vid)
    : state.dice.whole(`${vid}/listened`, 1200 * HOUR, 2400 * HOUR);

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

/** The kind of free membership that is offered: 5 to new users, 6 to returning ones. */
export const freeMemberTypeOf = (state: State, vid: number) => (hasPast(state, vid) ? 6 : 5);

const giftOf = (state: State, vid: number, idx: number) => `time-${vid}-${weekStart(state)}-${idx}`;

/** The day on which each gift was granted, including those claimed at the start of the week. */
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

/** Returns the id of the gift for an offer that can be claimed now. It stays the same all week. */
export function giftFor(state: State, vid: number, idx: number): string | undefined {
  const offer = offersOf(state, vid)[idx];
  const isClaimable = state.person(vid) && offer && !offer.alreadyHas && offer.needSeconds === 0;
  return isClaimable ? giftOf(state, vid, idx) : undefined;
}

/** Grants a gift. Returns false if the user cannot claim it. */
export function grant(state: State, vid: number, giftId: string): boolean {
  const isOpen = OFFER_HOURS.some((_, idx) => giftFor(state, vid, idx) === giftId);
  if (isOpen) {
    walletOf(state, vid).granted[giftId] = dayStart(state);
  }
  return isOpen;
}

/** Returns whether the welfare web page was shared since the last call. */
export function takeShare(state: State, vid: number): boolean {
  const wallet = walletOf(state, vid);
  const { hasShared = false } = wallet;
  wallet.hasShared = false;
  return hasShared;
}

/** Returns a day's granted offers in hours, and its free time in seconds. `used` can be undefined. */
export function freeTimeOn(state: State, vid: number, day: number) {
  const offers = Object.entries(grantsOf(state, vid))
    .filter(([, grantedOn]) => grantedOn === day)
    .map(([giftId]) => OFFER_HOURS[Number(giftId.at(-1))]);
  const obtained = dailySeconds(state, vid) + offers.length * OFFER_SECONDS;
  return { offers, obtained, used: walletOf(state, vid).days[day]?.used };
}

/**
 * Seconds of free time used on a day before the world was created. On the days of this week, together no more
 * than the seconds heard.
 */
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

/** Timers can fire slightly early. Up to this many seconds are rounded up. */
const TIMER_TOLERANCE = 0.05;

export function freeTimeToday(state: State, vid: number) {
  const { obtained, used = 0 } = freeTimeOn(state, vid, dayStart(state));
  return { obtained, left: Math.max(0, Math.ceil(obtained - used - TIMER_TOLERANCE)) };
}

export function walletActions(state: State) {
  const today = (vid: number) => {
    const { days } = walletOf(state, vid);
    days[dayStart(state)] ??= { heard: 0, used: 0 };
    return days[dayStart(state)];
  };
  return {
    /** Today's free listening time. */
    freeTime: (viewer: number) => freeTimeToday(state, viewer),
    /** Adds seconds of listening to today's and to the track's, and seconds of free time used to today's. */
    spendTime(viewer: number, { heard, used, trackId }: { heard: number; used: number; trackId?: string }) {
      if (trackId) {
        addPlayed(state, viewer, trackId, heard);
      }
      const day = today(viewer);
      day.heard += heard;
      day.used = Math.min(day.used + used, freeTimeToday(state, viewer).obtained);
    },
    /** Grants the gift in a shared link, as if a friend had opened it. */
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
