// Screens on which journeys try the UI kit of the browser's bundles.

import { registerBundle } from 'src/Common/screens';
import './Lists';
import './Pages';
import './SeenRows';
import './Sheets';
import './TabPages';
import './Texts';

registerBundle('testKit', ['TestList', 'TestPager', 'TestSeenRows', 'TestSheet', 'TestTabPager', 'TestText']);
