// Which packaged pictures a set of modules shows, and where each belongs beside the bundles.

import { createRequire } from 'node:module';
import path from 'node:path';
import { root } from '../root.mjs';

const require = createRequire(import.meta.url);
const { default: getAssets } = require('metro/private/DeltaBundler/Serializers/getAssets');
const ofPhoneKit = createRequire(require.resolve('react-native/package.json'));
const android = ofPhoneKit('@react-native/assets-registry/path-support');

/** Where the kit of each platform looks for a picture. */
const PLACES = {
  web: ({ file }) => path.relative(root, file),
  ios: ({ picture, scale }) => {
    const name = `${picture.name}${scale === 1 ? '' : `@${scale}x`}.${picture.type}`;
    return path.join(picture.httpServerLocation.slice(1).replaceAll('../', '_'), name);
  },
  android: ({ picture, scale }) =>
    path.join(
      android.getAndroidResourceFolderName(picture, scale),
      `${android.getAndroidResourceIdentifier(picture)}.${picture.type}`,
    ),
};

/** `{ from, to }` for each file, `to` below the platform's folder. `modules` go by their path. */
export async function picturesOf(modules, platform) {
  const pictures = await getAssets(modules, {
    processModuleFilter: () => true,
    assetPlugins: [],
    platform,
    projectRoot: root,
    publicPath: '/assets',
  });
  return pictures.flatMap((picture) =>
    picture.files.map((file, index) => ({
      from: file,
      to: PLACES[platform]({ picture, scale: picture.scales[index], file }),
    })),
  );
}
