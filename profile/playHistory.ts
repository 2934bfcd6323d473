/*
 * Registers one screen under the bundle name that its module exports.
 */
import { registerBundle } from 'src/Common/screens';
import { bundleName, moduleName } from 'src/Profile/PlayHistory';

registerBundle(bundleName, [moduleName]);
