// Metro's own transformer writes the platform's name into the code. In the browser the phone plays iOS or Android as
// it is told, so there the name must be asked for at run time. Pictures lie beside the page's folder, and are listed
// where phone/kit looks for them.

const worker = require('metro-transform-worker');

function forPlatform(config, options) {
  return options.platform === 'web'
    ? [
        { ...config, publicPath: '..', assetRegistryPath: '@react-native/assets-registry/registry' },
        { ...options, inlinePlatform: false },
      ]
    : [config, options];
}

module.exports = {
  transform(config, projectRoot, filename, data, options) {
    const [ownConfig, ownOptions] = forPlatform(config, options);
    return worker.transform(ownConfig, projectRoot, filename, data, ownOptions);
  },
  getCacheKey: worker.getCacheKey,
};
