import { type ComponentType, memo, useEffect } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import PageSpinner from 'src/Core/Components/PageSpinner';
import StatusView from 'src/Core/Components/StatusView';
import DiscoverClassifyView from 'src/Store/ClassificaitonHomePage/DiscoverClassifyPage/DiscoverClassifyView';
import WaterfallExplore from 'src/Store/components/WaterfallExplore';
import DiscoverTopicList from 'src/Store/DiscoverTopicList/DiscoverTopicList';
import DiscoverRankingCategoryList from 'src/Store/RankingCategory/components/DiscoverRankingCategoryList';
import { type DiscoverPageProps, type DiscoverTab, DiscoverTabType, type RankChip } from '../api/interface';
import { createTabKey } from '../hooks/useDiscoverSecondSelected';

/** What all pages of the container have in common. */
export type SharedPageProps = Omit<DiscoverPageProps, 'pageKey' | 'dataId' | 'dataTitle' | 'rankList'>;

interface PageSlotProps {
  tab: DiscoverTab;
  shared: SharedPageProps;
  /** Called when the page has mounted and listens; returns what to call when it goes. */
  onPageMounted: (pageKey: string) => () => void;
}

const pages = new Map<DiscoverTabType | undefined, ComponentType<DiscoverPageProps>>([
  [DiscoverTabType.WaterfallList, WaterfallExplore],
  [DiscoverTabType.TopicListOne, DiscoverTopicList],
  [DiscoverTabType.ClassificationAll, DiscoverClassifyView],
  [DiscoverTabType.RankingCategory, DiscoverRankingCategoryList],
  [DiscoverTabType.Ranking, DiscoverRankingCategoryList],
]);

const NO_CHIPS: RankChip[] = [];

/** The page of one tab, chosen by the tab's type. */
export const DiscoverPage = memo(function DiscoverPage({ tab, shared, onPageMounted }: PageSlotProps) {
  const pageKey = createTabKey(tab);
  const Page = pages.get(tab.type);
  // A parent's effect runs after those of its children, so the page's listeners are there by now.
  useEffect(() => onPageMounted(pageKey), [onPageMounted, pageKey]);
  return (
    <View key={pageKey} style={styles.page} testID={`page ${tab.title}`}>
      {Page ? (
        <Page
          {...shared}
          pageKey={pageKey}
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
