import BridgeManager from 'src/Common/BridgeManager';
import type { AlbumInfo } from 'src/Common/NativeModelManager/records';
import { parseQueryString } from 'src/Common/URLUtil';
import { Scheme } from 'src/Core/Constant';
import { CommAction, ItemType } from 'src/Core/protos/reports';
import { reportItem, type SectionClickNotification, type SectionLogConfig } from './sectionLog';
import type { TrackListData } from './trackListMetrics';

interface TrackToPlay {
  trackId?: string;
  albumId?: string;
  albumInfo?: AlbumInfo | null;
  /** Query string whose parameters are added to the link. */
  utm?: string;
  /** Added to the link only if defined. */
  autoPlay?: boolean | number;
}

/**
 * Asks the host to preload a track, and opens the player with it. Does nothing if an id is missing.
 * `beforeOpening` is called just before the navigation.
 */
export function openTrack(
  { trackId, albumId, albumInfo, utm, autoPlay }: TrackToPlay,
  beforeOpening?: (albumId: string, trackId: string) => void,
): void {
  if (!trackId || !albumId) {
    return;
  }
  const link = Scheme.playerScheme(albumId, undefined, {
    ...parseQueryString(utm),
    trackId,
    playerType: albumInfo?.majorCategoryType,
    ...(autoPlay === undefined ? undefined : { autoPlay }),
    resourceType: albumInfo?.resourceType || 0,
  });
  BridgeManager.onJSEvent({
    eventName: 'PreloadAlbums',
    data: { albums: [{ priority: 1, albumId, trackId }] },
  });
  beforeOpening?.(albumId, trackId);
  BridgeManager.navigateToURL(link, {});
}

interface TrackSection {
  itemData: TrackListData;
  logConfig?: SectionLogConfig | null;
  sectionClickNotification?: SectionClickNotification;
}

/**
 * Handles a tap on a track of a store section: opens the player, calls `sectionClickNotification` and reports
 * the tap.
 */
export function clickTrack(
  track: Omit<TrackToPlay, 'albumId'> & { hints?: string },
  { itemData: { section }, logConfig, sectionClickNotification }: TrackSection,
): void {
  openTrack({ ...track, albumId: track.albumInfo?.albumId }, (albumId, trackId) => {
    if (section?.id) {
      sectionClickNotification?.(section.id, albumId, trackId);
    }
  });
  if (logConfig) {
    reportItem(logConfig, CommAction.comm_action_click, ItemType.track, track.trackId, track);
  }
}
