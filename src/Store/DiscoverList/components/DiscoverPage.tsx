import { type ComponentType, memo, useCallback, useEffect } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import LogReportWrapper from 'src/Common/components/LogReportWrapper';
import PageSpinner from 'src/Core/Components/PageSpinner';
import StatusView from 'src/Core/Components/StatusView';
import type { ScrollEvent } from 'src/Core/utils/sendScrollEvent';
import { DiscoverClassifyPageScope } from 'src/Store/ClassificaitonHomePage/api/constant';
import DiscoverClassifyView from 'src/Store/ClassificaitonHomePage/DiscoverClassifyPage/DiscoverClassifyView';
import WaterfallExplore from 'src/Store/components/WaterfallExplore';
import { WaterfallExploreLogScope } from 'src/Store/components/WaterfallExplore/utils';
import { DiscoverTopicListExposedScope } from 'src/Store/DiscoverTopicList/constants';
import DiscoverTopicList from 'src/Store/DiscoverTopicList/DiscoverTopicList';
import DiscoverRankingCategoryList from 'src/Store/RankingCategory/components/DiscoverRankingCategoryList';
import { DiscoverRankingCategoryListScope } from 'src/Store/RankingCategory/constants';
import { type DiscoverPageProps, type DiscoverTab, DiscoverTabType, type RankChip } from '../api/interface';
import { createTabKey } from '../hooks/useDiscoverSecondSelected';

/** What all pages of the container have in common. */
export type SharedPageProps = Omit<
  DiscoverPageProps,
  'pageKey' | 'dataId' | 'dataTitle' | 'rankList' | 'onPageScroll'
>;

interface PageSlotProps {
  tab: DiscoverTab;
  shared: SharedPageProps;
  /** Called when the page has mounted and listens; returns what to call when it goes. */
  onPageMounted: (pageKey: string) => () => void;
  onPageScroll: (pageKey: string, offset: number) => void;
}

interface PageKind {
  Page: ComponentType<DiscoverPageProps>;
  /** The exposure scope of the page's rows. */
  logScope: string;
}

const ranking = { Page: DiscoverRankingCategoryList, logScope: DiscoverRankingCategoryListScope };

const kinds = new Map<DiscoverTabType | undefined, PageKind>([
  [DiscoverTabType.WaterfallList, { Page: WaterfallExplore, logScope: WaterfallExploreLogScope }],
  [DiscoverTabType.TopicListOne, { Page: DiscoverTopicList, logScope: DiscoverTopicListExposedScope }],
  [DiscoverTabType.ClassificationAll, { Page: DiscoverClassifyView, logScope: DiscoverClassifyPageScope }],
  [DiscoverTabType.RankingCategory, ranking],
  [DiscoverTabType.Ranking, ranking],
]);

/** For a tapped page that has slid in: it was the current one from the start, and its rows were looked for too early. */
export function recheckExposure(tab?: DiscoverTab): void {
  const kind = kinds.get(tab?.type);
  if (kind) {
    LogReportWrapper.emitEvent(kind.logScope);
  }
}

const NO_CHIPS: RankChip[] = [];

/** The page of one tab, chosen by the tab's type. */
export const DiscoverPage = memo(function DiscoverPage(props: PageSlotProps) {
  const { tab, shared, onPageMounted, onPageScroll } = props;
  const pageKey = createTabKey(tab);
  const Page = kinds.get(tab.type)?.Page;
  // A parent's effect runs after those of its children, so the page's listeners are there by now.
  useEffect(() => onPageMounted(pageKey), [onPageMounted, pageKey]);
  const onScroll = useCallback(
    ({ nativeEvent }: ScrollEvent) => onPageScroll(pageKey, nativeEvent.contentOffset.y),
    [onPageScroll, pageKey],
  );
  return (
    <View key={pageKey} style={styles.page} testID={`page ${tab.title}`}>
      {Page ? (
        <Page
          {...shared}
          pageKey={pageKey}
          onPageScroll={onScroll}
          dataId={tab.id}
          dataTitle={tab.title}
          rankList={tab.rankList ?? NO_CHIPS}
        />
      ) : (
        <StatusView status="idle" />
      )}
    </View>
  );
});

/** Stands in for a page that has not been opened yet. */
export const PagePlaceholder = memo(function PagePlaceholder() {
  return (
    <View style={styles.page}>
      <PageSpinner paddingBottom={Platform.OS === 'ios' ? 96 : 60} />
    </View>
  );
});

const styles = StyleSheet.create({
  page: { width: '100%', height: '100%' },
});
