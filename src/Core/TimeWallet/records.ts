// The time wallet is the server's record of a viewer's listening time. Durations are in seconds. Any field
// may be missing.

import type { AlbumInfo } from 'src/Common/NativeModelManager/records';

type Flag = boolean | number;

/** An offer of 30 free minutes for a number of hours listened this week. */
export interface WeeklyExchangeItem {
  itemIdx?: number;
  /** Seconds of listening until the offer can be claimed. */
  needSeconds?: number;
  /** True if claimed this week. */
  alreadyHas?: Flag;
  title?: string;
  subtitle?: string;
}

export interface FreeMember {
  /** 0: no offer, 6: for returning users, any other number: for new users. */
  freeMemberType?: number;
  scheme?: string;
}

export interface TimeWalletInfo {
  totalListenSeconds?: number;
  totalListenDays?: number;
  /** This week's listening time for the statistics. */
  weekListenSeconds?: number;
  weeklyDay?: number;
  /** This week's listening time that counts towards the offers. */
  weeklyListenSeconds?: number;
  todayListenSeconds?: number;
  todayObtainFreeTime?: number;
  todayConsumeFreeTime?: number;
  remainSeconds?: number;
  dailyGainSecondsHints?: string;
  freeMember?: FreeMember | null;
  items?: (WeeklyExchangeItem | null)[] | null;
}

export interface TimeWalletExchangeResult {
  succ?: Flag;
  /** A gift that is redeemed by watching an advertisement or sharing. */
  giftId?: string;
  shareInfo?: { albumInfo?: AlbumInfo | null; windowType?: string } | null;
}

export interface TimeWalletJournalEntry {
  /** True for gained time, false for used time. */
  isIncre?: Flag;
  message?: string;
  /** Always positive. */
  seconds?: number;
}

/** The changes of one day. */
export interface TimeWalletJournal {
  /** Seconds since 1970. Also the cursor for the next page. */
  time?: number | string;
  items?: (TimeWalletJournalEntry | null)[] | null;
}

export interface TimeWalletJournalPage {
  journals?: (TimeWalletJournal | null)[] | null;
  hasMore?: Flag;
}
