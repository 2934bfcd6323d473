// Line chart of the statistics. The tooltip is drawn separately over it, so that a tap does not render the
// chart again.

import { memo, type RefObject, useRef } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { LineChart } from 'react-native-chart-kit';
import Svg from 'react-native-svg';
import { hairline } from 'src/Common/kit/device';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { FontWeightBold } from 'src/Core/Constant';
import { type Dot, dayLabels, labelStep, nearestDot, segmentCount, valueLabel } from '../chartRules';
import type { DashboardSeries } from '../dashboard';
import Tooltip from './Tooltip';

const HEIGHT = 199;
/** Space in points for the tooltip of a dot near the bottom. */
const SPACE_BELOW = 32;

interface LineProps {
  series: DashboardSeries;
  width: number;
  /** Receives the position of each day's dot from the chart. */
  dots: RefObject<Dot[]>;
}

const SeriesLine = memo(({ series, width, dots }: LineProps) => {
  const theme = useTheme();
  const min = Math.min(...series.y);
  const max = Math.max(...series.y);
  const segments = segmentCount(min, max);
  // The chart requests its value labels from the lowest up, without an index. So they are counted here.
  let labelCount = 0;
  return (
    <LineChart
      bezier
      style={styles.line}
      width={width}
      height={HEIGHT}
      data={{ labels: dayLabels(series.x), datasets: [{ data: series.y }] }}
      segments={segments}
      yAxisInterval={labelStep(series.y.length)}
      yLabelsOffset={20}
      xLabelsOffset={6}
      formatYLabel={(text) => valueLabel(text, labelCount++ % (segments + 1), min, max)}
      renderDotContent={({ x, y, index }) => {
        dots.current[index] = { x, y, index };
        return null;
      }}
      chartConfig={{
        decimalPlaces: 0,
        color: () => themeColors(theme, Colour.accent),
        labelColor: () => themeColors(theme, Colour.author),
        strokeWidth: 4,
        fillShadowGradientOpacity: 0.1,
        backgroundGradientFrom: themeColors(theme, Colour.bar),
        backgroundGradientFromOpacity: 0,
        backgroundGradientTo: themeColors(theme, Colour.bar),
        backgroundGradientToOpacity: 1,
        propsForDots: { r: 1 },
        propsForBackgroundLines: {
          stroke: themeColors(theme, Colour.separator),
          strokeWidth: hairline(),
          strokeDasharray: '',
        },
        propsForLabels: { fontSize: 12, fontFamily: 'DIN-Medium', fontWeight: FontWeightBold },
      }}
    />
  );
});

interface Props {
  series: DashboardSeries;
  screenWidth: number;
  /** The dot whose tooltip is shown. */
  shownDot?: Dot;
  metricTitle: string;
  onChartDataPointClick(dot: Dot): void;
}

export default function SummaryChart({
  series,
  screenWidth,
  shownDot,
  metricTitle,
  onChartDataPointClick,
}: Props) {
  const dots = useRef<Dot[]>([]);
  const width = screenWidth - 20;
  if (series.y.length === 0) {
    return null;
  }

  // The nearest dot is found here, because the chart's own touch areas overlap from about twenty days on.
  const onTap = ({ nativeEvent }: GestureResponderEvent) => {
    const dot = nearestDot(
      dots.current.slice(0, series.y.length),
      nativeEvent.locationX,
      nativeEvent.locationY,
    );
    if (dot) {
      onChartDataPointClick(dot);
    }
  };

  return (
    <View style={styles.chart}>
      <SeriesLine series={series} width={width} dots={dots} />
      {shownDot && (
        <Svg style={styles.tooltip} width={screenWidth} height={HEIGHT + SPACE_BELOW}>
          <Tooltip dot={shownDot} series={series} title={metricTitle} screenWidth={screenWidth} />
        </Svg>
      )}
      <View
        style={StyleSheet.absoluteFill}
        testID="ViewID_SummaryChart"
        onStartShouldSetResponder={() => true}
        onResponderRelease={onTap}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  chart: { height: HEIGHT + SPACE_BELOW, marginTop: 6 },
  // Extends the drawing, but not the plot, so that the last day's label is not cut off.
  line: { marginRight: -20 },
  tooltip: { position: 'absolute', top: 0, left: 0 },
});
