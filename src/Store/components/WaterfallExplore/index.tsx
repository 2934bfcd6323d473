// The two-column explore feed. It is not a screen itself: the discover tab and the store list render it, and
// pass it their host props with the current `darkMode` and `dimensionInfo`.

import { useCallback, useEffect, useLayoutEffect, useState, useSyncExternalStore } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, View } from 'react-native';
import EmptyView, { type EmptyViewConfig } from 'src/Common/components/EmptyView/EmptyView';
import type { HostProps } from 'src/Common/hostProps';
import { NativeModelProvider } from 'src/Common/NativeModelManager';
import { useMountEvent } from 'src/Common/screens';
import { useHostEvent } from 'src/Common/useHostEvent';
import { useLatestRef } from 'src/Common/useLatestRef';
import { SearchBarExtraHeight } from 'src/Core/Components/SearchBar/SearchBar';
import { AppTab, ModuleName } from 'src/Core/Constant';
import { NativePropsProvider, useDimensionInfo, useRNAppId } from 'src/Core/context/NativePropsContext';
import { PlayerStatusProvider } from 'src/Core/context/PlayerStatusContext';
import { supportedTemplates } from 'src/Core/dataSchema';
import { useEmitterEvent } from 'src/Core/hooks/useAppEvent';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { useDiscoverExposedReceive } from 'src/Store/DiscoverList/hooks/useDiscoverExposed';
import { useDiscoverSecondSelectedReceive } from 'src/Store/DiscoverList/hooks/useDiscoverSecondSelected';
import Columns from './Columns';
import { ExploreFeed } from './ExploreFeed';
import { feedStyles } from './styles';

type ScrollHandler = (event: NativeSyntheticEvent<NativeScrollEvent>) => void;

interface WaterfallExploreProps extends HostProps {
  /** "DiscoverList" inside the discover tab. The feed then has no row of entries. */
  from?: string;
  /**
   * Also the key of the columns: a different value mounts them anew and loses their scroll
   * position.
   */
  pageKey?: string;
  /** Used only in the discover tab. */
  insetTop?: number;
  onPageScroll?: ScrollHandler;
  onListScroll?: ScrollHandler;
  /** True if the screen was shown before the feed mounted: the feed has then missed the host's event. */
  isShownAtMount?: boolean;
  /** Used if there is no `onListScroll`. */
  onFlatListScroll?: ScrollHandler;
}

function useFeed(
  { vid, pageKey, isShownAtMount }: WaterfallExploreProps,
  isDiscoverPage: boolean,
): ExploreFeed {
  const rnAppId = useRNAppId();
  // One feed serves the component for its whole life. Another `vid` opens it again instead of
  // replacing it.
  const [feed] = useState(() => new ExploreFeed());
  useMountEvent(rnAppId, ModuleName.exploreList);
  // A layout effect, so that the feed is open before the ordinary effect below may make it
  // visible.
  useLayoutEffect(() => feed.open(vid), [feed, vid]);
  // Kept apart from `open`, because it must run on unmount and not whenever `vid` changes.
  useLayoutEffect(() => () => feed.close(), [feed]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: later the host's events set the visibility.
  useEffect(() => void (isShownAtMount && feed.setVisible(true)), [feed]);
  useHostEvent('ExposedPage', rnAppId, ({ isExposed }) => {
    // Hooks cannot be called conditionally, so the handlers check the kind of page themselves. In
    // the discover tab, visibility and refreshes come from the two `useDiscover…` hooks below.
    if (!isDiscoverPage) {
      feed.setVisible(Boolean(isExposed));
    }
  });
  useHostEvent('TabBarDidSelected', ({ curTabIndex, preTabIndex }) => {
    if (!isDiscoverPage && curTabIndex === AppTab.explore) {
      // Coming from another tab gives a throttled refresh. A tap on the tab that is already
      // selected has equal indexes and is not throttled.
      feed.requestRefresh({ throttled: curTabIndex !== preTabIndex });
    }
  });
  useDiscoverExposedReceive(pageKey, ({ isExposed }) => feed.setVisible(isExposed));
  useDiscoverSecondSelectedReceive(pageKey, () => {
    if (isDiscoverPage) {
      feed.requestRefresh({ throttled: false });
    }
  });
  useEmitterEvent('MvScopeChangedEvent', feed.forceRefresh);
  return feed;
}

function Feed(props: WaterfallExploreProps) {
  const styles = useEStyleSheetFix(feedStyles);
  const { statusBarHeight, navigationBarHeight } = useDimensionInfo();
  const isDiscoverPage = props.from === 'DiscoverList';
  const feed = useFeed(props, isDiscoverPage);
  // Both functions are passed without their object, so they must be bound to the feed. `getState`
  // has to return the same object until something changes, or React would render again and again.
  const state = useSyncExternalStore(feed.subscribe, feed.getState);

  const latest = useLatestRef(props);
  // Keeps its identity across renders, while the ref supplies the current handlers when an event
  // arrives.
  const onScroll = useCallback<ScrollHandler>((event) => {
    const { onPageScroll, onListScroll, onFlatListScroll } = latest.current;
    onPageScroll?.(event);
    (onListScroll ?? onFlatListScroll)?.(event);
  }, []);

  // Called as a function on purpose: a component defined during render would be a new type each
  // time and remount the empty view.
  const emptyView = (config: EmptyViewConfig) => (
    <View style={styles.page}>
      <EmptyView config={config} />
    </View>
  );
  // The status is checked before `isEmpty`, so that a feed still loading or failed is not
  // announced as having no content.
  if (state.status === 'loading') {
    return emptyView({ loading: true });
  }
  if (state.status === 'fail') {
    return emptyView({ buttonTitle: '加载失败 · 重试', buttonAction: feed.load });
  }
  if (state.isEmpty) {
    return emptyView({ title: '暂无推荐内容' });
  }
  return (
    <Columns
      key={props.pageKey ?? 'WaterfallExplore'}
      feed={feed}
      state={state}
      insetTop={
        isDiscoverPage ? (props.insetTop ?? 0) : statusBarHeight + navigationBarHeight + SearchBarExtraHeight
      }
      showsEntries={!isDiscoverPage}
      onScroll={onScroll}
    />
  );
}

/**
 * `Feed` is a component of its own because its hooks read the app id and the dimensions from these
 * providers, and a context can be read only below its provider.
 */
export default function WaterfallExplore(props: WaterfallExploreProps) {
  return (
    <NativeModelProvider templates={supportedTemplates} rnAppId={props.rnAppId}>
      <NativePropsProvider nativeProps={props}>
        <PlayerStatusProvider rnAppId={props.rnAppId}>
          <Feed {...props} />
        </PlayerStatusProvider>
      </NativePropsProvider>
    </NativeModelProvider>
  );
}
