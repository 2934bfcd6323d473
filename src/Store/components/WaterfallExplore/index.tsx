// The two-column explore feed. It is no screen: the discover tab and the store's home list render it as a page, with
// their own host props. A parent that mounts it late passes its current `darkMode` and `dimensionInfo`.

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
  /** "DiscoverList" when the discover tab renders the feed. It then draws the bars, and the feed has no entry row. */
  from?: string;
  pageKey?: string;
  /** Only read in the discover tab. */
  insetTop?: number;
  onPageScroll?: ScrollHandler;
  onListScroll?: ScrollHandler;
  /** The host showed the screen before the feed mounted, and will not say so again. */
  isShownAtMount?: boolean;
  /** The store list's name for `onListScroll`. */
  onFlatListScroll?: ScrollHandler;
}

function useFeed(
  { vid, pageKey, isShownAtMount }: WaterfallExploreProps,
  isDiscoverPage: boolean,
): ExploreFeed {
  const rnAppId = useRNAppId();
  const [feed] = useState(() => new ExploreFeed());
  useMountEvent(rnAppId, ModuleName.exploreList);
  useLayoutEffect(() => feed.open(vid), [feed, vid]);
  useLayoutEffect(() => () => feed.close(), [feed]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: from then on the host's events count.
  useEffect(() => void (isShownAtMount && feed.setVisible(true)), [feed]);
  useHostEvent('ExposedPage', rnAppId, ({ isExposed }) => {
    if (!isDiscoverPage) {
      feed.setVisible(Boolean(isExposed));
    }
  });
  useHostEvent('TabBarDidSelected', ({ curTabIndex, preTabIndex }) => {
    if (!isDiscoverPage && curTabIndex === AppTab.explore) {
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
  const state = useSyncExternalStore(feed.subscribe, feed.getState);

  const latest = useLatestRef(props);
  const onScroll = useCallback<ScrollHandler>((event) => {
    const { onPageScroll, onListScroll, onFlatListScroll } = latest.current;
    onPageScroll?.(event);
    (onListScroll ?? onFlatListScroll)?.(event);
  }, []);

  const emptyView = (config: EmptyViewConfig) => (
    <View style={styles.page}>
      <EmptyView config={config} />
    </View>
  );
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
