/*
 * Registers the module imported from `ShareAlbumAsImage` as the bundle `shareAlbumAsImage`.
 */
import { registerBundle } from 'src/Common/screens';
import { moduleName } from 'src/Others/ShareAlbumAsImage';

registerBundle('shareAlbumAsImage', [moduleName]);
