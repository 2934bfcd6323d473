import { useLayoutEffect, useState } from 'react';
import { useLatestRef } from 'src/Common/useLatestRef';
import { useDebounced } from 'src/Core/hooks/useDebounced';
import SearchApi from 'src/Core/Search/SearchApi';
import {
  clearSearchSubscribeCache,
  searchKeywordTokenizer,
  searchSubscribesWithSegWords,
} from 'src/Core/Search/SearchUtils';
import { useLatestRequest } from 'src/Core/utils/async';
import { createPaging } from 'src/Core/utils/paging';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import { type AlbumItem, albumsIn } from './utils';

interface SearchAnswer {
  results?: unknown;
  segWords?: string[] | null;
}

interface Found {
  /** The keyword of the results. After a failed search they are those of the search before. */
  answeredKeyword: string;
  results: AlbumItem[];
  /** The server's split of the keyword. */
  segWords: string[];
  /** The subscriptions that match. */
  localMatches: AlbumItem[];
}

const NOTHING: Found = { answeredKeyword: '', results: [], segWords: [], localMatches: [] };
const TYPING_PAUSE = 400;
/** The search scope that has albums only. */
const ALBUMS = 2;

const searchCatalogue = (keyword: string, maxIdx: number) =>
  SearchApi.sync<SearchAnswer | null>({ keyword, scope: ALBUMS, count: 30, maxIdx });

/** Searches the catalogue and the subscriptions. A keyword that is not empty means search mode. */
export function useAlbumSearch(subscriptions: AlbumItem[]) {
  const [keyword, setKeyword] = useState('');
  const [isSearching, setIsSearching] = useState(false);
  const [found, setFound] = useState(NOTHING);
  const [loadingMore, setLoadingMore] = useState(false);
  const [paging] = useState(() => createPaging(setLoadingMore));
  const latestSubscriptions = useLatestRef(subscriptions);
  const requests = useLatestRequest();

  // biome-ignore lint/correctness/useExhaustiveDependencies: matches are kept per word, and belong to one list
  useLayoutEffect(clearSearchSubscribeCache, [subscriptions]);

  async function search(text: string): Promise<void> {
    const isLatest = requests.begin();
    paging.reset();
    setKeyword(text);
    setIsSearching(true);
    try {
      const answer = await searchCatalogue(text, 0);
      const segWords = withoutNulls(answer?.segWords);
      const words = segWords.length > 0 ? segWords : searchKeywordTokenizer(text);
      const localMatches = await searchSubscribesWithSegWords(latestSubscriptions.current, words).catch(
        (error) => {
          console.log('[AlbumSelectList] matching the subscriptions failed', error);
          return [];
        },
      );
      if (isLatest()) {
        setFound({ answeredKeyword: text, results: albumsIn(answer?.results), segWords, localMatches });
      }
    } catch (error) {
      console.log('[AlbumSelectList] search failed', error);
    }
    if (isLatest()) {
      setIsSearching(false);
    }
  }

  const searchAfterPause = useDebounced(search, TYPING_PAUSE);

  function changeText(text: string): void {
    if (text) {
      searchAfterPause(text);
      return;
    }
    searchAfterPause.cancel();
    requests.cancel();
    paging.reset();
    setKeyword('');
    setIsSearching(false);
    setFound(NOTHING);
  }

  function submit(text: string): void {
    searchAfterPause.cancel();
    search(text.trim());
  }

  function loadMore(): void {
    const last = found.results.at(-1);
    if (keyword && !isSearching && last) {
      paging.next({
        ask: () => searchCatalogue(found.answeredKeyword, last.searchIdx ?? 0),
        take: (answer) =>
          setFound((held) => ({ ...held, results: [...held.results, ...albumsIn(answer?.results)] })),
        fail: (error) => console.log('[AlbumSelectList] further results failed', error),
      });
    }
  }

  return { keyword, isSearching, ...found, loadingMore, changeText, submit, loadMore };
}
