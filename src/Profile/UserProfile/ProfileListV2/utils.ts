// Shared by all parts of the profile page: the types of its sections, and its telemetry.

import { AppState } from 'react-native';
import type { Id } from 'src/Common/hostRecords';
import type { Identity } from 'src/Core/OssLog/writeReport';
import { OvCommonReport } from 'src/Core/protos/common/OssReportCommon';

export enum LayoutType {
  Header = 0,
  Podcasts = 5,
  /** The background picture, if it scrolls with the list. */
  Banner = 7,
  AlbumUnionReviews = 8,
}

export const ProfileListV2LogScope = 'ProfileListV2LogScope';

export type ReportFields = Parameters<typeof OvCommonReport>[1];

/** Creates an exposure handler that reports only if the view is visible and the app is in the foreground. */
export const onSeen = (report: () => void) => (_scope: string, _data: unknown, visible: boolean) => {
  if (visible && AppState.currentState !== 'background') {
    report();
  }
};

export function UserReportCommon({ vid, appVersion }: Identity, fields: ReportFields): void {
  console.log('UserReportCommon params = ', { vid, appVersion }, fields);
  OvCommonReport({ vid, appVersion }, { scene: 'userProfile', ...fields });
}

const reportOf =
  (itemid: string) =>
  (identity: Identity, action: string, commFieldOne?: Id, value?: string, index?: number) =>
    UserReportCommon(identity, { itemid, action, commFieldOne, value, index });

export const UserProfileReportCommon = reportOf('user_profile');
export const UserCollectionReportCommon = reportOf('user_collection');
export const UserTimelineReportCommon = reportOf('user_timeline');

export default { LayoutType };
