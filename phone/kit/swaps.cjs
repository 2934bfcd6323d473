// Which modules the browser's bundles take from this folder instead. The bundler asks for every import.
//
// The browser kit's own parts import one another by file: a list draws its rows with the View it finds beside it. So
// whatever all of them must share is replaced as a file inside that package, not only among its exports. A file of this
// folder that asks for the original gets it.

const path = require('node:path');

const byName = {
  'react-native': 'index.ts',
  'react-native/Libraries/Utilities/codegenNativeComponent': 'codegenNativeComponent.ts',
  '@react-native/assets-registry/registry': 'assetRegistry.ts',
};

const insideBrowserKit = {
  'exports/AppState/index.js': 'AppState.ts',
  'exports/Dimensions/index.js': 'Dimensions.ts',
  'exports/Platform/index.js': 'Platform.ts',
  'exports/ScrollView/index.js': 'scrolling/ScrollView.ts',
  'exports/ScrollView/ScrollViewBase.js': 'scrolling/ScrollViewBase.tsx',
  'exports/StyleSheet/compiler/createReactDOMStyle.js': 'text/fontStack.ts',
  'exports/Text/index.js': 'text/Text.tsx',
  'exports/View/index.js': 'View.tsx',
  'modules/setPlatformMethods/index.js': 'elementMethods.ts',
  'modules/useElementLayout/index.js': 'useElementLayout.ts',
  'modules/useResponderEvents/index.js': 'scrolling/touchClaim.ts',
  'modules/useTextLayout/index.js': 'text/useTextLayout.ts',
};

const BROWSER_KIT = `${path.sep}react-native-web${path.sep}dist${path.sep}`;

function swap(_context, moduleName, resolvedFilePath, originModulePath) {
  if (Object.hasOwn(byName, moduleName)) {
    return path.join(__dirname, byName[moduleName]);
  }
  const start = resolvedFilePath?.lastIndexOf(BROWSER_KIT) ?? -1;
  if (start < 0 || originModulePath.startsWith(__dirname + path.sep)) {
    return null;
  }
  const inside = resolvedFilePath.slice(start + BROWSER_KIT.length).replaceAll(path.sep, '/');
  return Object.hasOwn(insideBrowserKit, inside) ? path.join(__dirname, insideBrowserKit[inside]) : null;
}

module.exports = { swap };
