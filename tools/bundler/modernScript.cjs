// Browsers run classes and asynchronous functions as they are written; the usual preset takes them apart.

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
