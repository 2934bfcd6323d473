import { useState } from 'react';
import { useDebounced } from 'src/Core/hooks/useDebounced';
import userApi, { type UserSearchAnswer } from 'src/Core/Network/userApi';
import { useLatestRequest } from 'src/Core/utils/async';
import { createPaging } from 'src/Core/utils/paging';
import { withoutNulls } from 'src/Core/utils/withoutNulls';

const TYPING_PAUSE = 400;

/** The search among all users. An empty `keyword` means that there is none. */
export function useUserSearch() {
  const [keyword, setKeyword] = useState('');
  const [isSearching, setSearching] = useState(false);
  const [searchResult, setSearchResult] = useState<UserSearchAnswer>();
  const [isLoadingMore, setLoadingMore] = useState(false);
  const [paging] = useState(() => createPaging(setLoadingMore));
  const requests = useLatestRequest();
  const results = withoutNulls(searchResult?.results);

  /** An empty text ends the search. Either way, answers that are still out no longer count. */
  async function search(text: string) {
    const isLatest = requests.begin();
    paging.reset();
    setKeyword(text);
    setSearching(text !== '');
    if (text === '') {
      setSearchResult(undefined);
      return;
    }
    try {
      const answer = await userApi.searchUser(text, 0);
      if (isLatest()) {
        setSearchResult(answer ?? {});
      }
    } catch (error) {
      console.error(error);
      if (isLatest()) {
        // The previous results stay, but their cursor does not fit the new keyword.
        setSearchResult((previous) => previous && { ...previous, hasMore: false });
      }
    }
    if (isLatest()) {
      setSearching(false);
    }
  }

  const searchSoon = useDebounced(search, TYPING_PAUSE);

  function onChangeText(text: string) {
    if (text) {
      searchSoon(text);
    } else {
      searchSoon.cancel();
      search('');
    }
  }

  function submit(text: string) {
    searchSoon.cancel();
    if (text.trim()) {
      search(text.trim());
    }
  }

  function loadMore() {
    if (!searchResult?.hasMore) {
      return;
    }
    paging.next({
      ask: () => userApi.searchUser(keyword, results.at(-1)?.searchSeq ?? 0),
      take: (page) =>
        setSearchResult({ results: [...results, ...withoutNulls(page?.results)], hasMore: page?.hasMore }),
      fail: (error) => console.log('load more error', error),
    });
  }

  return {
    keyword,
    isSearching,
    users: results.flatMap(({ userInfo }) => userInfo ?? []),
    hasMore: Boolean(searchResult?.hasMore),
    isLoadingMore,
    onChangeText,
    submit,
    loadMore,
  };
}
