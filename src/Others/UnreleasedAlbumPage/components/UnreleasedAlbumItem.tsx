/*
 * Shows one chapter as a row with a bottom line. The row opens the chapter in the reading app if
 * it has a link, and is plain text otherwise.
 */
import { memo } from 'react';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { hairline } from 'src/Common/kit/device';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import type { BookInfo, Chapter } from '../api/api';
import { openInReadingApp } from '../openInReadingApp';

function UnreleasedAlbumItem({ chapter, bookInfo }: { chapter: Chapter; bookInfo?: BookInfo | null }) {
  const styles = useEStyleSheetFix(sheet);
  const { idx, title, scheme } = chapter;
  // The chapter titles of an epub already contain numbers.
  const isNumbered = scheme && idx != null && bookInfo?.SimpleInfo?.format !== 'epub';
  // For `idx` 3 and the title "雨" the row shows "第3章 雨". An `idx` of 0 is numbered too, and a
  // missing title leaves just the number.
  return (
    <CustomTouchable
      accessibilityRole={scheme ? 'button' : undefined}
      style={styles.row}
      disabled={!scheme}
      onPress={() => scheme && openInReadingApp(scheme, 'handlePressChapter')}
    >
      <LKText numberOfLines={1} style={styles.title}>
        {isNumbered ? `第${idx}章 ${title ?? ''}` : title}
      </LKText>
    </CustomTouchable>
  );
}

/**
 * A notification request copies the book data but keeps the same chapter and book objects, so the
 * rows can skip that render.
 */
export default memo(UnreleasedAlbumItem);

const sheet = EStyleSheet.create({
  row: {
    justifyContent: 'center',
    height: 52,
    // A function, because the padding depends on the container width. The header uses the same
    // calculation, which keeps rows and title aligned.
    marginHorizontal: () => calcPaddingHorizontal(EStyleSheet.value('$containerWidth')),
    borderBottomWidth: hairline,
    borderBottomColor: BaseColorsFunc(Colour.barLine),
  },
  title: { fontSize: 15, color: BaseColorsFunc(Colour.title) },
});
