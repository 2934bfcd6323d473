// A rough measure of texts: a Chinese character is as wide as the font size, any other 0.55 of it.

const LATIN_WIDTH = 0.55;
const DEFAULT_FONT_SIZE = 14;
/** The line height of a text that names none, as a share of the font size. */
const DEFAULT_LINE_HEIGHT = 1.2;

/** The characters of a text node and the texts inside it, each with its size. A view inside a text is one character. */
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

/** The lines `{ text, width, height }` of a text node that may be `room` points wide. */
export function textLines(node, room) {
  const lines = [];
  let line;
  for (const { text, width, height } of charactersOf(node)) {
    // Layout rounds a text's width to pixels, which must not break a line that fitted.
    if (!line || line.text.endsWith('\n') || (text !== '\n' && line.width + width > room + 0.5)) {
      line = { text: '', width: 0, height: 0 };
      lines.push(line);
    }
    line.text += text;
    line.width += text === '\n' ? 0 : width;
    line.height = Math.max(line.height, height);
  }
  return lines.slice(0, node.props.numberOfLines || undefined);
}

/** The lines of what a text field shows. */
export function fieldLines({ props }, room) {
  const text = { name: 'RCTRawText', props: { text: props.text || props.placeholder || ' ' } };
  return textLines(
    { name: 'RCTText', props: { ...props, numberOfLines: props.multiline ? 0 : 1 }, children: [text] },
    room,
  );
}
