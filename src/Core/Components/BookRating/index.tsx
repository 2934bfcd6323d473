import { Image, StyleSheet, View } from 'react-native';

/** From the best to the lowest; a book gets the first whose rating it reaches. */
const badges = [
  { from: 900, picture: require('assets/rating_gold_large.png') },
  { from: 850, picture: require('assets/rating_red_large.png') },
  { from: 800, picture: require('assets/icon_rating_85.png') },
  { from: 700, picture: require('assets/icon_rating_80.png') },
  { from: 600, picture: require('assets/icon_rating_70.png') },
  { from: 400, picture: require('assets/icon_rating_60.png') },
  { from: 0, picture: require('assets/icon_rating_40.png') },
];

/** The badge is as wide as its picture is at this height, however high it stands. */
const HEIGHT_FOR_WIDTH = 17;

export interface BookRatingProps {
  /** Per mille; 0 while nobody has rated. */
  newRating?: number;
  height: number;
}

/** A book's rating in a word. */
export default function BookRating({ newRating = 0, height }: BookRatingProps) {
  const badge = newRating > 0 ? badges.find(({ from }) => newRating >= from) : undefined;
  const size = badge && Image.resolveAssetSource(badge.picture);
  if (!badge || !size?.width || !size.height) {
    return null;
  }
  const width = Math.ceil((HEIGHT_FOR_WIDTH / size.height) * size.width);
  return (
    <View style={styles.row}>
      <Image source={badge.picture} resizeMode="contain" style={{ width, height }} />
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center' } });
