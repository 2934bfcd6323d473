// Screens that show what others are made of.

import { registerBundle } from 'src/Common/screens';
import 'src/Others/Samples';
import 'src/Others/Samples/CardList';
import 'src/Others/Samples/Explore';
import 'src/Others/Samples/StorePage';

registerBundle('samples', ['RNSamples', 'RNSampleCardList', 'RNSampleExplore', 'RNSampleStorePage']);
