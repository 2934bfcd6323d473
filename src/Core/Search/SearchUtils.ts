// Search on the phone: splits keywords into tokens, and finds them in the listener's subscribed albums.

import { createForEachAccount } from 'src/Common/hostCall';
import type { AlbumInfo, AlbumInfoExtra } from 'src/Common/NativeModelManager/records';
import { toText } from 'src/Core/utils/toText';

interface SubscribedAlbum {
  albumInfo?: (AlbumInfo & { isCpPublisher?: boolean | number }) | null;
  albumInfoExtra?: (AlbumInfoExtra & { bookAuthor?: string }) | null;
  listenCount?: number;
}

/** Placeholder in the search results if no subscribed album matches. Compare it by identity. */
export const EmptyAlbum: SubscribedAlbum = {};

let lastKeyword = '';
let lastTokens: string[] = [];

/** Splits a keyword into numbers, Latin words and single other characters. Spaces are dropped. */
export function searchKeywordTokenizer(keyword: string): string[] {
  if (keyword !== lastKeyword) {
    lastKeyword = keyword;
    lastTokens = keyword.match(/[0-9]+|[A-Za-z]+|[^ ]/gu) ?? [];
  }
  return lastTokens;
}

const found = createForEachAccount(() => new Map<string, SubscribedAlbum[]>());

/** Results are cached by keyword. Call this after the subscribed albums have been loaded again. */
export function clearSearchSubscribeCache(): void {
  found().clear();
}

function isMatch({ albumInfo, albumInfoExtra }: SubscribedAlbum, keyword: string): boolean {
  const names = [albumInfo?.name];
  // The author of a listener's own recording is not searched.
  if (albumInfo?.isCpPublisher || albumInfo?.isFamousAuthor) {
    names.push(albumInfoExtra?.bookAuthor, albumInfo.authorName);
  }
  return names.some((name) => toText(name).toLowerCase().includes(keyword));
}

/** Copies author and listen count to the fields that the server's results use. */
function fillIn(item: SubscribedAlbum): void {
  const { bookAuthor, totalListenCnt = 0 } = item.albumInfoExtra ?? {};
  if (bookAuthor && item.albumInfo) {
    item.albumInfo.bookAuthor = bookAuthor;
  }
  if (totalListenCnt > 0) {
    item.listenCount = totalListenCnt;
  }
}

/** Returns the matching albums. The records are modified in place, so they must not be frozen. */
export async function searchSubscribesWithKeyword(
  items: SubscribedAlbum[] | null | undefined,
  keyword: string,
): Promise<SubscribedAlbum[]> {
  const cached = found().get(keyword);
  if (cached || !items?.length) {
    return cached ?? [];
  }
  const matching = items.filter((item) => isMatch(item, keyword.toLowerCase()));
  matching.forEach(fillIn);
  found().set(keyword, matching);
  return matching;
}

export async function searchSubscribesWithSegWords(
  items: SubscribedAlbum[] | null | undefined,
  tokens: readonly string[] | null | undefined,
): Promise<SubscribedAlbum[]> {
  const lists = await Promise.all((tokens ?? []).map((token) => searchSubscribesWithKeyword(items, token)));
  return [...new Set(lists.flat())];
}
