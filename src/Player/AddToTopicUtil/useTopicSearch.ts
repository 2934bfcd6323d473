import { useEffect, useMemo, useState } from 'react';
import { useLatestRequest } from 'src/Core/utils/async';
import { debounce } from 'src/Core/utils/debounce';
import { createPaging } from 'src/Core/utils/paging';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import api, { type TopicRecord } from './api';

const TYPING_PAUSE = 400;

interface Results {
  /** What they answer. After a failed search they stay, while the current keyword is the new one. */
  keyword: string;
  items: TopicRecord[];
  total: number;
  /** The last page that was loaded. */
  page: number;
}

const noResults: Results = { keyword: '', items: [], total: 0, page: 1 };

/** Searches the topics by keyword. Answers that belong to an earlier search are dropped. */
export function useTopicSearch() {
  const [keyword, setKeyword] = useState('');
  const [results, setResults] = useState(noResults);
  const [isLoading, setLoading] = useState(false);
  const [isLoadingMore, setLoadingMore] = useState(false);
  const [paging] = useState(() => createPaging(setLoadingMore));
  const requests = useLatestRequest();

  const actions = useMemo(() => {
    let current = '';
    const begin = (next: string, loads: boolean) => {
      current = next;
      paging.reset();
      setKeyword(next);
      setLoading(loads);
      return requests.begin();
    };

    const search = async (next: string) => {
      if (next === current) {
        return;
      }
      const isLatest = begin(next, true);
      try {
        const { items, total } = await api.searchTopics(next, 1);
        if (isLatest()) {
          setResults(
            items ? { keyword: next, items: withoutNulls(items), total: total ?? 0, page: 1 } : noResults,
          );
        }
      } catch (error) {
        console.log('search error', error);
      }
      if (isLatest()) {
        setLoading(false);
      }
    };
    const searchSoon = debounce(search, TYPING_PAUSE);

    return {
      stop: searchSoon.cancel,
      type(text: string) {
        if (text) {
          searchSoon(text);
        } else {
          searchSoon.cancel();
          begin('', false);
          setResults(noResults);
        }
      },
      submit(text: string) {
        searchSoon.cancel();
        void search(text.trim());
      },
    };
  }, [requests, paging]);
  useEffect(() => actions.stop, [actions]);

  const hasMore = results.total > results.items.length;
  const loadMore = () => {
    if (paging.isLoading() || !hasMore) {
      console.log('no more');
    } else if (keyword) {
      void paging.next({
        ask: () => api.searchTopics(results.keyword, results.page + 1),
        take: ({ items }) =>
          setResults((held) => ({
            ...held,
            page: held.page + 1,
            items: [...held.items, ...withoutNulls(items)],
          })),
        fail: (error) => console.log('load more error', error),
      });
    }
  };

  return {
    keyword,
    items: results.items,
    isLoading,
    hasMore,
    isLoadingMore,
    type: actions.type,
    submit: actions.submit,
    loadMore,
  };
}
