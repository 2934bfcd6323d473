// Babel transformer for browsers. Keeps classes and async functions, which the usual preset converts.

const transformer = require('@react-native/metro-babel-transformer');

module.exports = {
  transform: (given) =>
    transformer.transform({
      ...given,
      options: {
        ...given.options,
        unstable_transformProfile: 'hermes-stable',
        customTransformOptions: { ...given.options.customTransformOptions, unstable_preserveAsync: true },
      },
    }),
  getCacheKey: transformer.getCacheKey,
};
