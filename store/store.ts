// The discover tab and every screen of the store.

import { registerBundle } from 'src/Common/screens';
import { BundleName } from 'src/Core/Constant';

registerBundle(BundleName.store, []);
