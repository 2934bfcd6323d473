/*
 * Registers the screen from `TrackPlayerV2` in the bundle `trackPlayer`.
 */
import { registerBundle } from 'src/Common/screens';
import { moduleName } from 'src/Player/TrackPlayerV2';

registerBundle('trackPlayer', [moduleName]);
