/*
 * Registers one screen; its own module supplies the bundle name too.
 */
import { registerBundle } from 'src/Common/screens';
import { bundleName, moduleName } from 'src/Profile/Mine';

registerBundle(bundleName, [moduleName]);
