// Metro's own transformer writes the platform's name into the code. In the browser the phone plays iOS or Android as
// it is told, so there the name must be asked for at run time. Pictures lie beside the page's folder, and are listed
// where phone/kit looks for them.

const worker = require('metro-transform-worker');

const FOR_BROWSERS = {
  publicPath: '..',
  assetRegistryPath: '@react-native/assets-registry/registry',
  babelTransformerPath: require.resolve('./modernScript.cjs'),
};

module.exports = {
  transform(config, projectRoot, filename, data, options) {
    return options.platform === 'web'
      ? worker.transform({ ...config, ...FOR_BROWSERS }, projectRoot, filename, data, {
          ...options,
          inlinePlatform: false,
        })
      : worker.transform(config, projectRoot, filename, data, options);
  },
  getCacheKey: worker.getCacheKey,
};
