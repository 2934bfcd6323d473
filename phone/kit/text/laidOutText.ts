// Reads where the characters of a text element are on the page, and which of them share a line. As on a
// phone, a picture or view inside the text counts as one character.

export interface Line {
  text: string;
  x: number;
  y: number;
  width: number;
  height: number;
}

interface Piece {
  start: number;
  text: string;
  node: Node;
}

const PICTURE = '\uFFFC';

function piecesOf(element: Element): Piece[] {
  const pieces: Piece[] = [];
  let start = 0;
  const add = (node: Node, text: string) => {
    pieces.push({ start, text, node });
    start += text.length;
  };
  const walk = (node: Node) => {
    for (const child of node.childNodes) {
      if (child.nodeType === Node.TEXT_NODE) {
        add(child, child.nodeValue ?? '');
      } else if (child instanceof HTMLSpanElement || child instanceof HTMLAnchorElement) {
        walk(child);
      } else {
        add(child, PICTURE);
      }
    }
  };
  walk(element);
  return pieces;
}

interface LaidOutText {
  text: string;
  /** Returns the position and size of the character at `index`. */
  box(index: number): DOMRect;
}

export function readLaidOutText(element: Element): LaidOutText {
  const pieces = piecesOf(element);
  const range = document.createRange();
  return {
    text: pieces.map((piece) => piece.text).join(''),
    box(index) {
      const piece = pieces.findLast((one) => one.start <= index && one.text !== '');
      if (!piece) {
        return new DOMRect();
      }
      if (piece.node instanceof Element) {
        return piece.node.getBoundingClientRect();
      }
      range.setStart(piece.node, index - piece.start);
      range.setEnd(piece.node, index - piece.start + 1);
      return range.getBoundingClientRect();
    },
  };
}

/**
 * Binary search: returns the first index between `start` and `end` for which `isPast` is true, or else `end`.
 * `isPast` must stay true from there on.
 */
export function firstIndexWhere(start: number, end: number, isPast: (index: number) => boolean): number {
  let low = start;
  let high = end;
  while (low < high) {
    const middle = (low + high) >> 1;
    if (isPast(middle)) {
      high = middle;
    } else {
      low = middle + 1;
    }
  }
  return low;
}

/** Moves an index out of the middle of a surrogate pair. */
export function betweenCharacters(text: string, index: number): number {
  return /^[\uDC00-\uDFFF]/.test(text.slice(index)) ? index - 1 : index;
}

const middleOf = (box: DOMRect) => box.top + box.height / 2;

/** Returns the lines as drawn, at most `limit` of them. */
export function readLines(element: Element, limit = Number.POSITIVE_INFINITY): Line[] {
  const { text, box } = readLaidOutText(element);
  const around = element.getBoundingClientRect();
  const style = getComputedStyle(element);
  const left = around.left + Number.parseFloat(style.paddingLeft);
  const top = around.top + Number.parseFloat(style.paddingTop);
  const end =
    style.whiteSpace === 'nowrap'
      ? firstIndexWhere(0, text.length, (at) => box(at).left >= around.right)
      : text.length;
  const lines: Line[] = [];
  for (let start = 0; start < end && lines.length < limit; ) {
    const first = box(start);
    const next = betweenCharacters(
      text,
      firstIndexWhere(start + 1, end, (at) => middleOf(box(at)) > first.bottom),
    );
    const last = box(next - 1);
    lines.push({
      text: text.slice(start, next),
      x: first.left - left,
      y: first.top - top,
      width: last.right - first.left,
      height: first.height,
    });
    start = next;
  }
  return lines;
}
