/*
 * Draws the top row of a post: the avatar, then the name with an optional rating, and below them
 * the subtitle with an optional delete button. It receives finished values from `PostCard` and
 * holds no state. The delete button only reports the tap through `onDeleteClick`, and the question
 * to the viewer is up to the caller.
 */
import { View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import type { Id } from 'src/Common/hostRecords';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import BusinessUtils from 'src/Core/BusinessUtils';
import AlbumRatingView, { type RatingIconMap } from 'src/Core/Components/AlbumRatingView';
import { FontWeightBold } from 'src/Core/Constant';
import { ReviewRatingLevel } from 'src/Core/RatingUtils';
import { type Author, AuthorAvatar, AuthorName } from './Author';

interface ReviewHeaderProps {
  darkMode?: boolean;
  /**
   * May be null or undefined, in which case the delete button is hidden.
   */
  user: Author;
  /**
   * Shown as given, apart from the font of its digits. It is empty for a post without a time,
   * unless the caller supplies other words.
   */
  subTitle: string;
  /**
   * Called only from the delete button, so never for a viewer who is not the author.
   */
  onDeleteClick?: () => void;
  /** The viewer, who can delete what they wrote. */
  selfVid?: Id;
  showSupportTag?: boolean;
  isDiehardFans?: boolean | number;
  /**
   * `Unknown`, also the default, hides the rating together with the dot before it.
   */
  ratingLevel?: ReviewRatingLevel;
}

/**
 * Icons that replace the default ones of `AlbumRatingView`. `Unknown` needs no entry, because the
 * header does not render the rating view for it.
 */
const faces: RatingIconMap = {
  [ReviewRatingLevel.Good]: require('assets/icon_nice.png'),
  [ReviewRatingLevel.Fair]: require('assets/icon_commonly.png'),
  [ReviewRatingLevel.Poor]: require('assets/icon_noway.png'),
};

/**
 * Font for the digits within the subtitle, kept outside the component so that each render passes
 * the same object.
 */
const digits = { fontFamily: 'DIN-Regular' };

/** Author and time of a post, and the author's rating of the album. */
export function ReviewHeader({
  darkMode,
  user,
  subTitle,
  onDeleteClick,
  selfVid,
  showSupportTag,
  isDiehardFans,
  ratingLevel = ReviewRatingLevel.Unknown,
}: ReviewHeaderProps) {
  // The delete button needs a defined `selfVid` first, since a missing viewer and a missing author
  // would otherwise be equal as undefined. The comparison is strict, so both ids need the same
  // type as well as the same value.
  return (
    <View style={styles.header}>
      <AuthorAvatar author={user} darkMode={darkMode} />
      <View style={styles.texts}>
        <View style={styles.line}>
          <AuthorName
            author={user}
            darkMode={darkMode}
            showSupportTag={showSupportTag}
            isDiehardFans={isDiehardFans}
          />
          {ratingLevel !== ReviewRatingLevel.Unknown && (
            <>
              <LKText style={[styles.rating, styles.dot]}>·</LKText>
              <AlbumRatingView
                ratingLevel={ratingLevel}
                darkMode={darkMode}
                moduleKey="CoreReviewCard"
                overrideIconMap={faces}
                iconStyle={styles.face}
                textStyle={styles.rating}
              />
            </>
          )}
        </View>
        <View style={[styles.line, styles.secondLine]}>
          <LKText numberOfLines={1} style={styles.subTitle}>
            {BusinessUtils.formatTextWithNumber(subTitle, digits)}
          </LKText>
          {selfVid !== undefined && selfVid === user?.vid && (
            <CustomTouchable
              style={styles.delete}
              hitSlop={10}
              accessibilityRole="button"
              onPress={onDeleteClick}
            >
              <LKText style={styles.deleteText}>删除</LKText>
            </CustomTouchable>
          )}
        </View>
      </View>
    </View>
  );
}

/**
 * `secondLine` has a fixed height, so the header does not get lower when the subtitle is empty.
 * `subTitle` may shrink and is cut to one line, which keeps room for the delete button beside a
 * long text.
 */
const styles = EStyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1, marginHorizontal: 12 },
  line: { flexDirection: 'row', alignItems: 'center' },
  rating: { fontSize: 11, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.reviewer) },
  dot: { marginHorizontal: 4 },
  face: { width: 14, height: 14, tintColor: BaseColorsFunc(Colour.reviewer) },
  secondLine: { height: 16 },
  subTitle: { flexShrink: 1, fontSize: 11, lineHeight: 16, color: BaseColorsFunc(Colour.subtitle) },
  delete: { marginLeft: 8 },
  deleteText: { fontSize: 11, lineHeight: 16, color: BaseColorsFunc(Colour.link) },
});
