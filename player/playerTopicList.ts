/*
 * Registers one screen under the bundle name `playerTopicList`.
 */
import { registerBundle } from 'src/Common/screens';
import { moduleName } from 'src/Player/PlayerTopicList';

registerBundle('playerTopicList', [moduleName]);
