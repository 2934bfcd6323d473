/*
 * Draws the statistics screen: tiles, two rows of chips and a chart, scrolling under a header that
 * collapses. The dashboards come from the caller, and choosing a chip only requests data through
 * `fetchDetailData`; the result arrives later as a new prop. The component itself keeps the open
 * tab and the dot whose tooltip is shown. That dot's place is valid only for the series and layout
 * in which it was tapped, so changes of either clear it.
 */
import { useCallback, useLayoutEffect, useMemo, useState } from 'react';
import { Animated, ScrollView, StyleSheet, View } from 'react-native';
import EventBus from 'src/Common/EventBus';
import { readFlag, readId } from 'src/Common/hostProps';
import { sendMountEvent } from 'src/Common/screens';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { useHostEvent } from 'src/Common/useHostEvent';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { kListPaddingBottom } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import GradientListHeader from 'src/Core/Components/GradientListHeader';
import { ModuleName } from 'src/Core/Constant';
import { useCollapseProgress } from 'src/Core/hooks/useCollapseProgress';
import { shareStructure } from 'src/Core/utils/structuralSharing';
import type { CreatorScreenProps } from '../../MyPodcast/screenProps';
import type { DashboardOption } from '../api/records';
import type { Dot } from './chartRules';
import ChipRow from './components/ChipRow';
import SummaryChart from './components/SummaryChart';
import Tiles from './components/Tiles';
import type { DashboardReply } from './dashboard';
import { kRangeDate, kRangeIndex, type RangeType } from './store';

export interface SummaryScreenProps extends CreatorScreenProps {
  /** 1 to open the subscribers' tab. */
  tableIndex?: number | string;
  /** Shows only one dashboard, without tabs. */
  showSinglePage?: boolean | string;
}

interface Props {
  screen: SummaryScreenProps;
  /**
   * One entry for each tab, in the order of `TABS`. While the entry of the open tab is absent,
   * only the header is drawn.
   */
  dashboards: DashboardReply[];
  fetchDetailData(tabIndex: number, rangeType: RangeType, option: DashboardOption): void;
}

/**
 * The position of a title is its tab index and also the index into `dashboards`.
 */
const TABS = ['收听统计', '订阅统计'];

export default function PodcastSummary({ screen, dashboards, fetchDetailData }: Props) {
  const { darkMode, width, insetTop, insetBottom, presentMode, presentStyle } = screen;
  const rnAppId = readId(screen.rnAppId);
  const theme = useTheme();
  // The host may pass a number or text, so 1 and '1' both open the second tab. Any other value, or
  // none, opens the first. Later changes of the prop have no effect.
  const [tabIndex, setTabIndex] = useState(Number(screen.tableIndex) === 1 ? 1 : 0);
  // Created once, with the opening tab as its start value, so that the header's mark agrees with
  // `tabIndex` from the first render.
  const [tabMark] = useState(() => new Animated.Value(tabIndex));
  const [shownDot, setShownDot] = useState<Dot>();
  const dashboard: DashboardReply | undefined = dashboards[tabIndex];
  const series = dashboard?.detail.data;
  // The series to which the shown dot belongs. It is compared by content, so a reply with equal
  // numbers in a new object leaves the tooltip open.
  const [dotSeries, setDotSeries] = useState(series);
  // In another series, the dot's place belongs to another day.
  if (shareStructure(dotSeries, series) !== dotSeries) {
    // Setting state during rendering makes React discard this result and render again at once, so
    // the old dot is not drawn over the new series. It has to stay inside the condition, or the
    // rendering would not end.
    setDotSeries(series);
    setShownDot(undefined);
  }

  useLayoutEffect(() => {
    sendMountEvent(rnAppId, ModuleName.podcastSummary);
    EventBus.emit('updateLikeListUnreadCount', {});
  }, [rnAppId]);

  // Other dimensions move the dots, so the stored position would no longer fit.
  useHostEvent('PageDimensionChanged', rnAppId, () => setShownDot(undefined));

  const onSelectTab = useCallback(
    (index: number) => {
      // A tap on the open tab changes nothing, and its tooltip stays.
      if (index !== tabIndex) {
        tabMark.setValue(index);
        setTabIndex(index);
        setShownDot(undefined);
      }
    },
    [tabIndex, tabMark],
  );

  // Each chip row fixes its own `rangeType` and gets back the function that takes the option. The
  // tooltip closes at the tap, before the reply arrives.
  const clickButton = (rangeType: RangeType) => (option: DashboardOption) => {
    setShownDot(undefined);
    fetchDetailData(tabIndex, rangeType, option);
  };

  const metrics = dashboard?.detail.index ?? [];
  // Without a selected metric the first one gives the tooltip its title. With no metrics at all
  // the title is empty.
  const metric = metrics.find(({ selected }) => selected) ?? metrics[0];
  const tabs = readFlag(screen.showSinglePage) ? undefined : TABS;
  // `||` instead of `??`, so that an empty name is replaced too.
  const subTitle = dashboard?.albumInfo?.name || '音频号';
  const animConfig = useMemo(
    () => GradientListHeader.animConfig(presentMode, presentStyle),
    [presentMode, presentStyle],
  );
  // The header lies over the scrolling content, so its height, including the tabs, becomes the
  // padding above the tiles.
  const [headerHeight] = GradientListHeader.animHeightRange(subTitle, tabs, animConfig);
  // Measured with an empty list of tabs. The difference of the two heights is the distance passed
  // to `useCollapseProgress`.
  const [expanded, collapsed] = GradientListHeader.animHeightRange(subTitle, [], animConfig);
  const { progress, onScroll } = useCollapseProgress(expanded - collapsed);

  // The header comes after the `ScrollView` so that it is drawn on top. In the chart, a tap on the
  // dot that already has the tooltip closes it, because its position equals the stored one.
  return (
    <View style={[styles.whole, { backgroundColor: themeColors(theme, Colour.bar) }]}>
      <ScrollView
        style={styles.whole}
        contentContainerStyle={{
          paddingTop: headerHeight + insetTop - 6,
          paddingBottom: insetBottom + kListPaddingBottom,
        }}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={onScroll}
      >
        {dashboard && (
          <>
            <Tiles tiles={dashboard.summary} />
            <ChipRow
              title="数据范围"
              options={dashboard.detail.range}
              screenWidth={width}
              onChoose={clickButton(kRangeDate)}
            />
            <ChipRow
              title="数据指标"
              options={dashboard.detail.index}
              screenWidth={width}
              onChoose={clickButton(kRangeIndex)}
            />
            <SummaryChart
              series={dashboard.detail.data}
              screenWidth={width}
              shownDot={shownDot}
              metricTitle={metric?.title ?? ''}
              onChartDataPointClick={(dot) =>
                setShownDot(dot.x === shownDot?.x && dot.y === shownDot.y ? undefined : dot)
              }
            />
          </>
        )}
      </ScrollView>
      <GradientListHeader
        darkMode={darkMode}
        animateValue={progress}
        animConfig={animConfig}
        statusBarHeight={screen.statusBarHeight}
        navigationBarHeight={screen.navigationBarHeight}
        insetTop={insetTop}
        presentMode={presentMode}
        presentStyle={presentStyle}
        contentWidth={width}
        title={tabs ? '数据统计' : TABS[tabIndex]}
        subTitle={subTitle}
        tabs={tabs}
        tabBarStyle={1}
        initialIndex={tabIndex}
        scrollTabValue={tabMark}
        onChange={onSelectTab}
      />
    </View>
  );
}

const styles = StyleSheet.create({ whole: { flex: 1 } });
