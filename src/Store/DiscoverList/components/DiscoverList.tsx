/*
 * Puts the discover tab together: a header with search field and tab titles, over a pager that
 * mounts a tab's page once it is loaded. The tabs, red dots and header height come from one data
 * hook, while scroll offsets and swipes go into a search bar state that decides whether the header
 * looks active. A switch of pages runs through `onSwitchTab`, which updates the header, clears the
 * red dot, tells the old page that it is hidden and the new one that it is shown, and reports the
 * change. Pages that mount later get their shown event through `onPageMounted`.
 */
import {
  type ReactNode,
  useCallback,
  useEffect,
  useMemo,
  useRef,
  useState,
  useSyncExternalStore,
} from 'react';
import { DeviceEventEmitter, View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import { SimpleTabControlUpdateItemPosition } from 'src/Common/components/BaseUIKit/SimpleTabControl';
import type { HostProps } from 'src/Common/hostProps';
import { sendMountEvent } from 'src/Common/screens';
import EStyleSheet from 'src/Common/styleSheet';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { useLatestRef } from 'src/Common/useLatestRef';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal20 } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import StatusView from 'src/Core/Components/StatusView';
import { ModuleName } from 'src/Core/Constant';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { useReturn } from 'src/Core/hooks/useReturn';
import { useTabPager } from 'src/Core/hooks/useTabPager';
import { removeHostLoadingView, sendHeaderAppearance } from 'src/Store/common/hostMessages';
import { withCurrentValues } from 'src/Store/common/useScreen';
import { TabStripEmitterKey } from '../constants';
import { useDiscoverContainerData } from '../hooks/useDiscoverContainerData';
import { useDiscoverExposedSend, useResetTabIndexEvent } from '../hooks/useDiscoverExposed';
import { useDiscoverSearchBarAppearance } from '../hooks/useDiscoverSearchBarAppearance';
import { createTabKey, useDiscoverSecondSelectedSend } from '../hooks/useDiscoverSecondSelected';
import { useReportGotoAndEnter } from '../hooks/useReportGotoAndEnter';
import { createSearchBarState, type SearchBarState } from '../searchBarState';
import { DiscoverPage, PagePlaceholder, recheckExposure, type SharedPageProps } from './DiscoverPage';
import DiscoverSearchBar from './DiscoverSearchBar';
import DiscoverTabView from './DiscoverTabView';

const moduleName = ModuleName.storeList;

/** Gap between the header and a page's content, in points. */
const PAGE_GAP = 8;

interface HeaderProps {
  searchBarState: SearchBarState;
  height: number;
  hasNoRankList: boolean;
  children: ReactNode;
}

function Header({ searchBarState, height, hasNoRankList, children }: HeaderProps) {
  // Read here and not in `DiscoverList`, so that a change while scrolling renders the header again
  // but not the pager.
  const active = useSyncExternalStore(searchBarState.subscribe, searchBarState.get);
  const searchStyle = useDiscoverSearchBarAppearance(useTheme() === 'dark', active, hasNoRankList);
  return (
    <DiscoverSearchBar searchBarHeight={height} searchStyle={searchStyle}>
      {children}
    </DiscoverSearchBar>
  );
}

