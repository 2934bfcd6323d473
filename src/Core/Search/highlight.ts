// Finds the parts of a text that match a search.

interface Range {
  start: number;
  end: number;
}

/**
 * Converts to lower case without changing any index. Capitals that would become several characters are kept.
 */
export function lowerCase(text: string): string {
  const lower = text.toLowerCase();
  return lower.length === text.length
    ? lower
    : Array.from(text, (character) => {
        const small = character.toLowerCase();
        return small.length === character.length ? small : character;
      }).join('');
}

function occurrences(text: string, token: string): Range[] {
  const found: Range[] = [];
  for (let start = text.indexOf(token); start >= 0; start = text.indexOf(token, start + 1)) {
    found.push({ start, end: start + token.length });
  }
  return found;
}

/** Joins ranges that overlap or touch. */
function merge(ranges: Range[]): Range[] {
  const merged: Range[] = [];
  for (const range of ranges.sort((one, other) => one.start - other.start)) {
    const last = merged.at(-1);
    if (last && range.start <= last.end) {
      last.end = Math.max(last.end, range.end);
    } else {
      merged.push({ ...range });
    }
  }
  return merged;
}

/** Returns the first occurrence of the whole keyword, or else all occurrences of all tokens. */
export function matches(text: string, tokens: readonly string[], keyword: string): Range[] {
  const searched = lowerCase(text);
  const whole = lowerCase(keyword);
  const start = whole ? searched.indexOf(whole) : -1;
  if (start >= 0) {
    return [{ start, end: start + whole.length }];
  }
  return merge(tokens.filter(Boolean).flatMap((token) => occurrences(searched, lowerCase(token))));
}
