// Switch between the player's two pages. Its thumb follows the pager while a page is dragged.

import { useMemo } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { hairline } from 'src/Common/kit/device';
import { FontWeightBold } from 'src/Core/Constant';

export const SwitchWidth = 133;
export const SwitchHeight = 29;

const THUMB_WIDTH = 64;
const INSET = 2.5;

interface TabSwitchProps {
  /** The pager's position: 0 on the play page, 1 on the recommend page. */
  scrollOffset: Animated.Value;
  /** Index of the highlighted label. */
  selected: number;
  onSelect(index: number): void;
  hasRedPoint: boolean;
}

export default function TabSwitch({ scrollOffset, selected, onSelect, hasRedPoint }: TabSwitchProps) {
  const translateX = useMemo(() => Animated.multiply(scrollOffset, THUMB_WIDTH), [scrollOffset]);
  return (
    <View style={styles.pill}>
      <Animated.View style={[styles.thumb, { transform: [{ translateX }], borderWidth: hairline() }]} />
      {['播放', '推荐'].map((label, index) => (
        <CustomTouchable
          key={label}
          style={tabs[index]}
          accessibilityState={{ selected: selected === index }}
          onPress={() => onSelect(index)}
        >
          <LKText style={[styles.label, selected === index && styles.selected]}>{label}</LKText>
        </CustomTouchable>
      ))}
      {hasRedPoint && <View testID="ViewID_PlayerNavBarRedPoint" style={styles.redPoint} />}
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    width: SwitchWidth,
    height: SwitchHeight,
    borderRadius: SwitchHeight / 2,
    padding: INSET,
    flexDirection: 'row',
    backgroundColor: 'rgba(255, 255, 255, 0.15)',
  },
  thumb: {
    position: 'absolute',
    top: INSET,
    left: INSET,
    width: THUMB_WIDTH,
    height: 24,
    borderRadius: 12,
    borderColor: 'rgba(255, 255, 255, 0.3)',
    backgroundColor: 'rgba(255, 255, 255, 0.2)',
  },
  playTab: { flex: 1, justifyContent: 'center', alignItems: 'flex-start', paddingLeft: 20 },
  recommendTab: { flex: 1, justifyContent: 'center', alignItems: 'flex-end', paddingRight: 18 },
  label: {
    fontSize: 12,
    lineHeight: 16.8,
    fontWeight: FontWeightBold,
    color: 'rgba(255, 255, 255, 0.8)',
  },
  selected: { color: 'white' },
  redPoint: {
    position: 'absolute',
    top: 6.1,
    left: 115,
    width: 5,
    height: 5,
    borderRadius: 2.5,
    backgroundColor: 'rgba(255, 60, 90, 1)',
  },
});

const tabs = [styles.playTab, styles.recommendTab];
