import StyleSheet from 'react-native-web/dist/exports/StyleSheet/index.js';
import type { TextProps } from 'react-native-web/dist/exports/Text/types.js';

type Style = TextProps['style'];

/** Multiplies a size by the user's font scale, a CSS variable, so a change needs no render. */
const scaled = (size: number) => `calc(${size}px * var(--font-scale, 1))`;

/**
 * Applies the user's font scale to a text style. Nested texts without a size inherit the size around them.
 */
export function scaledText(style: Style, isInsideText: boolean): Style {
  const { fontSize = isInsideText ? undefined : 14, lineHeight } = StyleSheet.flatten(style);
  return [
    style,
    typeof fontSize === 'number' && { fontSize: scaled(fontSize) },
    typeof lineHeight === 'number' && { lineHeight: scaled(lineHeight) },
  ];
}
