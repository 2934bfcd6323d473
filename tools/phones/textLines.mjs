// Estimates the size of texts. A Chinese character is as wide as the font size, any other 0.55 of it.

const LATIN_WIDTH = 0.55;
const DEFAULT_FONT_SIZE = 14;
/** Default line height, as a multiple of the font size. */
const DEFAULT_LINE_HEIGHT = 1.2;

/**
 * Returns the characters of a text node and of the texts inside it, each with its size. A view inside a text
 * counts as one character.
 */
function charactersOf(node, inherited = {}) {
  const { fontSize = inherited.fontSize ?? DEFAULT_FONT_SIZE, lineHeight = inherited.lineHeight } =
    node.props;
  const height = lineHeight || fontSize * DEFAULT_LINE_HEIGHT;
  if (node.name === 'RCTRawText') {
    return [...String(node.props.text)].map((text) => ({
      text,
      height,
      width: fontSize * (text.codePointAt(0) >= 0x2e80 ? 1 : LATIN_WIDTH),
    }));
  }
  if (node.name !== 'RCTText' && node.name !== 'RCTVirtualText') {
    return [{ text: '\uFFFC', height, width: Number(node.props.width) || fontSize }];
  }
  return node.children.flatMap((child) => charactersOf(child, { fontSize, lineHeight }));
}

/** Returns the lines `{ text, width, height }` of a text node that is at most `maxWidth` points wide. */
export function textLines(node, maxWidth) {
  const lines = [];
  let line;
  for (const { text, width, height } of charactersOf(node)) {
    // The tolerance is for widths that the layout has rounded to pixels. They must not wrap the line.
    if (!line || line.text.endsWith('\n') || (text !== '\n' && line.width + width > maxWidth + 0.5)) {
      line = { text: '', width: 0, height: 0 };
      lines.push(line);
    }
    line.text += text;
    line.width += text === '\n' ? 0 : width;
    line.height = Math.max(line.height, height);
  }
  return lines.slice(0, node.props.numberOfLines || undefined);
}

/** Returns the lines of a text field's value or placeholder. */
export function fieldLines({ props }, maxWidth) {
  const text = { name: 'RCTRawText', props: { text: props.text || props.placeholder || ' ' } };
  return textLines(
    { name: 'RCTText', props: { ...props, numberOfLines: props.multiline ? 0 : 1 }, children: [text] },
    maxWidth,
  );
}
