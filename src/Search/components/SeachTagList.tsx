/*
 * Shows the page that stands in for results before a search: the header given by the parent, then
 * cards for the hot searches. Showing and tapping a card go through the same report function, with
 * the position of the entry in the full list. Entries without an album are neither drawn nor
 * reported, but they still count in the positions. The scroll offset is handed to the parent and
 * not used here.
 */
import { type ReactNode, useCallback, useEffect } from 'react';
import { ScrollView, View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import AlbumCover from 'src/Common/components/AlbumCover/AlbumCover';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal20 } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { FontWeightBold } from 'src/Core/Constant';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { writeItemAtPosition } from 'src/Core/OssLog/listReports';
import { CommAction, ItemType } from 'src/Core/protos/reports';
import { dismissKeyboardOnDrag } from 'src/Core/utils/keyboard';
import type { HotSearch } from '../domain/records';

interface Props {
  recommendTagList: HotSearch[];
  /** False until the stored data has been read. */
  shouldRender: boolean;
  headerComponent: ReactNode;
  onScroll: (offset: number) => void;
}

/**
 * The card and the square frame of its cover share this height. The cover of 60 is 4 points
 * larger, so it is moved by -2 to be cut equally on all sides.
 */
const CARD_HEIGHT = 56;

/** The page before a search: the search history, then the hot searches in two columns. */
export default function SeachTagList({ recommendTagList, shouldRender, headerComponent, onScroll }: Props) {
  const styles = useEStyleSheetFix(sheet);
  const { vid, appVersion, darkMode, width, insetBottom } = useNativeProps();
  // Kept stable by useCallback, because the effect below depends on it: a new function on each
  // render would report all the cards again each time.
  const report = useCallback(
    (action: CommAction, { albumInfo, hint }: HotSearch, index: number) => {
      const id = albumInfo?.albumId ?? '';
      // The album id is also the term of the campaign, which ties a visit to the card that led to
      // it.
      const utm = `utm_source=search&utm_campaign=hot_search&utm_term=${id}`;
      writeItemAtPosition(
        { vid, appVersion },
        action,
        id,
        ItemType.album,
        'SearchHotSearch',
        '',
        index,
        hint,
        utm,
      );
    },
    [vid, appVersion],
  );
  // All cards are reported at once, also those that are not visible.
  useEffect(() => {
    // The index comes from the unfiltered list, as it does for a tap, so both reports of a card
    // name the same position.
    for (const [index, entry] of recommendTagList.entries()) {
      if (entry.albumInfo) {
        report(CommAction.comm_action_exposure, entry, index);
      }
    }
  }, [recommendTagList, report]);

  // Has to stay below the hooks, which must run on each render.
  if (!shouldRender) {
    return null;
  }
  const side = calcPaddingHorizontal20(width);
  // Two cards and a gap of 12 fill the width between the margins. With a width of 375 and a margin
  // of 20, a card is (375 - 40 - 12) / 2 = 161.5 wide.
  const renderCard = (entry: HotSearch, index: number) => (
    <CustomTouchable
      key={index}
      style={[styles.card, { width: (width - 2 * side - 12) / 2 }]}
      accessibilityRole="button"
      onPress={() => {
        // The tap is reported even if the entry has no link to open.
        report(CommAction.comm_action_click, entry, index);
        if (entry.scheme) {
          BridgeManager.navigateToURL(entry.scheme);
        }
      }}
    >
      <View style={styles.coverFrame}>
        <AlbumCover
          style={styles.cover}
          darkMode={darkMode}
          albumInfo={entry.albumInfo}
          coverData={{ coverType: 'small', coverSize: 60, hideShadow: true, payType: undefined }}
        />
      </View>
      <LKText numberOfLines={2} style={styles.cardTitle}>
        {entry.title}
      </LKText>
    </CustomTouchable>
  );
  // An empty array adds nothing to the result of flatMap, so entries without an album vanish while
  // the others keep their index. In a list of one entry without and one with an album, the only
  // card has index 1. Filtering first would make it 0.
  const cards = recommendTagList.flatMap((entry, index) => (entry.albumInfo ? renderCard(entry, index) : []));
  return (
    <ScrollView
      {...dismissKeyboardOnDrag()}
      contentContainerStyle={{ paddingTop: 4, paddingHorizontal: side, paddingBottom: insetBottom + 20 }}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => onScroll(nativeEvent.contentOffset.y)}
    >
      {headerComponent}
      {cards.length > 0 && <LKText style={styles.title}>热门搜索</LKText>}
      <View style={styles.cards}>{cards}</View>
    </ScrollView>
  );
}

/**
 * The gap between the columns is not set here: it is the 12 points that the card widths leave
 * free, which space-between puts in the middle. A single card in the last row stays on the left.
 */
const sheet = EStyleSheet.create({
  title: {
    marginBottom: 8,
    fontSize: 16,
    lineHeight: 32,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.sectionTitle),
  },
  cards: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 11 },
  card: {
    height: CARD_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 6,
    overflow: 'hidden',
    backgroundColor: BaseColorsFunc(Colour.text, [0.04, 0.08]),
  },
  // The cover is larger than its frame, which cuts off its own round corners.
  coverFrame: { width: CARD_HEIGHT, height: CARD_HEIGHT, overflow: 'hidden' },
  cover: { width: 60, height: 60, marginTop: -2, marginLeft: -2 },
  cardTitle: {
    flex: 1,
    marginHorizontal: 10,
    fontSize: 13,
    lineHeight: 18,
    color: BaseColorsFunc(Colour.title),
  },
});
