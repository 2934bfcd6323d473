import { Image, StyleSheet, View } from 'react-native';
import { ratingBadge } from './badges';

/** Height in points from which the badge's width is calculated, whatever height it is rendered with. */
const HEIGHT_FOR_WIDTH = 17;

interface BookRatingProps {
  /** In per mille. 0 if nobody has rated the book. */
  newRating?: number;
  height: number;
}

/** A book's rating as a badge. */
export default function BookRating({ newRating = 0, height }: BookRatingProps) {
  const badge = ratingBadge(newRating, HEIGHT_FOR_WIDTH);
  if (!badge) {
    return null;
  }
  return (
    <View style={styles.row}>
      <Image source={badge.picture} resizeMode="contain" style={{ width: badge.width, height }} />
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center' } });
