/*
 * Draws a title and a row of chips, one for each option. The component keeps no state: a press
 * hands the option to `onChoose`, and the highlight moves only when the caller passes options with
 * another `selected`.
 */
import { View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import type { DashboardOption } from '../../api/records';

interface Props {
  title: string;
  /**
   * Drawn in this order, with the position as key. Nothing here enforces a single selection: each
   * option with `selected` set is highlighted.
   */
  options: DashboardOption[];
  /**
   * Only selects the measures below; the row itself takes its width from its parent.
   */
  screenWidth: number;
  /** Not called for the selected option. */
  onChoose(option: DashboardOption): void;
}

/**
 * Exclusive limit: a width of 367 gets the compact measures, 368 the normal ones.
 */
const COMPACT_BELOW = 368;
/**
 * Both sets need the same three fields, because the component reads them from whichever set
 * applies.
 */
const NORMAL = { paddingHorizontal: 14, columnGap: 8, fontSize: 12 };
const COMPACT = { paddingHorizontal: 10, columnGap: 5, fontSize: 11 };

export default function ChipRow({ title, options, screenWidth, onChoose }: Props) {
  const styles = useEStyleSheetFix(sheet);
  // These measures depend on the width, so they are added to the sheet's styles at each render.
  // The sheet itself leaves them out.
  const { paddingHorizontal, columnGap, fontSize } = screenWidth < COMPACT_BELOW ? COMPACT : NORMAL;
  return (
    <View style={styles.row}>
      <LKText style={styles.title}>{title}</LKText>
      <View style={[styles.chips, { columnGap }]}>
        {options.map((option, position) => (
          <CustomTouchable
            // biome-ignore lint/suspicious/noArrayIndexKey: an option's id is its index
            key={position}
            accessibilityRole="radio"
            aria-checked={Boolean(option.selected)}
            activeOpacity={1}
            hitSlop={4}
            style={[styles.chip, { paddingHorizontal }, Boolean(option.selected) && styles.chosenChip]}
            onPress={() => !option.selected && onChoose(option)}
          >
            <LKText
              numberOfLines={1}
              style={[styles.text, { fontSize }, Boolean(option.selected) && styles.chosenText]}
            >
              {option.title}
            </LKText>
          </CustomTouchable>
        ))}
      </View>
    </View>
  );
}

/**
 * Chips that do not fit continue on a further line. The title lines up with the first line of
 * chips: its margin of 6 plus half its line height of 18 is 15, and so is a chip's margin of 3
 * plus half its height of 24.
 */
const sheet = EStyleSheet.create({
  row: { flexDirection: 'row', marginLeft: 20, marginBottom: 16 },
  title: {
    marginTop: 6,
    marginRight: 10,
    fontSize: 13,
    lineHeight: 18,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.author),
  },
  chips: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  chip: {
    justifyContent: 'center',
    height: 24,
    marginVertical: 3,
    borderRadius: 12,
    backgroundColor: BaseColorsFunc(Colour.chip),
  },
  chosenChip: { backgroundColor: BaseColorsFunc(Colour.accent) },
  text: { fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.title) },
  chosenText: { color: '#ffffff' },
});
