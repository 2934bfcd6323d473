// For unit tests and the bundles of all platforms. React Native's transformer looks for a file of this name.
// If there is none, it chooses the preset's options itself, once in each process and not for each platform.

/**
 * Keeps classes and async functions as they are written. Phones need their async functions converted: with
 * parameters like `({ id })` or `(...args)`, those that Hermes compiles do not wait at their first `await`.
 */
const FOR_BROWSERS = {
  unstable_transformProfile: 'hermes-stable',
  customTransformOptions: { unstable_preserveAsync: true },
};

module.exports = (api) => {
  const isBrowser = api.caller((caller) => caller?.platform === 'web');
  return {
    presets: [['module:@react-native/babel-preset', isBrowser ? FOR_BROWSERS : {}]],
    plugins: [require.resolve('./tools/bundler/exportNamespace.cjs')],
  };
};
