/*
 * Adapts the paged topic request to the shared keyword search, which keeps the result and passes
 * it back as the basis for the next page.
 */
import { useKeywordSearch } from 'src/Core/hooks/useKeywordSearch';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import api, { type TopicRecord } from './api';

interface FoundTopics {
  rows: TopicRecord[];
  hasMore: boolean;
  /** Number of matches, from the first page. */
  total: number;
  /** The last page that was loaded. */
  pageNumber: number;
}

/** Searches the topics by keyword. */
export function useTopicSearch() {
  const { found, ...search } = useKeywordSearch<FoundTopics>({
    async fetch(keyword, shown) {
      // Without a previous result this gives page 1.
      const pageNumber = (shown?.pageNumber ?? 0) + 1;
      const answer = await api.searchTopics(keyword, pageNumber);
      const rows = withoutNulls(answer.items);
      const total = shown?.total ?? answer.total ?? 0;
      // With a total of 45, 40 rows shown and 5 arriving, 45 > 45 ends the paging.
      return { rows, total, pageNumber, hasMore: total > (shown?.rows.length ?? 0) + rows.length };
    },
    onError: (error, step) => console.log(step === 'search' ? 'search error' : 'load more error', error),
  });
  return {
    ...search,
    items: found?.rows ?? [],
    loadMore: () => (search.hasMore && !search.isLoadingMore ? search.loadMore() : console.log('no more')),
  };
}
