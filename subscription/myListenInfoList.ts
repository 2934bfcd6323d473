/*
 * Entry point that registers the listening data page under its bundle's name.
 */
import { registerBundle } from 'src/Common/screens';
import { bundleName, moduleName } from 'src/Subscription/MyListenInfo';

registerBundle(bundleName, [moduleName]);
