import { Scope } from '../constants';
import type { SearchScopeState, SearchState, SearchStatus } from '../domain/records';

/** A tab that was never searched counts as searching, but for the first one, which stands for the default page. */
export const getScopeState = (
  { scopeStates }: Pick<SearchState, 'scopeStates'>,
  scope: number,
): SearchScopeState =>
  scopeStates[scope] ?? {
    albums: {},
    isLoadingMore: false,
    keyword: '',
    segWords: [],
    searchStatus: scope === Scope.all ? 'idle' : 'searching',
  };

/** The status of the latest initiating search. */
export const getScreenStatus = (state: SearchState): SearchStatus =>
  getScopeState(state, state.scope).searchStatus;
