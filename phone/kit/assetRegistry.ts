// One registry of packaged pictures, for the kit and for libraries that import it under another name.
export { getAssetByID, registerAsset } from 'react-native-web/asset-registry';
