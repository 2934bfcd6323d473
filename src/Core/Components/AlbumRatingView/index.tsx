import { type ImageStyle, type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { getRatingText, ReviewRatingLevel } from 'src/Core/RatingUtils';

/** Icons by rating level. A level without an entry has no icon. */
export type RatingIconMap = Partial<Record<ReviewRatingLevel, number>>;

const icons: RatingIconMap = {
  [ReviewRatingLevel.Good]: require('assets/icon_comment_nice.png'),
  [ReviewRatingLevel.Fair]: require('assets/icon_comment_commonly.png'),
  [ReviewRatingLevel.Poor]: require('assets/icon_comment_noway.png'),
};

interface AlbumRatingViewProps {
  ratingLevel: ReviewRatingLevel;
  darkMode?: boolean;
  iconStyle?: StyleProp<ImageStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** Replaces the default icons. */
  overrideIconMap?: RatingIconMap;
  /** Makes the `imageKey` of the replaced icons unique. */
  moduleKey?: string;
}

/** A reviewer's rating as an icon and a text. It renders a fragment, so place it inside a row. */
export default function AlbumRatingView({
  ratingLevel,
  darkMode,
  iconStyle,
  textStyle,
  overrideIconMap,
  moduleKey,
}: AlbumRatingViewProps) {
  const color = themeColors(useTheme(), Colour.subtitle);
  return (
    <>
      <LKImage
        source={(overrideIconMap ?? icons)[ratingLevel]}
        imageKey={`ReviewRatingIcon_${ratingLevel}${overrideIconMap ? `_${moduleKey}` : ''}`}
        darkMode={darkMode}
        style={[styles.icon, { tintColor: color }, iconStyle]}
      />
      <LKText style={[styles.text, { color }, textStyle]}>认为{getRatingText(ratingLevel)}</LKText>
    </>
  );
}

const styles = StyleSheet.create({
  icon: { width: 14, height: 14 },
  text: { fontSize: 14, marginLeft: 2 },
});
