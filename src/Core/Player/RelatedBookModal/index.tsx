/*
 * Shows a book's cover, title, author and rating in a bottom sheet, above a button that hands the
 * book's link to another app. The parent supplies the book and controls the sheet through the ref,
 * which goes straight on to BottomModal. Parts without data are left out: no author line, no
 * rating and, without a link, no button.
 */
import type { Ref } from 'react';
import { View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import EStyleSheet from 'src/Common/styleSheet';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal2 } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import BottomModal, { type BottomModalHandle } from 'src/Core/Components/BottomModal';
import { useDimensionInfo } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import settings from 'src/settings';
import type { RelatedBook } from '../hooks/useAlbumRelated';
import BookRating from './BookRating';

interface RelatedBookModalProps {
  relatedBook: RelatedBook;
  ref?: Ref<BottomModalHandle>;
}

function openInReadingApp(scheme: string): void {
  console.log('[RelatedBookModal] navigate to', scheme);
  // The link goes out together with the reading app's entry from the settings, so a change of the
  // target app belongs there.
  BridgeManager.launch3rdApplication({ scheme, ...settings.readingApp });
}

/** A bottom sheet with the e-book of an album. A button opens the book in the reading app. */
export default function RelatedBookModal({
  relatedBook: { lkScheme, lkBookInfo },
  ref,
}: RelatedBookModalProps) {
  // The book info can be null or missing. The fields are then undefined and the sheet still
  // renders, with an empty title.
  const { cover, title, author, newRating } = lkBookInfo ?? {};
  const styles = useEStyleSheetFix(sheet);
  const darkMode = useTheme() === 'dark';
  const { width, modalInsetBottom } = useDimensionInfo();
  // The optional parts use a conditional with null rather than &&. A rating of 0 or an empty
  // author would otherwise end up as a bare value inside a View, and React Native accepts text
  // only inside a text component.
  return (
    <BottomModal ref={ref} backgroundType="blur" darkMode={darkMode}>
      <View
        style={{ paddingHorizontal: calcPaddingHorizontal2(width), paddingBottom: modalInsetBottom + 20 }}
      >
        <View style={styles.book}>
          <LKImage
            source={{ uri: cover }}
            imageKey={lkScheme ?? ''}
            darkMode={darkMode}
            style={styles.cover}
          />
          <View style={styles.texts}>
            <LKText numberOfLines={1} style={styles.title}>
              {title}
            </LKText>
            {author ? (
              <LKText numberOfLines={1} style={styles.author}>
                {author}
              </LKText>
            ) : null}
            {newRating ? <BookRating newRating={newRating} /> : null}
          </View>
        </View>
        {lkScheme ? (
          <CustomTouchable
            style={styles.button}
            accessibilityRole="button"
            onPress={() => openInReadingApp(lkScheme)}
          >
            <LKText style={styles.buttonText}>打开Lektra app 阅读本书</LKText>
          </CustomTouchable>
        ) : null}
      </View>
    </BottomModal>
  );
}

/**
 * The text column may shrink beside the 80 wide cover, so a long title is cut off at the end of
 * its single line instead of running out of the sheet. The button's radius is half its height,
 * which makes its ends round.
 */
const sheet = EStyleSheet.create({
  book: { marginTop: 12, flexDirection: 'row', alignItems: 'center' },
  cover: {
    width: 80,
    height: 116,
    borderRadius: 3,
    backgroundColor: BaseColorsFunc(Colour.imagePlaceholder),
  },
  texts: { flexShrink: 1, marginLeft: 16 },
  title: {
    fontFamily: 'SourceHanSerifCN-Bold',
    fontSize: 19,
    lineHeight: 28,
    color: BaseColorsFunc(Colour.text),
  },
  author: { marginTop: 4, fontSize: 14, lineHeight: 20, color: BaseColorsFunc(Colour.author) },
  button: {
    height: 48,
    marginTop: 24,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: BaseColorsFunc(Colour.accent),
  },
  buttonText: { fontSize: 15, fontWeight: 'bold', color: 'white' },
});
