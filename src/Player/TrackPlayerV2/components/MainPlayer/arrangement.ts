// The layout of the play page in a window that is too low for one column.

import {
  type PlayerModuleStyle,
  TrackPlayerInteractModuleHeight,
  TrackPlayerSmallScreenPaddingHorizontal,
  TrackPlayerSpaceBetweenCoverAndTrackName,
  TrackPlayerSpaceBetweenToolAndInteract,
} from '../../hooks/usePlayerModuleStyle';

/** Points by which each wide gap, below the cover and above the toolbar, may shrink. */
const TIGHTEST = 18;
/** Points by which the play button extends below the toolbar's last row. */
const BELOW_PLAY_BUTTON = 12;

interface Arrangement {
  /** The phone is in landscape, so the controls are beside the cover instead of below it. */
  isOnItsSide: boolean;
  /** Width in points of the cover's block, padding included, and of the controls. */
  width: number;
  paddingHorizontal: number;
  /** Points to subtract from each wide gap. */
  tighter: number;
  /** Set only in landscape. In portrait the toolbar and the controls keep their own heights. */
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
