// The explore feed as a screen of its own. Outside the discover tab it has a row of shortcuts at the top.

import { registerScreen } from 'src/Common/screens';
import WaterfallExplore from 'src/Store/components/WaterfallExplore';

registerScreen('RNSampleExplore', WaterfallExplore);
