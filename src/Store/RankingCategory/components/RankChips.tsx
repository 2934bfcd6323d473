/*
 * Draws a horizontally scrolling row of ranking chips and passes the id of a pressed chip to
 * `onChoose`. The component holds no selection of its own: the parent supplies `currentId`, and a
 * chip with that id gets the gradient and the white title. The selection therefore moves only when
 * the parent passes a new `currentId`.
 */
import { memo } from 'react';
import { ScrollView, View } from 'react-native';
import LinearGradient from 'react-native-linear-gradient';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { HORIZONTAL_ROW } from 'src/Common/components/horizontalRow';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { LEFT_TO_RIGHT } from 'src/Store/common/gradients';
import type { RankChip } from 'src/Store/DiscoverList/api/interface';

interface RankChipsProps {
  chips: RankChip[];
  currentId: string;
  /** Space above the chips, in points. `side` is the space before the first and after the last chip. */
  insetTop: number;
  side: number;
  /**
   * Receives a non-empty id, because a chip without a `categoryId` ignores the press. Pressing the
   * chip that is already active calls it again.
   */
  onChoose: (id: string) => void;
}

/**
 * Excludes `insetTop`, which is added to both the height and the padding of the outer view. With
 * an `insetTop` of 10 the view is 58 high and 48 remain for the row, 16 more than a chip's height.
 */
const ROW_HEIGHT = 48;
const ACTIVE_COLOURS = ['rgb(255, 100, 62)', 'rgb(255, 17, 126)'];

function RankChips({ chips, currentId, insetTop, side, onChoose }: RankChipsProps) {
  const styles = useEStyleSheetFix(sheet);
  return (
    <View style={{ height: insetTop + ROW_HEIGHT, paddingTop: insetTop }}>
      <ScrollView {...HORIZONTAL_ROW} contentContainerStyle={[styles.row, { paddingHorizontal: side }]}>
        {chips.map(({ categoryId, title }, index) => {
          // If an id repeats, each chip with that id is shown as active.
          const isActive = categoryId === currentId;
          return (
            <CustomTouchable
              // biome-ignore lint/suspicious/noArrayIndexKey: chips have no state, and an id may repeat.
              key={index}
              style={[styles.chip, !isActive && styles.restingChip]}
              accessibilityRole="button"
              aria-selected={isActive}
              onPress={() => categoryId && onChoose(categoryId)}
            >
              {isActive && <LinearGradient {...LEFT_TO_RIGHT} colors={ACTIVE_COLOURS} style={styles.fill} />}
              <LKText style={[styles.title, isActive && styles.activeTitle]}>{title}</LKText>
            </CustomTouchable>
          );
        })}
      </ScrollView>
    </View>
  );
}

export default memo(RankChips);

const sheet = EStyleSheet.create({
  row: { columnGap: 16 },
  chip: { height: 32, paddingVertical: 7, paddingHorizontal: 14, borderRadius: 22, overflow: 'hidden' },
  restingChip: {
    // A function puts off reading the theme until the style is evaluated. A plain expression would
    // fix the colour when the module loads.
    backgroundColor: () =>
      EStyleSheet.value('$theme') === 'dark' ? 'rgba(38, 38, 38, 1)' : 'rgba(0, 0, 0, 0.04)',
  },
  fill: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0 },
  title: { fontSize: 13, lineHeight: 18, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.author) },
  activeTitle: { color: '#FFFFFF' },
});
