// The initial props that the host gives each screen. Props from a link are strings, such as "12" and "false".
// Read them with the functions below.

import EStyleSheet, { type StyleGlobals } from 'src/Common/styleSheet';
import type { Id } from './hostRecords';

export interface SafeAreaInsets {
  top: number;
  bottom: number;
  left: number;
  right: number;
}

export interface ScreenDimensions {
  width: number;
  height: number;
  /** Height of the status bar and the navigation bar together. */
  insetTop: number;
  /**
   * What covers the page's lower end: the safe area, and on a tab the tab bar and the mini player while they
   * are visible.
   */
  insetBottom: number;
  /** Shown modally: the navigation bar has a dismiss icon in place of the back icon. */
  presentMode: boolean;
  /** Shown as an iOS page sheet. */
  presentStyle: boolean;
  statusBarHeight: number;
  navigationBarHeight: number;
  /** The safe area at the bottom alone, for sheets that cover the host's bars. */
  modalInsetBottom: number;
  safeAreaInsets: SafeAreaInsets;
}

type Text<Value> = Value | string;

export interface HostProps {
  vid?: Text<number>;
  rnAppId?: Text<number>;
  appVersion?: string;
  /** The device has a notch, and so a safe area at the bottom. */
  isNotchedScreen?: Text<boolean>;
  /** Cards show why they are recommended, for developers. */
  rnDebug?: Text<boolean>;
  /** The viewer is an editor of the app, who can hide reviews and see an album's tags. */
  isBonus?: Text<boolean>;
  /** The viewer has switched personal recommendations off. */
  closeRecommend?: Text<boolean>;
  teenMode?: Text<boolean>;
  darkMode?: Text<boolean>;
  width?: Text<number>;
  height?: Text<number>;
  statusBarHeight?: Text<number>;
  navigationBarHeight?: Text<number>;
  safeAreaInsets?: SafeAreaInsets;
  /** Some pages pass their sizes here. They are used where the props above are missing. */
  dimensionInfo?: Partial<ScreenDimensions>;
}

export function readFlag(value: unknown): boolean {
  return Boolean(value) && value !== 'false' && value !== '0';
}

export function readLength(value: unknown): number | undefined {
  const length = typeof value === 'string' && value.trim() !== '' ? Number(value) : value;
  return typeof length === 'number' && Number.isFinite(length) ? length : undefined;
}

/** Returns the id as a number, or 0 if there is none. An id that is too long for a number stays a string. */
export function readId(value: unknown): Id {
  const id = Number(value || 0);
  return typeof value === 'string' && value !== '' && String(id) !== value ? value : id;
}

/** A missing id equals 0. */
export function isSameScreen(rnAppId: unknown, other: unknown): boolean {
  return String(rnAppId ?? 0) === String(other ?? 0);
}

/** Rebuilds all style sheets for this size and theme. Call it before setting state that depends on them. */
export function buildStyles(width: number, height: number, darkMode: boolean): void {
  const globals: StyleGlobals = {
    $containerWidth: width,
    $containerHeight: height,
    $theme: darkMode ? 'dark' : 'white',
  };
  EStyleSheet.build(globals);
}

/** Call it when a screen comes into view again. A sheet above it may have built the styles for its own width. */
export function restoreStyles(width: number, height: number, darkMode: boolean): void {
  if (EStyleSheet.value('$containerWidth') !== width) {
    buildStyles(width, height, darkMode);
  }
}
