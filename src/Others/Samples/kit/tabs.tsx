/*
 * Shows two tab controls, one with segments and one with titles, and lets them work without a
 * pager. Both wrappers take their state from useTab: a tap reaches selectTab, which changes the
 * selected index at once and slides the animated position towards it. The control receives both
 * values, so they must come from the same useTab call.
 */
import { useState } from 'react';
import { Animated, useWindowDimensions, View } from 'react-native';
import SegmentedControl from 'src/Common/components/BaseUIKit/SegmentedControl';
import SimpleTabControl from 'src/Common/components/BaseUIKit/SimpleTabControl';

interface TabsProps {
  tabs: string[];
  /** Unread counts by tab index. */
  unread?: Record<number, number>;
}

/** Replaces the pager that usually moves the indicator. */
function useTab() {
  const [selectedIndex, setSelectedIndex] = useState(0);
  // The lazy initialiser creates the animated value once, so later renders keep the same object
  // and a running animation is not lost.
  const [tabPosition] = useState(() => new Animated.Value(0));
  const selectTab = (index: number) => {
    setSelectedIndex(index);
    // Starting a new timing stops the one still running on this value, so quick taps continue from
    // the current position. The JavaScript driver also permits layout properties such as width to
    // follow the value.
    Animated.timing(tabPosition, { toValue: index, duration: 200, useNativeDriver: false }).start();
  };
  return { selectedIndex, tabPosition, selectTab };
}

/**
 * The control gets 84 points per tab, so two tabs make 168 and three make 252, centred in the row.
 */
function Segments({ tabs, unread }: TabsProps) {
  const { selectedIndex, tabPosition, selectTab } = useTab();
  return (
    <View style={{ alignItems: 'center' }}>
      <SegmentedControl
        tabs={tabs}
        width={84 * tabs.length}
        initialIndex={selectedIndex}
        scrollTabValue={tabPosition}
        onChange={selectTab}
        unreadCounts={unread}
      />
    </View>
  );
}

/**
 * This control takes only the indexes of unread tabs, not their counts: { 2: 1 } becomes [2].
 * Object keys are strings, hence the conversion, and the empty default keeps Object.keys from
 * throwing on undefined.
 */
function Titles({ tabs, unread = {} }: TabsProps) {
  const { selectedIndex, tabPosition, selectTab } = useTab();
  const { width } = useWindowDimensions();
  return (
    <SimpleTabControl
      tabs={tabs}
      selectedIndex={selectedIndex}
      scrollTabValue={tabPosition}
      onChange={selectTab}
      unReads={Object.keys(unread).map(Number)}
      paddingLeft={18}
      paddingRight={18}
      style={{ width }}
    />
  );
}

export const samples = [
  { title: 'Segments', render: () => <Segments tabs={['播放', '推荐']} /> },
  {
    title: 'Segments with unread messages',
    // Counts of one, two and four digits show how the badge copes with different widths.
    render: () => <Segments tabs={['评论', '赞', '新关注']} unread={{ 0: 5, 1: 12, 2: 1200 }} />,
  },
  { title: 'Tabs', render: () => <Titles tabs={['发现', '小说', '播客']} unread={{ 2: 1 }} /> },
  {
    title: 'Tabs that scroll',
    render: () => (
      <Titles tabs={['推荐', '悬疑', '现代文学', '助眠', '历史', '科幻', '诗词', '亲子', '旅行', '戏曲']} />
    ),
  },
];
