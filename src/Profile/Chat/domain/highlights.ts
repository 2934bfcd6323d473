interface Segment {
  text: string;
  isHighlight: boolean;
}

const HIGHLIGHT = /(<highlight>.*?<\/highlight>)/;
const [OPENING, CLOSING] = ['<highlight>', '</highlight>'];

/**
 * Splits a message into plain and highlighted segments. Markup that is empty or contains a line break stays
 * as text.
 */
export function splitHighlights(text: string): Segment[] {
  return text
    .split(HIGHLIGHT)
    .map((part, index) => {
      const span = index % 2 === 1 ? part.slice(OPENING.length, -CLOSING.length) : '';
      return { text: span || part, isHighlight: span !== '' };
    })
    .filter((segment) => segment.text !== '');
}
