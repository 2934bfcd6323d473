// What a row of store sections gets from its screen, and the telemetry settings made from it.

import type { ReactElement } from 'react';
import { kDefaultIntersectPercent } from 'src/Common/components/LogReportWrapper';
import type { Id } from 'src/Common/hostRecords';
import type { SectionClickNotification, SectionLogConfig } from 'src/Core/AlbumInfoLayout/utils/sectionLog';
import { OvRecomScene } from 'src/Core/protos/reports';
import type { program } from 'src/Core/RecommendListSections/records';
import type { StoreListSection } from 'src/Core/RecommendListSections/sections';
import type { Viewport } from 'src/Store/common/useScreen';

/** Every row renders again when one of these fields changes, so the callbacks must keep their identity. */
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

/** How one kind of row is measured and drawn. */
export interface RowKind<Context extends RowContext = RowContext> {
  /** Rows with the same name share recycled views. */
  name: string;
  /** An estimate in points, without the gap below; the list measures the row once it is drawn. */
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

/** The key names the row's first album, so a row whose albums change is measured for exposure again. */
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
