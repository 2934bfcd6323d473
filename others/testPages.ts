/*
 * Registers two modules, the menu and the modal tester, as one bundle, `testPages`.
 */
import { registerBundle } from 'src/Common/screens';
import { moduleName as menu } from 'src/Others/TestPages';
import { moduleName as modalTester } from 'src/Others/TestPages/components/ModalComponent';

registerBundle('testPages', [menu, modalTester]);
