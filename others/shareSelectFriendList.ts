/*
 * Registers the module imported from `ShareSelectFriendList` as the bundle
 * `shareSelectFriendList`.
 */
import { registerBundle } from 'src/Common/screens';
import { moduleName } from 'src/Others/ShareSelectFriendList';

registerBundle('shareSelectFriendList', [moduleName]);
