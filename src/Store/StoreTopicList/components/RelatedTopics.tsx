/*
 * Lays out related topics in a wrapping grid with as many columns as the screen allows. The list
 * is filled up with placeholders, which take the width of a card but draw nothing.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { calcPaddingHorizontal20 } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import {
  calcColumnWidth,
  fillDataWithPlaceholder,
  isPlaceholderData,
} from 'src/Core/Components/MultiColumnsCardList/MultiColumnsHelper';
import { useDimensionInfo } from 'src/Core/context/NativePropsContext';
import TopicCard from 'src/Core/TopicCard';
import type { TopicItem } from 'src/Core/TopicCard/coverAlbums';

export default memo(function RelatedTopics({ items }: { items: TopicItem[] }) {
  const screen = useDimensionInfo();
  const width = calcColumnWidth(screen);
  // `space-between` would push a short last row to both edges. With three columns and five topics,
  // one placeholder takes the sixth place and keeps the fifth card in the middle.
  return (
    <View style={[styles.grid, { paddingHorizontal: calcPaddingHorizontal20(screen.width) }]}>
      {fillDataWithPlaceholder(items, screen).map((item, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: placeholders have no id.
        <View key={index} style={[{ width }, isPlaceholderData(item) ? styles.placeholder : styles.cell]}>
          {!isPlaceholderData(item) && <TopicCard item={item} cardWidth={width} style={styles.card} />}
        </View>
      ))}
    </View>
  );
});

/**
 * Cells in a row stretch to the highest one, and `flexGrow` makes each card fill its cell. A
 * placeholder needs only its width, so it is kept 1 high.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  cell: { marginTop: 12 },
  card: { flexGrow: 1 },
  placeholder: { height: 1 },
});
