// A bundle of the tests' own: small screens that use one thing of the ground floor each.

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
