/*
 * Registers the module imported from `TrackSelectList` as the bundle `trackSelectList`.
 */
import { registerBundle } from 'src/Common/screens';
import { moduleName } from 'src/Community/TrackSelectList';

registerBundle('trackSelectList', [moduleName]);
