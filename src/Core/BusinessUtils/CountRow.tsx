import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import { type Count, countOf, inUnit } from './counts';

export interface CountRowProps {
  count: Count;
  /** From this count on, the count is converted to the unit `unitText`. */
  triggerFormatCount?: number;
  /** Appends the unit without converting the count. */
  onlyAddUnit?: boolean;
  unitText?: string;
  countStyle?: StyleProp<TextStyle>;
  unitStyle?: StyleProp<TextStyle>;
  wrapStyle?: StyleProp<ViewStyle>;
  topRightText?: string;
  topRightTextStyle?: StyleProp<TextStyle>;
}

/** A count and its unit side by side, in different text sizes. */
export default function CountRow({
  count: given,
  triggerFormatCount,
  onlyAddUnit = false,
  unitText,
  countStyle,
  unitStyle,
  wrapStyle,
  topRightText,
  topRightTextStyle,
}: CountRowProps) {
  const count = countOf(given);
  const trigger = triggerFormatCount || 10000;
  const hasUnit = onlyAddUnit || count >= trigger;
  return (
    <View style={[styles.row, wrapStyle]}>
      <LKText style={countStyle}>{hasUnit && !onlyAddUnit ? inUnit(count, trigger) : count}</LKText>
      {hasUnit && <LKText style={unitStyle}>{unitText || '万'}</LKText>}
      {topRightText ? (
        <View style={styles.topRight}>
          <LKText style={[styles.topRightText, topRightTextStyle]}>{topRightText}</LKText>
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', alignItems: 'flex-end' },
  topRight: { width: 0 },
  topRightText: { top: -8, left: 3, width: 300 },
});
