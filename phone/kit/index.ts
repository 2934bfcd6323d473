// The UI kit of the browser's bundles: the module that `react-native` stands for there, for libraries too. It
// is react-native-web, with its differences to a phone corrected. `swaps.cjs` replaces the same modules
// inside that package.

import { flushSync } from 'react-dom';
import { AppRegistry, DeviceEventEmitter, render, StyleSheet } from 'react-native-web';
import { unstable_IdlePriority, unstable_scheduleCallback } from 'scheduler';
import { registrationOf } from 'src/Common/ModuleRegistry';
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

/** Sets the font scale as a style variable of the page, which all texts use. */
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
    // Rendered synchronously, effects included: the host sends the screen its size right after the mount,
    // before the first paint.
    const root = flushSync(() => render(screen, element));
    // Data that arrives before the first frame is shown in it. React would draw a frame with the loading
    // indicator first. A synchronous render of the same element includes the pending updates.
    const frame = requestAnimationFrame(() => flushSync(() => root.render(screen)));
    return () => {
      cancelAnimationFrame(frame);
      root.unmount();
    };
  },
  // A task with this priority runs after everything that React has already scheduled.
  afterRender: () =>
    new Promise((resolve) => unstable_scheduleCallback(unstable_IdlePriority, () => resolve())),
  registered: () => AppRegistry.getAppKeys(),
  bundleOf: (moduleName) => registrationOf(moduleName).bundleName,
  events: DeviceEventEmitter,
  viewByTag,
  scrollAsOne,
};
