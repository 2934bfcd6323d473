// The theme style sheet.
//
// - One set of globals serves the whole runtime: `$theme`, `$containerWidth`, `$containerHeight`. The latest build wins.
// - Any value in a sheet may be a function; it is worked out anew after each build.
// - A sheet keeps its identity for ever, its entries are new objects after each build. What is memoised must
//   therefore hold a copy of the sheet that is renewed with the theme and the size.
// - A build may run while a screen is being drawn, so listeners hear of it a moment later, never inside `build`.

import { Dimensions, type ImageStyle, type TextStyle, type ViewStyle } from 'react-native';
import { createListeners } from 'src/Common/listeners';

export type Theme = 'white' | 'dark';

export interface StyleGlobals {
  $theme: Theme;
  $containerWidth: number;
  $containerHeight: number;
}

type Late<Style> = { [Key in keyof Style]: Style[Key] | (() => Style[Key]) };
type LateStyles = Record<string, Late<ViewStyle> | Late<TextStyle> | Late<ImageStyle>>;
type Settled<Style> = { [Key in keyof Style]: Style[Key] extends () => infer Value ? Value : Style[Key] };

type Sheet<Styles> = { readonly [Name in keyof Styles]: Settled<Styles[Name]> };

let globals: Partial<StyleGlobals> = {};
let version = 0;
let recordedWidth: number | undefined;
let recordedHeight: number | undefined;
const listeners = createListeners();
let noticeQueued = false;

function settle(style: Record<string, unknown>): Record<string, unknown> {
  const settled: Record<string, unknown> = {};
  for (const key in style) {
    const value = style[key];
    settled[key] = typeof value === 'function' ? value() : value;
  }
  return settled;
}

function create<Styles extends LateStyles>(styles: Styles): Sheet<Styles> {
  const sheet = {};
  for (const name of Object.keys(styles)) {
    let madeFor = -1;
    let entry: Record<string, unknown> = {};
    Object.defineProperty(sheet, name, {
      enumerable: true,
      get() {
        if (madeFor !== version) {
          entry = settle(styles[name] as Record<string, unknown>);
          madeFor = version;
        }
        return entry;
      },
    });
  }
  return sheet as Sheet<Styles>;
}

function notifyLater(): void {
  if (noticeQueued) {
    return;
  }
  noticeQueued = true;
  queueMicrotask(() => {
    noticeQueued = false;
    listeners.notify();
  });
}

/** Replaces all globals and records the container's size. */
function build(next: StyleGlobals): void {
  const changed =
    next.$theme !== globals.$theme ||
    next.$containerWidth !== globals.$containerWidth ||
    next.$containerHeight !== globals.$containerHeight;
  globals = { ...next };
  recordedWidth = next.$containerWidth;
  recordedHeight = next.$containerHeight;
  version += 1;
  if (changed) {
    notifyLater();
  }
}

/** A global's value. Before the first build: the white theme and the window's size. */
function value<Name extends keyof StyleGlobals>(name: Name): StyleGlobals[Name] {
  const known = globals[name];
  if (known !== undefined) {
    return known as StyleGlobals[Name];
  }
  const window = Dimensions.get('window');
  const first: StyleGlobals = {
    $theme: 'white',
    $containerWidth: window.width,
    $containerHeight: window.height,
  };
  return first[name];
}

/** The size of the container that screens are laid out in. */
const container = {
  get width(): number {
    return recordedWidth ?? value('$containerWidth');
  },
  set width(next: number) {
    recordedWidth = next;
  },
  get height(): number {
    return recordedHeight ?? value('$containerHeight');
  },
  set height(next: number) {
    recordedHeight = next;
  },
};

const EStyleSheet = {
  create,
  build,
  value,
  /** Calls the listener after each build that changed a global. Returns the function that unsubscribes it. */
  onBuild: listeners.subscribe,
  container,
};

export default EStyleSheet;
