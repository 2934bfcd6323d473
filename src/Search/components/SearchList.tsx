import { useCallback, useEffect, useMemo, useRef, useState, useSyncExternalStore } from 'react';
import { View } from 'react-native';
import { useStore } from 'react-redux';
import { useMountEvent } from 'src/Common/screens';
import { useHostEvent } from 'src/Common/useHostEvent';
import { useLatestRef } from 'src/Common/useLatestRef';
import PageSpinner from 'src/Core/Components/PageSpinner';
import SearchBar, {
  SearchBarExtraHeight,
  type SearchBarHandle,
} from 'src/Core/Components/SearchBar/SearchBar';
import { ModuleName } from 'src/Core/Constant';
import { useDimensionInfo, useNativeProps } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { useExposureRecheck } from 'src/Core/hooks/useExposureRecheck';
import { useTimeouts } from 'src/Core/hooks/useTimeouts';
import { OvCommonReport } from 'src/Core/protos/common/OssReportCommon';
import { LogReportKeyDefault, LogReportKeyResult, Scope } from '../constants';
import { createResultHandlers } from '../domain/resultHandlers';
import { createSearchInput } from '../domain/searchInput';
import { logInfo } from '../log';
import type { SearchStore } from '../store';
import * as actions from '../store/actions';
import { getScopeState, getScreenStatus } from '../store/selectors';
import sheet from '../styles';
import HistoryKeywords from './HistoryKeywords';
import ReportFooter, { type ReportFooterHandle } from './ReportFooter';
import ReportOverlay, { type ReportOverlayHandle } from './ReportOverlay';
import SeachTagList from './SeachTagList';
import SearchDefaultList from './SearchDefaultList';
import SearchResultList from './SearchResultList';
import { SearchFailed, TabLoading } from './SearchStates';
import SearchTabSegment from './SearchTabSegment';
import { useResultTabs } from './useResultTabs';

export interface SearchListProps {
  /** The screen searches this keyword when it opens. */
  keyword?: string;
  /** The field's placeholder. Submitting an empty field searches it, or opens `defaultKeywordScheme`. */
  defaultKeyword?: string;
  defaultKeywordScheme?: string;
}

/** Milliseconds. */
const START_DELAY = 20;
/** Height of the search field and the tabs, in points. */
const SEARCH_BAR_WITH_TABS = 55;

/**
 * Height of the status bar and the host's bar. Ignores the 0 that the host reports while its bar is hidden.
 */
function useSystemBarHeight(): number {
  const { safeAreaInsets, statusBarHeight, navigationBarHeight } = useDimensionInfo();
  const top = safeAreaInsets.top || statusBarHeight;
  const [height, setHeight] = useState(top + navigationBarHeight);
  if (top > 0 && navigationBarHeight > 0 && top + navigationBarHeight !== height) {
    setHeight(top + navigationBarHeight);
  }
  return height;
}

