// Screens with which journeys test the UI kit of the browser's bundles.

import { registerBundle } from 'src/Common/screens';
import './Lists';
import './Pages';
import './Sections';
import './SeenRows';
import './Sheets';
import './Steps';
import './TabPages';
import './Texts';

registerBundle('testKit', [
  'TestInvertedList',
  'TestList',
  'TestPager',
  'TestSections',
  'TestSeenRows',
  'TestSheet',
  'TestSteps',
  'TestTabPager',
  'TestText',
]);
