import { useMemo } from 'react';
import { type HostProps, readId, type ScreenDimensions } from 'src/Common/hostProps';
import type { Id } from 'src/Common/hostRecords';
import { type NativeChanges, useNativeChangedEvent } from 'src/Core/hooks/useNativeChangedEvent';

/** The window's size and what its bars cover, in points. Also serves as an exposure viewport. */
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

/** Identity, theme and size of a screen that has no `NativePropsProvider`. For the screen's root only. */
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

/** The viewport below the status bar and the navigation bar, or below `insetTop` when that is given. */
export function useViewport(dimensions: ScreenDimensions, top?: number): Viewport {
  const { width, height, insetBottom } = dimensions;
  const insetTop = top || barsHeight(dimensions);
  return useMemo(() => ({ width, height, insetTop, insetBottom }), [width, height, insetTop, insetBottom]);
}

/** The host's initial properties with the current values laid over them, for a part that mounts late. */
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
