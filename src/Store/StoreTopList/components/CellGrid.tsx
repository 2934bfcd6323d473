import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { calcPaddingHorizontal20 } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';

const GAP = 9;

interface CellGridProps<Entry> {
  entries: readonly Entry[];
  countPerRow: number;
  /** Width of the page in points. */
  width: number;
  renderCell: (entry: Entry, index: number) => ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A grid of equally wide cells. Empty cells fill the last row, so that its cells stay in their columns. */
export default function CellGrid<Entry>({
  entries,
  countPerRow,
  width,
  renderCell,
  style,
}: CellGridProps<Entry>) {
  const side = calcPaddingHorizontal20(width);
  const cell = { width: (width - 2 * side - GAP * (countPerRow - 1)) / countPerRow };
  const cellCount = Math.ceil(entries.length / countPerRow) * countPerRow;
  return (
    <View style={[styles.grid, { paddingHorizontal: side }, style]}>
      {[...Array(cellCount).keys()].map((index) => (
        <View key={index} style={cell}>
          {index < entries.length && renderCell(entries[index], index)}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
});
