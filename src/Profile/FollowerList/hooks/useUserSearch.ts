import { useMemo, useRef, useState } from 'react';
import { useMultiNativeModel } from 'src/Common/NativeModelManager';
import { useDebounced } from 'src/Core/hooks/useDebounced';
import { useLatestRequest } from 'src/Core/utils/async';
import { createPaging } from 'src/Core/utils/paging';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import Api, { type SearchAnswer } from '../api';

/** Milliseconds without a keystroke after which the text is searched. */
const TYPING_PAUSE = 400;

interface Found {
  /** The cursor of each result by the user's vid, in the order of the results. */
  searchSeqs: ReadonlyMap<string, number>;
  hasMore: boolean;
  isFirstPage: boolean;
}

const NOTHING: Found = { searchSeqs: new Map(), hasMore: false, isFirstPage: true };

function withPage(held: Found | undefined, answer: SearchAnswer | null): Found {
  const searchSeqs = new Map(held?.searchSeqs);
  for (const { userInfo, searchSeq } of withoutNulls(answer?.results)) {
    if (userInfo?.vid && !searchSeqs.has(String(userInfo.vid))) {
      searchSeqs.set(String(userInfo.vid), searchSeq ?? 0);
    }
  }
  // Unlike the relation lists, a search without the field may have more.
  return { searchSeqs, hasMore: Boolean(answer?.hasMore ?? true), isFirstPage: !held };
}

interface Question {
  keyword: string;
  /** Of the keyword's first page. After a failure the rows of the keyword before stay. */
  status: 'searching' | 'answered' | 'failed';
}

const NO_QUESTION: Question = { keyword: '', status: 'answered' };

export function useUserSearch() {
  const [question, setQuestion] = useState(NO_QUESTION);
  const [found, setFound] = useState(NOTHING);
  const [isLoadingMore, setLoadingMore] = useState(false);
  const [paging] = useState(() => createPaging(setLoadingMore));
  const asked = useRef(question);
  const searches = useLatestRequest();

  const ids = useMemo(() => [...found.searchSeqs.keys()], [found.searchSeqs]);
  const [users, isReading] = useMultiNativeModel('user', ids);
  const rows = useMemo(() => users.flatMap((user) => user ?? []), [users]);

  const ask = (next: Question) => {
    asked.current = next;
    setQuestion(next);
  };

  const search = async (keyword: string) => {
    if (keyword === '' || (keyword === asked.current.keyword && asked.current.status !== 'failed')) {
      return;
    }
    const isLatest = searches.begin();
    paging.reset();
    ask({ keyword, status: 'searching' });
    try {
      const answer = await Api.searchUser(keyword, 0);
      if (isLatest()) {
        setFound(withPage(undefined, answer));
        ask({ keyword, status: 'answered' });
      }
    } catch (error) {
      console.log('search error', error);
      if (isLatest()) {
        ask({ keyword, status: 'failed' });
      }
    }
  };

  const searchSoon = useDebounced(search, TYPING_PAUSE);

  const { keyword, status } = question;
  const canLoadMore = status === 'answered' && found.hasMore && ids.length > 0;
  return {
    keyword,
    rows,
    isSearching: status === 'searching' || (isReading && found.isFirstPage),
    hasFailed: status === 'failed',
    canLoadMore,
    isLoadingMore,

    onChangeText(text: string) {
      if (text === '') {
        searches.cancel();
        paging.reset();
        ask(NO_QUESTION);
        setFound(NOTHING);
      }
      searchSoon(text);
    },

    submit(text: string) {
      searchSoon.cancel();
      search(text.trim());
    },

    retry: () => void search(keyword),

    loadMore() {
      if (canLoadMore) {
        paging.next({
          ask: () => Api.searchUser(keyword, found.searchSeqs.get(String(rows.at(-1)?.vid)) ?? 0),
          take: (answer) => setFound((held) => withPage(held, answer)),
          fail: (error) => console.log('loadMore error', error),
        });
      }
    },
  };
}