/** The search bar, and below it the default page or the result tabs. */
export default function SearchList({
  keyword: argKeyword,
  defaultKeyword,
  defaultKeywordScheme,
}: SearchListProps) {
  const styles = useEStyleSheetFix(sheet);
  const { rnAppId, vid, appVersion, darkMode, width } = useNativeProps();
  const identity = useMemo(() => ({ vid, appVersion }), [vid, appVersion]);
  const store = useStore() as SearchStore;
  const state = useSyncExternalStore(store.subscribe, store.getState);
  const { keyword, scopes } = state;
  const searchStatus = getScreenStatus(state);
  const showsResults = keyword !== '' || searchStatus !== 'idle';
  const showsTabStrip = showsResults && scopes.length > 1 && searchStatus !== 'searching';
  const searchBarHeight = showsTabStrip ? SEARCH_BAR_WITH_TABS : SearchBarExtraHeight;
  const insetTop = useSystemBarHeight() + searchBarHeight;
  const searchTips = useMemo(
    () => (defaultKeyword ? { word: defaultKeyword, scheme: defaultKeywordScheme } : undefined),
    [defaultKeyword, defaultKeywordScheme],
  );

  const searchBar = useRef<SearchBarHandle>(null);
  const footer = useRef<ReportFooterHandle>(null);
  const overlay = useRef<ReportOverlayHandle>(null);
  const [shouldRender, setShouldRender] = useState(false);
  const [selectedScope, selectScope] = useState<number>(Scope.all);
  const shownScope = useLatestRef(scopes.find(({ scope }) => scope === selectedScope)?.scope);
  const [input] = useState(() =>
    createSearchInput({
      store,
      searchBar,
      selectScope,
      getCurrentTabScope: () => shownScope.current ?? Scope.all,
    }),
  );

  useMountEvent(rnAppId, ModuleName.search);
  const later = useTimeouts();
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once, when the screen opens.
  useEffect(() => {
    store.dispatch(actions.reloadData(vid)).then(() => {
      store.dispatch(actions.fetchData());
      setShouldRender(true);
    });
    later(START_DELAY, () => {
      searchBar.current?.focusTextField();
      if (argKeyword) {
        input.handleClickHistoryKeyword(String(argKeyword));
      }
    });
    store.dispatch(actions.loadLocalSubscribeAlbums());
    return input.stop;
  }, []);
  useHostEvent('UpdateAlbumSubscribe', () => {
    logInfo('on subscribe');
    store.dispatch(actions.loadLocalSubscribeAlbums());
  });
  useHostEvent('ViewWillDisappear', rnAppId, () => searchBar.current?.blurTextField());

  // The search bar's background and the footer depend on the scroll offset, without rendering the screen.
  const childOffsets = useRef(new Map<number, number>());
  const updateScrollOffset = useCallback((offset: number) => {
    searchBar.current?.updateEffectVisibleWithOffset(offset);
    footer.current?.updateScrollOffset(offset);
  }, []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each change shows new lists from their top.
  useEffect(() => {
    childOffsets.current.clear();
    updateScrollOffset(0);
  }, [keyword, searchStatus, updateScrollOffset]);
  const recheckResults = useExposureRecheck(LogReportKeyResult);
  const recheckDefaultPage = useExposureRecheck(LogReportKeyDefault);
  const onScrollResultList = useCallback(
    (scope: number, offset: number) => {
      childOffsets.current.set(scope, offset);
      if (scope === shownScope.current) {
        updateScrollOffset(offset);
      }
      input.saveShownKeyword();
      recheckResults();
    },
    [updateScrollOffset, input, recheckResults],
  );
  const onScrollDefaultList = (offset: number) => {
    updateScrollOffset(offset);
    recheckDefaultPage();
  };

  const showReportModal = useCallback(
    (type: 'BottomFooter' | 'EmptyView') => {
      const value = store.getState().keyword;
      OvCommonReport(identity, {
        itemid: 'SearchCollectMessage',
        type,
        value,
        action: 'click',
        scene: 'search',
      });
      overlay.current?.open(value);
    },
    [store, identity],
  );
  const loadMore = useCallback((scope: number) => void store.dispatch(actions.loadMore(scope)), [store]);
  const showTab = useLatestRef((index: number): void => pager.onSelectTab(index));
  const handlers = useMemo(
    () =>
      createResultHandlers({
        store,
        identity,
        getShownScope: () => shownScope.current,
        showTab: (index) => showTab.current(index),
        saveShownKeyword: input.saveShownKeyword,
      }),
    [store, identity, input],
  );

  const pager = useResultTabs({
    store,
    state,
    identity,
    selectedScope,
    selectScope,
    onShowTab(scope) {
      updateScrollOffset(childOffsets.current.get(scope) ?? 0);
      input.saveShownKeyword();
    },
    renderPage({ scope }) {
      const tab = getScopeState(state, scope);
      // Results of an earlier keyword are never shown, not even during a swipe between the tabs.
      return tab.keyword !== keyword ? (
        <TabLoading insetTop={insetTop} searchBarHeight={searchBarHeight} />
      ) : (
        <SearchResultList
          tab={tab}
          tabScope={scope}
          insetTop={insetTop}
          searchBarHeight={searchBarHeight}
          handlers={handlers}
          loadMore={loadMore}
          onScroll={onScrollResultList}
          showReportModal={showReportModal}
        />
      );
    },
  });

  const renderSearchResultList = () => {
    if (searchStatus === 'idle') {
      return pager.viewPagerNode;
    }
    return searchStatus === 'fail' ? <SearchFailed insetTop={insetTop} /> : <PageSpinner />;
  };

  const renderDefaultPage = () =>
    state.exploreFeature.exploreVersion === 1 ? (
      <SearchDefaultList />
    ) : (
      <SeachTagList
        recommendTagList={state.recommendTagList}
        shouldRender={shouldRender}
        onScroll={onScrollDefaultList}
        headerComponent={
          <HistoryKeywords
            historyKeywords={state.historyKeywords}
            handleClickHistoryKeyword={input.handleClickHistoryKeyword}
            handleClearHistoryKeyword={() => store.dispatch(actions.clearHistoryKeyword())}
          />
        }
      />
    );

  return (
    <View style={styles.pageContainer}>
      <View style={{ flex: 1, marginTop: insetTop }}>
        {showsResults ? renderSearchResultList() : renderDefaultPage()}
      </View>
      <SearchBar
        cRef={searchBar}
        rnAppId={rnAppId}
        searchType={1}
        width={width}
        height={insetTop}
        showBackButton
        inputMarginBottom={showsTabStrip ? 0 : undefined}
        darkMode={darkMode}
        onChangeText={input.onChangeText}
        onSubmitEditing={({ nativeEvent }) => input.onSubmitEditing(nativeEvent.text ?? '', searchTips)}
        ignoreMarkedTextChange
        searchTips={searchTips}
        useServerTips={false}
      >
        {showsTabStrip && (
          <SearchTabSegment
            tabs={scopes}
            width={width}
            tabIndex={pager.tabIndex}
            scrollPage={pager.scrollPage}
            handleTabClick={pager.onSelectTab}
          />
        )}
      </SearchBar>
      {showsResults && searchStatus === 'idle' && (
        <ReportFooter
          ref={footer}
          tab={getScopeState(state, selectedScope)}
          tabScope={selectedScope}
          onPress={() => showReportModal('BottomFooter')}
        />
      )}
      <ReportOverlay ref={overlay} />
    </View>
  );
}
