/*
 * Shows three tabs in a pager, each with a short list, and starts on the second. The texts above
 * select the first page, put a new tab in front and move the lists down by 40 points. Together
 * they change the pager's tabs and the lists' position while pages are already loaded.
 */
import { useState } from 'react';
import { Animated, Text, View } from 'react-native';
import { DataProvider, LayoutProvider } from 'recyclerlistview';
import LKRecyclerListView from 'src/Common/components/LKRecyclerListView';
import { registerScreen } from 'src/Common/screens';
import { useTabPager } from 'src/Core/hooks/useTabPager';

/**
 * Created once for the module: a new component type on each render would mount the lists afresh.
 */
const AnimatedList = Animated.createAnimatedComponent(LKRecyclerListView<number>);
const rows = new DataProvider((one, other) => one !== other).cloneWithRows([1, 2, 3]);
const layout = new LayoutProvider(
  () => 'row',
  (_kind, size) => Object.assign(size, { width: 375, height: 100 }),
);

registerScreen('TestTabPager', () => {
  const [tabs, setTabs] = useState(['甲', '乙', '丙']);
  // One value for the life of the screen, shared by the lists of all tabs. Setting it moves them
  // without a new render.
  const [translateY] = useState(() => new Animated.Value(0));
  // A page that is not loaded yet renders nothing. After a tab is added in front, the old first
  // tab has index 1, and index 0 means the new one.
  const { viewPagerNode, onSelectTab } = useTabPager(
    tabs,
    (tab, _index, _current, isLoaded) =>
      isLoaded && (
        <AnimatedList
          style={{ flex: 1, transform: [{ translateY }] }}
          dataProvider={rows}
          layoutProvider={layout}
          rowRenderer={(_kind: unknown, row: number) => <Text>{`${tab} ${row}`}</Text>}
        />
      ),
    { defaultTabIndex: 1 },
  );
  return (
    <View style={{ flex: 1 }}>
      <Text onPress={() => onSelectTab(0)}>回到第一页</Text>
      <Text onPress={() => setTabs(['丁', ...tabs])}>加一页</Text>
      <Text onPress={() => translateY.setValue(40)}>下移</Text>
      {viewPagerNode}
    </View>
  );
});
