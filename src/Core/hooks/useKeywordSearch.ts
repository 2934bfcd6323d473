import { useRef, useState } from 'react';
import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import { useLatestRequest } from 'src/Core/utils/async';
import { TYPING_PAUSE } from 'src/Core/utils/debounce';
import { createPaging } from 'src/Core/utils/paging';
import { useDebounced } from './useDebounced';

interface SearchPage {
  rows: readonly unknown[];
  hasMore: unknown;
}

interface SearchSource<Page extends SearchPage> {
  /**
   * Requests the first page for a keyword, or the page after `shown`. The new rows are appended to those
   * shown; all other fields are replaced.
   */
  fetch(keyword: string, shown?: Page): Promise<Page>;
  onError(error: unknown, step: 'search' | 'loadMore'): void;
}

/**
 * The search behind a search bar. A text is searched after a pause in typing, or immediately on submit.
 *
 * - An empty text ends the search. The same text again does nothing, unless its search has failed.
 * - Answers and further pages of an earlier search are dropped.
 * - After a failed search the rows of the previous search stay, and further pages use its keyword. The status
 *   is "fail" only if there are no rows.
 */
export function useKeywordSearch<Page extends SearchPage>({ fetch, onError }: SearchSource<Page>) {
  const [keyword, setKeyword] = useState('');
  const [status, setStatus] = useState<LoadingStatus>('idle');
  const [found, setFound] = useState<{ keyword: string; page: Page }>();
  const [isLoadingMore, setLoadingMore] = useState(false);
  const [paging] = useState(() => createPaging(setLoadingMore));
  const requests = useLatestRequest();
  /** The text searched last. Undefined after a failure, so that the same text can be searched again. */
  const lastSearched = useRef<string | undefined>('');

  async function search(text: string): Promise<void> {
    searchAfterPause.cancel();
    if (text === lastSearched.current) {
      return;
    }
    lastSearched.current = text;
    const isLatest = requests.begin();
    paging.reset();
    setKeyword(text);
    if (text === '') {
      setFound(undefined);
      setStatus('idle');
      return;
    }
    setStatus('loading');
    try {
      const page = await fetch(text);
      if (isLatest()) {
        setFound({ keyword: text, page });
        setStatus('idle');
      }
    } catch (error) {
      onError(error, 'search');
      if (isLatest()) {
        lastSearched.current = undefined;
        setStatus('fail');
      }
    }
  }

  const searchAfterPause = useDebounced(search, TYPING_PAUSE);

  const hasRows = found !== undefined && found.page.rows.length > 0;
  const hasMore = hasRows && Boolean(found.page.hasMore);

  function loadMore(): void {
    if (!hasMore || status === 'loading') {
      return;
    }
    const { page: shown } = found;
    paging.next({
      fetch: () => fetch(found.keyword, shown),
      onPage: (page) => setFound({ ...found, page: { ...page, rows: [...shown.rows, ...page.rows] } }),
      onError: (error) => onError(error, 'loadMore'),
    });
  }

  return {
    /** The keyword of the current search. Empty if there is none. */
    keyword,
    status: status === 'fail' && hasRows ? 'idle' : status,
    found: found?.page,
    hasMore,
    isLoadingMore,
    onChangeText: (text: string) => void (text ? searchAfterPause(text) : search('')),
    submit: (text: string) => void search(text.trim()),
    retry: () => void search(keyword),
    loadMore,
  };
}
