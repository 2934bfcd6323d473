// The explore feed on its own, with the row of entries that it has outside the discover tab.

import { registerScreen } from 'src/Common/screens';
import WaterfallExplore from 'src/Store/components/WaterfallExplore';

registerScreen('RNSampleExplore', WaterfallExplore);
