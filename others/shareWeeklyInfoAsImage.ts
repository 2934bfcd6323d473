/*
 * Registers the module imported from `ShareWeeklyInfoAsImage` as the bundle
 * `shareWeeklyInfoAsImage`.
 */
import { registerBundle } from 'src/Common/screens';
import { moduleName } from 'src/Others/ShareWeeklyInfoAsImage';

registerBundle('shareWeeklyInfoAsImage', [moduleName]);
