// Finds the packaged pictures that modules use, and the paths at which the platform expects them.

import { createRequire } from 'node:module';
import path from 'node:path';
import { root } from '../root.mjs';

const require = createRequire(import.meta.url);
const { default: getAssets } = require('metro/private/DeltaBundler/Serializers/getAssets');
const ofPhoneKit = createRequire(require.resolve('react-native/package.json'));
const android = ofPhoneKit('@react-native/assets-registry/path-support');

/** Path at which each platform's UI kit looks for a picture. */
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

/** Returns `{ from, to }` for each file; `to` is relative to the platform's folder. */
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
