// Screens that show what others are made of.

import { registerBundle } from 'src/Common/screens';
import 'src/Others/Samples';
import 'src/Others/Samples/Explore';

registerBundle('samples', ['RNSamples', 'RNSampleExplore']);
