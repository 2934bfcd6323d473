// What the screen passes to the rows of its list, and the rows' telemetry settings.

import type { ReactElement } from 'react';
import { kDefaultIntersectPercent } from 'src/Common/components/LogReportWrapper';
import type { Id } from 'src/Common/hostRecords';
import type { SectionClickNotification, SectionLogConfig } from 'src/Core/AlbumInfoLayout/utils/sectionLog';
import { OvRecomScene } from 'src/Core/protos/reports';
import type { program } from 'src/Core/RecommendListSections/records';
import type { StoreListSection } from 'src/Core/RecommendListSections/sections';
import type { Viewport } from 'src/Store/common/useScreen';

/** All rows render again when a field changes, so the callbacks must be memoised. */
export interface RowContext {
  moduleName: string;
  rnAppId: Id;
  vid: Id;
  appVersion?: string;
  darkMode: boolean;
  viewport: Viewport;
  changeAlbums(sectionId: string, param: string, pageSize: number): void;
  changeTracks(sectionId: string, param: string, pageSize: number): void;
  sectionClickNotification: SectionClickNotification;
}

/** Height and content of one kind of row. */
export interface RowKind<Context extends RowContext = RowContext> {
  /** Rows with the same name recycle each other's views. */
  name: string;
  /** Estimated height in points, without the gap below. The list measures the row once it is rendered. */
  height(section: StoreListSection, context: Context): number;
  render(section: StoreListSection, context: Context): ReactElement;
}

export const logScopeOf = ({ moduleName, rnAppId }: Pick<RowContext, 'moduleName' | 'rnAppId'>) =>
  `${moduleName}_${rnAppId}`;

export function logConfigOf(context: RowContext, logKey: string, section?: program): SectionLogConfig {
  const { vid, appVersion, viewport } = context;
  return {
    logKey,
    logScope: logScopeOf(context),
    logData: {
      sectionId: section?.id ?? '',
      sectionType: String(section?.recType ?? ''),
      sectionHints: section?.hints ?? '',
      sectionUtm: section?.utm ?? '',
    },
    logBaseInfo: { vid, appVersion, logScene: OvRecomScene.recom_sceneexplore },
    itemLogConfig: viewport,
    sectionLogConfig: { ...viewport, intersectPercent: kDefaultIntersectPercent },
  };
}

/** The key contains the first album's id, so that a row with new albums reports its exposure again. */
export function albumLogConfig(section: StoreListSection, context: RowContext): SectionLogConfig {
  const first = section.recommendAlbumList?.[0];
  const key = first
    ? `${context.moduleName}_${first.albumInfo?.albumId}_${context.rnAppId}`
    : 'unknown_albums';
  return logConfigOf(context, key, section);
}

export function trackLogConfig(section: StoreListSection, context: RowContext): SectionLogConfig {
  const first = section.recommendTrackList?.[0];
  const key = first
    ? `${context.moduleName}_${first.trackInfo?.trackId}_${context.rnAppId}`
    : 'unknown_tracks';
  return logConfigOf(context, key, section);
}
