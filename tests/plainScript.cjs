// Babel transformer that removes the types from a journey and changes nothing else.

const { createRequire } = require('node:module');
const { createTransformer } = require('babel-jest').default;

const ofPreset = createRequire(require.resolve('@react-native/babel-preset'));

module.exports = createTransformer({
  configFile: false,
  babelrc: false,
  plugins: ['@babel/plugin-transform-typescript', '@babel/plugin-transform-modules-commonjs'].map(
    ofPreset.resolve,
  ),
});
