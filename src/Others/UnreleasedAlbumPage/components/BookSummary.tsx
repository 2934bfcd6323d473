/*
 * Draws the top part of the header from data in which nearly everything can be missing. It first
 * replaces missing values with defaults, then uses the defaults to decide which parts to leave
 * out. A rating of 0 hides the rating text and a count of 0 hides the waiting line, while the
 * badge needs a higher rating.
 */
import { View } from 'react-native';
import AlbumCover from 'src/Common/components/AlbumCover/AlbumCover';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import { hairline } from 'src/Common/kit/device';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { ratingBadge } from 'src/Core/Components/BookRating/badges';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import type { BookInfoData } from '../api/api';

/**
 * Used for the requested cover size and for the style, so that both stay equal.
 */
const COVER = 108;
/**
 * `ratingBadge` gets this height and returns the matching width, so the `badge` style must use the
 * same height.
 */
const BADGE_HEIGHT = 18;
/** Lowest rating with a badge, per mille. */
const BADGE_FROM = 500;

/** The book's cover, title, author and rating, and how many people wait for the album. */
export default function BookSummary({
  bookInfoData,
  darkMode,
}: {
  bookInfoData: BookInfoData;
  darkMode: boolean;
}) {
  const styles = useEStyleSheetFix(sheet);
  const { bookId, bookInfo } = bookInfoData;
  // `SimpleInfo` can be null as well as missing. The empty object then leaves title, author and
  // cover undefined instead of throwing.
  const { title, author, cover, coverBoxInfo } = bookInfo?.SimpleInfo ?? {};
  const rating = bookInfo?.rating ?? 0;
  const waiting = bookInfoData.subscribeCount ?? 0;
  // The limit is inclusive: 500 gets a badge, while 499 is shown as 49.9% without one.
  const badge = rating >= BADGE_FROM ? ratingBadge(rating, BADGE_HEIGHT) : undefined;
  // `||` also skips an empty `custom_cover` and falls back to `cover`. The rating is divided by 10
  // to get percent, so 856 is shown as 85.6%. The conditions compare with 0 because a bare `rating
  // &&` would put the number 0 into a `View`, and React Native accepts text only inside a text
  // component.
  return (
    <View style={styles.row}>
      <AlbumCover
        style={styles.cover}
        darkMode={darkMode}
        coverData={{
          albumId: String(bookId ?? ''),
          coverUrl: coverBoxInfo?.custom_cover || cover,
          coverType: 'middle',
          coverSize: COVER,
          coverBoxInfo: coverBoxInfo ?? {},
        }}
      />
      <View style={styles.texts}>
        <LKText numberOfLines={2} style={styles.title}>
          {title}
        </LKText>
        <View style={[styles.row, styles.secondLine]}>
          <View style={[styles.row, styles.authorAndRating]}>
            <LKText numberOfLines={1} style={styles.author}>
              {author}
            </LKText>
            {rating > 0 && (
              <>
                <View style={styles.separator} />
                <LKText style={styles.rating}>
                  {'推荐值 '}
                  <LKText style={styles.digits}>{rating / 10}</LKText>%
                </LKText>
              </>
            )}
          </View>
          {badge && (
            <LKImage
              source={badge.picture}
              imageKey="rating"
              style={[styles.badge, { width: badge.width }]}
            />
          )}
        </View>
        {waiting > 0 && <LKText style={styles.waiting}>{`${waiting}人在等待上架通知`}</LKText>}
      </View>
    </View>
  );
}

/**
 * In the second line only the author and the group around it can shrink. A long author is
 * therefore cut off, while the separator, the rating and the badge keep their widths. `rowGap` has
 * an effect only when the badge wraps.
 */
const sheet = EStyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  cover: { width: COVER, height: COVER, marginRight: 16 },
  texts: { flex: 1 },
  title: {
    fontSize: 20,
    lineHeight: 27,
    fontFamily: 'SourceHanSerifCN-Bold',
    color: BaseColorsFunc(Colour.text),
  },
  secondLine: {
    marginTop: 8,
    rowGap: 6,
    // On narrow phones the badge wraps, so that there is space for the author.
    flexWrap: () => (EStyleSheet.value('$containerWidth') < 360 ? 'wrap' : 'nowrap'),
  },
  authorAndRating: { flexShrink: 1 },
  author: { flexShrink: 1, fontSize: 12, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.label) },
  separator: {
    height: 10,
    marginHorizontal: 6,
    borderLeftWidth: hairline,
    borderLeftColor: BaseColorsFunc(Colour.arrow),
  },
  rating: { marginRight: 6, fontSize: 12, color: BaseColorsFunc(Colour.author) },
  digits: { fontFamily: 'DIN-Medium' },
  badge: { height: BADGE_HEIGHT },
  waiting: {
    marginTop: 10,
    fontSize: 11,
    lineHeight: 13,
    fontFamily: 'DIN-Medium',
    color: BaseColorsFunc(Colour.description),
  },
});
