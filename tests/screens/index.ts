// Bundle with small screens for tests. Each uses one part of the base bundle.

import { registerBundle } from 'src/Common/screens';
import './AlbumNames';
import './BareTree';
import './BaseBundle';
import './BottomSheet';
import './RankedAlbums';
import './SectionHeights';
import './StoreRows';

registerBundle('testScreens', [
  'TestAlbumNames',
  'TestBareTree',
  'TestBaseBundle',
  'TestBottomSheet',
  'TestRankedAlbums',
  'TestSectionHeights',
  'TestStoreRows',
]);
