/*
 * Connects the user search of the server to `useKeywordSearch`, which holds the keyword, the
 * status and the pages, and reduces the found rows to their users.
 */
import type { User } from 'src/Common/NativeModelManager/records';
import { useKeywordSearch } from 'src/Core/hooks/useKeywordSearch';
import userApi from 'src/Core/Network/userApi';
import { withoutNulls } from 'src/Core/utils/withoutNulls';

interface FoundUsers {
  rows: { userInfo?: User; searchSeq?: number }[];
  hasMore: unknown;
}

/** Searches all users. */
export function useUserSearch() {
  const { found, ...search } = useKeywordSearch<FoundUsers>({
    async fetch(keyword, shown) {
      // The last row's `searchSeq` continues the search; a first page starts at 0.
      const answer = await userApi.searchUser(keyword, shown?.rows.at(-1)?.searchSeq ?? 0);
      return { rows: withoutNulls(answer?.results), hasMore: answer?.hasMore };
    },
    onError: (error, step) =>
      step === 'search' ? console.error(error) : console.log('load more error', error),
  });
  // Rows without a user are dropped only here, so they can still supply the cursor.
  const users = found?.rows.map(({ userInfo }) => userInfo).filter((user) => user != null) ?? [];
  return { ...search, users };
}
