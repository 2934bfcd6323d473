import StyleSheet from 'react-native-web/dist/exports/StyleSheet/index.js';
import type { TextProps } from 'react-native-web/dist/exports/Text/types.js';

type Style = TextProps['style'];

/** The size the phone's owner asked for. It is a variable of the page, so no text needs to be drawn again for it. */
const scaled = (size: number) => `calc(${size}px * var(--font-scale, 1))`;

/** A text's style in the owner's size. Runs inside a text that name no size take over what is around them. */
export function scaledText(style: Style, isInsideText: boolean): Style {
  const { fontSize = isInsideText ? undefined : 14, lineHeight } = StyleSheet.flatten(style);
  return [
    style,
    typeof fontSize === 'number' && { fontSize: scaled(fontSize) },
    typeof lineHeight === 'number' && { lineHeight: scaled(lineHeight) },
  ];
}
