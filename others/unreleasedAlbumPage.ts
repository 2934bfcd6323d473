/*
 * Registers the module imported from `UnreleasedAlbumPage` as the bundle `unreleasedAlbumPage`.
 */
import { registerBundle } from 'src/Common/screens';
import { moduleName } from 'src/Others/UnreleasedAlbumPage';

registerBundle('unreleasedAlbumPage', [moduleName]);
