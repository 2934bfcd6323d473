// How much room a page has, and what the host's bars take of it.

import type { DeviceState } from './device';
import type { Presentation } from './surface';

export interface PageDimensions {
  width: number;
  height: number;
  statusBarHeight: number;
  navigationBarHeight: number;
  insetTop: number;
  insetBottom: number;
  modalInsetBottom: number;
  /** Presented over what was there, so it is dismissed and not gone back from. */
  presentMode: boolean;
  /** An iOS page sheet. */
  presentStyle: boolean;
  safeAreaInsets: { top: number; bottom: number; left: number; right: number };
}

export const TAB_BAR_HEIGHT = 49;

/** Tall screens have a notch above and a home indicator below. */
export const isNotched = ({ os, width, height }: DeviceState) =>
  os !== 'android' && Math.max(width, height) / Math.min(width, height) > 2;

export function pageDimensions(device: DeviceState, presentation: Presentation): PageDimensions {
  const notched = isNotched(device);
  const statusBarHeight = device.os === 'android' ? 24 : notched ? 44 : 20;
  const navigationBarHeight = device.os === 'android' ? 56 : 44;
  const bottom = notched ? 34 : 0;
  return {
    width: device.width,
    height: device.height,
    statusBarHeight,
    navigationBarHeight,
    insetTop: statusBarHeight + navigationBarHeight,
    insetBottom: bottom + (presentation === 'tab' ? TAB_BAR_HEIGHT : 0),
    modalInsetBottom: bottom,
    presentMode: presentation === 'sheet' || presentation === 'panel',
    presentStyle: false,
    safeAreaInsets: { top: statusBarHeight, bottom, left: 0, right: 0 },
  };
}
