/*
 * Draws the bottom part of a header: the strip with the tab bar and the rounded edge where the
 * content begins. A component passed in takes the place of the built-in bars; otherwise a number
 * chooses between segments and a row of texts, and both get the same index, change callback and
 * animated value. The strip is an animated view, so an animated `top` can move it without a new
 * render.
 */
import { type ReactNode, useMemo } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import SegmentedControl, { type TabTitle } from 'src/Common/components/BaseUIKit/SegmentedControl';
import SimpleTabControl, {
  type SimpleTabControlProps,
} from 'src/Common/components/BaseUIKit/SimpleTabControl';
import type { Theme } from 'src/Common/styleSheet';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal20 } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import type { AnimatedNumber } from './interpolate';
import type { HeaderStyleConfig } from './metrics';

export interface TabAreaProps {
  theme: Theme;
  styleConfig: HeaderStyleConfig;
  top: AnimatedNumber;
  contentWidth: number;
  darkMode?: boolean;
  /** The bar with segments accepts elements, the one with texts only strings. */
  tabs: readonly TabTitle[];
  /**
   * 1 draws segments and 2 draws texts. With another number no built-in bar appears.
   */
  tabBarStyle: number;
  initialIndex: number;
  onChange?: (index: number) => void;
  scrollTabValue?: Animated.Value;
  simpleTabEmitterKey?: string;
  logConfig?: SimpleTabControlProps['logConfig'];
  /** Rendered instead of the built-in tab bars. */
  tabBarComponent?: ReactNode;
  tabAreaStyle?: StyleProp<ViewStyle>;
}

const SEGMENTS = 1;
const TEXTS = 2;

export function TabArea(props: TabAreaProps) {
  const { theme, styleConfig, top, contentWidth, tabs, onChange, scrollTabValue, tabBarComponent } = props;
  // Cleared when a component is passed, so that both conditions below fail and no second bar is
  // drawn beside it.
  const tabBarStyle = tabBarComponent ? undefined : props.tabBarStyle;
  const { tabPaddingHorizontal, tabPaddingTop, radiusHeight } = styleConfig;
  // The background reads `props.tabBarStyle`, not the cleared copy above. A custom component with
  // style 1 therefore still gets the bar colour, and with another style the strip is transparent.
  const area = {
    top,
    paddingHorizontal: tabPaddingHorizontal,
    paddingTop: tabPaddingTop,
    borderTopLeftRadius: radiusHeight,
    borderTopRightRadius: radiusHeight,
    backgroundColor: props.tabBarStyle === SEGMENTS ? themeColors(theme, Colour.bar) : 'rgba(0, 0, 0, 0)',
  };
  // An element becomes an empty string instead of being dropped, which keeps the indexes in step:
  // in a list of text, element, text, the last tab stays at 2. The memo keeps the same array for
  // as long as `tabs` is the same.
  const textTabs = useMemo(() => tabs.map((title) => (typeof title === 'string' ? title : '')), [tabs]);
  const side = calcPaddingHorizontal20(contentWidth);
  return (
    <Animated.View style={[styles.area, area, props.tabAreaStyle]}>
      {tabBarComponent}
      {tabBarStyle === SEGMENTS && (
        <SegmentedControl
          tabs={tabs}
          width={contentWidth - 2 * tabPaddingHorizontal}
          initialIndex={props.initialIndex}
          onChange={onChange}
          scrollTabValue={scrollTabValue}
          style={{ backgroundColor: themeColors(theme, Colour.text, 0.04) }}
        />
      )}
      {tabBarStyle === TEXTS && (
        <SimpleTabControl
          tabs={textTabs}
          selectedIndex={props.initialIndex}
          onChange={onChange}
          scrollTabValue={scrollTabValue}
          emitterKey={props.simpleTabEmitterKey}
          logConfig={props.logConfig}
          paddingLeft={side}
          paddingRight={side}
          paddingBottom={6}
          itemFontSize={16}
          tabItemMarginRight={24}
          itemTextColor={props.darkMode ? 'rgb(255, 255, 255)' : 'rgb(0, 0, 0)'}
        />
      )}
    </Animated.View>
  );
}

interface CurvedEdgeProps {
  theme: Theme;
  styleConfig: HeaderStyleConfig;
  extraHeight: number;
  /**
   * Leaves out the coloured shape but keeps its empty container.
   */
  hidden?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The rounded top edge of the content below the header. */
export function CurvedEdge({ theme, styleConfig, extraHeight, hidden, style }: CurvedEdgeProps) {
  const { radiusHeight } = styleConfig;
  // The shape is twice as high as its radius, and the container clips it from below. With a radius
  // of 10 and an `extraHeight` of 0, the shape is 20 high and its upper 10 points show, which is
  // exactly the rounded part. A negative `extraHeight` shows less of it. Without `overflow:
  // 'hidden'` on the container, the lower corners would appear too.
  const edge = {
    height: 2 * radiusHeight,
    borderRadius: radiusHeight,
    backgroundColor: themeColors(theme, Colour.bar),
  };
  return (
    <View style={[styles.edge, { height: radiusHeight + extraHeight }]}>
      {!hidden && <View style={[edge, style]} />}
    </View>
  );
}

const styles = StyleSheet.create({
  area: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  edge: { position: 'absolute', left: 0, right: 0, bottom: 0, overflow: 'hidden' },
});
