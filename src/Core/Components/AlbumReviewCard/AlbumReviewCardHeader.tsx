/*
 * Draws the top line of a review card: avatar, name and rating on the left, and a friend label on
 * the right. The author decides whether there is a header at all, while the rating and the label
 * are each left out on their own. The theme is read once here and passed to the avatar, name and
 * rating as `darkMode`, whereas the colours in the style sheet come through `useEStyleSheetFix`.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import UserAvatar from 'src/Common/components/UserAvatar/UserAvatar';
import type { Review } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import AlbumRatingView from 'src/Core/Components/AlbumRatingView';
import AuthorTitleView from 'src/Core/Components/AuthorTitleView';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { getScoreRatingLevel, ReviewRatingLevel } from 'src/Core/RatingUtils';

interface AlbumReviewCardHeaderProps {
  reviewDetail: Review;
  style?: StyleProp<ViewStyle>;
}

/** Author of a review, their rating of the album, and whether they are a friend. */
export default function AlbumReviewCardHeader({
  reviewDetail: { review, isFriend },
  style,
}: AlbumReviewCardHeaderProps) {
  // Both hooks must stay above the early return. A recycled row can go from a review with an
  // author to one without, and React requires the same hooks on every render.
  const styles = useEStyleSheetFix(sheet);
  const darkMode = useTheme() === 'dark';
  const author = review?.author;
  // An id without a name, or a name without an id, also removes the whole header, including the
  // rating and the friend label. Returning null leaves no empty 20-point line in the card.
  if (!author?.vid || !author.name) {
    return null;
  }
  // A review without a rating passes undefined here. The level `Unknown` then leaves out the
  // rating view, but the author stays.
  const ratingLevel = getScoreRatingLevel(review?.content?.rating);
  return (
    <View style={[styles.header, style]}>
      <View style={styles.author}>
        <UserAvatar
          style={styles.avatar}
          source={{ uri: author.avatar }}
          imageKey={`AlbumReviewCardHeader_avatar_${author.vid}`}
          darkMode={darkMode}
        />
        <AuthorTitleView
          userVid={author.vid}
          userName={author.name}
          darkMode={darkMode}
          iconSize={15}
          containerStyle={styles.name}
          textStyle={styles.nameText}
        />
        {ratingLevel !== ReviewRatingLevel.Unknown && (
          <AlbumRatingView
            ratingLevel={ratingLevel}
            darkMode={darkMode}
            iconStyle={styles.ratingIcon}
            textStyle={styles.rating}
          />
        )}
      </View>
      {isFriend ? (
        <View style={styles.friend}>
          <LKText style={styles.friendText}>朋友点评</LKText>
        </View>
      ) : null}
    </View>
  );
}

/**
 * The author part takes the width that the 60-point friend label and its margin of 10 leave over,
 * so a long name cannot push the label out. The label's radius of 9 is half its height of 18,
 * which rounds its ends fully.
 */
const sheet = EStyleSheet.create({
  header: { height: 20, flexDirection: 'row', alignItems: 'center' },
  author: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  avatar: { width: 20, height: 20 },
  name: { marginLeft: 6 },
  nameText: {
    fontSize: 15,
    lineHeight: 18,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.reviewer),
  },
  ratingIcon: { marginLeft: 6 },
  rating: { marginLeft: 3 },
  friend: {
    width: 60,
    height: 18,
    marginLeft: 10,
    borderRadius: 9,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: BaseColorsFunc(Colour.text, 0.04),
  },
  friendText: {
    fontSize: 10,
    lineHeight: 14,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.subtitle),
  },
});
