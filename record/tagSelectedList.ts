/*
 * Registers one screen as the content of the bundle `tagSelectedList`.
 */
import { registerBundle } from 'src/Common/screens';
import { moduleName } from 'src/Record/TagSelectedList';

registerBundle('tagSelectedList', [moduleName]);
