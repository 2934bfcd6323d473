/*
 * Draws one row of a card grid inside a longer list. The row's items are padded with placeholders
 * to the number of columns, and each cell goes to GridCard with an index counted over all rows.
 * The caller supplies the column count and width.
 */
import { useMemo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useStableRecord } from 'src/Common/components/LKRecyclerListView/useStableRecord';
import { calcPaddingHorizontal20 } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { useDimensionInfo } from 'src/Core/context/NativePropsContext';
import GridCard, { type GridKind } from './GridCard';
import type { AuthorStringType } from './MultiColumnsCard';
import { fillDataWithPlaceholder } from './MultiColumnsHelper';
import type { CardHandlers, CardItem, CardLogConfig } from './records';

interface MultiColumnsCardsItemProps extends CardHandlers {
  /** The items of this row, at most `columnCount`. */
  cardItems?: CardItem[] | null;
  /** Index of the row. */
  itemIndex: number;
  /**
   * Must equal `calcColumns` for the current screen. The placeholders follow the screen's width,
   * while the indexes follow this number.
   */
  columnCount: number;
  columnWidth: number;
  authorStringType?: AuthorStringType;
  logConfig?: CardLogConfig;
  style?: StyleProp<ViewStyle>;
}

const KIND: GridKind = {
  name: 'MultiColumnsCardsItem',
  logName: 'MultiColumnsCardsItem',
  fillsTopics: true,
};

/**
 * One row of cards, for lists that also have other rows. Split the items with `splitDataToFixMultiColumns`.
 */
export default function MultiColumnsCardsItem(props: MultiColumnsCardsItemProps) {
  // `card` still contains the caller's `logConfig`. The stable one replaces it below because it is
  // passed after the spread.
  const { cardItems, itemIndex, columnCount, columnWidth, style, ...card } = props;
  const screen = useDimensionInfo();
  const logConfig = useStableRecord(props.logConfig);
  // A null list gives a row without cells.
  const entries = useMemo(() => fillDataWithPlaceholder(cardItems, screen) ?? [], [cardItems, screen]);
  return (
    <View style={[styles.row, { paddingHorizontal: calcPaddingHorizontal20(screen.width) }, style]}>
      {entries.map((item, column) => {
        // Row 2 of three columns starts at 2 * 3 = 6, so its second card has index 7. This holds
        // only if all earlier rows are full.
        const index = itemIndex * columnCount + column;
        return (
          <GridCard
            key={index}
            {...card}
            kind={KIND}
            item={item}
            index={index}
            cardWidth={columnWidth}
            logConfig={logConfig}
          />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { width: '100%', flexDirection: 'row', justifyContent: 'space-between' },
});
