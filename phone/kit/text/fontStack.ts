// Adds the system font to every font family. As on a phone, it draws texts without a font, and characters
// that a font lacks.

import originalStyle from 'react-native-web/dist/exports/StyleSheet/compiler/createReactDOMStyle.js';

const PHONE_FACE = '"PingFang SC",sans-serif';

export default function createReactDOMStyle(style: Record<string, unknown>, isInline?: boolean) {
  const made: Record<string, unknown> = originalStyle(style, isInline);
  if (typeof made.fontFamily === 'string' && made.fontFamily !== 'inherit') {
    made.fontFamily = `${made.fontFamily},${PHONE_FACE}`;
  }
  if (typeof style.font === 'string' && style.font.endsWith(' System')) {
    made.font = style.font.replace('System', PHONE_FACE);
  }
  return made;
}
