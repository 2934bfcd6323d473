// The UI kit as the browser's bundles see it: what `react-native` means there, for libraries too. It is the browser
// kit with the differences to a phone mended; `swaps.cjs` puts the same parts inside that package.

import { flushSync } from 'react-dom';
import { AppRegistry, DeviceEventEmitter, render, StyleSheet } from 'react-native-web';
import { device, onDeviceChange } from './device';
import { viewByTag } from './elementMethods';
import { scrollAsOne } from './scrolling/scrollAsOne';

export * from 'react-native-web';
export { default as AppState } from './AppState';
export { Animated } from './animated';
export { default as codegenNativeComponent } from './codegenNativeComponent';
export { default as Dimensions } from './Dimensions';
export { findNodeHandle } from './elementMethods';
export { requireNativeComponent } from './hostViews';
export { default as Image } from './Image';
export { NativeEventEmitter, NativeModules, TurboModuleRegistry } from './nativeModules';
export { default as Platform } from './Platform';
export { default as ScrollView } from './scrolling/ScrollView';
export { default as TouchableWithoutFeedback } from './TouchableWithoutFeedback';
export { default as Text } from './text/Text';
export { default as TextInput } from './text/TextInput';
export { default as View } from './View';

Object.defineProperty(StyleSheet, 'hairlineWidth', { get: () => 1 / device().pixelRatio });

let followsFontScale = false;

const setFontScaleVariable = () =>
  document.documentElement.style.setProperty('--font-scale', String(device().fontScale));

/** Texts that follow the phone's font size read it from the page. */
function followFontScale(): void {
  if (!followsFontScale) {
    followsFontScale = true;
    setFontScaleVariable();
    onDeviceChange(setFontScaleVariable);
  }
}

globalThis.orviaKit = {
  mount(moduleName, initialProps, element) {
    followFontScale();
    element.dataset.screen = moduleName;
    const { element: screen } = AppRegistry.getApplication(moduleName, { initialProps });
    // At once, effects included: the host tells a screen its size right after the mount, before anything is painted.
    const root = flushSync(() => render(screen, element));
    // What the host has answered by the first frame is drawn in it. React would let a frame with the spinner go first;
    // an urgent render of the same element takes the waiting updates along.
    const frame = requestAnimationFrame(() => flushSync(() => root.render(screen)));
    return () => {
      cancelAnimationFrame(frame);
      root.unmount();
    };
  },
  registered: () => AppRegistry.getAppKeys(),
  events: DeviceEventEmitter,
  viewByTag,
  scrollAsOne,
};
