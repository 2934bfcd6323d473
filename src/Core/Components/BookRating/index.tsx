import { Image, StyleSheet, View } from 'react-native';
import { ratingBadge } from './badges';

/** The badge is as wide as its picture is at this height, however high it stands. */
const HEIGHT_FOR_WIDTH = 17;

interface BookRatingProps {
  /** Per mille; 0 while nobody has rated. */
  newRating?: number;
  height: number;
}

/** A book's rating in a word. */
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
