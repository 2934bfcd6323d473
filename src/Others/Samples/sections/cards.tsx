/*
 * Shows related albums, tracks and topics on cards in columns. Each sample passes a function that
 * chooses items from the same server answer; cards wraps it in the request, and Rows splits the
 * chosen items into rows for the current screen. An optional author type passes through unchanged
 * to the row component.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { calcPaddingHorizontal20 } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { AuthorStringType } from 'src/Core/Components/MultiColumnsCardList/MultiColumnsCard';
import MultiColumnsCardsItem from 'src/Core/Components/MultiColumnsCardList/MultiColumnsCardsItem';
import {
  calcColumns,
  calcColumnWidth,
  splitDataToFixMultiColumns,
} from 'src/Core/Components/MultiColumnsCardList/MultiColumnsHelper';
import type { CardItem } from 'src/Core/Components/MultiColumnsCardList/records';
import { useDimensionInfo } from 'src/Core/context/NativePropsContext';
import FromServer from './FromServer';

interface Related {
  subList: { items: CardItem[] }[];
}

/**
 * Kept outside the render functions because FromServer compares params by identity. An object
 * created inside cards would start a new request whenever the sample renders again.
 */
const related = { albumId: 'a1', count: 40 };

/**
 * Split from cards because that is a plain function, while the dimensions come from a hook. Column
 * width, column count and the split into rows use the same screen value and so stay consistent.
 */
function Rows({ items, authorStringType }: { items: CardItem[]; authorStringType?: AuthorStringType }) {
  const screen = useDimensionInfo();
  const columnWidth = calcColumnWidth(screen, calcPaddingHorizontal20(screen.width));
  return splitDataToFixMultiColumns(items, screen).map((row, index) => (
    <MultiColumnsCardsItem
      // biome-ignore lint/suspicious/noArrayIndexKey: the rows never change
      key={index}
      cardItems={row}
      itemIndex={index}
      columnCount={calcColumns(screen)}
      columnWidth={columnWidth}
      authorStringType={authorStringType}
    />
  ));
}

/**
 * Only the first entry of subList is used, so the answer must contain at least one.
 */
function cards(choose: (items: CardItem[]) => CardItem[], authorStringType?: AuthorStringType): ReactNode {
  return (
    <FromServer<Related> path="/album/relaterecommend" params={related}>
      {({ subList: [{ items }] }) => (
        <View>
          <Rows items={choose(items)} authorStringType={authorStringType} />
        </View>
      )}
    </FromServer>
  );
}

export const samples = [
  {
    title: 'Albums, tracks and topics on cards',
    render: () => cards((items) => items.slice(0, 7)),
  },
  {
    title: 'Topics on cards',
    render: () => cards((items) => items.filter(({ topicInfo }) => topicInfo)),
  },
  {
    title: 'Albums of a topic, with their narrators first',
    // A track item can carry its album too, so items with trackInfo are excluded. Filtering comes
    // before slicing, which yields up to three albums wherever they stand in the list.
    render: () =>
      cards(
        (items) => items.filter(({ albumInfo, trackInfo }) => albumInfo && !trackInfo).slice(0, 3),
        AuthorStringType.Topic,
      ),
  },
];
