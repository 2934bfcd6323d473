// The store list with its own search bar and each of its feeds. For the phone in the browser only.

import { registerBundle } from 'src/Common/screens';
import { moduleName } from 'src/Others/Samples/StoreHome';

registerBundle('sampleStoreHome', [moduleName]);
