// The native modules of a host, besides its own. Code that asks for any other fails the check: a new need must be agreed
// with whoever makes the host, and written into `docs/host.md`.

/** Those that come with React Native. */
const REACT_NATIVE = `
  AccessibilityInfo AccessibilityManager AlertManager AppState Appearance BlobModule Clipboard DeviceEventManager
  DeviceInfo DialogManagerAndroid ExceptionsManager FileReaderModule FrameRateLogger
  I18nManager ImageLoader IntentAndroid KeyboardObserver LinkingManager
  NativeAnimatedModule NativeAnimatedTurboModule NativeDOMCxx NativeIdleCallbacksCxx NativeMicrotasksCxx
  NativePerformanceCxx NativeReactNativeFeatureFlagsCxx Networking PlatformConstants SettingsManager SoundManager
  SourceCode StatusBarManager ToastAndroid UIManager Vibration WebSocketModule
`;

/** The native halves of our libraries. */
const LIBRARIES = 'RNSentry RNSVGRenderableModule RNSVGSvgViewModule';

export const presentModules = new Set(`${REACT_NATIVE} ${LIBRARIES}`.trim().split(/\s+/));
