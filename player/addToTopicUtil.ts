/*
 * Registers one screen, by its exported name, in the bundle `addToTopicUtil`.
 */
import { registerBundle } from 'src/Common/screens';
import { moduleName } from 'src/Player/AddToTopicUtil';

registerBundle('addToTopicUtil', [moduleName]);
