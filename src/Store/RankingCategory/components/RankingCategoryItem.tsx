/*
 * Renders one card of the ranked list: cover, rank number, album name, an optional line with
 * author and rating, and a line of further information. A press opens the player and then tells
 * the parent through `onAfterClickItem`. The card has a fixed height, which is exported with the
 * gap so that the list can lay out its rows without measuring them.
 */
import { memo } from 'react';
import { View } from 'react-native';
import AlbumCover from 'src/Common/components/AlbumCover/AlbumCover';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { hairline } from 'src/Common/kit/device';
import EStyleSheet from 'src/Common/styleSheet';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { parseQueryString } from 'src/Common/URLUtil';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import BusinessUtils from 'src/Core/BusinessUtils';
import { FontWeightBold, Scheme } from 'src/Core/Constant';
import { useContainerWidth } from 'src/Core/hooks/useContainerWidth';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import type { TopListAlbumEntry } from '../topList';

interface RankingCategoryItemProps {
  /** Index in the list. The rank is one higher. */
  cardIndex: number;
  albumItem: TopListAlbumEntry;
  totalListenCount?: number;
  onAfterClickItem: (albumItem: TopListAlbumEntry, cardIndex: number) => void;
}

/**
 * Used for the cover's own `coverSize`, for its style and for the card height, so the three change
 * together.
 */
const COVER_SIZE = 88;
const PADDING = 16;
/** Minimum screen width in points for author and rating. Narrower screens show only the rating. */
const MIN_WIDTH_FOR_AUTHOR = 350;
/**
 * 88 + 2 * 16 = 120. At the default text scale the fullest text column takes 44 for two lines of
 * name, 21 for the second line and 22 for the information, 87 in all, and so just fits the 88
 * points between the paddings.
 */
export const RankCardHeight = COVER_SIZE + 2 * PADDING;
export const RankCardGap = 12;

/**
 * Kept outside the component so that each render passes the same object to `AlbumCover`.
 */
const coverData = {
  coverSize: COVER_SIZE,
  coverType: 'middle',
  hideShadow: true,
  cornerRadius: 8,
  useCornerRadius: true,
} as const;

function RankingCategoryItem({
  cardIndex,
  albumItem,
  totalListenCount,
  onAfterClickItem,
}: RankingCategoryItemProps) {
  const styles = useEStyleSheetFix(sheet);
  const darkMode = useTheme() === 'dark';
  const { album: albumInfo, albumInfoExtra } = albumItem;
  // A missing rating counts as 0, which hides both the rating and the separator. The rating is
  // divided by 10 and rounded down for display, so 876 is shown as 87%.
  const rating = albumInfoExtra?.newRating ?? 0;
  // The hook has to stay the left operand: after `rating > 0 &&` it would be skipped for unrated
  // albums, which breaks React's rule that hooks run on every render. At a width of 340 an album
  // rated 876 loses its author, but an unrated one keeps it.
  const hidesAuthor = useContainerWidth() < MIN_WIDTH_FOR_AUTHOR && rating > 0;
  const author = hidesAuthor ? '' : BusinessUtils.albumAuthorString(albumInfo, { albumInfoExtra });
  const open = () => {
    // The album's `utm` is a query string, parsed here into the second argument of the jump.
    Scheme.jumpToPlayer({ albumInfo }, parseQueryString(albumItem.utm));
    // Passes on the index counted from 0, not the rank shown on the card.
    onAfterClickItem(albumItem, cardIndex);
  };
  return (
    <CustomTouchable
      testID="ViewID_RankingCategoryItem"
      style={styles.card}
      accessibilityRole="button"
      onPress={open}
    >
      <AlbumCover style={styles.cover} darkMode={darkMode} albumInfo={albumInfo} coverData={coverData} />
      <View style={styles.rankColumn}>
        <LKText style={styles.rank}>{cardIndex + 1}</LKText>
      </View>
      <View style={styles.texts}>
        <LKText numberOfLines={2} style={styles.name}>
          {albumInfo?.name}
        </LKText>
        {(author !== '' || rating > 0) && (
          <View style={styles.secondLine}>
            {author !== '' && (
              <LKText numberOfLines={1} ellipsizeMode="middle" style={styles.author}>
                {author}
              </LKText>
            )}
            {author !== '' && rating > 0 && <View style={[styles.separator, { width: hairline() }]} />}
            {rating > 0 && (
              <LKText numberOfLines={1} style={styles.rating}>
                Lektra推荐值 <LKText style={styles.digits}>{Math.floor(rating / 10)}</LKText>%
              </LKText>
            )}
          </View>
        )}
        <LKText numberOfLines={1} style={styles.info}>
          {BusinessUtils.albumOtherInfoText({ albumInfo, listenCount: totalListenCount ?? 0 })}
        </LKText>
      </View>
    </CustomTouchable>
  );
}

/**
 * `memo` compares props by identity, so it helps only while the parent passes a stable
 * `onAfterClickItem`. The list does this with `useCallback`.
 */
export default memo(RankingCategoryItem);

const sheet = EStyleSheet.create({
  card: {
    height: RankCardHeight,
    flexDirection: 'row',
    alignItems: 'center',
    padding: PADDING,
    borderRadius: 12,
    backgroundColor: BaseColorsFunc(Colour.card),
  },
  cover: { width: COVER_SIZE, height: COVER_SIZE },
  rankColumn: { width: 38, alignItems: 'center' },
  rank: { fontFamily: 'DIN-Medium', fontSize: 16, lineHeight: 20, color: BaseColorsFunc(Colour.title) },
  texts: { flex: 1 },
  name: { fontSize: 15, lineHeight: 22, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.title) },
  secondLine: { flexDirection: 'row', alignItems: 'center', marginTop: 5 },
  author: { flexShrink: 1, fontSize: 12, lineHeight: 16, color: BaseColorsFunc(Colour.author) },
  separator: { height: 10, marginHorizontal: 8, backgroundColor: BaseColorsFunc(Colour.description) },
  rating: { flexShrink: 0, fontSize: 12, lineHeight: 16, color: BaseColorsFunc(Colour.label) },
  digits: { fontFamily: 'DIN-Regular' },
  info: { marginTop: 8, fontSize: 11, lineHeight: 14, color: BaseColorsFunc(Colour.subtitle) },
});
