import { useMemo } from 'react';
import { useMultiNativeModel } from 'src/Common/NativeModelManager';
import type { User } from 'src/Common/NativeModelManager/records';
import { useKeywordSearch } from 'src/Core/hooks/useKeywordSearch';
import { union } from 'src/Core/utils/lists';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import Api from '../api';

interface FoundUsers {
  rows: { userInfo?: User | null; searchSeq?: number }[];
  hasMore: unknown;
  isFirstPage: boolean;
}

export function useUserSearch() {
  const { found, ...search } = useKeywordSearch<FoundUsers>({
    async fetch(keyword, shown) {
      const answer = await Api.searchUser(keyword, shown?.rows.at(-1)?.searchSeq ?? 0);
      // Unlike in the relation lists, a missing `hasMore` means that there can be more.
      return { rows: withoutNulls(answer?.results), hasMore: answer?.hasMore ?? true, isFirstPage: !shown };
    },
    onError: (error, step) => console.log(`${step} error`, error),
  });
  const ids = useMemo(
    () => union(found?.rows.flatMap(({ userInfo }) => (userInfo?.vid ? String(userInfo.vid) : []))),
    [found],
  );
  const [users, isReading] = useMultiNativeModel('user', ids);
  const rows = useMemo(() => users.flatMap((user) => user ?? []), [users]);
  return {
    ...search,
    rows,
    isSearching: search.status === 'loading' || (isReading && found?.isFirstPage),
  };
}
