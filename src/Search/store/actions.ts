// The actions of the search screen. Their promises never reject.

import type { ThunkAction } from '@reduxjs/toolkit';
import BridgeManager from 'src/Common/BridgeManager';
import { watchAccount } from 'src/Common/hostCall';
import type { Id } from 'src/Common/hostRecords';
import LKStorage from 'src/Common/LKStorage';
import SearchApi from 'src/Core/Search/SearchApi';
import {
  clearSearchSubscribeCache,
  searchKeywordTokenizer,
  searchSubscribesWithSegWords,
} from 'src/Core/Search/SearchUtils';
import { createPaging, type Paging } from 'src/Core/utils/paging';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import { fetchRecommendTagList, type HotSearchAnswer } from '../api/api';
import { Scope } from '../constants';
import type { ExploreFeature, SearchAnswer, SearchResultRecord, SearchState } from '../domain/records';
import { logError, logInfo } from '../log';
import {
  addHistoryKeyword,
  clearHistoryKeywords,
  type SearchAction,
  updateDefaultPageData,
  updateLoadMoreStatus,
  updateLocalSubscribeData,
  updateSearchData,
  updateSearchStatus,
} from './actionsListData';
import { KVKeys } from './KVKeys';
import { getScopeState, getScreenStatus, hasFailed } from './selectors';
import type { StoredHistory } from './storedHistory';

/** Data of the store that is not part of its state. */
export interface StoreExtras {
  /** The paging of each tab, by scope. */
  pagings: Map<number, Paging>;
  /** Number of searches in each tab, by scope. */
  searchCounts: Map<number, number>;
  history: StoredHistory;
}

type Thunk<Result = Promise<void>> = ThunkAction<Result, SearchState, StoreExtras, SearchAction>;

async function request({ sessionId }: SearchState, keyword: string, scope: number, maxIdx = 0) {
  const answer = await SearchApi.sync<SearchAnswer | null>({
    keyword,
    scope,
    count: scope === Scope.lists ? 10 : 40,
    maxIdx,
    sessionId,
  });
  if (!answer || Object.keys(answer).length === 0) {
    throw new Error('The answer has no fields.');
  }
  return answer;
}

const summaryOf = ({ results, segWords, albums }: SearchAnswer) =>
  `,results:${results?.length ?? 0},segWords:${segWords ?? ''},albums:${albums?.length ?? 0}`;

/** Copies the albums, because `searchSubscribesWithSegWords` modifies them. */
function matchSubscriptions(
  { subscribeAlbums }: SearchState,
  keyword: string,
): Promise<SearchResultRecord[]> {
  const albums = withoutNulls(subscribeAlbums.albums).map((item) => ({
    ...item,
    albumInfo: { ...item.albumInfo },
  }));
  return searchSubscribesWithSegWords(albums, [keyword]);
}

/** Requests the first page. If that fails, the first tab shows matching subscriptions instead. */
async function findFirstPage(getState: () => SearchState, keyword: string, scope: number) {
  const isSameAccount = watchAccount();
  const findMatches = async () => (scope === Scope.all ? matchSubscriptions(getState(), keyword) : []);
  let answer: SearchAnswer;
  try {
    answer = await request(getState(), keyword, scope);
    if (withoutNulls(answer.tabs).length === 0 && getState().scopes.length === 0) {
      throw new Error('There are no tabs, so nothing could be shown.');
    }
  } catch (error) {
    // After a login, the matches would be cached for the next account.
    const matches = isSameAccount() ? await findMatches() : [];
    if (matches.length === 0) {
      throw error;
    }
    const tabs = [{ name: '全部', scope: Scope.all }];
    return {
      answer: { keyword, tabs, segWords: searchKeywordTokenizer(keyword), isSubstitute: true },
      matches,
    };
  }
  return { answer, matches: await findMatches() };
}

