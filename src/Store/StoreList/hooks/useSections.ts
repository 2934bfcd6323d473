import { useMemo } from 'react';
import { modelHelper } from 'src/Core/RecommendListSections/StoreListModel';
import {
  createSections,
  ItemViewTypes,
  type StoreListSection,
} from 'src/Core/RecommendListSections/StoreListSections';
import type { StoreListState } from '../store/state';

/** The rows of the store list. Unchanged rows stay the same objects. */
export function useSections(state: StoreListState, historyKeywords?: string[]): StoreListSection[] {
  const { data, recommends, recommendTracks, continueListen, appInfo } = state;
  const isMember = Boolean(appInfo.memberInfo?.isMember);
  const isGuest = Boolean(appInfo.isGuest || appInfo.isEmailLogin);

  // A new "continue listening" row gets a new random greeting, so it is created only when its data changes.
  const continueListenSection = modelHelper.pickContinueListenItemFromList(data)?.item;
  const continueListenRow = useMemo(
    () =>
      createSections([continueListenSection], [], [], [], {}, {}, continueListen, {}, isMember, isGuest)[0],
    [continueListenSection, continueListen, isMember, isGuest],
  );

  return useMemo(() => {
    const { program, subList, users, albums } = data;
    const rows = createSections(
      program,
      subList,
      users,
      albums,
      recommends,
      recommendTracks,
      continueListen,
    ).map((row) => (row.itemViewType === ItemViewTypes.ContinueListen ? (continueListenRow ?? row) : row));
    return rows.length > 0 && historyKeywords?.length
      ? [{ itemViewType: ItemViewTypes.SearchHistoryKeywords, historyKeywords }, ...rows]
      : rows;
  }, [data, recommends, recommendTracks, continueListen, continueListenRow, historyKeywords]);
}
