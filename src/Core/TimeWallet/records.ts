// The time wallet is the server's account of a viewer's listening. Durations are in seconds; any field may be missing.

import type { AlbumInfo } from 'src/Common/NativeModelManager/records';

type Flag = boolean | number;

/** An offer of 30 free minutes for hours listened this week. */
export interface WeeklyExchangeItem {
  itemIdx?: number;
  /** Listening still missing before the offer can be claimed. */
  needSeconds?: number;
  /** Claimed this week. */
  alreadyHas?: Flag;
  title?: string;
  subtitle?: string;
}

export interface FreeMember {
  /** 0: no offer, 6: for a returning user, anything else: for a newcomer. */
  freeMemberType?: number;
  scheme?: string;
}

export interface TimeWalletInfo {
  totalListenSeconds?: number;
  totalListenDays?: number;
  /** This week's listening, as the statistics show it. */
  weekListenSeconds?: number;
  weeklyDay?: number;
  /** This week's listening, as it counts towards the offers. */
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
  /** To be redeemed by an advertisement or a share. */
  giftId?: string;
  shareInfo?: { albumInfo?: AlbumInfo | null; windowType?: string } | null;
}

export interface TimeWalletJournalEntry {
  /** Time gained; otherwise used. */
  isIncre?: Flag;
  message?: string;
  /** Without sign. */
  seconds?: number;
}

/** The changes of one day. */
export interface TimeWalletJournal {
  /** Seconds since the epoch; also the paging cursor. */
  time?: number | string;
  items?: (TimeWalletJournalEntry | null)[] | null;
}

export interface TimeWalletJournalPage {
  journals?: (TimeWalletJournal | null)[] | null;
  hasMore?: Flag;
}
