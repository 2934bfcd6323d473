/*
 * Registers one screen under the bundle name `lyricsAfterTimeLimit`.
 */
import { registerBundle } from 'src/Common/screens';
import { moduleName } from 'src/Player/LyricsAfterTimeLimit';

registerBundle('lyricsAfterTimeLimit', [moduleName]);
