// The line chart. The tooltip is a drawing of its own over it, so a tap does not render the chart again.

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
/** The tooltip of a low dot reaches into this. */
const SPACE_BELOW = 32;

interface LineProps {
  series: DashboardSeries;
  width: number;
  /** Is told where the chart has put each day's dot. */
  dots: RefObject<Dot[]>;
}

const SeriesLine = memo(({ series, width, dots }: LineProps) => {
  const theme = useTheme();
  const min = Math.min(...series.y);
  const max = Math.max(...series.y);
  const segments = segmentCount(min, max);
  // The chart asks for its value labels from the lowest up, without saying which one it means.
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
  /** The dot whose tooltip shows. */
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

  // The chart's own touch circles cover one another from about twenty days on.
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
  // Widens the drawing but not the plot, so that the last day's label is not cut off.
  line: { marginRight: -20 },
  tooltip: { position: 'absolute', top: 0, left: 0 },
});
