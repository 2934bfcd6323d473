// Where a long text is cut to make room for the read-more word. Widths are estimates, so that one layout of the text is
// enough: a letter is half as wide as a Chinese character, and that is as wide as the font is high.

/** Points by which an emoticon is larger than the font size. */
const EMOTICON_EXTRA = 4;

export const emoticonSize = (fontSize: number) => fontSize + EMOTICON_EXTRA;

/** The text's width in half characters: 1 for a Latin letter, 2 for a Chinese character. */
export function halfWidths(text: string): number {
  let width = 0;
  for (let at = 0; at < text.length; at += 1) {
    const code = text.charCodeAt(at);
    width += (code >= 0x01 && code <= 0x7e) || (code >= 0xff60 && code <= 0xff9f) ? 1 : 2;
  }
  return width;
}

const widthOf = (text: string, fontSize: number) => (halfWidths(text) * fontSize) / 2;

/** A line's measured width divided by its estimated width, at most 1. */
export function narrowness(line: string, width: number | undefined, fontSize: number): number {
  const ratio = (width || 0) / widthOf(line.trimEnd(), fontSize);
  return ratio > 0 && ratio < 1 ? ratio : 1;
}

/**
 * Joins the units that fit on the lines, less as many at the end as `followedBy` needs room for. A unit is a code unit
 * or a whole emoticon code.
 */
export function cutToFit(
  fitting: readonly string[],
  followedBy: string,
  fontSize: number,
  narrow = 1,
): string {
  const needed = widthOf(followedBy, fontSize);
  let end = fitting.length;
  let freed = 0;
  do {
    end -= 1;
    const unit = fitting[end] ?? '';
    freed += unit.length > 1 ? emoticonSize(fontSize) : widthOf(unit, fontSize) * narrow;
  } while (end > 0 && freed < needed);
  return fitting
    .slice(0, Math.max(0, end))
    .join('')
    .replace(/\r\n$/, '')
    .replace(/\n$/, '')
    .replace(/[\uD800-\uDBFF]$/, '');
}
