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

/** Props that are the same for all pages. */
export type SharedPageProps = Omit<
  DiscoverPageProps,
  'pageKey' | 'dataId' | 'dataTitle' | 'rankList' | 'onPageScroll'
>;

interface PageSlotProps {
  tab: DiscoverTab;
  shared: SharedPageProps;
  /** Called when the page has mounted. Returns the function to call when it unmounts. */
  onPageMounted: (pageKey: string) => () => void;
  onPageScroll: (pageKey: string, offset: number) => void;
}

interface PageKind {
  Page: ComponentType<DiscoverPageProps>;
  /** Exposure scope of the page's rows. */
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

/** Checks again which rows of a page are visible. Call this when the pager has stopped. */
export function recheckExposure(tab?: DiscoverTab): void {
  const kind = kinds.get(tab?.type);
  if (kind) {
    LogReportWrapper.emitEvent(kind.logScope);
  }
}

const NO_CHIPS: RankChip[] = [];

/** The page for the type of a tab. */
export const DiscoverPage = memo(function DiscoverPage(props: PageSlotProps) {
  const { tab, shared, onPageMounted, onPageScroll } = props;
  const pageKey = createTabKey(tab);
  const Page = kinds.get(tab.type)?.Page;
  // The page has its listeners by now, because effects of children run before those of their parent.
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

/** Shown for a page that has not been opened yet. */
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
