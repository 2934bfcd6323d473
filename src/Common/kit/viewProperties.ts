// React Native drops unknown props of its own views. This registers the props that the host reads.

// @ts-expect-error: it has no types.
// biome-ignore lint/suspicious/noReactNativeDeepImports: no other place names a property for all views. Should it move, opening the phones' screens in `npm test` tells.
import everyView from 'react-native/Libraries/NativeComponent/PlatformBaseViewConfig';

Object.assign(everyView.validAttributes, { externalData: true, ignoreMarkedTextChange: true });
