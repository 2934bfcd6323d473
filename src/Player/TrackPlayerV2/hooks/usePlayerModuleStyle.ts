// The play page is one column: cover, title and album, toolbar, interaction row. Everything but the cover has its
// height; the cover takes what is left.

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
/** The toolbar's share of the window's height. */
export const TrackPlayerToolModuleHeightProportion = 0.3;
export const TrackPlayerToolOperationModuleHeight = 28;
export const TrackPlayerToolProgressModuleHeight = 28;
export const TrackPlayerToolPlayModuleHeight = 60;
/** Weights of the toolbar's spaces: above and below its rows, and between them. */
export const TrackPlayerToolTopSpaceRatio = 1;
export const TrackPlayerToolCenterSpaceRatio = 1;
/** The time that floats above the progress line while it is dragged needs this much space there. */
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

/** The bottom inset where the host reports none. */
export function TrackPlayerSafeInsetBottom(): number {
  return Platform.OS === 'android' ? 24 : 0;
}

export interface PlayerModuleStyle {
  ScreenPaddingHorizontal: number;
  TrackPlayerToolHeight: number;
  /** Above and below the toolbar's rows. Negative in a low window. */
  ToolModuleMarginTop: number;
  ToolModuleSpaceBetweenOperationAndProgress: number;
  RealTrackPlayerAlbumInfoModuleHeight: number;
  /** Side of the cover in points. */
  TrackPlayerAlbumCoverHeight: number;
  /** Points left over with the largest cover; negative when even the smallest does not fit. */
  SpareHeight: number;
}

type Sizes = Pick<
  ScreenDimensions,
  'width' | 'height' | 'statusBarHeight' | 'navigationBarHeight' | 'insetBottom'
>;

function coverSide(left: number, contentWidth: number): number {
  if (left > contentWidth) {
    return contentWidth;
  }
  return Math.min(Math.max(left, TrackPlayerMinAlbumCoverHeight), TrackPlayerMaxAlbumCoverHeight);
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
  const left = columnHeight - above - below;
  const cover = coverSide(left, width - 2 * padding);
  return {
    ScreenPaddingHorizontal: padding,
    TrackPlayerToolHeight: toolHeight,
    ToolModuleMarginTop: toolSpace,
    ToolModuleSpaceBetweenOperationAndProgress: toolSpace,
    RealTrackPlayerAlbumInfoModuleHeight: infoHeight,
    TrackPlayerAlbumCoverHeight: cover,
    SpareHeight: left - cover,
  };
}

/** The sizes that depend on the screen. `windowHeight` is what the page has measured, 0 before it has. */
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
