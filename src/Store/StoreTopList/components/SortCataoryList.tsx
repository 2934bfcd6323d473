/*
 * Shows the filters as cells, three to a row, each with a label and an arrow that tells whether
 * its options are open. One index ties everything together: the position in `filterList` is also
 * the key into `selectedChildIndexs` and the value compared with `showingIndex`. The component
 * keeps no state and only reports taps, so the parent decides what opens or closes.
 */
import { Image } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import type { Choices, FilterRow } from '../domain/selection';
import CellGrid from './CellGrid';

interface Props {
  width: number;
  filterList: FilterRow[];
  /**
   * Also called for the cell that is already open.
   */
  onClickFilter: (row: FilterRow, index: number) => void;
  selectedChildIndexs: Choices;
  /** Index of the filter whose options are shown; -1 for none. */
  showingIndex: number;
  darkMode: boolean;
}

/** A cell for each filter and for the sort, with its name or the chosen option. */
export default function SortCataoryList(props: Props) {
  const { width, filterList, onClickFilter, selectedChildIndexs, showingIndex, darkMode } = props;
  const styles = useEStyleSheetFix(sheet);
  // Only the closed arrow depends on the theme; the open one is the same image in both.
  const closedArrow = darkMode
    ? require('assets/icon_classification_normal_dark.png')
    : require('assets/icon_classification_normal.png');
  return (
    <CellGrid
      entries={filterList}
      countPerRow={3}
      width={width}
      renderCell={(row, index) => {
        const isOpen = index === showingIndex;
        // Option 0 stands for no choice, so the cell then keeps the filter's own name. With a
        // choice of 2 it shows the name of `row.filter[2]`. If there is no option at that
        // position, the label falls back to the filter's name.
        const chosen = selectedChildIndexs[index] > 0 ? row.filter[selectedChildIndexs[index]] : undefined;
        return (
          <CustomTouchable
            style={styles.cell}
            accessibilityRole="button"
            accessibilityState={{ expanded: isOpen }}
            onPress={() => onClickFilter(row, index)}
          >
            <LKText numberOfLines={1} style={[styles.text, isOpen && styles.openText]}>
              {(chosen ?? row).name}
            </LKText>
            <Image
              source={isOpen ? require('assets/icon_classification_select.png') : closedArrow}
              style={styles.arrow}
            />
          </CustomTouchable>
        );
      }}
    />
  );
}

const sheet = EStyleSheet.create({
  cell: { height: 48, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  text: { flexShrink: 1, fontSize: 13, color: BaseColorsFunc(Colour.subtitle) },
  openText: { fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.accent) },
  arrow: { width: 8, height: 9, marginLeft: 4 },
});
