/*
 * Registers one screen, with both names taken from the screen's module.
 */
import { registerBundle } from 'src/Common/screens';
import { bundleName, moduleName } from 'src/Search';

registerBundle(bundleName, [moduleName]);
