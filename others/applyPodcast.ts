/*
 * Registers the module imported from `ApplyPodcast` as the bundle `applyPodcast`.
 */
import { registerBundle } from 'src/Common/screens';
import { moduleName } from 'src/Others/ApplyPodcast';

registerBundle('applyPodcast', [moduleName]);
