/*
 * Turns album records into the texts of the page header: the introduction, the lines of facts and
 * the credits for writers and narrators. The functions keep no state, and a value that is missing
 * leaves out its line or part instead of showing a placeholder.
 */
import type { AlbumInfo, AlbumInfoExtra } from 'src/Common/NativeModelManager/records';
import BusinessUtils from 'src/Core/BusinessUtils';
import { toText } from 'src/Core/utils/toText';
import { withoutNulls } from 'src/Core/utils/withoutNulls';

type Extra = AlbumInfoExtra | null | undefined;

/** Removes blank lines. */
export const cleanIntro = (intro: string): string =>
  toText(intro)
    .trim()
    .replace(/\r?\n\s*\n/g, '\n');

/** The lines below the expanded introduction. */
export function albumFacts(albumInfo: AlbumInfo, extra: Extra): string {
  const status = BusinessUtils.albumUpdateString(albumInfo);
  // A `trackCount` of 0 or an empty status yields a falsy item, which the filter removes together
  // with its line.
  return [
    albumInfo.trackCount && `专辑集数  共 ${albumInfo.trackCount} 集`,
    extra?.totalDuration && `专辑时长  ${BusinessUtils.msToHourMinuteStringBase(extra.totalDuration)}`,
    status && `更新状态  ${status}`,
  ]
    .filter(Boolean)
    .join('\n');
}

interface PersonLink {
  text: string;
  scheme?: string;
}

/** A single person's link text includes the role. Several people share one `prefix` with the role. */
export interface AuthorPart {
  prefix?: string;
  links: PersonLink[];
}

function writersOf({ bookAuthor, bookAuthorSeg }: AlbumInfo, extra: Extra): AuthorPart | undefined {
  // `??` lets an empty list in `extra` win over the album's own list. The result is then empty,
  // and the plain `bookAuthor` below is used.
  const people = withoutNulls(extra?.bookAuthorSeg ?? bookAuthorSeg);
  if (people.length > 0) {
    return { prefix: '原著: ', links: people.map(({ name, scheme }) => ({ text: name ?? '', scheme })) };
  }
  return bookAuthor
    ? { links: [{ text: `原著: ${bookAuthor}`, scheme: extra?.bookAuthorScheme }] }
    : undefined;
}

export function authorParts(
  albumInfo: AlbumInfo,
  extra: Extra,
): { writers?: AuthorPart; narrators?: AuthorPart } {
  const { authorName, isFamousAuthor, sourceAuthors } = albumInfo;
  const writers = writersOf(albumInfo, extra);
  // Famous source authors take precedence over `authorName`, and the others in the list are left
  // out.
  const famous = withoutNulls(sourceAuthors).filter((person) => person.isFamousAuthor);
  if (famous.length > 0) {
    const links = famous.map(({ name, authorScheme }) => ({ text: name ?? '', scheme: authorScheme }));
    return { writers, narrators: { prefix: '主播: ', links } };
  }
  // Without an `authorName`, the bare label is still returned if there are writers.
  if (isFamousAuthor && (authorName || writers)) {
    return {
      writers,
      narrators: { links: [{ text: `主播: ${authorName ?? ''}`, scheme: extra?.authorScheme }] },
    };
  }
  return { writers };
}
