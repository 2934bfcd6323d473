import { useMemo } from 'react';
import { type HostProps, readId, type ScreenDimensions } from 'src/Common/hostProps';
import type { Id } from 'src/Common/hostRecords';
import { type NativeChanges, useNativeChangedEvent } from 'src/Core/hooks/useNativeChangedEvent';

/** Window size and the parts covered by bars, in points. Also the visible area for exposure reports. */
export interface Viewport {
  width: number;
  height: number;
  insetTop: number;
  insetBottom: number;
}

export interface Screen extends NativeChanges {
  rnAppId: Id;
  vid: Id;
  appVersion?: string;
}

/** Ids, theme and size for the root component of a screen without a `NativePropsProvider`. */
export function useScreen(props: HostProps): Screen {
  const changes = useNativeChangedEvent(props);
  const { rnAppId, vid, appVersion } = props;
  return useMemo(
    () => ({ ...changes, rnAppId: readId(rnAppId), vid: readId(vid), appVersion }),
    [changes, rnAppId, vid, appVersion],
  );
}

export const barsHeight = ({ statusBarHeight, navigationBarHeight }: ScreenDimensions): number =>
  statusBarHeight + navigationBarHeight;

/** The area below the status bar and the navigation bar, or below `top` if that is given. */
export function useViewport(dimensions: ScreenDimensions, top?: number): Viewport {
  const { width, height, insetBottom } = dimensions;
  const insetTop = top || barsHeight(dimensions);
  return useMemo(() => ({ width, height, insetTop, insetBottom }), [width, height, insetTop, insetBottom]);
}

/** Updates the host's initial props with the current values, for a component that mounts later. */
export function withCurrentValues<Props extends HostProps>(props: Props, changes: NativeChanges): Props {
  const { darkMode, teenMode, closeRecommend, dimensionInfo } = changes;
  const { width, height, statusBarHeight, navigationBarHeight, safeAreaInsets } = dimensionInfo;
  return {
    ...props,
    darkMode,
    teenMode,
    closeRecommend,
    width,
    height,
    statusBarHeight,
    navigationBarHeight,
    safeAreaInsets,
    dimensionInfo,
  };
}
