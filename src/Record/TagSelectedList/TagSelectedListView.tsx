/*
 * Keeps the category bar and the grid of sub-categories in step through one selected index. A tap
 * on a category sets the index and asks for a scroll with a device event; scrolling the grid
 * reports its visible items, which set the index without sending that event. This one-way rule
 * keeps the two lists from driving each other in a circle.
 */
import { useCallback, useState } from 'react';
import { DeviceEventEmitter, View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import type { Id } from 'src/Common/hostRecords';
import { hairline } from 'src/Common/kit/device';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import type { TagOption } from './api/api';
import TagBarList from './components/TagBarList';
import TagContentList, { type ViewabilityReport } from './components/TagContentList';
import { ScrollToIndexEvent } from './grid';

interface Props {
  rnAppId: Id;
  options: TagOption[];
  width: number;
  insetBottom: number;
}

/** The categories, and beside them the grid of sub-categories. Both lists scroll to the selected category. */
export default function TagSelectedListView({ rnAppId, options, width, insetBottom }: Props) {
  const styles = useEStyleSheetFix(sheet);
  // Goes to the category bar only. The grid has no such prop and learns of a tap through the
  // event.
  const [targetIndex, setTargetIndex] = useState(0);

  const onClickCategory = useCallback(
    (category: string | undefined) => {
      console.log('handleClickCategory', category);
      // Takes the last option of the category: with the categories A, B, B, a tap on B selects
      // index 2, not 1.
      const index = options.findLastIndex((option) => option.category === category);
      setTargetIndex(index);
      // Sent on every tap, even if the index stays the same, so a tap on the selected category
      // still asks for a scroll after the grid was moved.
      DeviceEventEmitter.emit(ScrollToIndexEvent, { index });
    },
    [options],
  );

  // The empty dependency list keeps the function identical between renders, which matters because
  // React Native lists do not accept a new viewability callback once mounted. It needs no current
  // values, as the state setter is stable.
  const onViewableItemsChange = useCallback(({ viewableItems }: ViewabilityReport) => {
    // With nothing visible, or an item without an index, this is -1 and the selection stays as it
    // is.
    const index = viewableItems[0]?.index ?? -1;
    if (index >= 0) {
      setTargetIndex(index);
    }
  }, []);

  // Selects the first category at the top, whichever item was last reported as visible.
  const onScrollToTop = useCallback(() => setTargetIndex(0), []);

  return (
    <View style={styles.page}>
      <View style={styles.header}>
        <LKText style={styles.title}>选择分类</LKText>
      </View>
      <View style={styles.lists}>
        <TagBarList
          options={options}
          targetIndex={targetIndex}
          insetBottom={insetBottom}
          onClickCategory={onClickCategory}
        />
        <TagContentList
          rnAppId={rnAppId}
          options={options}
          fullWidth={width}
          insetBottom={insetBottom}
          onViewableItemsChange={onViewableItemsChange}
          onScrollToTop={onScrollToTop}
        />
      </View>
    </View>
  );
}

const sheet = EStyleSheet.create({
  page: { flex: 1 },
  header: {
    alignItems: 'center',
    justifyContent: 'center',
    height: 58,
    borderBottomWidth: hairline,
    borderBottomColor: BaseColorsFunc(Colour.barLine),
  },
  title: { fontSize: 18, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.text) },
  lists: { flex: 1, flexDirection: 'row' },
});