/** `initiator`: true if the viewer has typed or submitted the keyword, false if they have selected a tab. */
export const search =
  (text: string, scope: number, initiator: boolean): Thunk =>
  async (dispatch, getState, { pagings, searchCounts }) => {
    const keyword = text.trim();
    const tab = () => getScopeState(getState(), scope);
    const isOnScreen = () => getState().keyword === keyword;
    const hasScreenFailed = () => getScreenStatus(getState()) === 'fail';
    const isLoaded = tab().keyword === keyword && tab().searchStatus === 'idle' && !hasFailed(tab());
    if (!keyword || (isLoaded && (!initiator || (isOnScreen() && !hasScreenFailed())))) {
      return;
    }
    const about = `search:{keyword:${keyword},scope:${scope},initiator:${initiator},subscribe:${scope === Scope.all}}`;
    logInfo(about);
    const count = (searchCounts.get(scope) ?? 0) + 1;
    searchCounts.set(scope, count);
    // The same keyword may be requested twice. The tab fails only if the latest request fails and none
    // succeeds.
    const doesFailureCount = () =>
      searchCounts.get(scope) === count && tab().keyword === keyword && tab().searchStatus === 'searching';
    pagings.get(scope)?.reset();
    dispatch(updateSearchStatus('searching', keyword, scope, initiator));
    try {
      const { answer, matches } = await findFirstPage(getState, keyword, scope);
      const { isSubstitute } = answer;
      if (tab().keyword !== keyword || (isSubstitute && !doesFailureCount())) {
        logInfo(`discard ${about},current keyword:${tab().keyword}`);
        return;
      }
      logInfo(`${about}${summaryOf(answer)},subscribes:${matches.length}`);
      // A late answer of another tab must not show the tab bar above the failure text.
      const namesTabs =
        isOnScreen() && (initiator || !isSubstitute) && (scope === getState().scope || !hasScreenFailed());
      const data = { searchResult: answer, searchSubscribeResult: matches };
      pagings.get(scope)?.reset();
      dispatch(updateSearchData(keyword, scope, data, 'fetch', namesTabs ? answer.tabs : undefined));
      dispatch(updateSearchStatus('idle', keyword, scope));
    } catch (error) {
      logInfo(`search ${keyword} fail`, error);
      if (doesFailureCount()) {
        // Only the latest search that was typed or submitted may change the whole screen.
        dispatch(
          updateSearchStatus('fail', keyword, scope, initiator && isOnScreen() && scope === getState().scope),
        );
      } else {
        logInfo(`discard failed ${about},current keyword:${tab().keyword}`);
      }
    }
  };

export const loadMore =
  (scope: number): Thunk<Promise<{ msg: string } | undefined>> =>
  async (dispatch, getState, { pagings }) => {
    const { keyword, lastSearchItem, isLoadingMore } = getScopeState(getState(), scope);
    const about = `loadMore:{keyword:${keyword},scope:${scope},isLoadingMore:${isLoadingMore}}`;
    if (!lastSearchItem) {
      logInfo(about, 'no local result');
      return { msg: 'no local result' };
    }
    logInfo(about);
    const paging =
      pagings.get(scope) ??
      createPaging((isLoading) => dispatch(updateLoadMoreStatus(isLoading ? 'searching' : 'idle', scope)));
    pagings.set(scope, paging);
    await paging.next({
      fetch: () => request(getState(), keyword, scope, lastSearchItem.searchIdx),
      onPage(answer) {
        logInfo(about + summaryOf(answer));
        dispatch(
          updateSearchData(keyword, scope, { searchResult: answer, searchSubscribeResult: [] }, 'loadMore'),
        );
      },
      onError: (error) => logInfo(`${about} fail`, error),
    });
    return undefined;
  };

/** Shows the default page again. */
export const resetSearchStatus =
  (): Thunk<void> =>
  (dispatch, _getState, { pagings }) => {
    for (const paging of pagings.values()) {
      paging.reset();
    }
    dispatch(updateSearchStatus('idle', '', Scope.all, true));
    dispatch(updateSearchData('', Scope.all, undefined, 'reset'));
  };

/** Loads the default page from storage. Data that cannot be read counts as empty. */
export const reloadData =
  (vid: Id): Thunk =>
  async (dispatch, getState, { history }) => {
    const failed = (error: unknown) => {
      logError('reloadData error =', error);
      return null;
    };
    const [feature, hot] = await Promise.all([
      LKStorage.getAnswer<ExploreFeature>(`/explore/rn/feature_${vid}`).catch(failed),
      LKStorage.getAnswer<HotSearchAnswer>(KVKeys.SEARCH_RECOMMEND_TAGLIST).catch(() => null),
    ]);
    // Read last, so that the history cannot be cleared between this read and its use.
    const stored = await history.read().catch(() => []);
    const keywords = [...new Set([...getState().historyKeywords, ...stored])];
    dispatch(updateDefaultPageData(keywords, feature ?? {}, withoutNulls(hot?.tagList)));
  };

/** Loads the hot searches from the server. After a failure the stored ones stay visible. */
export const fetchData = (): Thunk => (dispatch) =>
  fetchRecommendTagList().then(
    (answer) => {
      const tagList = withoutNulls(answer?.tagList);
      if (tagList.length > 0) {
        LKStorage.setObject(KVKeys.SEARCH_RECOMMEND_TAGLIST, answer);
      }
      dispatch(updateDefaultPageData([], undefined, tagList));
    },
    () => {},
  );

export const saveHistoryKeyword =
  (keyword: string): Thunk<void> =>
  (dispatch, getState, { history }) => {
    if (keyword && keyword !== getState().historyKeywords[0]) {
      dispatch(addHistoryKeyword(keyword));
      history.add(keyword);
    }
  };

export const clearHistoryKeyword =
  (): Thunk<void> =>
  (dispatch, _getState, { history }) => {
    dispatch(clearHistoryKeywords());
    history.clear();
  };

export const loadLocalSubscribeAlbums = (): Thunk => (dispatch) =>
  BridgeManager.allSubscribedAlbums<SearchResultRecord>().then(
    (answer) => {
      clearSearchSubscribeCache();
      dispatch(updateLocalSubscribeData(answer ?? {}));
    },
    (error) => logInfo('loadLocalSubscribeAlbums', error),
  );
