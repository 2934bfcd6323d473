/*
 * Shows the titles of the discover tabs and reports how they are used. Each new list of tabs is
 * reported as exposed, one report per tab, and a tap first switches the page through the caller
 * and is then reported as a click. The selected index, the red dots and the animated scroll value
 * all belong to the caller.
 */
import { useCallback, useEffect, useMemo } from 'react';
import { type Animated, StyleSheet, View } from 'react-native';
import SimpleTabControl from 'src/Common/components/BaseUIKit/SimpleTabControl';
import { calcPaddingHorizontal20 } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { useDimensionInfo } from 'src/Core/context/NativePropsContext';
import { useCommonRecommendReport } from 'src/Core/OssLog/hooks/useCommonRecommendReport';
import { CommAction, ItemType, OvRecomScene } from 'src/Core/protos/reports';
import type { DiscoverTab } from '../api/interface';
import { TabStripEmitterKey } from '../constants';

interface DiscoverTabViewProps {
  tabs: DiscoverTab[];
  /** Indexes of the tabs with a red dot. */
  unReads: number[];
  tabIndex: number;
  handleTabClick: (index: number) => void;
  scrollTabValue: Animated.Value;
}

/** The row of tab titles. It has the same height if there are no tabs. */
export default function DiscoverTabView({
  tabs,
  unReads,
  tabIndex,
  handleTabClick,
  scrollTabValue,
}: DiscoverTabViewProps) {
  // `DiscoverList` subtracts the same padding twice to get the control's width for its position
  // events, so both places have to change together.
  const side = calcPaddingHorizontal20(useDimensionInfo().width);
  const { reportCommonRecommend } = useCommonRecommendReport();
  // A tab without a title becomes an empty string instead of being left out, so that indexes in
  // `titles`, `unReads` and `tabs` match.
  const titles = useMemo(() => tabs.map(({ title = '' }) => title), [tabs]);

  // Memoised because the exposure effect depends on it: a new function on each render would report
  // all tabs again.
  const report = useCallback(
    (tab: DiscoverTab, action: CommAction) =>
      reportCommonRecommend({
        scene: OvRecomScene.recom_sceneexplore,
        row: 'explore_tab',
        rowid: tab.title,
        action,
        itemtype: ItemType.ov_item_type_tab,
        itemid: tab.id ?? '',
      }),
    [reportCommonRecommend],
  );

  useEffect(() => {
    for (const tab of tabs) {
      report(tab, CommAction.comm_action_exposure);
    }
  }, [tabs, report]);

  const onChange = (index: number) => {
    handleTabClick(index);
    report(tabs[index], CommAction.comm_action_click);
  };

  return (
    <View style={styles.strip}>
      {tabs.length === 0 ? (
        <View style={styles.titles} />
      ) : (
        <SimpleTabControl
          style={styles.titles}
          tabs={titles}
          unReads={unReads}
          selectedIndex={tabIndex}
          scrollTabValue={scrollTabValue}
          emitterKey={TabStripEmitterKey}
          paddingLeft={side}
          paddingRight={side}
          onChange={onChange}
        />
      )}
    </View>
  );
}

/**
 * The row takes 5 + 34 + 8 = 47 points, with or without tabs.
 */
const styles = StyleSheet.create({
  strip: { marginTop: 5, paddingBottom: 8 },
  titles: { height: 34 },
});
