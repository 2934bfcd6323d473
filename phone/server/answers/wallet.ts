/*
 * Answers requests about the viewer's free listening time. The info answer gives listening totals,
 * today's balance and the offers. An offer is exchanged for a gift id, which is granted at once
 * after a share, or later when the client sends it to the gift request. The journal lists gains
 * and use day by day, backwards from today.
 */
import type { TimeWalletInfo } from 'src/Core/TimeWallet/records';
import { type Answers, type Full, page, type RequestContext } from '../requestContext';
import { albumInfo } from '../world/albums';
import { dayStart } from '../world/days';
import { hasPast } from '../world/people';
import { availableAlbums } from '../world/selection';
import {
  dailySeconds,
  freeMemberTypeOf,
  freeTimeOn,
  freeTimeToday,
  giftFor,
  grant,
  listeningOf,
  OFFER_SECONDS,
  offersOf,
  takeShare,
  usedBefore,
} from '../world/wallet';

/** Number of days in the journal. */
const JOURNAL_DAYS = 48;

const refused = { succ: 0, errmsg: '现在不能领取' };

function journalOf({ state, viewer }: RequestContext, daysAgo: number) {
  const time = dayStart(state, daysAgo);
  const { offers, used: counted } = freeTimeOn(state, viewer, time);
  // A day without a counted use falls back to usedBefore. The value is rounded first, so less than
  // half a second becomes 0 and leaves no entry below.
  const used = Math.round(counted ?? usedBefore(state, viewer, daysAgo));
  const gained = (message: string, seconds: number) => ({ isIncre: true, message, seconds });
  // Rewards come first in reverse order, then the use, and the daily allowance last.
  return {
    time,
    items: [
      ...offers.toReversed().map((hours) => gained(`收听满 ${hours} 小时奖励`, OFFER_SECONDS)),
      ...(used > 0 ? [{ isIncre: false, message: '收听节目', seconds: used }] : []),
      gained('每日免费时长', dailySeconds(state, viewer)),
    ],
  };
}

export const walletAnswers: Answers = {
  '/timewallet/info'({ state, viewer, isMember }): Full<TimeWalletInfo, 'dailyGainSecondsHints'> {
    const listening = listeningOf(state, viewer);
    // Consumption is not read but derived: 3600 seconds obtained with 2400 left are sent as 1200
    // consumed.
    const { obtained, left } = freeTimeToday(state, viewer);
    return {
      totalListenSeconds: listening.total,
      totalListenDays: listening.totalDays,
      weekListenSeconds: listening.week,
      weeklyListenSeconds: listening.week,
      weeklyDay: listening.weekDays,
      todayListenSeconds: listening.today,
      todayObtainFreeTime: obtained,
      todayConsumeFreeTime: obtained - left,
      remainSeconds: left,
      freeMember: isMember
        ? { freeMemberType: 0 }
        : { freeMemberType: freeMemberTypeOf(state, viewer), scheme: 'orvia://member' },
      items: offersOf(state, viewer),
    };
  },

  /**
   * Prepares the gift of an offer. If the viewer has shared the welfare web page, the gift is also granted.
   */
  '/timewallet/exchange'({ state, viewer, body }) {
    // No gift id means that the offer cannot be taken now, so nothing is granted and no share is
    // used up.
    const giftId = giftFor(state, viewer, Number(body.idx));
    if (!giftId) {
      return refused;
    }
    if (takeShare(state, viewer)) {
      grant(state, viewer, giftId);
    }
    const album = state.dice.pick(giftId, availableAlbums(state));
    return {
      succ: 1,
      giftId,
      shareInfo: { windowType: 'album', albumInfo: albumInfo(state, album.id, viewer) },
    };
  },

  '/gift/get': ({ state, viewer, body }) =>
    grant(state, viewer, String(body.giftId)) ? { succ: 1 } : refused,

  '/timewallet/get'(context) {
    const { state, viewer, number } = context;
    // Days are counted backwards from 0 for today up to 47. A viewer without a past has only
    // today.
    const days = Array.from({ length: hasPast(state, viewer) ? JOURNAL_DAYS : 1 }, (_, ago) => ago);
    const last = number('maxIdx');
    // maxIdx is the start time of the last day the client has. The comparison is strict, so that
    // day is not sent twice; 0 begins with today.
    const { entries, hasMore } = page(days, (ago) => !last || dayStart(state, ago) < last, number('count'));
    return { journals: entries.map((ago) => journalOf(context, ago)), hasMore };
  },
};
