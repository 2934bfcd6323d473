/*
 * Keeps the theme, size and settings of one screen in step with the host. The initial properties
 * give the first values, and host events and the app information change them later. Each source is
 * compared with the `latest` ref; a real change of theme or size first rebuilds the shared style
 * sheet and then goes through `update`, which sets the ref and the state together. Values that
 * have not changed cause neither a build nor a render.
 */
import { useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { Platform } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import {
  buildStyles,
  type HostProps,
  readFlag,
  readLength,
  restoreStyles,
  type SafeAreaInsets,
  type ScreenDimensions,
} from 'src/Common/hostProps';
import EStyleSheet from 'src/Common/styleSheet';
import { useHostEvent } from 'src/Common/useHostEvent';

export interface NativeChanges {
  darkMode: boolean;
  dimensionInfo: ScreenDimensions;
  closeRecommend: boolean;
  teenMode: boolean;
}

const noInsets: SafeAreaInsets = { top: 0, bottom: 0, left: 0, right: 0 };

/**
 * Missing insets count as zero on all sides.
 */
function sameInsets(one: SafeAreaInsets = noInsets, other: SafeAreaInsets = noInsets): boolean {
  return (['top', 'bottom', 'left', 'right'] as const).every((side) => one[side] === other[side]);
}

/**
 * A change in one of these fields counts as a change of size. `navigationBarHeight` and
 * `presentStyle` are not listed, so alone they change nothing, but they are taken over along with
 * a field that does.
 */
const compared = [
  'width',
  'height',
  'insetTop',
  'insetBottom',
  'statusBarHeight',
  'presentMode',
  'modalInsetBottom',
] as const;

/**
 * Returns the previous dimensions with the event's values, or the same object if no relevant value has
 * changed.
 */
function withEvent(previous: ScreenDimensions, event: Partial<ScreenDimensions>): ScreenDimensions {
  // A field that the event leaves out counts as unchanged.
  const insets = event.safeAreaInsets ?? previous.safeAreaInsets;
  const insetsStay = sameInsets(insets, previous.safeAreaInsets);
  if (insetsStay && compared.every((field) => (event[field] ?? previous[field]) === previous[field])) {
    return previous;
  }
  // Equal insets keep their old object, so values memoised on them stay valid.
  return { ...previous, ...event, safeAreaInsets: insetsStay ? previous.safeAreaInsets : insets };
}

/**
 * For width and height the property itself comes first, then `dimensionInfo`, then the container
 * of the style sheet. With a width of `'320'` and a `dimensionInfo` width of 375 the result is
 * 320.
 */
function firstDimensions(props: HostProps): ScreenDimensions {
  const sizes = props.dimensionInfo;
  return {
    insetTop: 0,
    insetBottom: 0,
    presentMode: false,
    presentStyle: false,
    modalInsetBottom: 0,
    ...sizes,
    width: readLength(props.width) ?? sizes?.width ?? EStyleSheet.container.width,
    height: readLength(props.height) ?? sizes?.height ?? EStyleSheet.container.height,
    statusBarHeight: readLength(props.statusBarHeight) ?? sizes?.statusBarHeight ?? 0,
    navigationBarHeight: readLength(props.navigationBarHeight) ?? sizes?.navigationBarHeight ?? 0,
    safeAreaInsets: props.safeAreaInsets ?? sizes?.safeAreaInsets ?? noInsets,
  };
}

/**
 * Theme, size and settings of a screen, updated by events of the host. The style sheet is always rebuilt
 * before the values change, so the next render reads the new styles.
 */
export function useNativeChangedEvent(initial: HostProps): NativeChanges {
  const [shown, setShown] = useState<NativeChanges>(() => {
    const first = {
      darkMode: readFlag(initial.darkMode),
      dimensionInfo: firstDimensions(initial),
      closeRecommend: readFlag(initial.closeRecommend),
      teenMode: readFlag(initial.teenMode),
    };
    // Built inside the state initialiser, so that even the first render reads styles of the right
    // size and theme.
    buildStyles(first.dimensionInfo.width, first.dimensionInfo.height, first.darkMode);
    return first;
  });
  // Two events may arrive before the first has rendered, so each is compared with this ref and not with
  // `shown`.
  const latest = useRef(shown);
  const hasThemeEvent = useRef(false);
  const { rnAppId } = initial;

  const update = useCallback((change: Partial<NativeChanges>) => {
    // The ref is set at once, while the state changes only with the next render. Without it, a
    // second event would start from old values and undo the first.
    latest.current = { ...latest.current, ...change };
    setShown(latest.current);
  }, []);

  const updateTheme = useCallback(
    (value?: boolean) => {
      const { dimensionInfo } = latest.current;
      const darkMode = readFlag(value);
      // A missing value leaves the theme as it is; `readFlag` alone cannot tell it from false.
      if (value != null && darkMode !== latest.current.darkMode) {
        buildStyles(dimensionInfo.width, dimensionInfo.height, darkMode);
        update({ darkMode });
      }
    },
    [update],
  );

  useHostEvent('ThemeChanged', ({ darkMode }) => {
    // Set even if the event repeats the current theme, because it is still newer than an answer
    // that is on its way.
    hasThemeEvent.current = true;
    updateTheme(darkMode);
  });
  useHostEvent('PageDimensionChanged', rnAppId, (event) => {
    const now = latest.current;
    const dimensionInfo = withEvent(now.dimensionInfo, event);
    // `withEvent` returns the same object if nothing relevant has changed, so comparing identity
    // is enough.
    if (dimensionInfo !== now.dimensionInfo) {
      buildStyles(dimensionInfo.width, dimensionInfo.height, now.darkMode);
      update({ dimensionInfo });
    }
  });
  useHostEvent('ExposedPage', rnAppId, ({ isExposed }) => {
    if (isExposed) {
      const { dimensionInfo, darkMode } = latest.current;
      // Another screen may have built the shared style sheet for its own size meanwhile. The
      // values of this screen are unchanged, so `update` is not called.
      restoreStyles(dimensionInfo.width, dimensionInfo.height, darkMode);
    }
  });
  useHostEvent('TeenModeChanged', ({ teenMode }) => {
    if (teenMode != null && readFlag(teenMode) !== latest.current.teenMode) {
      update({ teenMode: readFlag(teenMode) });
    }
  });
  useHostEvent('CloseRecommendChanged', ({ closeRecommend }) => {
    if (closeRecommend != null && readFlag(closeRecommend) !== latest.current.closeRecommend) {
      update({ closeRecommend: readFlag(closeRecommend) });
    }
  });

  useEffect(() => {
    // Keeps an answer that arrives after the unmount from rebuilding the style sheet for a screen
    // that is gone.
    let mounted = true;
    BridgeManager.getAppInfo().then(
      (info) => {
        // An event that has arrived meanwhile is newer than this answer.
        if (mounted && !hasThemeEvent.current) {
          updateTheme(info?.darkMode);
        }
      },
      (error) => console.log('ThemeEventWrapper getAppInfo error', error),
    );
    return () => {
      mounted = false;
    };
  }, [updateTheme]);

  useLayoutEffect(() => {
    if (Platform.OS === 'web') {
      // On the web the style sheet gets a fixed size after each change of `shown`, while
      // `dimensionInfo` keeps its own values.
      buildStyles(414, 1000, shown.darkMode);
    }
  }, [shown]);

  return shown;
}
