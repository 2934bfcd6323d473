import { Scope } from '../constants';
import type { SearchScopeState, SearchState, SearchStatus } from '../domain/records';

/** Returns a tab's state. A tab that has never been searched is "searching"; the first one is "idle". */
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

/** Returns the status of the latest search that was typed or submitted. */
export const getScreenStatus = (state: SearchState): SearchStatus =>
  getScopeState(state, state.scope).searchStatus;

/** Whether the server has not answered the tab's latest search. The tab may show subscriptions all the same. */
export const hasFailed = ({ searchStatus, searchResult }: SearchScopeState): boolean =>
  searchStatus === 'fail' || (searchStatus === 'idle' && searchResult?.isSubstitute === true);
