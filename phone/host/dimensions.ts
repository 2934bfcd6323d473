// Sizes of pages, and how much of them the host's bars cover.

import type { DeviceState } from './device';

/**
 * How a page is presented. A sheet slides up and is as large as the glass. A panel stands at the lower edge
 * and is as high as its content. A picture is a card in the middle, sized by the props `width` and `height`;
 * if `height` is 0, it is as high as its content.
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
  /** True if the page is presented over another one, so it is dismissed instead of popped. */
  presentMode: boolean;
  /** True for an iOS page sheet. */
  presentStyle: boolean;
  safeAreaInsets: { top: number; bottom: number; left: number; right: number };
}

const TAB_BAR_HEIGHT = 49;

/** Tall iPhones have a notch at the top and a home indicator at the bottom. */
export const isNotched = ({ os, width, height }: DeviceState) =>
  os !== 'android' && Math.max(width, height) / Math.min(width, height) > 2;

/** Heights of the bars in points, by type of phone. `bottom` is the space for the home indicator. */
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
