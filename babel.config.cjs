// For unit tests and bundles. The bundler adds the preset itself, with the settings of each platform.
module.exports = (api) => {
  const bundler = api.caller((caller) => caller?.name === 'metro');
  return {
    presets: bundler ? [] : ['module:@react-native/babel-preset'],
    plugins: [require.resolve('./tools/bundler/exportNamespace.cjs')],
  };
};
