// React Native drops unknown props of its own views. This registers the props that the host reads.

// This import is the only way to add a prop to all views. If React Native moves the file, `npm test` fails.
// @ts-expect-error: the file has no types.
// biome-ignore lint/suspicious/noReactNativeDeepImports: see above.
import everyView from 'react-native/Libraries/NativeComponent/PlatformBaseViewConfig';

Object.assign(everyView.validAttributes, { externalData: true, ignoreMarkedTextChange: true });
