// Telemetry and tap actions of the store's sections. The screen passes each section a `logConfig`; without
// one the section reports nothing. Wrap content in `ItemExposure` and `SectionExposure`, and call
// `reportSeenItem` and `reportSeenSection` in their callbacks. A callback that reports in another way must
// check `isSeenIn` first, because it is also called when something leaves the view.

import BridgeManager from 'src/Common/BridgeManager';
import type { LogConfig } from 'src/Common/components/LogReportWrapper/viewport';
import type { Id } from 'src/Common/hostRecords';
import { parseQueryString } from 'src/Common/URLUtil';
import { writeItemOssLog } from 'src/Core/BusinessUtils/reports';
import { Scheme } from 'src/Core/Constant';
import { CommAction, ItemType } from 'src/Core/protos/reports';
import type { recommendItem } from 'src/Core/RecommendListSections/records';

/** The fields that identify a section in reports. */
export interface SectionLogData {
  sectionId?: string;
  /** The section's `recType` as a decimal string. */
  sectionType?: string;
  sectionHints?: string;
  /** Query string, also added to the link to all items. */
  sectionUtm?: string;
}

export interface SectionLogConfig {
  /** Changes with the section's content. */
  logKey?: string;
  /** The screen's exposure scope: its name, "_" and its `rnAppId`. */
  logScope?: string;
  logData?: SectionLogData;
  logBaseInfo?: { vid?: Id; appVersion?: string; logScene?: number };
  itemLogConfig?: LogConfig;
  sectionLogConfig?: LogConfig;
}

export type SectionClickNotification = (sectionId: string, albumId: string, trackId: string) => void;

interface Report {
  action: CommAction;
  itemType: ItemType;
  /** Absent in a report of the whole section. */
  itemId?: string;
  hints?: string;
  utm?: string;
  /** Overrides the screen's scene. */
  scene?: number;
}

function write({ logBaseInfo = {}, logData = {} }: SectionLogConfig, report: Report): void {
  const { vid = 0, appVersion = '', logScene = 0 } = logBaseInfo;
  writeItemOssLog(
    { vid, appVersion },
    report.action,
    report.itemId ?? '',
    report.itemType,
    logData.sectionType ?? '',
    logData.sectionId ?? '',
    report.scene ?? logScene,
    report.hints,
    report.utm,
  );
}

/** Reports one album, track or category. */
export function reportItem(
  logConfig: SectionLogConfig,
  action: CommAction,
  itemType: ItemType,
  itemId: string | undefined,
  { hints, utm }: { hints?: string; utm?: string },
): void {
  write(logConfig, { action, itemType, itemId, hints, utm });
}

/** Reports the section as a whole. */
export function reportSection(
  logConfig: SectionLogConfig,
  action: CommAction,
  itemType: ItemType,
  { scene }: { scene?: number } = {},
): void {
  const { sectionHints, sectionUtm } = logConfig.logData ?? {};
  write(logConfig, { action, itemType, hints: sectionHints, utm: sectionUtm, scene });
}

/** Whether an exposure callback belongs to this section's scope and reports a visible item. */
export function isSeenIn(
  logConfig: SectionLogConfig | null | undefined,
  scope: string,
  visible: boolean,
): logConfig is SectionLogConfig {
  return Boolean(logConfig) && visible && scope === logConfig?.logScope;
}

/** For the callback of `ItemExposure`: reports that an album or a track has become visible. */
export function reportSeenItem(
  logConfig: SectionLogConfig | null | undefined,
  itemType: ItemType.album | ItemType.track,
  scope: string,
  item: recommendItem,
  visible: boolean,
): void {
  if (isSeenIn(logConfig, scope, visible)) {
    const id = itemType === ItemType.album ? item.albumInfo?.albumId : item.trackInfo?.trackId;
    reportItem(logConfig, CommAction.comm_action_exposure, itemType, id, item);
  }
}

/** For the callback of `SectionExposure`: reports that a section has become visible. */
export function reportSeenSection(
  logConfig: SectionLogConfig | null | undefined,
  itemType: ItemType,
  scope: string,
  logData: SectionLogData | undefined,
  visible: boolean,
): void {
  if (isSeenIn(logConfig, scope, visible)) {
    reportSection({ ...logConfig, logData }, CommAction.comm_action_rowexposure, itemType);
  }
}

export interface AlbumTap {
  logConfig?: SectionLogConfig | null;
  /** Called instead of opening the player. */
  onClickAlbum?: (albumInfo: NonNullable<recommendItem['albumInfo']>) => void;
  sectionId?: string;
  sectionClickNotification?: SectionClickNotification;
}

/** Handles a tap on an album: opens the player, calls `sectionClickNotification` and reports the tap. */
export function clickAlbum(item: recommendItem | null | undefined, tap: AlbumTap): void {
  const albumInfo = item?.albumInfo;
  if (!albumInfo) {
    console.error('error albumItem');
    return;
  }
  const { logConfig, onClickAlbum, sectionId, sectionClickNotification } = tap;
  if (onClickAlbum) {
    onClickAlbum(albumInfo);
  } else {
    Scheme.jumpToPlayer(item, parseQueryString(item.utm));
  }
  if (sectionId) {
    sectionClickNotification?.(sectionId, albumInfo.albumId ?? '', '');
  }
  if (logConfig) {
    reportItem(logConfig, CommAction.comm_action_click, ItemType.album, albumInfo.albumId, item);
  }
}

interface MoreTap<Data> {
  logConfig?: SectionLogConfig | null;
  scheme?: string;
  animationStyle?: number;
  onClickMore?: (data: Data) => void;
  /** Passed to `onClickMore`. */
  data: Data;
}

/** Handles a tap on the link to all albums of a section. */
export function clickMore<Data>({
  logConfig,
  scheme,
  animationStyle,
  onClickMore,
  data,
}: MoreTap<Data>): void {
  if (scheme) {
    const params = parseQueryString(logConfig?.logData?.sectionUtm);
    BridgeManager.navigateToURL(scheme, { ps: animationStyle || 0, ...params });
    if (logConfig) {
      reportSection(logConfig, CommAction.comm_action_rowclick, ItemType.album);
    }
  } else if (onClickMore) {
    onClickMore(data);
  } else {
    console.error('error click');
  }
}
