// The native modules that a phone has, in addition to the host's own. Code that requests any other fails the
// check. A new one must be agreed with the authors of the native host and added to `docs/host.md`.

/** Modules of React Native itself. */
const REACT_NATIVE = `
  AccessibilityInfo AccessibilityManager AlertManager AppState Appearance BlobModule Clipboard DeviceEventManager
  DeviceInfo DialogManagerAndroid ExceptionsManager FileReaderModule FrameRateLogger
  I18nManager ImageLoader IntentAndroid KeyboardObserver LinkingManager
  NativeAnimatedModule NativeAnimatedTurboModule NativeDOMCxx NativeIdleCallbacksCxx NativeMicrotasksCxx
  NativePerformanceCxx NativeReactNativeFeatureFlagsCxx Networking PlatformConstants SettingsManager SoundManager
  SourceCode StatusBarManager ToastAndroid UIManager Vibration WebSocketModule
`;

/** Native parts of our libraries. */
const LIBRARIES = 'RNSentry RNSVGRenderableModule RNSVGSvgViewModule';

export const presentModules = new Set(`${REACT_NATIVE} ${LIBRARIES}`.trim().split(/\s+/));
