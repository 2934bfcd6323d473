/*
 * Registers the module imported from `ReviewDetail` as the bundle `reviewDetail`.
 */
import { registerBundle } from 'src/Common/screens';
import { moduleName } from 'src/Community/ReviewDetail';

registerBundle('reviewDetail', [moduleName]);
