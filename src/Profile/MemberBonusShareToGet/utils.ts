/*
 * Builds what the offer card and the claim flow send out: the fields that identify an offer in
 * reports, and the title, text and link for sharing its gift.
 */
import type { Id } from 'src/Common/hostRecords';
import { buildURL } from 'src/Common/URLUtil';
import { albumAuthorString } from 'src/Core/BusinessUtils/albumLines';
import type { ShareData } from 'src/Core/Components/SharePanel/share';
import { OvCommonReport } from 'src/Core/protos/common/OssReportCommon';
import { hoursWithItem } from 'src/Core/TimeWallet/offers';
import type { TimeWalletExchangeResult, WeeklyExchangeItem } from 'src/Core/TimeWallet/records';
import settings from 'src/settings';

/**
 * An offer for 5 hours gives `exchange_5h`.
 */
export const reportedItemId = (item: WeeklyExchangeItem) => `exchange_${hoursWithItem(item)}h`;

/**
 * The keys are the results of `offerState`, so a new state needs an entry here.
 */
export const reportedStates = { pending: '0', claimable: '1', claimed: '2' };

export function TimeExchangeItemOssReport(
  vid: Id,
  appVersion: string,
  fields: Parameters<typeof OvCommonReport>[1],
): void {
  OvCommonReport({ vid, appVersion }, fields);
}

/** The data for sharing a prepared gift. Undefined if the gift has no album. */
export function shareDataOf(
  gift: TimeWalletExchangeResult | undefined,
  senderVid: Id,
): ShareData | undefined {
  // Also undefined while the gift has not arrived; the claim flow then shows an error.
  const album = gift?.shareInfo?.albumInfo;
  if (!album) {
    return undefined;
  }
  const author = albumAuthorString(album);
  // The author is followed by a full stop only if there is one: author A and intro B give `A。B`,
  // no author gives `B`.
  return {
    title: `${album.themeTag ?? ''}《${album.name ?? ''}》`,
    abstract: `${author ? `${author}。` : ''}${album.intro ?? ''}`,
    thumbUrl: album.cover ?? '',
    webpageUrl: buildURL(`${settings.site}/album-share/index`, {
      senderVid,
      source: 'timeWalletExchange',
      albumId: album.albumId ?? '',
      giftId: gift.giftId ?? '',
    }),
  };
}
