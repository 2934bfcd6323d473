/*
 * Shows the categories as a narrow column beside the grid and marks the selected one. The parent
 * owns the selection: a tap only hands the category up through onClickCategory, and the mark moves
 * when a new targetIndex comes back down. An effect then scrolls the marked item into view, once
 * the list has been laid out. Rows have a fixed height, so the list can calculate a position
 * without measuring.
 */
import { memo, useEffect, useRef } from 'react';
import { FlatList, View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { hairline } from 'src/Common/kit/device';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import type { TagOption } from '../api/api';
import { keyOf } from '../grid';
import { SideBarWidth } from '../styles';

interface Props {
  options: TagOption[];
  targetIndex?: number;
  insetBottom: number;
  onClickCategory(category: string | undefined): void;
}

/**
 * The row style and layoutOf share this height. If they differed, scrolls would stop at the wrong
 * row.
 */
const ITEM_HEIGHT = 52;
/** Position to which the selected item scrolls: 0 is the top of the list, 1 its bottom. */
const VIEW_POSITION = 0.4;

/**
 * Lets the list scroll to rows that are not rendered yet: row 10, for example, starts at 10 * 52 =
 * 520 points.
 */
const layoutOf = (_options: unknown, index: number) => ({
  index,
  length: ITEM_HEIGHT,
  offset: index * ITEM_HEIGHT,
});

interface ItemProps {
  category?: string;
  isTarget: boolean;
  onPress: Props['onClickCategory'];
}

/**
 * With memo, a change of selection renders just the row that loses the mark and the row that gains
 * it, as long as the parent passes the same onPress.
 */
const BarItem = memo(({ category, isTarget, onPress }: ItemProps) => {
  const styles = useEStyleSheetFix(sheet);
  return (
    <CustomTouchable
      accessibilityRole="tab"
      aria-selected={isTarget}
      style={styles.item}
      onPress={() => onPress(category)}
    >
      {isTarget && <View style={styles.mark} />}
      <LKText numberOfLines={1} adjustsFontSizeToFit style={[styles.text, isTarget && styles.targetText]}>
        {category}
      </LKText>
    </CustomTouchable>
  );
});

export default function TagBarList({ options, targetIndex = 0, insetBottom, onClickCategory }: Props) {
  const styles = useEStyleSheetFix(sheet);
  const list = useRef<FlatList<TagOption>>(null);
  // A ref and not state, because setting it must neither render the list nor run the effect again.
  const isLaidOut = useRef(false);

  useEffect(() => {
    // scrollToIndex throws for an index outside the data, so an index of -1 or an empty list
    // causes no scroll.
    if (isLaidOut.current && targetIndex >= 0 && targetIndex < options.length) {
      list.current?.scrollToIndex({ index: targetIndex, viewPosition: VIEW_POSITION, animated: true });
    }
  }, [options, targetIndex]);

  return (
    <View style={styles.bar}>
      <FlatList
        ref={list}
        contentContainerStyle={{ paddingBottom: insetBottom }}
        data={options}
        keyExtractor={keyOf}
        getItemLayout={layoutOf}
        renderItem={({ item, index }) => (
          <BarItem category={item.category} isTarget={index === targetIndex} onPress={onClickCategory} />
        )}
        initialNumToRender={40}
        removeClippedSubviews
        showsVerticalScrollIndicator={false}
        // A tap on an iPhone's status bar scrolls the grid, but only if no second list answers it.
        scrollsToTop={false}
        onLayout={() => {
          isLaidOut.current = true;
        }}
      />
    </View>
  );
}

const sheet = EStyleSheet.create({
  bar: { width: SideBarWidth, borderRightWidth: hairline, borderRightColor: BaseColorsFunc(Colour.barLine) },
  item: { alignItems: 'center', justifyContent: 'center', height: ITEM_HEIGHT, paddingHorizontal: 8 },
  mark: {
    position: 'absolute',
    top: 10,
    left: 0,
    width: 4,
    height: 32,
    backgroundColor: BaseColorsFunc(Colour.accent),
  },
  text: { fontSize: 15, color: BaseColorsFunc(Colour.author) },
  targetText: { fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.accent) },
});
