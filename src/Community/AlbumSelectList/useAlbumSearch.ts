import { useLayoutEffect } from 'react';
import { useLatestRef } from 'src/Common/useLatestRef';
import { useKeywordSearch } from 'src/Core/hooks/useKeywordSearch';
import SearchApi from 'src/Core/Search/SearchApi';
import {
  clearSearchSubscribeCache,
  searchKeywordTokenizer,
  searchSubscribesWithSegWords,
} from 'src/Core/Search/SearchUtils';
import { plainText } from 'src/Core/utils/plainText';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import { type AlbumItem, albumsIn } from './utils';

interface SearchAnswer {
  results?: unknown;
  segWords?: string[] | null;
}

interface FoundAlbums {
  rows: AlbumItem[];
  hasMore: true;
  /** The server's split of the keyword. */
  segWords: string[];
  /** The subscriptions that match. */
  localMatches: AlbumItem[];
}

const NONE: FoundAlbums = { rows: [], hasMore: true, segWords: [], localMatches: [] };
/** The search scope that has albums only. */
const ALBUMS = 2;

/** Searches the catalogue and the subscriptions. */
export function useAlbumSearch(subscriptions: AlbumItem[]) {
  const latestSubscriptions = useLatestRef(subscriptions);

  // biome-ignore lint/correctness/useExhaustiveDependencies: matches are kept per word, and belong to one list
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
      const segWords = withoutNulls(answer?.segWords).map(plainText).filter(Boolean);
      const words = segWords.length > 0 ? segWords : searchKeywordTokenizer(keyword);
      const localMatches = await searchSubscribesWithSegWords(latestSubscriptions.current, words).catch(
        (error) => {
          console.log('[AlbumSelectList] matching the subscriptions failed', error);
          return [];
        },
      );
      // The server does not say where its results end.
      return { rows, hasMore: true, segWords, localMatches };
    },
    onError: (error, step) => console.log(`[AlbumSelectList] ${step} failed`, error),
  });
  const { rows: results, segWords, localMatches } = found;
  return { ...search, results, segWords, localMatches };
}
