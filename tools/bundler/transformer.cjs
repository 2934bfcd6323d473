// Metro's transformer replaces `Platform.OS` by a constant. The phone in the browser can switch between iOS
// and Android, so there the value must be read at run time. Also sets the path and the registry of packaged
// pictures in the browser.

const worker = require('metro-transform-worker');

const FOR_BROWSERS = {
  publicPath: '..',
  assetRegistryPath: '@react-native/assets-registry/registry',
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
