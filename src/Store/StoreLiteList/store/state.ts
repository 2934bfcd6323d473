/*
 * Adds categories to the shared section-list state and supplies a starting state without rows,
 * with synckey 0.
 */
import { emptyListState, type SectionListState } from 'src/Store/SectionList/state';
import type { ChannelCategories, LiteListData } from '../domain/networkModel';

export interface LiteListState extends SectionListState<LiteListData> {
  categories: ChannelCategories;
}

export const initialState: LiteListState = {
  ...emptyListState,
  data: { program: [], title: '', synckey: 0, users: [], albums: [] },
  categories: {},
};