/** The discover tab: search bar, tabs from the server, and a pager with their pages. */
export default function DiscoverList(props: HostProps) {
  const styles = useEStyleSheetFix(sheet);
  const screen = useNativeProps();
  const { rnAppId, width } = screen;
  const { tabs, insetTop, isEmpty, emptyViewStatus, unReads, resetUnRead, loadAndSyncData } =
    useDiscoverContainerData();
  const [tabIndex, setTabIndex] = useState(0);
  // Lets callbacks read the current index without depending on it, so they keep their identity
  // when the viewer changes tabs.
  const currentIndex = useLatestRef(tabIndex);

  useEffect(() => {
    removeHostLoadingView(rnAppId, moduleName);
    sendMountEvent(rnAppId, moduleName);
    sendHeaderAppearance(rnAppId, moduleName);
  }, [rnAppId]);

  useReturn(rnAppId, { status: emptyViewStatus, load: loadAndSyncData });

  // There must be one state object per `rnAppId`: a new one on each render would also replace
  // `onPageMounted` and `onPageScroll`, which depend on it, and make the header subscribe again.
  const searchBarState = useMemo(
    () =>
      createSearchBarState((active) =>
        BridgeManager.onJSEvent({
          rnAppId,
          moduleName,
          eventName: 'RNDiscoverListSearchBarActiveChanged',
          data: { active },
        }),
      ),
    [rnAppId],
  );

  useDiscoverSecondSelectedSend(rnAppId, tabs, tabIndex);
  const { triggerExposedEvent, pageDidMount } = useDiscoverExposedSend(rnAppId, tabs, tabIndex);
  const { reportGotoAndEnter } = useReportGotoAndEnter(rnAppId, tabIndex, tabs);

  // Has to stay the same function between renders. `DiscoverPage` calls it from an effect that
  // depends on it, so a new function would unregister and register a mounted page again and set
  // its scroll offset to 0.
  const onPageMounted = useCallback(
    (pageKey: string) => {
      // Only the current page can mount, and it starts at the top, unlike an earlier page at this index.
      searchBarState.scrollPage(currentIndex.current, 0);
      searchBarState.showPage(currentIndex.current);
      return pageDidMount(pageKey);
    },
    [searchBarState, pageDidMount],
  );

  // `DiscoverPage` is memoised, so this object is kept until the props, the screen or the inset
  // change. A change of `tabIndex` alone then leaves the pages' props as they were.
  const shared = useMemo(
    (): SharedPageProps => ({
      ...withCurrentValues(props, screen),
      insetTop: insetTop + PAGE_GAP,
      from: 'DiscoverList',
    }),
    [props, screen, insetTop],
  );

  const latestTabs = useLatestRef(tabs);
  const onPageScroll = useCallback(
    (pageKey: string, offset: number) => {
      // Search by key, because a page may still scroll after the viewer has changed to another one.
      const index = latestTabs.current.findIndex((tab) => createTabKey(tab) === pageKey);
      searchBarState.scrollPage(index, offset);
      // Only the page in view may change the header. Another page that is still gliding just has
      // its offset passed on for its own index.
      if (index === currentIndex.current) {
        searchBarState.showPage(index);
      }
    },
    [searchBarState],
  );

  /** True while the pager moves to a page that is already mounted, whose exposure must be checked again. */
  const isReturning = useRef(false);

  // Moves the header to a page before the pager has arrived there. `controlWidth` is the screen
  // width without the side padding of `DiscoverTabView`: with a width of 390 and a padding of 20
  // it would be 350.
  const updateHeader = (index: number) => {
    searchBarState.showPage(index);
    DeviceEventEmitter.emit(SimpleTabControlUpdateItemPosition, {
      emitterKey: TabStripEmitterKey,
      currentIndex: index,
      controlWidth: width - 2 * calcPaddingHorizontal20(width),
    });
  };

  // Until `isLoaded` is true a tab shows only the spinner. Its page has not mounted by then, so
  // its shown event is held back by `useDiscoverExposedSend` until `onPageMounted` runs.
  const { viewPagerNode, onSelectTab, scrollPage } = useTabPager(
    tabs,
    (tab, _index, _tabIndex, isLoaded) =>
      isLoaded ? (
        <DiscoverPage tab={tab} shared={shared} onPageMounted={onPageMounted} onPageScroll={onPageScroll} />
      ) : (
        <PagePlaceholder />
      ),
    {
      defaultTabIndex: 0,
      getPageKey: createTabKey,
      viewPagerKey: tabs.map(({ title }) => title).join('_'),
      onChangedTabIndex: setTabIndex,
      onPageScroll: ({ nativeEvent: { position, offset } }) => {
        // The sum is a fractional page index: halfway between pages 1 and 2, position 1 and offset
        // 0.5 give 1.5.
        searchBarState.swipe(position + offset);
        // An offset of 0 at the current index means that the pager has arrived. Rows are checked
        // only then, and the flag is cleared so that this happens once per switch.
        if (isReturning.current && position === currentIndex.current && offset === 0) {
          isReturning.current = false;
          recheckExposure(tabs[position]);
        }
      },
      onSwitchTab: (newIndex, oldIndex) => {
        updateHeader(newIndex);
        resetUnRead(newIndex);
        // The old page must be hidden before the new one is shown. A hidden event clears the
        // waiting event, so in the reverse order a page that has not mounted yet would lose its
        // shown event.
        triggerExposedEvent(oldIndex, false);
        // True only if the event was sent at once, which means that the page was already mounted.
        // For a new page it is false and no second check follows.
        isReturning.current = triggerExposedEvent(newIndex, true);
        reportGotoAndEnter(oldIndex, newIndex);
      },
    },
  );

  const handleTabClick = (index: number) => {
    updateHeader(index);
    onSelectTab(index);
  };
  // Goes back to the first tab after a long absence. The hook keeps the latest callback in a ref,
  // so this new function on each render does not subscribe again.
  useResetTabIndexEvent(() => handleTabClick(0));

  // The header comes last so that it lies over the pages, which leave room for it with `insetTop`.
  // It also stays while the status view replaces the pager; in teen mode without tabs it loses the
  // row of titles, and `insetTop` is computed for that case too.
  return (
    <View style={styles.container}>
      {emptyViewStatus !== 'idle' || isEmpty ? (
        <StatusView status={emptyViewStatus} emptyTitle="暂无数据，请检查网络" onRetry={loadAndSyncData} />
      ) : (
        viewPagerNode
      )}
      <Header searchBarState={searchBarState} height={insetTop} hasNoRankList={!tabs[tabIndex]?.rankList}>
        {screen.teenMode && isEmpty ? null : (
          <DiscoverTabView
            tabs={tabs}
            unReads={unReads}
            tabIndex={tabIndex}
            scrollTabValue={scrollPage}
            handleTabClick={handleTabClick}
          />
        )}
      </Header>
    </View>
  );
}

const sheet = EStyleSheet.create({
  container: { flex: 1, backgroundColor: BaseColorsFunc(Colour.page) },
});
