/*
 * Registers the screen from `AlbumDetailV2` in the bundle `playerAlbumDetail`.
 */
import { registerBundle } from 'src/Common/screens';
import { moduleName } from 'src/Player/AlbumDetailV2';

registerBundle('playerAlbumDetail', [moduleName]);
