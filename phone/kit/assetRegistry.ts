// Packaged pictures are listed once, for the kit and for the libraries that ask for them under another name.
export { getAssetByID, registerAsset } from 'react-native-web/asset-registry';
