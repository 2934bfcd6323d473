/*
 * Computes the search screen's state. Each tab keeps its own keyword, status and rows in
 * `scopeStates`, while the top-level keyword and scope belong to the latest search that was typed
 * or submitted. A search first marks its tab with the keyword, and its data follows in a second
 * action. Next pages are checked against that keyword here, but first pages are checked by the
 * `search` thunk before it dispatches them.
 */
import { shareStructure } from 'src/Core/utils/structuralSharing';
import { toText } from 'src/Core/utils/toText';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import type { AlbumMap, SearchAnswer, SearchScopeState, SearchState } from '../domain/records';
import { logInfo } from '../log';
import type { SearchAction, updateSearchData } from './actionsListData';
import * as types from './actionTypes';
import { getScopeState } from './selectors';

const initialState: SearchState = {
  subscribeAlbums: {},
  keyword: '',
  scope: 0,
  sessionId: '',
  scopes: [],
  scopeStates: {},
  historyKeywords: [],
  exploreFeature: {},
  recommendTagList: [],
};

/**
 * The first change to a tab creates it from the defaults of `getScopeState`. The other tabs stay
 * the same objects.
 */
const changeTab = (state: SearchState, scope: number, change: Partial<SearchScopeState>): SearchState => ({
  ...state,
  scopeStates: { ...state.scopeStates, [scope]: { ...getScopeState(state, scope), ...change } },
});

/** Adds albums. An unchanged album stays the same object, so that the rows of its tracks need no render. */
function withAlbums(previous: AlbumMap, { albums }: SearchAnswer): AlbumMap {
  // Starts from the earlier albums, so that rows of previous pages still find theirs. An album
  // without an id is left out.
  const map = { ...previous };
  for (const album of withoutNulls(albums)) {
    const id = album.albumInfo?.albumId;
    if (id) {
      map[id] = shareStructure(previous[id] ?? album, album);
    }
  }
  return map;
}

function copyData(state: SearchState, action: ReturnType<typeof updateSearchData>): SearchState {
  const { searchType, keyword, scope } = action;
  // The history, the subscriptions, the default page and the session outlive a reset.
  if (searchType === 'reset') {
    return { ...state, keyword: '', scopeStates: {}, scopes: [] };
  }
  // A copy, because the search module caches the matching subscriptions and modifies them.
  const copy: typeof action.data = action.data && JSON.parse(JSON.stringify(action.data));
  const { searchResult: answer = {}, searchSubscribeResult = [] } = copy ?? {};
  const tab = getScopeState(state, scope);
  const results = withoutNulls(answer.results);
  const segWords = withoutNulls(answer.segWords).map(toText).filter(Boolean);
  // An empty next page keeps the earlier last item, because `loadMore` continues from its
  // `searchIdx`.
  const lastSearchItem = results.at(-1) ?? tab.lastSearchItem;
  const sessionId = answer.sessionId || state.sessionId;
  if (searchType === 'fetch') {
    // A first page starts with an empty map, so albums of the previous keyword do not pile up.
    const albums = withAlbums({}, answer);
    const tabs = withoutNulls(action.tabs);
    return {
      ...changeTab(state, scope, {
        keyword,
        searchResult: answer,
        searchSubscribeResult,
        lastSearchItem,
        segWords,
        albums,
      }),
      scopes: tabs.length > 0 ? tabs : state.scopes,
      sessionId,
    };
  }
  // The tab has been searched for another keyword while this page was on its way.
  if (tab.keyword !== keyword) {
    logInfo(`discard load more data:${keyword}`);
    return state;
  }
  // Appends the page: 40 rows and 40 more give 80. A missing `hasMore` counts as false, and the
  // matching subscriptions stay as they are.
  const longer = changeTab(state, scope, {
    searchResult: {
      results: [...withoutNulls(tab.searchResult?.results), ...results],
      hasMore: Boolean(answer.hasMore),
    },
    lastSearchItem,
    segWords: answer.segWords ? shareStructure(tab.segWords, segWords) : tab.segWords,
    albums: withAlbums(tab.albums, answer),
  });
  return { ...longer, sessionId };
}

export function reducers(state = initialState, action: SearchAction): SearchState {
  switch (action.type) {
    case types.SEARCH_UPDATE_SEARCH_STATUS: {
      const { status, keyword, scope, initiator } = action;
      const next = changeTab(state, scope, { searchStatus: status, keyword });
      // A typed search that fails removes the tab bar. While it is still searching, the old tabs
      // stay.
      return initiator ? { ...next, keyword, scope, scopes: status === 'fail' ? [] : state.scopes } : next;
    }
    case types.SEARCH_UPDATE_LOAD_MORE_STATUS:
      return changeTab(state, action.scope, { isLoadingMore: action.status === 'searching' });
    case types.SEARCH_UPDATE_SEARCH_DATA:
      return copyData(state, action);
    case types.SEARCH_UPDATE_SUBSCRIBE_DATA:
      return { ...state, subscribeAlbums: action.data };
    case types.SEARCH_UPDATE_DEFAULT_PAGE_DATA:
      return {
        ...state,
        historyKeywords: action.historyKeywords.length > 0 ? action.historyKeywords : state.historyKeywords,
        exploreFeature: action.exploreFeature ?? state.exploreFeature,
        recommendTagList: action.recommendTagList ?? [],
      };
    case types.SEARCH_ADD_HISTORY_KEYWORD:
      // A set keeps the first occurrence, so a repeated keyword moves to the front: adding 3 to 1,
      // 2, 3 gives 3, 1, 2.
      return { ...state, historyKeywords: [...new Set([action.keyword, ...state.historyKeywords])] };
    case types.SEARCH_CLEAR_HISTORY_KEYWORDS:
      return { ...state, historyKeywords: [] };
    default:
      return state;
  }
}
