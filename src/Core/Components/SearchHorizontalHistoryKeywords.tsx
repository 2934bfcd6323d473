/*
 * Lays out the given keywords as chips in one horizontally scrolling row and ends the row with a
 * button for clearing them. It keeps no list of its own: taps go out through the two callbacks,
 * and the chips change when the parent passes other keywords. The exported sizes also feed the
 * styles below, so the space that a list reserves matches what is drawn.
 */
import { ScrollView } from 'react-native';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { HORIZONTAL_ROW } from 'src/Common/components/horizontalRow';
import EStyleSheet from 'src/Common/styleSheet';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { FontWeightBold } from 'src/Core/Constant';

// Sizes in points. Their sum is the height that a list reserves for the row.
export const SearchHistoryKeywordHeight = 32;
/**
 * Together with the chip height and the bottom padding this makes 5 + 32 + 11 = 48 points. Extra
 * height added only in the styles would not reach a list that relies on the sum.
 */
export const SearchHistoryKeywordPaddingTop = 5;
export const SearchHistoryKeywordPaddingBottom = 11;

interface SearchHorizontalHistoryKeywordsProps {
  darkMode?: boolean;
  /** Width of the list in points. */
  contentWidth: number;
  /** Must be unique. */
  historyKeywords: readonly string[];
  /**
   * Without a handler the chips are still drawn, but a tap does nothing.
   */
  onClickHistoryKeyword?: (keyword: string) => void;
  /**
   * The clear button is drawn even when there are no keywords, so a parent that wants no row for
   * an empty history must not render this component.
   */
  onClearHistoryKeyword?: () => void;
}

/** A row of previous search keywords. A tap on one searches it again. */
export default function SearchHorizontalHistoryKeywords(props: SearchHorizontalHistoryKeywordsProps) {
  const { darkMode, contentWidth, historyKeywords, onClickHistoryKeyword, onClearHistoryKeyword } = props;
  useTheme();
  return (
    <ScrollView
      {...HORIZONTAL_ROW}
      style={styles.row}
      contentContainerStyle={{ paddingHorizontal: calcPaddingHorizontal(contentWidth) }}
    >
      {historyKeywords.map((keyword) => (
        <CustomTouchable
          key={keyword}
          style={styles.chip}
          accessibilityRole="button"
          onPress={() => onClickHistoryKeyword?.(keyword)}
        >
          <LKText numberOfLines={1} style={styles.keyword}>
            {keyword}
          </LKText>
        </CustomTouchable>
      ))}
      <CustomTouchable
        style={[styles.chip, styles.clear]}
        accessibilityRole="button"
        accessibilityLabel="清除搜索历史"
        onPress={() => onClearHistoryKeyword?.()}
      >
        <LKImage
          source={require('assets/icon_search_clear_history.png')}
          imageKey="SearchHorizontalHistoryKeywords_clear"
          darkMode={darkMode}
          style={styles.clearIcon}
        />
      </CustomTouchable>
    </ScrollView>
  );
}

/**
 * `flexGrow: 0` overrides the growth that a `ScrollView` has by default, so the row stays as high
 * as its content. A chip is at most 160 points wide including its padding, which leaves 136 for
 * the text before it is cut off.
 */
const styles = EStyleSheet.create({
  row: {
    flexDirection: 'row',
    flexGrow: 0,
    paddingTop: SearchHistoryKeywordPaddingTop,
    paddingBottom: SearchHistoryKeywordPaddingBottom,
  },
  chip: {
    alignItems: 'center',
    justifyContent: 'center',
    height: SearchHistoryKeywordHeight,
    maxWidth: 160,
    marginRight: 8,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: BaseColorsFunc(Colour.chip),
  },
  keyword: { fontSize: 13, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.title) },
  clear: { marginRight: 0 },
  clearIcon: { width: 14, height: 14 },
});
