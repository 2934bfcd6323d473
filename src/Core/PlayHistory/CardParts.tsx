// Rows of the history card other than albums.

import { memo } from 'react';
import { View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { hairline } from 'src/Common/kit/device';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import {
  BorderRadius,
  ItemHeaderActionSpace,
  ItemHeightForActionHeader,
  ItemHeightForSectionHeader,
  ItemHeightForSectionHeaderTopSpace,
} from './rows';

interface ActionHeaderProps {
  side: number;
  editing: boolean;
  /** True for the copy that stays pinned while scrolling. It has a line at its bottom. */
  isPinned: boolean;
  onPress: () => void;
}

/**
 * The row's height adds up to 12 points of page colour above the card plus a head of 64 - 12 = 52,
 * so it equals ItemHeightForActionHeader. The memo skips a render only while all four props are
 * identical, so a new onPress draws the header again. Margin and padding both use side, which puts
 * the texts at twice that distance from the page's edge.
 */
export const ActionHeader = memo(({ side, editing, isPinned, onPress }: ActionHeaderProps) => {
  const styles = useEStyleSheetFix(sheet);
  return (
    <View style={styles.background}>
      <View style={[styles.head, { marginHorizontal: side, paddingHorizontal: side }]}>
        <LKText style={styles.title}>浏览记录</LKText>
        <CustomTouchable
          hitSlop={6}
          accessibilityRole="button"
          testID="ViewID_ManagerButton"
          onPress={onPress}
        >
          <LKText style={styles.button}>{editing ? '取消' : '管理'}</LKText>
        </CustomTouchable>
      </View>
      {isPinned && <View style={[styles.pinnedLine, { left: side, right: side }]} />}
    </View>
  );
});

/**
 * An empty title falls back to a fixed text. The first section's title is lifted 4 points with a
 * relative offset, which leaves the height of 26 as it is. The line's insets count from the
 * section, which already has the margin, so the line starts level with the title, whereas the
 * pinned line in ActionHeader spans the full card.
 */
export const SectionHeader = memo(
  ({ side, title, isFirst }: { side: number; title: string; isFirst: boolean }) => {
    const styles = useEStyleSheetFix(sheet);
    return (
      <View style={[styles.section, { marginHorizontal: side, paddingHorizontal: side }]}>
        <LKText style={[styles.sectionTitle, isFirst && styles.lifted]}>{title || '无标题'}</LKText>
        <View style={[styles.sectionLine, { left: side, right: side }]} />
      </View>
    );
  },
);

/**
 * Continues the card's colour between the two weeks, so that the card looks unbroken. buildRows
 * adds it only if both groups have entries.
 */
export const SectionSpace = memo(({ side }: { side: number }) => {
  const styles = useEStyleSheetFix(sheet);
  return <View style={[styles.space, { marginHorizontal: side }]} />;
});

/**
 * Heights come from the constants in rows.ts and do not grow with the text. Whoever enlarges a
 * font or line height here has to check that it still fits.
 */
const sheet = EStyleSheet.create({
  background: { paddingTop: ItemHeaderActionSpace, backgroundColor: BaseColorsFunc(Colour.page) },
  head: {
    height: ItemHeightForActionHeader - ItemHeaderActionSpace,
    paddingTop: 16,
    flexDirection: 'row',
    alignItems: 'flex-start',
    justifyContent: 'space-between',
    borderTopLeftRadius: BorderRadius,
    borderTopRightRadius: BorderRadius,
    backgroundColor: BaseColorsFunc(Colour.card),
  },
  title: { fontSize: 16, lineHeight: 24, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.text) },
  button: { fontSize: 14, lineHeight: 24, color: BaseColorsFunc(Colour.label) },
  pinnedLine: {
    position: 'absolute',
    bottom: 0,
    height: hairline,
    backgroundColor: BaseColorsFunc(Colour.barLine),
  },
  section: { height: ItemHeightForSectionHeader, backgroundColor: BaseColorsFunc(Colour.card) },
  sectionTitle: { fontSize: 14, lineHeight: 17, color: BaseColorsFunc(Colour.reviewer) },
  lifted: { top: -4 },
  sectionLine: {
    position: 'absolute',
    bottom: 4,
    height: hairline,
    backgroundColor: BaseColorsFunc(Colour.text, 0.12),
  },
  space: { height: ItemHeightForSectionHeaderTopSpace, backgroundColor: BaseColorsFunc(Colour.card) },
});
