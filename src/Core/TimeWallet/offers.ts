// Rules of the weekly offers, shared by the wallet page and the welfare page.

import { startedMinutes } from 'src/Core/BusinessUtils/times';
import type { TimeWalletExchangeResult, TimeWalletInfo, WeeklyExchangeItem } from './records';

type OfferState = 'pending' | 'claimable' | 'claimed';

export const offersOf = (wallet: TimeWalletInfo | null | undefined): WeeklyExchangeItem[] =>
  Array.isArray(wallet?.items) ? wallet.items.filter((item) => item != null) : [];

export const hasOffers = (wallet: TimeWalletInfo | null | undefined): wallet is TimeWalletInfo =>
  offersOf(wallet).length > 0;

/** Hours of listening that an offer requires. */
export function hoursWithItem(item: WeeklyExchangeItem | null | undefined): number {
  if (!item) {
    return 0;
  }
  return item.itemIdx === 0 ? 1 : item.itemIdx === 1 ? 3 : 5;
}

const isReached = (item: WeeklyExchangeItem): boolean => startedMinutes(item.needSeconds) === 0;

export function offerState(item: WeeklyExchangeItem): OfferState {
  if (item.alreadyHas) {
    return 'claimed';
  }
  return isReached(item) ? 'claimable' : 'pending';
}

/**
 * The wallet after a claim, until the server's record has been loaded again. The server's subtitle may still offer the
 * time.
 */
export const withClaimed = (wallet: TimeWalletInfo, { itemIdx }: WeeklyExchangeItem): TimeWalletInfo => ({
  ...wallet,
  items: wallet.items?.map((item) =>
    item?.itemIdx === itemIdx ? { ...item, alreadyHas: true, subtitle: undefined } : item,
  ),
});

export const offerTitle = (item: WeeklyExchangeItem): string =>
  item.title || `${isReached(item) ? '已收听' : '收听满'} ${hoursWithItem(item)} 小时`;

/** `claimableVerb` is used while the offer can be claimed, because the wallet page has its own word. */
export function offerSubtitle(item: WeeklyExchangeItem, claimableVerb = '可获得'): string {
  const state = offerState(item);
  if (item.subtitle) {
    return item.subtitle;
  }
  if (state === 'claimed') {
    return '免费时长已增加 30 分钟';
  }
  return `${state === 'claimable' ? claimableVerb : '可获得'} 30 分钟免费时长`;
}

export const missingTimeText = (item: WeeklyExchangeItem): string =>
  `还差${startedMinutes(item.needSeconds)}分钟`;

export const isExchanged = (
  answer: TimeWalletExchangeResult | null | undefined,
): answer is TimeWalletExchangeResult =>
  Boolean(answer?.succ) || (typeof answer?.giftId === 'string' && answer.giftId !== '');
