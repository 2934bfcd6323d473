// The modules that browser bundles take from this folder instead of react-native-web. The bundler checks
// every import against this list.
//
// Modules inside react-native-web import each other by file path: a list renders its rows with the `View`
// beside it. So a module that all of them must share is replaced inside that package, not only among its
// exports. Files in this folder that import the original still get it.

const path = require('node:path');

const byName = {
  'react-native': 'index.ts',
  'react-native/Libraries/Utilities/codegenNativeComponent': 'codegenNativeComponent.ts',
  'react-native-linear-gradient': 'libraries/LinearGradient.tsx',
  '@react-native-masked-view/masked-view': 'libraries/MaskedView.tsx',
  '@react-native/assets-registry/registry': 'assetRegistry.ts',
};

const insideBrowserKit = {
  'exports/AppState/index.js': 'AppState.ts',
  'exports/Dimensions/index.js': 'Dimensions.ts',
  'exports/Platform/index.js': 'Platform.ts',
  'exports/ScrollView/index.js': 'scrolling/ScrollView.tsx',
  'exports/ScrollView/ScrollViewBase.js': 'scrolling/ScrollViewBase.tsx',
  'exports/StyleSheet/compiler/createReactDOMStyle.js': 'text/fontStack.ts',
  'exports/Text/index.js': 'text/Text.tsx',
  'exports/TextInput/index.js': 'text/TextInput.tsx',
  'exports/TouchableWithoutFeedback/index.js': 'TouchableWithoutFeedback.tsx',
  'exports/View/index.js': 'View.tsx',
  'modules/requestIdleCallback/index.js': 'requestIdleCallback.ts',
  'modules/setPlatformMethods/index.js': 'elementMethods.ts',
  'modules/useElementLayout/index.js': 'useElementLayout.ts',
  'modules/useResponderEvents/index.js': 'scrolling/touchClaim.ts',
  'modules/useTextLayout/index.js': 'text/useTextLayout.ts',
  'vendor/react-native/VirtualizedList/index.js': 'scrolling/VirtualizedList.ts',
  'vendor/react-native/VirtualizedSectionList/index.js': 'scrolling/VirtualizedSectionList.ts',
};

const BROWSER_KIT = `${path.sep}react-native-web${path.sep}dist${path.sep}`;
const PAGER = /react-native-pager-view.+PagerViewNativeComponent\.ts$/;

const own = (file) => path.join(__dirname, file);

function swap(_context, moduleName, resolvedFilePath, originModulePath) {
  if (Object.hasOwn(byName, moduleName)) {
    return own(byName[moduleName]);
  }
  if (!resolvedFilePath || originModulePath.startsWith(__dirname + path.sep)) {
    return null;
  }
  if (PAGER.test(resolvedFilePath)) {
    return own('libraries/PagerView.tsx');
  }
  const start = resolvedFilePath.lastIndexOf(BROWSER_KIT);
  const inside = resolvedFilePath.slice(start + BROWSER_KIT.length).replaceAll(path.sep, '/');
  return start >= 0 && Object.hasOwn(insideBrowserKit, inside) ? own(insideBrowserKit[inside]) : null;
}

module.exports = { swap, insideBrowserKit };
