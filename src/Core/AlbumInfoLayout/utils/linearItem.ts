// The texts, tap actions and reports of a row with one album or one track.

import BridgeManager from 'src/Common/BridgeManager';
import type { AlbumInfo } from 'src/Common/NativeModelManager/records';
import { parseQueryString } from 'src/Common/URLUtil';
import BusinessUtils from 'src/Core/BusinessUtils';
import { Scheme } from 'src/Core/Constant';
import { ItemDataType } from 'src/Core/Interface/iEntity';
import { CommAction, ItemType } from 'src/Core/protos/reports';
import type { recommendItem } from 'src/Core/RecommendListSections/records';
import { logFailure } from 'src/Core/utils/async';
import { isSeenIn, reportItem, type SectionLogConfig } from './sectionLog';
import { openTrack } from './trackTap';

type AlbumReport = (logId: string, logIndex: number) => void;

/** The row's data and callbacks. */
export interface LinearItem {
  /**
   * Decides whether `albumData` or `trackData` supplies the texts, the tap and the reports.
   */
  dataType: ItemDataType;
  /** The album of an album row. A track row only saves it to the host. */
  albumData?: recommendItem | null;
  trackData?: recommendItem | null;
  /** The album's rank. 0 shows none. */
  albumIndex?: number;
  listenCount?: number;
  /** If set, these are called instead of opening the player. */
  clickAlbum?: (albumData: recommendItem) => void;
  clickTrack?: (trackData: recommendItem) => void;
  logConfig: SectionLogConfig;
  /** If set, these are called instead of sending the album's default reports. */
  exposureAlbumOssLogCallback?: AlbumReport;
  clickAlbumOssLogCallback?: AlbumReport;
  /**
   * Passed only to the two album report callbacks, as '' and 0 if unset. Track rows ignore both.
   */
  ossLogId?: string;
  ossLogIndex?: number;
}

interface RowTexts {
  albumInfo?: AlbumInfo | null;
  title: string;
  secondLine: string;
}

/**
 * Without data for its type, or with another type, a row gets empty texts and no `albumInfo`, so
 * callers need no null check for the strings.
 */
export function textsOf({ dataType, albumData, trackData }: LinearItem): RowTexts {
  if (dataType === ItemDataType.album && albumData) {
    const { albumInfo } = albumData;
    const secondLine = albumInfo ? BusinessUtils.albumAuthorString(albumInfo) : '';
    return { albumInfo, title: albumInfo?.name ?? '', secondLine };
  }
  if (dataType === ItemDataType.track && trackData) {
    const { albumInfo, trackInfo, userInfo } = trackData;
    // `||` rather than `??`, so an empty album name also falls back to the user's name.
    const secondLine = albumInfo?.name || BusinessUtils.formatUserInfoName(userInfo);
    return { albumInfo, title: trackInfo?.title ?? '', secondLine };
  }
  return { title: '', secondLine: '' };
}

/**
 * Only warns; the row's data is left as it is. Missing data counts as incomplete too, because it
 * is replaced by an empty object. A track needs its own title as well as its album's cover and
 * name, and any type other than track is checked as an album.
 */
export function checkData({ dataType, albumData, trackData }: LinearItem): void {
  const isTrack = dataType === ItemDataType.track;
  const { albumInfo, trackInfo } = (isTrack ? trackData : albumData) ?? {};
  if (!albumInfo?.cover || !albumInfo.name || (isTrack && !trackInfo?.title)) {
    console.warn('ErrorDataLog AlbumInfoLinearItem', isTrack ? trackData : albumData);
  }
}

/**
 * Opening and reporting are chosen independently: with `clickAlbum` set, the tap is still
 * reported, either by the callback or by default.
 */
function clickAlbumRow(item: LinearItem): void {
  const { albumData, clickAlbum, clickAlbumOssLogCallback, ossLogId = '', ossLogIndex = 0 } = item;
  if (!albumData) {
    return;
  }
  if (clickAlbum) {
    clickAlbum(albumData);
  } else {
    Scheme.jumpToPlayer(albumData, parseQueryString(albumData.utm));
  }
  if (clickAlbumOssLogCallback) {
    clickAlbumOssLogCallback(ossLogId, ossLogIndex);
  } else if (albumData.albumInfo) {
    const { albumId } = albumData.albumInfo;
    reportItem(item.logConfig, CommAction.comm_action_click, ItemType.album, albumId, albumData);
  }
}

/**
 * The click is reported even if an id is missing and nothing opens; `trackId` may then be
 * undefined in the report.
 */
function clickTrackRow({ albumData, trackData, clickTrack, logConfig }: LinearItem): void {
  if (!trackData) {
    return;
  }
  const { albumId, albumInfo, utm } = trackData;
  const trackId = trackData.trackInfo?.trackId;
  if (clickTrack) {
    clickTrack(trackData);
  } else if (trackId && albumId) {
    openTrack({ trackId, albumId, albumInfo, utm, autoPlay: 1 });
    // Happens only when the player is opened here, not when `clickTrack` takes over. The save is
    // not awaited, so a failure is logged and cannot hold up the report below.
    if (albumData) {
      const models = [{ albumInfo: albumData.albumInfo }];
      logFailure(BridgeManager.saveModels('albumInfo', models), 'saveModels albumInfos error =');
    }
  }
  reportItem(logConfig, CommAction.comm_action_click, ItemType.track, trackId, trackData);
}

/**
 * The check with `isSeenIn` comes first, so it also decides whether a custom exposure callback
 * runs.
 */
export function reportSeen(item: LinearItem, scope: string, seen: boolean): void {
  const { dataType, albumData, trackData, logConfig, exposureAlbumOssLogCallback } = item;
  if (!isSeenIn(logConfig, scope, seen)) {
    return;
  }
  const action = CommAction.comm_action_exposure;
  if (dataType === ItemDataType.album) {
    // The callback needs no `albumData`, while the default report does. Unlike the default click,
    // the default exposure is sent even without `albumInfo`, with an undefined id.
    if (exposureAlbumOssLogCallback) {
      exposureAlbumOssLogCallback(item.ossLogId ?? '', item.ossLogIndex ?? 0);
    } else if (albumData) {
      reportItem(logConfig, action, ItemType.album, albumData.albumInfo?.albumId, albumData);
    }
  } else if (dataType === ItemDataType.track) {
    if (trackData) {
      reportItem(logConfig, action, ItemType.track, trackData.trackInfo?.trackId, trackData);
    }
  } else {
    console.error('unknown dataType');
  }
}

/**
 * An unknown type logs an error and neither opens nor reports anything.
 */
export function press(item: LinearItem): void {
  if (item.dataType === ItemDataType.album) {
    clickAlbumRow(item);
  } else if (item.dataType === ItemDataType.track) {
    clickTrackRow(item);
  } else {
    console.error('unknown dataType');
  }
}
