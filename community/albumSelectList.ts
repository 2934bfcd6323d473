/*
 * Registers the module imported from `AlbumSelectList` as the bundle `albumSelectList`.
 */
import { registerBundle } from 'src/Common/screens';
import { moduleName } from 'src/Community/AlbumSelectList';

registerBundle('albumSelectList', [moduleName]);
