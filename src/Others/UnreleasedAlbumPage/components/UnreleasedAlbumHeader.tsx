/*
 * Builds everything above the chapter rows: the book summary, the expandable introduction, two
 * buttons and the title of the catalogue. One button opens the book in the reading app and is
 * handled here. The other requests a notification through the parent, whose updated data then
 * comes back as props and disables the button. The horizontal padding is calculated once from
 * `width` and shared by the content and the catalogue title.
 */
import { memo } from 'react';
import { View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { hairline } from 'src/Common/kit/device';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import ReadMoreText from 'src/Core/Components/ReadMoreText';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { toText } from 'src/Core/utils/toText';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import type { BookInfoData } from '../api/api';
import { openInReadingApp } from '../openInReadingApp';
import BookSummary from './BookSummary';

interface Props {
  bookInfoData: BookInfoData;
  width: number;
  darkMode: boolean;
  onNotificationPress(): void;
}

/**
 * Passed to `ReadMoreText` as a prop and also used in its style, so the two sizes cannot drift
 * apart.
 */
const INTRO_SIZE = 13;

function UnreleasedAlbumHeader({ bookInfoData, width, darkMode, onNotificationPress }: Props) {
  const styles = useEStyleSheetFix(sheet);
  const { bookInfo, chapters } = bookInfoData;
  // 0 and a missing value both count as not waiting. Once this is true, the button is disabled,
  // faded and gets another text, so a second request cannot start from it.
  const isWaiting = Boolean(bookInfoData.isSubScribe);
  const paddingHorizontal = calcPaddingHorizontal(width);

  function handleGoToLektra() {
    // Without a link, or with an empty one, the viewer gets a tip. With a link the call returns at
    // once, and its outcome is only logged.
    if (bookInfo?.scheme) {
      openInReadingApp(bookInfo.scheme, 'handleGoToLektra');
    } else {
      BridgeManager.showTips({ type: 'info', message: '跳转错误' });
      console.log('handleGoToLektra 跳转错误', bookInfo);
    }
  }

  // The introduction gets the width left between both paddings: a width of 375 with a padding of
  // 20 leaves 335. `toText` comes before `trim` because the introduction can be missing. The
  // chapter count leaves out null entries, as the list does, so it equals the number of rows.
  return (
    <View style={styles.header}>
      <View style={styles.above} />
      <View style={[styles.content, { paddingHorizontal }]}>
        <BookSummary bookInfoData={bookInfoData} darkMode={darkMode} />
        <View style={styles.introPlace}>
          <ReadMoreText
            canExpand
            content={toText(bookInfo?.SimpleInfo?.intro).trim()}
            numberOfLines={2}
            readMoreBtn="展开"
            readMoreColor={themeColors(darkMode ? 'dark' : 'white', Colour.link)}
            displayAreaWidth={width - 2 * paddingHorizontal}
            fontSize={INTRO_SIZE}
            style={styles.intro}
          />
        </View>
        <View style={styles.buttons}>
          <CustomTouchable accessibilityRole="button" style={styles.button} onPress={handleGoToLektra}>
            <LKImage source={require('assets/icon_logo.png')} imageKey="logo" style={styles.icon} />
            <LKText style={[styles.buttonText, styles.readText]}>去Lektra阅读</LKText>
          </CustomTouchable>
          <CustomTouchable
            accessibilityRole="button"
            style={[styles.button, isWaiting && styles.done]}
            disabled={isWaiting}
            onPress={onNotificationPress}
          >
            <LKImage
              source={require('assets/icon_notifications.png')}
              imageKey="bell"
              style={[styles.icon, styles.bell]}
            />
            <LKText style={styles.buttonText}>{isWaiting ? '已订阅上架通知' : '上架通知我'}</LKText>
          </CustomTouchable>
        </View>
      </View>
      <View style={[styles.catalogue, { paddingHorizontal }]}>
        <LKText style={styles.catalogueTitle}>
          {'目录 '}
          <LKText style={styles.chapterCount}>{withoutNulls(chapters).length}</LKText>
        </LKText>
      </View>
    </View>
  );
}

/**
 * Because of `memo`, a change inside the same `bookInfoData` object would not be shown. The data
 * has to be replaced by a new object, as the notification handler does.
 */
export default memo(UnreleasedAlbumHeader);

/**
 * `above` is positioned absolutely, so its 400 points do not push the content down. `catalogue`
 * has the same colour as the list behind the rows, so its rounded top looks like the start of one
 * card. `readText` must come after `buttonText` in the style array to override its colour.
 */
const sheet = EStyleSheet.create({
  header: { paddingTop: 4, backgroundColor: BaseColorsFunc(Colour.page) },
  // Background above the content: visible under the bars, and when the list is pulled down.
  above: {
    position: 'absolute',
    top: -400,
    left: 0,
    right: 0,
    height: 400,
    backgroundColor: BaseColorsFunc(Colour.page),
  },
  content: { paddingBottom: 20 },
  introPlace: { marginTop: 18 },
  intro: { fontSize: INTRO_SIZE, lineHeight: 20, color: BaseColorsFunc(Colour.description) },
  buttons: { flexDirection: 'row', columnGap: 12, marginTop: 16 },
  button: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    height: 40,
    borderRadius: 10,
    backgroundColor: BaseColorsFunc(Colour.card),
  },
  done: { opacity: 0.7 },
  icon: { width: 20, height: 20, marginRight: 4 },
  bell: { tintColor: BaseColorsFunc(Colour.figure) },
  buttonText: { fontSize: 14, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.figure) },
  readText: { color: 'rgba(27, 136, 238, 1)' },
  catalogue: {
    justifyContent: 'center',
    height: 48,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    borderBottomWidth: hairline,
    borderBottomColor: BaseColorsFunc(Colour.barLine),
    backgroundColor: BaseColorsFunc(Colour.card),
  },
  catalogueTitle: { fontSize: 17, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.title) },
  chapterCount: { fontSize: 12 },
});
