// How the play page stands in a window that is too low for its column.

import {
  type PlayerModuleStyle,
  TrackPlayerInteractModuleHeight,
  TrackPlayerSmallScreenPaddingHorizontal,
  TrackPlayerSpaceBetweenCoverAndTrackName,
  TrackPlayerSpaceBetweenToolAndInteract,
} from '../../hooks/usePlayerModuleStyle';

/** What each of the wide gaps, below the cover and above the toolbar, may give up. */
const TIGHTEST = 18;
/** The play button reaches out of the toolbar's last row. */
const BELOW_PLAY_BUTTON = 12;

export interface Arrangement {
  /** A phone on its side has room beside the cover, not below it: the controls stand there. */
  isOnItsSide: boolean;
  /** Of the cover's block, with its padding, and of the controls. */
  width: number;
  paddingHorizontal: number;
  /** To be taken from each of the wide gaps. */
  tighter: number;
  /** Only beside the cover; below it the toolbar knows its height, and the controls are as high as they are. */
  toolbarHeight?: number;
  controlsHeight?: number;
}

export function arrange(window: { width: number; height: number }, sizes: PlayerModuleStyle): Arrangement {
  const missing = Math.max(0, -sizes.SpareHeight);
  if (missing === 0 || window.width <= window.height) {
    return {
      isOnItsSide: false,
      width: window.width,
      paddingHorizontal: sizes.ScreenPaddingHorizontal,
      tighter: Math.min(missing / 2, TIGHTEST),
    };
  }
  const coverBlock =
    sizes.TrackPlayerAlbumCoverHeight +
    TrackPlayerSpaceBetweenCoverAndTrackName +
    sizes.RealTrackPlayerAlbumInfoModuleHeight;
  return {
    isOnItsSide: true,
    width: window.width / 2,
    paddingHorizontal: TrackPlayerSmallScreenPaddingHorizontal,
    tighter: 0,
    controlsHeight: coverBlock,
    toolbarHeight:
      coverBlock -
      BELOW_PLAY_BUTTON -
      TrackPlayerSpaceBetweenToolAndInteract -
      TrackPlayerInteractModuleHeight,
  };
}
