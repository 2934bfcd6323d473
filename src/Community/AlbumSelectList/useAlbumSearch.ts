import { useLayoutEffect } from 'react';
import { useLatestRef } from 'src/Common/useLatestRef';
import { useKeywordSearch } from 'src/Core/hooks/useKeywordSearch';
import SearchApi from 'src/Core/Search/SearchApi';
import {
  clearSearchSubscribeCache,
  searchKeywordTokenizer,
  searchSubscribesWithSegWords,
} from 'src/Core/Search/SearchUtils';
import { toText } from 'src/Core/utils/toText';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import { type AlbumItem, albumsIn } from './utils';

interface SearchAnswer {
  results?: unknown;
  segWords?: string[] | null;
}

interface FoundAlbums {
  rows: AlbumItem[];
  hasMore: true;
  /** The words into which the server has split the keyword. */
  segWords: string[];
  /** The viewer's subscriptions that match the keyword. */
  localMatches: AlbumItem[];
}

const NONE: FoundAlbums = { rows: [], hasMore: true, segWords: [], localMatches: [] };
/** Search scope for albums only. */
const ALBUMS = 2;

/** Searches the catalogue and the viewer's subscriptions. */
export function useAlbumSearch(subscriptions: AlbumItem[]) {
  const latestSubscriptions = useLatestRef(subscriptions);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the cache is valid for these subscriptions only
  useLayoutEffect(clearSearchSubscribeCache, [subscriptions]);

  const { found = NONE, ...search } = useKeywordSearch<FoundAlbums>({
    async fetch(keyword, shown) {
      const answer = await SearchApi.sync<SearchAnswer | null>({
        keyword,
        scope: ALBUMS,
        count: 30,
        maxIdx: shown?.rows.at(-1)?.searchIdx ?? 0,
      });
      const rows = albumsIn(answer?.results);
      if (shown) {
        return { ...shown, rows };
      }
      const segWords = withoutNulls(answer?.segWords).map(toText).filter(Boolean);
      const words = segWords.length > 0 ? segWords : searchKeywordTokenizer(keyword);
      const localMatches = await searchSubscribesWithSegWords(latestSubscriptions.current, words).catch(
        (error) => {
          console.log('[AlbumSelectList] matching the subscriptions failed', error);
          return [];
        },
      );
      // The server does not tell whether there are more results.
      return { rows, hasMore: true, segWords, localMatches };
    },
    onError: (error, step) => console.log(`[AlbumSelectList] ${step} failed`, error),
  });
  const { rows: results, segWords, localMatches } = found;
  return { ...search, results, segWords, localMatches };
}
