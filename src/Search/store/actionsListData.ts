/*
 * Builds the plain actions that the thunks dispatch and the reducer handles. `as const` keeps the
 * fields as narrow as possible, so the reducer can tell the actions apart by `type`.
 */
import type {
  ExploreFeature,
  HotSearch,
  SearchAnswer,
  SearchResultRecord,
  SearchState,
  SearchStatus,
} from '../domain/records';
import * as types from './actionTypes';

/**
 * With `initiator` true, the keyword and scope also become those of the whole screen. Otherwise
 * only the tab changes.
 */
export const updateSearchStatus = (status: SearchStatus, keyword: string, scope: number, initiator = false) =>
  ({ type: types.SEARCH_UPDATE_SEARCH_STATUS, status, scope, keyword, initiator }) as const;

/**
 * The reducer only asks whether the status is 'searching', so 'idle' and 'fail' both end the
 * loading.
 */
export const updateLoadMoreStatus = (status: SearchStatus, scope: number) =>
  ({ type: types.SEARCH_UPDATE_LOAD_MORE_STATUS, status, scope }) as const;

/**
 * 'fetch' replaces the tab's rows, 'loadMore' appends to them, and 'reset' drops the tabs and
 * needs no data. `tabs` counts only for 'fetch'; without it the tab bar stays.
 */
export const updateSearchData = (
  keyword: string,
  scope: number,
  data: { searchResult: SearchAnswer; searchSubscribeResult: SearchResultRecord[] } | undefined,
  searchType: 'fetch' | 'loadMore' | 'reset',
  tabs?: SearchAnswer['tabs'],
) => ({ type: types.SEARCH_UPDATE_SEARCH_DATA, searchType, keyword, scope, data, tabs }) as const;

export const updateLocalSubscribeData = (data: SearchState['subscribeAlbums']) =>
  ({ type: types.SEARCH_UPDATE_SUBSCRIBE_DATA, data }) as const;

/**
 * An empty history or a missing feature keeps what the state has, but a missing tag list empties
 * the tags.
 */
export const updateDefaultPageData = (
  historyKeywords: string[],
  exploreFeature?: ExploreFeature,
  recommendTagList?: HotSearch[],
) =>
  ({
    type: types.SEARCH_UPDATE_DEFAULT_PAGE_DATA,
    historyKeywords,
    exploreFeature,
    recommendTagList,
  }) as const;

export const clearHistoryKeywords = () => ({ type: types.SEARCH_CLEAR_HISTORY_KEYWORDS }) as const;

export const addHistoryKeyword = (keyword: string) =>
  ({ type: types.SEARCH_ADD_HISTORY_KEYWORD, keyword }) as const;

/** Changes nothing, because the store has no recommendations. */
export const fillUserRecommendData = (searchRecommendList: unknown[]) =>
  ({ type: types.SEARCH_FILL_USER_COMMEND_DATA, searchRecommendList }) as const;

/**
 * A new action creator must be added here, or the reducer cannot handle its type.
 */
export type SearchAction = ReturnType<
  | typeof updateSearchStatus
  | typeof updateLoadMoreStatus
  | typeof updateSearchData
  | typeof updateLocalSubscribeData
  | typeof updateDefaultPageData
  | typeof clearHistoryKeywords
  | typeof addHistoryKeyword
  | typeof fillUserRecommendData
>;
