/*
 * Draws the picker's two kinds of rows: an album with its cover, name and author, and the title of
 * a section. Both get their side spacing from the screen width and their colours from one themed
 * sheet. The album row keeps no state: a tap hands the whole row to `onPress`, and the tick comes
 * back through `isSelected`.
 */
import { memo } from 'react';
import { View } from 'react-native';
import AlbumCover from 'src/Common/components/AlbumCover/AlbumCover';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { FontWeightBold } from 'src/Core/Constant';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { AlbumType } from 'src/Core/Interface/iEntity';
import { createHighlightComponent } from 'src/Core/Search/UIHelper';
import Checkbox from '../Common/Checkbox';
import { AlbumSelectListItemHeight, AlbumSelectSectionHeaderHeight } from './styles';
import type { Row } from './utils';

interface AlbumRowProps {
  row: Row;
  /** Undefined if only one album can be chosen: the row then has no checkbox. */
  isSelected?: boolean;
  keyword: string;
  /**
   * If empty, the name is shown without highlights.
   */
  segWords: string[];
  onPress: (row: Row) => void;
}

/**
 * Used for the style and for `coverSize`, so that both stay equal.
 */
const COVER_SIZE = 52;

/**
 * `memo` compares the props by identity, so callers should keep `row`, `segWords` and `onPress`
 * stable between renders.
 */
export const AlbumRow = memo(function AlbumRow({
  row,
  isSelected,
  keyword,
  segWords,
  onPress,
}: AlbumRowProps) {
  const styles = useEStyleSheetFix(sheet);
  const { width, darkMode } = useNativeProps();
  // `albumInfo` may be null or missing; each field is then undefined.
  const { albumId, name, cover, coverBoxInfo, authorName, type } = row.albumInfo ?? {};
  // The result is spread into the author line, so it must be iterable.
  const highlighted = (text?: string) => createHighlightComponent(text, segWords, keyword);
  // The checks compare with undefined because false still means a checkbox, only an unticked one.
  return (
    <CustomTouchable
      style={[styles.row, { paddingHorizontal: calcPaddingHorizontal(width) }]}
      activeBackgroundColor={themeColors(darkMode ? 'dark' : 'white', Colour.pressedRow)}
      accessibilityRole={isSelected === undefined ? 'button' : 'checkbox'}
      aria-checked={isSelected}
      testID="AlbumSelectRow"
      onPress={() => onPress(row)}
    >
      {isSelected !== undefined && <Checkbox isSelected={isSelected} />}
      <AlbumCover
        style={styles.cover}
        darkMode={darkMode}
        coverData={{ albumId, coverUrl: cover, coverType: 'middle', coverSize: COVER_SIZE, coverBoxInfo }}
      />
      <View style={styles.texts}>
        <LKText numberOfLines={1} style={styles.name}>
          {keyword && segWords.length > 0 ? highlighted(name) : name}
        </LKText>
        <LKText numberOfLines={1} style={styles.author}>
          {type === AlbumType.TTS ? 'AI朗读' : ['主播: ', ...highlighted(authorName)]}
        </LKText>
      </View>
    </CustomTouchable>
  );
});

export function HeaderRow({ title }: { title?: string }) {
  const styles = useEStyleSheetFix(sheet);
  const { width } = useNativeProps();
  return <LKText style={[styles.header, { marginHorizontal: calcPaddingHorizontal(width) }]}>{title}</LKText>;
}

/**
 * The texts take 20 + 8 + 16 = 44 points, less than the cover's 52, and both fit into the row's
 * 72. A header fills its row through the line height alone.
 */
const sheet = EStyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: AlbumSelectListItemHeight },
  cover: { width: COVER_SIZE, height: COVER_SIZE, marginRight: 12 },
  texts: { flex: 1 },
  name: { fontSize: 15, lineHeight: 20, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.title) },
  author: { marginTop: 8, fontSize: 12, lineHeight: 16, color: BaseColorsFunc(Colour.subtitle) },
  header: {
    fontSize: 15,
    lineHeight: AlbumSelectSectionHeaderHeight,
    fontWeight: 'bold',
    color: BaseColorsFunc(Colour.text),
  },
});
