/*
 * Registers a single screen as the content of the bundle `albumRatingList`.
 */
import { registerBundle } from 'src/Common/screens';
import { moduleName } from 'src/Player/AlbumRatingList';

registerBundle('albumRatingList', [moduleName]);
