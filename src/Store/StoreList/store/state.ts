/*
 * Extends the shared section list state with the data of the continue-listen and live sections,
 * and supplies the values a new store starts with.
 */
import type { ContinueListenData } from 'src/Core/RecommendListSections/sections';
import type { LiveItems } from 'src/Store/LiveEntrance/api/liveApi';
import { emptyListState, type SectionListState } from 'src/Store/SectionList/state';

export interface StoreListState extends SectionListState {
  continueListen: ContinueListenData;
  liveItems: LiveItems;
}

/**
 * `data` comes after the spread, so it replaces the shared empty list.
 */
export const initialState: StoreListState = {
  ...emptyListState,
  data: { subList: [], program: [], synckey: 0, users: [], albums: [] },
  continueListen: { recommendAlbumList: [], synckey: 0 },
  liveItems: {},
};
