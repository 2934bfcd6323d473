/*
 * Registers two invite lists in one bundle, whose name comes from the speakers' module.
 */
import { registerBundle } from 'src/Common/screens';
import { bundleName, moduleName as speakers } from 'src/Record/UserSelectedList/RecordSpeakerInviteList';
import { moduleName as listeners } from 'src/Record/UserSelectedList/RecordWatchingInviteList';

registerBundle(bundleName, [speakers, listeners]);
