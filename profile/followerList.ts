/*
 * Registers an imported screen and a second one, named by a constant, in one bundle.
 */
import { registerBundle } from 'src/Common/screens';
import { BundleName, ModuleName } from 'src/Core/Constant';
import { moduleName } from 'src/Profile/FollowerList';

registerBundle(BundleName.followerList, [moduleName, ModuleName.followerListSearch]);
