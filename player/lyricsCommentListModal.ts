/*
 * Registers one screen as the whole list of the bundle `lyricsCommentListModal`.
 */
import { registerBundle } from 'src/Common/screens';
import { moduleName } from 'src/Player/LyricsCommentListModal';

registerBundle('lyricsCommentListModal', [moduleName]);
