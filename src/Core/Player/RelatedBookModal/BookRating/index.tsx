/*
 * Shows the rating as text, followed by a badge picture if there is one for that rating. Without a
 * positive rating the row is left out.
 */
import { Image, View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { ratingBadge } from 'src/Core/Components/BookRating/badges';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';

const BADGE_HEIGHT = 20;

/** A book's rating as a percentage and a badge. `newRating` is in per mille. */
export default function BookRating({ newRating = 0 }: { newRating?: number }) {
  const styles = useEStyleSheetFix(sheet);
  if (newRating <= 0) {
    return null;
  }
  // The badge width is worked out for the fixed height, so the picture keeps its proportions. As
  // for the text, 876 becomes 87.6% and 900 becomes 90.0%. The no-break space keeps the label and
  // the number on one line.
  const badge = ratingBadge(newRating, BADGE_HEIGHT);
  return (
    <View style={styles.row}>
      <LKText style={styles.text}>{`推荐值\u00A0${(Math.round(newRating) / 10).toFixed(1)}%`}</LKText>
      {badge && (
        <Image source={badge.picture} resizeMode="contain" style={[styles.badge, { width: badge.width }]} />
      )}
    </View>
  );
}

const sheet = EStyleSheet.create({
  row: { marginTop: 10, flexDirection: 'row', alignItems: 'center' },
  text: {
    fontFamily: 'DIN-Regular',
    fontSize: 13,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.author),
  },
  badge: { height: BADGE_HEIGHT, marginLeft: 2 },
});
