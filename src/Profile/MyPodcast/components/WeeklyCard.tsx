/*
 * Draws two weekly numbers side by side under a header with a title and a hint to the details. The
 * whole card is a single button: the hint and the arrow have no handler of their own. It keeps no
 * state and prints the numbers exactly as the list passes them.
 */
import { memo } from 'react';
import { View } from 'react-native';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { hairline } from 'src/Common/kit/device';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { panel } from './panel';

/**
 * The list passes 0 for a number that the reply lacks, so a 0 here does not prove that nobody
 * listened or subscribed.
 */
interface Props {
  listens: number;
  subscriptions: number;
  onPress(): void;
}

/** This week's numbers, without abbreviation. */
function WeeklyCard({ listens, subscriptions, onPress }: Props) {
  const styles = useEStyleSheetFix(sheet);
  // A plain function called while rendering, not a component. It can use `styles` directly and
  // adds no level to the component tree.
  const column = (figure: string, label: string) => (
    <View style={styles.column}>
      <LKText style={styles.figure}>{figure}</LKText>
      <LKText style={styles.label}>{label}</LKText>
    </View>
  );
  return (
    <CustomTouchable accessibilityRole="button" style={styles.card} onPress={onPress}>
      <View style={styles.header}>
        <LKText style={styles.title}>数据统计</LKText>
        <LKText style={styles.more}>查看详情</LKText>
        <LKImage
          source={require('assets/icon_me_title_arrow.png')}
          imageKey="iconArrow"
          style={styles.arrow}
        />
      </View>
      <View style={styles.figures}>
        {column(` ${listens} `, '本周收听')}
        {column(`${subscriptions}`, '本周订阅')}
      </View>
    </CustomTouchable>
  );
}

/**
 * For the memo to take effect, `onPress` must be the same function on every render. The list
 * passes one that is defined outside its component.
 */
export default memo(WeeklyCard);

/**
 * Equal `flex` gives each column half the width, so a long number on one side does not shift the
 * other. The card has no fixed height. At the default font scale, a column is 28 + 4 + 16 = 48
 * high; with the margins 23 and 25 and the header's 52, the card comes to 148.
 */
const sheet = EStyleSheet.create({
  card: { ...panel, marginBottom: 20, borderRadius: 12 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 52,
    borderBottomWidth: hairline,
    borderBottomColor: BaseColorsFunc(Colour.separator),
  },
  title: {
    flex: 1,
    fontSize: 16,
    lineHeight: 22,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.text),
  },
  more: { fontSize: 12, lineHeight: 17, color: BaseColorsFunc(Colour.author) },
  arrow: { width: 6, height: 11, marginLeft: 3, tintColor: BaseColorsFunc(Colour.author) },
  figures: { flexDirection: 'row', marginTop: 23, marginBottom: 25 },
  column: { flex: 1, alignItems: 'center' },
  figure: {
    fontSize: 24,
    lineHeight: 28,
    fontFamily: 'DIN-Medium',
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.text),
  },
  label: {
    marginTop: 4,
    fontSize: 11,
    lineHeight: 16,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.author),
  },
});
