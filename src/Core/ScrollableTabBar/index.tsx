/*
 * Draws a row of tabs and scrolls a chosen one to the centre. Each tab records its laid-out width
 * in a ref, and an effect turns these widths into a scroll offset when the target, the tabs or the
 * dimensions change. The highlighted tab and the scroll target are separate props, so the parent
 * has to set both to highlight a tab and centre it.
 */
import { useEffect, useRef } from 'react';
import { ScrollView, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { LinearGradient } from 'react-native-linear-gradient';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import { centredOffset } from 'src/Common/components/BaseUIKit/tabGeometry';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { HORIZONTAL_ROW } from 'src/Common/components/horizontalRow';
import EStyleSheet from 'src/Common/styleSheet';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal20 } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { FontWeightBold } from 'src/Core/Constant';
import { useDimensionInfo } from 'src/Core/context/NativePropsContext';

interface ScrollableTabBarProps {
  /** Must be unique. */
  tabs: readonly string[];
  /** Visible width of the row in points. */
  width: number;
  onChange?: (index: number) => void;
  /** Index of the active tab. The parent controls it; a tap does not change it. */
  initialIndex?: number;
  /** Index of the tab that is scrolled to the centre. */
  targetIndex?: number;
  style?: StyleProp<ViewStyle>;
}

/** Rounded tabs in a row that scrolls horizontally. */
export default function ScrollableTabBar(props: ScrollableTabBarProps) {
  // The default of -1 means no scrolling. Without `initialIndex` no tab is highlighted.
  const { tabs, width, onChange, initialIndex, targetIndex = -1, style } = props;
  useTheme();
  const padding = calcPaddingHorizontal20(useDimensionInfo().width);
  const scroll = useRef<ScrollView>(null);
  // A ref, so that storing a measured width does not cause another render.
  const widths = useRef<number[]>([]);

  // A width that is measured later does not run this again. `tabs` is compared by identity, so a
  // new array with the same titles does.
  useEffect(() => {
    if (targetIndex >= 0 && targetIndex < tabs.length) {
      // Must agree with the layout below: no gap between tabs, and the same padding as in
      // `contentContainerStyle`. A tab that is not measured yet counts as 0 wide.
      const row = {
        widths: tabs.map((_, index) => widths.current[index] ?? 0),
        gap: 0,
        paddingLeft: padding,
        paddingRight: padding,
      };
      scroll.current?.scrollTo({ x: centredOffset(row, targetIndex, width), y: 0, animated: true });
    }
  }, [targetIndex, tabs, width, padding]);

  return (
    <ScrollView
      ref={scroll}
      {...HORIZONTAL_ROW}
      style={[styles.row, style]}
      contentContainerStyle={{ paddingHorizontal: padding }}
    >
      {tabs.map((title, index) => {
        const isActive = index === initialIndex;
        return (
          <CustomTouchable
            key={`tab_${title}`}
            style={styles.tab}
            accessibilityRole="button"
            accessibilityState={{ selected: isActive }}
            onPress={() => onChange?.(index)}
            onLayout={({ nativeEvent }) => {
              widths.current[index] = nativeEvent.layout.width;
            }}
          >
            {isActive && (
              <LinearGradient
                style={StyleSheet.absoluteFill}
                colors={['#FF117E', '#FF6939']}
                start={{ x: 1, y: 0.5 }}
                end={{ x: 0, y: 0.5 }}
              />
            )}
            <LKText style={[styles.title, isActive && styles.activeTitle]}>{title}</LKText>
          </CustomTouchable>
        );
      })}
    </ScrollView>
  );
}

/**
 * A radius of half the height gives round ends, and `overflow` clips the gradient to them.
 * `flexGrow: 0` keeps the scroll view from growing into free space of its parent.
 */
const styles = EStyleSheet.create({
  row: { flexGrow: 0 },
  tab: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    height: 32,
    paddingHorizontal: 16,
    borderRadius: 16,
    overflow: 'hidden',
  },
  title: { fontSize: 14, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.author) },
  activeTitle: { color: 'white' },
});
