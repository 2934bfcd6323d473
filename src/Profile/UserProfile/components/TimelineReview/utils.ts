// The timeline's telemetry.

import type { Id } from 'src/Common/hostRecords';
import type { Review } from 'src/Common/NativeModelManager/records';
import { IReviewType } from 'src/Core/Interface/iCommunity';
import { type ReportFields, UserReportCommon } from '../../ProfileListV2/utils';

type AppVersion = string | undefined;

/**
 * The `type` that is reported for each review type. Types that are not listed are reported as
 * "unknown".
 */
const kinds: Record<number, string | undefined> = {
  [IReviewType.AlbumRating]: 'review',
  [IReviewType.TrackComment]: 'comment',
  [IReviewType.trackLike]: 'like',
};

/**
 * `fields` is spread last, so an `itemid` in it would replace "user_timeline".
 */
export function TimelineDetailOssReport(vid: Id, appVersion: AppVersion, fields: ReportFields): void {
  UserReportCommon({ vid, appVersion }, { itemid: 'user_timeline', ...fields });
}

/**
 * Reports an action on one entry. The review may be absent: the type is then "unknown" and the
 * album and track ids are undefined, while `reviewId` is still sent.
 */
export function TimelineDetailOssReport_ReviewDetail(
  vid: Id,
  appVersion: AppVersion,
  action: string,
  targetVid: Id,
  index: number,
  { reviewId, review }: Review,
): void {
  TimelineDetailOssReport(vid, appVersion, {
    action,
    type: kinds[review?.reviewType ?? IReviewType.Unknown] ?? 'unknown',
    value: reviewId,
    commFieldOne: String(targetVid),
    commFieldTow: review?.albumInfo?.albumId,
    commFieldThree: review?.trackInfo?.trackId,
    index,
  });
}

/**
 * Fixes the action and returns a reporter for it: `entryReport('delete')` takes the ids, the index
 * and the review, and passes "delete" on as the fourth-to-last argument's predecessor, `action`.
 */
const entryReport =
  (action: string) => (vid: Id, appVersion: AppVersion, targetVid: Id, index: number, reviewDetail: Review) =>
    TimelineDetailOssReport_ReviewDetail(vid, appVersion, action, targetVid, index, reviewDetail);

/**
 * Derived from the factory, so the type follows when the parameters of the reporters change.
 */
export type EntryReport = ReturnType<typeof entryReport>;

export const TimelineDetailOssReport_Delete = entryReport('delete');
export const TimelineDetailOssReport_ClickTrack = entryReport('click_track');
export const TimelineDetailOssReport_ClickItem = entryReport('click');
export const TimelineDetailOssReport_ExposureItem = entryReport('exposure');

/**
 * A header stands for an album and not for a review, so this bypasses the entry reporters: the
 * album id is the `value`, and no `type` is sent.
 */
export function TimelineDetailOssReport_ClickHeader(
  vid: Id,
  appVersion: AppVersion,
  targetVid: Id,
  index: number,
  albumId: string,
): void {
  TimelineDetailOssReport(vid, appVersion, {
    action: 'click_album',
    value: albumId,
    commFieldOne: String(targetVid),
    index,
  });
}
