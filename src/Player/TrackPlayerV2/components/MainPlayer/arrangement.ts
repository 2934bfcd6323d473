// Layout of the play page in a window that is too low for a single column.

import {
  type PlayerModuleStyle,
  TrackPlayerInteractModuleHeight,
  TrackPlayerSmallScreenPaddingHorizontal,
  TrackPlayerSpaceBetweenCoverAndTrackName,
  TrackPlayerSpaceBetweenToolAndInteract,
} from '../../hooks/usePlayerModuleStyle';

/**
 * Maximum reduction in points of the two wide gaps: the one below the cover and the one above the toolbar.
 */
const MAX_GAP_REDUCTION = 18;
/** Points by which the play button extends below the toolbar's last row. */
const BELOW_PLAY_BUTTON = 12;

interface Arrangement {
  /** The phone is in landscape, so the controls are beside the cover instead of below it. */
  isLandscape: boolean;
  /** Width in points of the cover's block, including its padding, and of the controls. */
  width: number;
  paddingHorizontal: number;
  /** Points to subtract from each wide gap. */
  gapReduction: number;
  /** Set only in landscape. In portrait the toolbar and the controls keep their own heights. */
  toolbarHeight?: number;
  controlsHeight?: number;
}

export function arrange(window: { width: number; height: number }, sizes: PlayerModuleStyle): Arrangement {
  const missing = Math.max(0, -sizes.SpareHeight);
  if (missing === 0 || window.width <= window.height) {
    return {
      isLandscape: false,
      width: window.width,
      paddingHorizontal: sizes.ScreenPaddingHorizontal,
      gapReduction: Math.min(missing / 2, MAX_GAP_REDUCTION),
    };
  }
  const coverBlock =
    sizes.TrackPlayerAlbumCoverHeight +
    TrackPlayerSpaceBetweenCoverAndTrackName +
    sizes.RealTrackPlayerAlbumInfoModuleHeight;
  return {
    isLandscape: true,
    width: window.width / 2,
    paddingHorizontal: TrackPlayerSmallScreenPaddingHorizontal,
    gapReduction: 0,
    controlsHeight: coverBlock,
    toolbarHeight:
      coverBlock -
      BELOW_PLAY_BUTTON -
      TrackPlayerSpaceBetweenToolAndInteract -
      TrackPlayerInteractModuleHeight,
  };
}
