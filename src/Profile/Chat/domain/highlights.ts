interface Segment {
  text: string;
  isHighlight: boolean;
}

const HIGHLIGHT = /(<highlight>.*?<\/highlight>)/;
const [OPENING, CLOSING] = ['<highlight>', '</highlight>'];

/** Cuts a message at its highlight markup. Markup that is empty or spans a line break stays as it was typed. */
export function splitHighlights(text: string): Segment[] {
  return text
    .split(HIGHLIGHT)
    .map((part, index) => {
      const span = index % 2 === 1 ? part.slice(OPENING.length, -CLOSING.length) : '';
      return { text: span || part, isHighlight: span !== '' };
    })
    .filter((segment) => segment.text !== '');
}
