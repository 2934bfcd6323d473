/*
 * Draws a row of text tabs with optional counts and an underline below the active one. It holds no
 * selection itself: the parent marks the active tab in the data and learns of presses by index.
 */
import { memo } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { hairline } from 'src/Common/kit/device';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { SideInset } from '../styles';

interface ReviewDetailTabBarProps {
  /**
   * The order matters, since a tab's position is what `onTabChange` reports. Names serve as keys
   * and must differ. A `value` of 0 is treated like a missing one, so no count is shown.
   */
  tabBarData: readonly { name: string; value?: number; active: boolean }[];
  /**
   * Called on each press, including one on the tab that is already active.
   */
  onTabChange: (index: number) => void;
  style?: StyleProp<ViewStyle>;
}

function ReviewDetailTabBar({ tabBarData, onTabChange, style }: ReviewDetailTabBarProps) {
  const styles = useEStyleSheetFix(sheet);
  // The full-width line comes before the tabs, so the active tab's indicator is painted on top of
  // it; both sit at the bottom edge.
  return (
    <View style={[styles.row, style]} accessibilityRole="tablist">
      <View style={styles.line} />
      {tabBarData.map(({ name, value, active }, index) => (
        <CustomTouchable
          key={name}
          style={styles.tab}
          activeOpacity={1}
          accessibilityRole="tab"
          aria-selected={active}
          onPress={() => onTabChange(index)}
        >
          <View style={styles.texts}>
            <LKText style={[styles.name, active && styles.active]}>{name}</LKText>
            {value ? <LKText style={[styles.value, active && styles.active]}>{` ${value}`}</LKText> : null}
          </View>
          {active && <View style={styles.indicator} />}
        </CustomTouchable>
      ))}
    </View>
  );
}

/**
 * Helps only while `tabBarData`, `onTabChange` and `style` keep their identity between renders.
 */
export default memo(ReviewDetailTabBar);

/**
 * The line and the indicator are absolute, so switching tabs doesn't change the height of the row.
 */
const sheet = EStyleSheet.create({
  row: { flexDirection: 'row', marginHorizontal: SideInset },
  line: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    // Given as a function, so `hairline()` isn't called while this module is being loaded.
    height: () => hairline(),
    backgroundColor: BaseColorsFunc(Colour.text, 0.1),
  },
  tab: { justifyContent: 'center', marginRight: 20 },
  texts: { flexDirection: 'row', alignItems: 'flex-end' },
  name: { fontSize: 16, lineHeight: 22, color: BaseColorsFunc(Colour.reviewer) },
  value: { fontSize: 13, lineHeight: 22, fontFamily: 'DIN-Medium', color: BaseColorsFunc(Colour.reviewer) },
  active: { fontWeight: 'bold', color: BaseColorsFunc(Colour.title) },
  indicator: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 2,
    backgroundColor: BaseColorsFunc(Colour.accent),
  },
});
