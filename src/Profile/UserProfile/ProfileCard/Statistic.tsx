/*
 * Draws one column of the podcast card's statistics: a count, and below it a line with the label,
 * an optional "+n" for what is new, and an arrow. The whole column is one button, and the caller
 * decides what a tap opens. It keeps no state, so everything shown follows from the props.
 */
import { View } from 'react-native';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import BusinessUtils from 'src/Core/BusinessUtils';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';

interface Props {
  label: string;
  /** Undefined while the count is not known. */
  count?: number;
  newCount?: number;
  onPress: () => void;
}

/**
 * The columns stand side by side, so larger values for left and right would make the touch areas
 * of neighbours overlap more.
 */
const touchArea = { top: 10, left: 2, right: 2, bottom: 2 };

export default function Statistic({ label, count, newCount, onPress }: Props) {
  const styles = useEStyleSheetFix(sheet);
  // New items are capped at 999: 1500 is shown as +999. An absent newCount becomes 0, which hides
  // the "+n" and leaves the arrow in its usual colour.
  const news = Math.min(newCount ?? 0, 999);
  // Only undefined gives a dash. A count of 0 is a known value and is formatted as a number.
  return (
    <CustomTouchable style={styles.item} hitSlop={touchArea} accessibilityRole="button" onPress={onPress}>
      {count === undefined ? (
        <LKText style={styles.count}>-</LKText>
      ) : (
        BusinessUtils.formatCountNumber2({ count, countStyle: styles.count, unitStyle: styles.unit })
      )}
      <View style={styles.line}>
        <LKText numberOfLines={1} style={styles.label}>
          {label}
        </LKText>
        {news > 0 && <LKText style={styles.news}>{`+${news}`}</LKText>}
        <LKImage
          imageKey="iconArrow"
          source={require('assets/icon_arrow_small.png')}
          style={[styles.arrow, news > 0 && styles.newsArrow]}
        />
      </View>
    </CustomTouchable>
  );
}

/**
 * Only the label may shrink. In a narrow column it is cut, while the "+n" and the arrow keep their
 * full width.
 */
const sheet = EStyleSheet.create({
  item: { flex: 1, alignItems: 'center' },
  count: { fontFamily: 'DIN-Regular', fontSize: 18, lineHeight: 24, color: BaseColorsFunc(Colour.title) },
  unit: { marginLeft: 1, fontSize: 10, lineHeight: 19, color: BaseColorsFunc(Colour.title) },
  line: { maxWidth: '100%', marginTop: 2, flexDirection: 'row', alignItems: 'center' },
  label: { flexShrink: 1, fontSize: 11, lineHeight: 16, color: BaseColorsFunc(Colour.subtitle) },
  news: {
    marginLeft: 1,
    fontFamily: 'DIN-Medium',
    fontSize: 12,
    lineHeight: 16,
    color: BaseColorsFunc(Colour.accent),
  },
  arrow: { width: 4, height: 7, marginLeft: 2, tintColor: BaseColorsFunc(Colour.arrow) },
  newsArrow: { tintColor: BaseColorsFunc(Colour.accent) },
});
