// The card of a tag, an author or a topic: a header, a grid of albums, and a link to all of its albums.

import type { ReactNode } from 'react';
import { View } from 'react-native';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { hairline } from 'src/Common/kit/device';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import {
  calcPaddingHorizontal20,
  calcSpreadLayoutSize,
  isBigScreen,
  type SpreadLayout,
} from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import type { SearchResultRecord } from '../domain/records';
import type { RowContext } from '../domain/rowContext';
import { Exposure, sideOf } from './rowParts';

/**
 * The style sheet and cellLayoutOf share this value. If only one of them changed, the computed
 * cells would no longer fit the card.
 */
const PADDING = 16;

/**
 * Works out the grid from the width inside the card, so the page margin and the padding are taken
 * off on both sides. With a width of 375 and a margin of 20, 375 - 40 - 32 = 303 is left for the
 * cells. The card takes its real margin from sideOf, which has to agree with the one used here.
 */
export const cellLayoutOf = (width: number): SpreadLayout =>
  calcSpreadLayoutSize(
    width - 2 * calcPaddingHorizontal20(width) - 2 * PADDING,
    isBigScreen(width) ? 120 : 90,
    15,
  );

interface Props {
  list: RowContext;
  logKey: unknown;
  /**
   * Called for the card as a whole, while onAlbumSeen is called for a single album in it.
   */
  onSeen: () => void;
  header: ReactNode;
  albums: SearchResultRecord[];
  renderAlbum: (album: SearchResultRecord, size: number) => ReactNode;
  onAlbumSeen: (album: SearchResultRecord) => void;
  allText: string;
  onPressAll: () => void;
}

/**
 * The props that are not named here stay together in card and are used only in the frame around
 * the grid.
 */
export default function AlbumsCard({ list, albums, renderAlbum, onAlbumSeen, ...card }: Props) {
  const styles = useEStyleSheetFix(sheet);
  const { column, itemSize } = cellLayoutOf(list.contentWidth);
  // A slot past the end of the albums gets an empty view of the same width. Without it,
  // space-between would push the albums of a short last row apart. With 5 albums in 3 columns
  // there are 2 rows, and row 1, index 2 is slot 1 * 3 + 2 = 5, which is empty.
  const renderSlot = (slot: number) => {
    const album = albums[slot];
    return album ? (
      <Exposure key={slot} list={list} logKey={album.albumInfo?.albumId} onSeen={() => onAlbumSeen(album)}>
        {renderAlbum(album, itemSize)}
      </Exposure>
    ) : (
      <View key={slot} style={{ width: itemSize }} />
    );
  };
  return (
    <Exposure
      list={list}
      logKey={card.logKey}
      onSeen={card.onSeen}
      style={[styles.card, { marginHorizontal: sideOf(list) }]}
    >
      {card.header}
      {[...Array(Math.ceil(albums.length / column)).keys()].map((row) => (
        <View key={row} style={styles.row}>
          {[...Array(column).keys()].map((index) => renderSlot(row * column + index))}
        </View>
      ))}
      <CustomTouchable style={styles.all} hitSlop={6} accessibilityRole="button" onPress={card.onPressAll}>
        <LKText style={styles.allText}>{card.allText}</LKText>
        <LKImage source={require('assets/icon_arrow.png')} imageKey="iconArrow" style={styles.arrow} />
      </CustomTouchable>
    </Exposure>
  );
}

/**
 * The card has no bottom padding, because the link to all albums fills the last 48 points and
 * serves as the lower edge.
 */
const sheet = EStyleSheet.create({
  card: {
    marginVertical: 6,
    paddingTop: PADDING,
    paddingHorizontal: PADDING,
    borderRadius: 12,
    backgroundColor: BaseColorsFunc(Colour.card),
  },
  row: { marginTop: 14, flexDirection: 'row', justifyContent: 'space-between' },
  all: {
    height: 48,
    marginTop: 14,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    // A function, so that the style sheet calls hairline when it needs the value, not this line.
    borderTopWidth: () => hairline(),
    borderTopColor: BaseColorsFunc(Colour.separator),
  },
  allText: { fontSize: 13, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.author) },
  arrow: { width: 6, height: 9, marginLeft: 5, tintColor: BaseColorsFunc(Colour.arrow) },
});
