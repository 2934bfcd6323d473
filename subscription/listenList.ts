/*
 * Entry point that registers the listen list under its bundle's name.
 */
import { registerBundle } from 'src/Common/screens';
import { bundleName, moduleName } from 'src/Subscription/ListenList';

registerBundle(bundleName, [moduleName]);
