/*
 * Draws the marks of the selected day over the chart: a vertical line, a ringed dot and a box with
 * the date, the value and two changes. `dot.index` selects the day in the series, while `dot.x`
 * and `dot.y` place the drawing. The result consists of SVG elements, so it has to stand inside an
 * `Svg`.
 */
import { Fragment } from 'react';
import { Circle, G, Line, Rect, Text } from 'react-native-svg';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { changeColour, type Dot, TOOLTIP, tooltipDate, tooltipPlace } from '../chartRules';
import type { DashboardSeries } from '../dashboard';

interface Props {
  dot: Dot;
  /**
   * `x`, `y` and `hint` run in parallel, with one entry for each day.
   */
  series: DashboardSeries;
  /** The metric's name. */
  title: string;
  /**
   * Decides on which side of the dot the box stands.
   */
  screenWidth: number;
}

/** Distance in points from the chart's top to the bottom of the plot. */
const PLOT_BOTTOM = 165;

/** Numbers of one day, next to its dot. Positions are in the chart's coordinates. */
export default function Tooltip({ dot, series, title, screenWidth }: Props) {
  const theme = useTheme();
  const accent = themeColors(theme, Colour.accent);
  const { left, top } = tooltipPlace(dot, screenWidth);
  // Fails if the series has no entry at this index, so a dot must not outlive its series.
  const { dayRise, weekRise } = series.hint[dot.index];
  // A missing change becomes an empty text, which gets the neutral colour, as does a value without
  // a sign. The `y` values also serve as keys, so they must differ.
  const lines = [
    { y: top + 41, label: title, value: `${series.y[dot.index]}` },
    { y: top + 59, label: '较昨天', value: `${dayRise ?? ''}` },
    { y: top + 77, label: '较上周', value: `${weekRise ?? ''}` },
  ];
  // Later elements cover earlier ones, so the white circle interrupts the line and the small dot
  // lies on the circle. In the box of 96 points, the date is centred at 48, labels start at 8 and
  // values end at 84.
  return (
    <G fontSize={9} fontFamily="PingFang SC">
      <Line x1={dot.x} y1={0} x2={dot.x} y2={PLOT_BOTTOM} stroke={accent} strokeWidth={1} />
      <Circle cx={dot.x} cy={dot.y} r={5} fill="#ffffff" />
      <Circle cx={dot.x} cy={dot.y} r={2} fill={accent} />
      <Rect
        {...TOOLTIP}
        x={left}
        y={top}
        rx={8}
        fill={themeColors(theme, Colour.chip)}
        testID="ViewID_ChartTooltip"
      />
      <Text x={left + 48} y={top + 21} textAnchor="middle" fill={themeColors(theme, Colour.author)}>
        {tooltipDate(series.x[dot.index])}
      </Text>
      {lines.map(({ y, label, value }) => (
        <Fragment key={y}>
          <Text x={left + 8} y={y} fontWeight="bold" fill={themeColors(theme, Colour.title)}>
            {label}
          </Text>
          <Text
            x={left + 84}
            y={y}
            textAnchor="end"
            fill={changeColour(value) ?? themeColors(theme, Colour.text)}
          >
            {value}
          </Text>
        </Fragment>
      ))}
    </G>
  );
}
