import { memo, type ReactNode, useCallback, useEffect, useMemo, useRef, useState } from 'react';
import {
  Animated,
  type ColorValue,
  DeviceEventEmitter,
  ScrollView,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import CustomTouchable from '../CustomTouchable';
import { HORIZONTAL_ROW } from '../horizontalRow';
import LogReportWrapper, { type LogReportWrapperProps, onThrottleScroll } from '../LogReportWrapper';
import LKText from './LKText';
import { centredOffset, indicatorPositions, isMeasured } from './tabGeometry';

/** Emit this event to make the control with the same `emitterKey` scroll a tab to its centre. */
export const SimpleTabControlUpdateItemPosition = 'SimpleTabControlUpdateItemPosition';

interface TabPositionEvent {
  emitterKey?: string;
  controlWidth?: number;
  currentIndex: number;
}

type TabLogConfig = Pick<
  LogReportWrapperProps<number>,
  'logKey' | 'logScope' | 'logConfig' | 'handleExposureReport'
>;

export interface SimpleTabControlProps {
  tabs: readonly string[];
  /**
   * The pager's position: 0 is the first page, 0.5 halfway to the second. It must not use the native driver.
   */
  scrollTabValue?: Animated.Value;
  /** Index of the tab that screen readers call selected. A swipe changes it only at its end. */
  selectedIndex?: number;
  onChange?: (index: number) => void;
  emitterKey?: string;
  paddingLeft?: number;
  paddingRight?: number;
  paddingBottom?: number;
  itemFontSize?: number;
  tabItemMarginRight?: number;
  /** Indices of the tabs with an unread dot. */
  unReads?: readonly number[];
  itemTextColor?: ColorValue;
  logConfig?: TabLogConfig;
  style?: StyleProp<ViewStyle>;
}

const NO_UNREADS: readonly number[] = [];

interface TabTitleProps {
  title: string;
  fontSize: number;
  color: ColorValue;
  opacity: number | Animated.AnimatedInterpolation<number>;
}

const TabTitle = memo(({ title, fontSize, color, opacity }: TabTitleProps) => (
  <Animated.View style={{ opacity }}>
    <LKText numberOfLines={1} style={[styles.title, { fontSize, color }]}>
      {title}
    </LKText>
  </Animated.View>
));

/** A row of tabs that scrolls horizontally. A short bar slides under the active tab. */
function SimpleTabControl({
  tabs,
  scrollTabValue,
  selectedIndex,
  onChange,
  emitterKey,
  paddingLeft = 0,
  paddingRight = 0,
  paddingBottom = 8,
  itemFontSize = 18,
  tabItemMarginRight: gap = 18,
  unReads = NO_UNREADS,
  itemTextColor,
  logConfig,
  style,
}: SimpleTabControlProps) {
  const theme = useTheme();
  const color = itemTextColor ?? themeColors(theme, Colour.text);
  const scroll = useRef<ScrollView>(null);
  const count = tabs.length;

  const [widths, setWidths] = useState<readonly number[]>([]);
  if (widths.length > count) {
    setWidths(widths.slice(0, count));
  }
  const recordWidth = useCallback((index: number, width: number) => {
    setWidths((previous) =>
      previous[index] === width
        ? previous
        : Array.from({ length: Math.max(previous.length, index + 1) }, (_, at) =>
            at === index ? width : (previous[at] ?? 0),
          ),
    );
  }, []);

  const row = useMemo(
    () => ({ widths, gap, paddingLeft, paddingRight }),
    [widths, gap, paddingLeft, paddingRight],
  );

  useEffect(() => {
    const centre = ({ emitterKey: key, controlWidth, currentIndex: index }: TabPositionEvent) => {
      if (key && key === emitterKey && controlWidth && index >= 0 && index < count) {
        scroll.current?.scrollTo({ x: centredOffset(row, index, controlWidth), animated: true });
      }
    };
    const subscription = DeviceEventEmitter.addListener(SimpleTabControlUpdateItemPosition, centre);
    return () => subscription.remove();
  }, [emitterKey, row, count]);

  // The indicator's positions depend on the widths of all tabs.
  const moving = useMemo(() => {
    if (!scrollTabValue || count < 2 || !isMeasured(row.widths, count)) {
      return undefined;
    }
    const positions = row.widths.map((_, index) => index);
    const follow = (outputRange: number[]) =>
      scrollTabValue.interpolate({ inputRange: positions, outputRange });
    const indicator = indicatorPositions(row);
    return {
      indicator: { width: follow(indicator.widths), left: follow(indicator.lefts) },
      opacities: positions.map((tab) => follow(positions.map((position) => (position === tab ? 1 : 0.5)))),
    };
  }, [scrollTabValue, count, row]);

  const renderTab = (title: string, index: number): ReactNode => {
    const margin = { marginRight: index === count - 1 ? 0 : gap };
    const tab = (
      <CustomTouchable
        key={index}
        style={[styles.tab, !logConfig && margin]}
        activeOpacity={1}
        hitSlop={{ top: 6, bottom: 6 }}
        accessible
        accessibilityRole="button"
        accessibilityState={{ selected: index === selectedIndex }}
        testID="ViewID_SegmentedControlItem"
        onPress={() => onChange?.(index)}
        onLayout={({ nativeEvent }) => recordWidth(index, nativeEvent.layout.width)}
      >
        {unReads.includes(index) && <View style={styles.unread} />}
        <TabTitle
          title={title}
          fontSize={itemFontSize}
          color={color}
          opacity={count < 2 ? 1 : (moving?.opacities[index] ?? 0.5)}
        />
      </CustomTouchable>
    );
    return logConfig ? (
      <LogReportWrapper
        key={index}
        style={margin}
        logKey={`${logConfig.logKey}_${index}`}
        logScope={logConfig.logScope}
        logConfig={logConfig.logConfig}
        logData={index}
        handleExposureReport={logConfig.handleExposureReport}
      >
        {tab}
      </LogReportWrapper>
    ) : (
      tab
    );
  };

  return (
    <View style={[styles.control, style]}>
      <ScrollView
        ref={scroll}
        {...HORIZONTAL_ROW}
        style={styles.row}
        contentContainerStyle={{ paddingLeft, paddingRight, paddingBottom }}
        scrollEventThrottle={16}
        onScroll={logConfig?.logScope ? () => onThrottleScroll(logConfig.logScope as string) : undefined}
      >
        {tabs.map(renderTab)}
        <Animated.View style={[styles.indicator, moving?.indicator]} />
      </ScrollView>
    </View>
  );
}

export default memo(SimpleTabControl);

const styles = StyleSheet.create({
  control: { flexDirection: 'row', alignItems: 'center' },
  row: { width: '100%', height: '100%' },
  tab: { height: '100%', flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  title: { lineHeight: 26, fontWeight: 'bold' },
  unread: {
    position: 'absolute',
    top: 1,
    right: -3,
    zIndex: 1,
    width: 5,
    height: 5,
    borderRadius: 2.5,
    backgroundColor: '#FF3C5A',
  },
  indicator: { position: 'absolute', bottom: 0, height: 4, borderRadius: 2, backgroundColor: '#FF3C5A' },
});
