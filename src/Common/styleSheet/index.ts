// Style sheets that depend on the theme and on the screen's size:
//
//   const sheet = EStyleSheet.create({
//     card: { width: () => EStyleSheet.value('$containerWidth') / 2, color: BaseColorsFunc(Colour.title) },
//   });
//
// - A value may be a function. It is called again after each `build`, which sets the theme and the size.
// - All screens share one theme and one size. The latest `build` wins.
// - After a `build`, the sheet is the same object, but its entries are new ones. Components get them with
//   `useEStyleSheetFix(sheet)`, which renders again.
// - `build` may run during a render, so its listeners are called a moment later.

import { Dimensions, type ImageStyle, type TextStyle, type ViewStyle } from 'react-native';
import { createListeners } from 'src/Common/listeners';

export type Theme = 'white' | 'dark';

export interface StyleGlobals {
  $theme: Theme;
  $containerWidth: number;
  $containerHeight: number;
}

type Dynamic<Style> = { [Key in keyof Style]: Style[Key] | (() => Style[Key]) };
type DynamicStyles = Record<string, Dynamic<ViewStyle> | Dynamic<TextStyle> | Dynamic<ImageStyle>>;
type Resolved<Style> = { [Key in keyof Style]: Style[Key] extends () => infer Value ? Value : Style[Key] };

type Sheet<Styles> = { readonly [Name in keyof Styles]: Resolved<Styles[Name]> };

let globals: Partial<StyleGlobals> = {};
let version = 0;
let recordedWidth: number | undefined;
let recordedHeight: number | undefined;
const listeners = createListeners();
let isNotifyQueued = false;

function resolveValues(style: Record<string, unknown>): Record<string, unknown> {
  const resolved: Record<string, unknown> = {};
  for (const key in style) {
    const value = style[key];
    resolved[key] = typeof value === 'function' ? value() : value;
  }
  return resolved;
}

function create<Styles extends DynamicStyles>(styles: Styles): Sheet<Styles> {
  const sheet = {};
  for (const name of Object.keys(styles)) {
    let computedFor = -1;
    let entry: Record<string, unknown> = {};
    Object.defineProperty(sheet, name, {
      enumerable: true,
      get() {
        if (computedFor !== version) {
          entry = resolveValues(styles[name] as Record<string, unknown>);
          computedFor = version;
        }
        return entry;
      },
    });
  }
  return sheet as Sheet<Styles>;
}

function notifyLater(): void {
  if (isNotifyQueued) {
    return;
  }
  isNotifyQueued = true;
  queueMicrotask(() => {
    isNotifyQueued = false;
    listeners.notify();
  });
}

/** Sets the theme and the size, and makes all sheets compute their values again. */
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

/** The current theme, width or height. Before the first build: the white theme and the window's size. */
function value<Name extends keyof StyleGlobals>(name: Name): StyleGlobals[Name] {
  const current = globals[name];
  if (current !== undefined) {
    return current as StyleGlobals[Name];
  }
  const window = Dimensions.get('window');
  const first: StyleGlobals = {
    $theme: 'white',
    $containerWidth: window.width,
    $containerHeight: window.height,
  };
  return first[name];
}

/** The size of the area that the screen fills, in points. */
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
  /**
   * Calls the listener after each build that changed the theme or the size. Returns the unsubscribe function.
   */
  onBuild: listeners.subscribe,
  container,
};

export default EStyleSheet;
