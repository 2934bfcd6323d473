// Truncates a long text to leave space for the read-more button. Widths are estimated, so that the text needs
// to be laid out only once: a Chinese character is as wide as the font size, a letter half as wide.

/** Difference in points between the size of an emoticon and the font size. */
const EMOTICON_EXTRA = 4;

export const emoticonSize = (fontSize: number) => fontSize + EMOTICON_EXTRA;

/** Estimated width of a text in half characters: 1 for a Latin letter, 2 for a Chinese character. */
export function halfWidths(text: string): number {
  let width = 0;
  for (let at = 0; at < text.length; at += 1) {
    const code = text.charCodeAt(at);
    width += (code >= 0x01 && code <= 0x7e) || (code >= 0xff60 && code <= 0xff9f) ? 1 : 2;
  }
  return width;
}

const widthOf = (text: string, fontSize: number) => (halfWidths(text) * fontSize) / 2;

/** Measured width of a line divided by its estimated width, at most 1. */
export function narrowness(line: string, width: number | undefined, fontSize: number): number {
  const ratio = (width || 0) / widthOf(line.trimEnd(), fontSize);
  return ratio > 0 && ratio < 1 ? ratio : 1;
}

/**
 * Joins the units that fit on the lines, without as many at the end as `followedBy` needs space for. A unit
 * is a UTF-16 code unit or a whole emoticon code.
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
