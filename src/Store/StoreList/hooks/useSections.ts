import { useMemo } from 'react';
import { modelHelper } from 'src/Core/RecommendListSections/StoreListModel';
import {
  createSections,
  ItemViewTypes,
  type StoreListSection,
} from 'src/Core/RecommendListSections/StoreListSections';
import type { StoreListState } from '../store/state';

/** The rows of the store list. A row that has not changed is the same object as before. */
export function useSections(state: StoreListState, historyKeywords?: string[]): StoreListSection[] {
  const { data, recommends, recommendTracks, continueListen, appInfo } = state;
  const isMember = Boolean(appInfo.memberInfo?.isMember);
  const isGuest = Boolean(appInfo.isGuest || appInfo.isEmailLogin);

  // Each continue-listening row gets another greeting, so it is made apart from the rest and only when its data changes.
  const heardSection = modelHelper.pickContinueListenItemFromList(data)?.item;
  const heardRow = useMemo(
    () => createSections([heardSection], [], [], [], {}, {}, continueListen, {}, isMember, isGuest)[0],
    [heardSection, continueListen, isMember, isGuest],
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
    ).map((row) => (row.itemViewType === ItemViewTypes.ContinueListen ? (heardRow ?? row) : row));
    return rows.length > 0 && historyKeywords?.length
      ? [{ itemViewType: ItemViewTypes.SearchHistoryKeywords, historyKeywords }, ...rows]
      : rows;
  }, [data, recommends, recommendTracks, continueListen, heardRow, historyKeywords]);
}
