// Picture URLs from the server contain the size marker "s_". Another one, such as "t9_", loads another size.

export type CoverKind = 'large' | 'middle' | 'small' | 'share';

const SIZE_MARKER = 's_';
const MARKERS: Record<CoverKind, string> = { large: 't9_', middle: 't8_', small: 't5_', share: 't5_' };

/**
 * Values that are not texts, such as undefined, come back unchanged, so callers need not check for
 * a missing cover.
 */
export function FormatCoverUrl<Url>(url: Url, kind: CoverKind): Url {
  if (typeof url !== 'string' || url === '') {
    return url;
  }
  const marker = Object.hasOwn(MARKERS, kind) ? MARKERS[kind] : undefined;
  if (marker === undefined) {
    console.log('Unknown Cover Url', url, kind);
    return url;
  }
  // A text pattern replaces only the first match: for "large", `s_1/s_a.jpg` becomes
  // `t9_1/s_a.jpg`.
  return url.replace(SIZE_MARKER, marker) as Url;
}

export const CoverLargeUrl = <Url>(url: Url): Url => FormatCoverUrl(url, 'large');
export const CoverMiddleUrl = <Url>(url: Url): Url => FormatCoverUrl(url, 'middle');
export const CoverSmallUrl = <Url>(url: Url): Url => FormatCoverUrl(url, 'small');
export const CoverShareUrl = <Url>(url: Url): Url => FormatCoverUrl(url, 'share');
