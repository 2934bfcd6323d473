// The texts of an album in the results.

import type { TrackInfo } from 'src/Common/NativeModelManager/records';
import { toText } from 'src/Core/utils/toText';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import type { SearchAlbumInfo } from './records';

/** Whether the album contains a single programme. */
export const isProgramme = ({ resourceType }: SearchAlbumInfo) => resourceType === 1;

export const albumNameOf = (album: SearchAlbumInfo) => `${isProgramme(album) ? '#' : ''}${album.name ?? ''}`;

export function titleOf(album: SearchAlbumInfo, track?: TrackInfo | null): string {
  if (track) {
    return track.title ?? '';
  }
  return (album.authorCompilationAlbumId && album.firstTrackTitle) || albumNameOf(album);
}

const joinNames = (people: { name?: string }[]) => people.map(({ name }) => toText(name).trim()).join(' ');

export function authorsOf(album: SearchAlbumInfo): { bookAuthor: string; anchor: string } {
  const [writers, readers] = [withoutNulls(album.bookAuthorSeg), withoutNulls(album.sourceAuthors)];
  const ownAnchor = album.isFamousAuthor ? album.authorName : '';
  return {
    bookAuthor: writers.length > 0 ? joinNames(writers) : (album.bookAuthor ?? ''),
    anchor: readers.length > 0 ? joinNames(readers.filter((one) => one.isFamousAuthor)) : (ownAnchor ?? ''),
  };
}

export function rightsHolderOf(album: SearchAlbumInfo, showCpPublisher?: number): string {
  const isShown =
    Number(album.isFamousAuthor) !== 1 && Number(album.isCpPublisher) === 1 && (showCpPublisher ?? 1) === 1;
  return isShown ? (album.authorName ?? '') : '';
}
