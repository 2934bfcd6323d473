// Heights of the play page's rows: cover, title and album, toolbar, interaction row. The cover gets the
// height that the other rows leave.

import { useMemo } from 'react';
import { Platform } from 'react-native';
import type { ScreenDimensions } from 'src/Common/hostProps';
import { useDimensionInfo } from 'src/Core/context/NativePropsContext';

export const TrackPlayerMarginTop = 20;
export const TrackPlayerSpaceBetweenCoverAndTrackName = 30;
export const TrackPlayerAlbumInfoModuleHeight = 58;
export const TrackPlayerAlbumInfoModuleHeightWhenUnlock = 96;
export const TrackPlayerAlbumNameHeight = 22;
export const TrackPlayerSpaceBetweenAlbumNameAndTool = 24;
/** Height of the toolbar as a share of the window's height. */
export const TrackPlayerToolModuleHeightProportion = 0.3;
export const TrackPlayerToolOperationModuleHeight = 28;
export const TrackPlayerToolProgressModuleHeight = 28;
export const TrackPlayerToolPlayModuleHeight = 60;
/** Relative sizes of the spaces in the toolbar: above and below the rows, and between them. */
export const TrackPlayerToolTopSpaceRatio = 1;
export const TrackPlayerToolCenterSpaceRatio = 1;
/** Space in points needed above the progress line for the large time that is shown during a drag. */
export const TrackPlayerToolModuleFloatingTimerHeight = 20;
export const TrackPlayerSpaceBetweenToolAndInteract = 10;
export const TrackPlayerInteractModuleHeight = 28;
export const TrackPlayerMarginBottom = 16;
export const TrackPlayerMaxAlbumCoverHeight = 480;
export const TrackPlayerMinAlbumCoverHeight = 120;
export const TrackPlayerCommonButtonIconSize = 28;
export const TrackPlayerLargeScreenWidth = 480;
export const TrackPlayerLargeScreenPaddingHorizontal = 56;
export const TrackPlayerSmallScreenPaddingHorizontal = 28;

/** Bottom inset in points if the host reports none. */
export function TrackPlayerSafeInsetBottom(): number {
  return Platform.OS === 'android' ? 24 : 0;
}

export interface PlayerModuleStyle {
  ScreenPaddingHorizontal: number;
  TrackPlayerToolHeight: number;
  /** Space above and below the toolbar's rows. Negative in a low window. */
  ToolModuleMarginTop: number;
  ToolModuleSpaceBetweenOperationAndProgress: number;
  RealTrackPlayerAlbumInfoModuleHeight: number;
  /** Width and height of the cover, in points. */
  TrackPlayerAlbumCoverHeight: number;
  /**
   * Remaining height in points: positive if even the largest cover leaves some, negative if the smallest does
   * not fit.
   */
  SpareHeight: number;
}

type Sizes = Pick<
  ScreenDimensions,
  'width' | 'height' | 'statusBarHeight' | 'navigationBarHeight' | 'insetBottom'
>;

function coverSide(available: number, contentWidth: number): number {
  if (available > contentWidth) {
    return contentWidth;
  }
  return Math.min(Math.max(available, TrackPlayerMinAlbumCoverHeight), TrackPlayerMaxAlbumCoverHeight);
}

export function fitPlayerModules(
  { width, height, statusBarHeight, navigationBarHeight, insetBottom }: Sizes,
  windowHeight: number,
  isUnlockShown: boolean,
): PlayerModuleStyle {
  const columnHeight = windowHeight > 0 ? windowHeight : height;
  const padding =
    width > TrackPlayerLargeScreenWidth
      ? TrackPlayerLargeScreenPaddingHorizontal
      : TrackPlayerSmallScreenPaddingHorizontal;
  const toolHeight = TrackPlayerToolModuleHeightProportion * columnHeight;
  const toolRows =
    TrackPlayerToolOperationModuleHeight +
    TrackPlayerToolProgressModuleHeight +
    TrackPlayerToolPlayModuleHeight;
  const toolSpaces = 2 * (TrackPlayerToolTopSpaceRatio + TrackPlayerToolCenterSpaceRatio);
  const toolSpace = Math.floor((toolHeight - toolRows) / toolSpaces);
  const infoHeight = isUnlockShown
    ? TrackPlayerAlbumInfoModuleHeightWhenUnlock
    : TrackPlayerAlbumInfoModuleHeight;
  const above = statusBarHeight + navigationBarHeight + TrackPlayerMarginTop;
  const below =
    TrackPlayerSpaceBetweenCoverAndTrackName +
    infoHeight +
    TrackPlayerSpaceBetweenAlbumNameAndTool +
    toolHeight +
    TrackPlayerSpaceBetweenToolAndInteract +
    TrackPlayerInteractModuleHeight +
    TrackPlayerMarginBottom +
    (insetBottom > 0 ? insetBottom : TrackPlayerSafeInsetBottom());
  const available = columnHeight - above - below;
  const cover = coverSide(available, width - 2 * padding);
  return {
    ScreenPaddingHorizontal: padding,
    TrackPlayerToolHeight: toolHeight,
    ToolModuleMarginTop: toolSpace,
    ToolModuleSpaceBetweenOperationAndProgress: toolSpace,
    RealTrackPlayerAlbumInfoModuleHeight: infoHeight,
    TrackPlayerAlbumCoverHeight: cover,
    SpareHeight: available - cover,
  };
}

/**
 * The sizes that depend on the screen. `windowHeight` is the page's measured height, or 0 before the first
 * layout.
 */
export function usePlayerModuleStyle(windowHeight: number, isUnlockShown: boolean): PlayerModuleStyle {
  const { width, height, statusBarHeight, navigationBarHeight, insetBottom } = useDimensionInfo();
  return useMemo(
    () =>
      fitPlayerModules(
        { width, height, statusBarHeight, navigationBarHeight, insetBottom },
        windowHeight,
        isUnlockShown,
      ),
    [width, height, statusBarHeight, navigationBarHeight, insetBottom, windowHeight, isUnlockShown],
  );
}
