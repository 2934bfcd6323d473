// How much room a page has, and what the host's bars take of it.

import type { DeviceState } from './device';

/**
 * A sheet is as large as the glass and comes from below. A panel is as high as what it holds, at the lower edge. A
 * picture is a card in the middle, as large as the properties `width` and `height` say; with a height of 0 it
 * is as high as what it holds.
 */
export type Presentation = 'tab' | 'page' | 'sheet' | 'panel' | 'picture';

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

const TAB_BAR_HEIGHT = 49;

/** Tall screens have a notch above and a home indicator below. */
export const isNotched = ({ os, width, height }: DeviceState) =>
  os !== 'android' && Math.max(width, height) / Math.min(width, height) > 2;

/** In points, by kind of phone; `bottom` is what the home indicator needs. */
const bars = {
  notched: { status: 44, navigation: 44, bottom: 34 },
  plain: { status: 20, navigation: 44, bottom: 0 },
  android: { status: 24, navigation: 56, bottom: 0 },
};

export function pageDimensions(device: DeviceState, presentation: Presentation): PageDimensions {
  const { bottom, ...above } =
    bars[device.os === 'android' ? 'android' : isNotched(device) ? 'notched' : 'plain'];
  const isFull = presentation !== 'panel' && presentation !== 'picture';
  const { status, navigation } = isFull ? above : { status: 0, navigation: 0 };
  return {
    width: device.width,
    height: device.height,
    statusBarHeight: status,
    navigationBarHeight: navigation,
    insetTop: status + navigation,
    insetBottom: bottom + (presentation === 'tab' ? TAB_BAR_HEIGHT : 0),
    modalInsetBottom: bottom,
    presentMode: presentation === 'sheet' || presentation === 'panel',
    presentStyle: false,
    safeAreaInsets: { top: status, bottom, left: 0, right: 0 },
  };
}
