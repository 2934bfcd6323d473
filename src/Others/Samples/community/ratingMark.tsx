/*
 * Draws one `AlbumRatingView` for each entry of `AllReviewRatingLevel`, so that list decides which
 * marks appear and in which order. The level is also the React key, so the entries must differ
 * from each other.
 */
import { StyleSheet, View } from 'react-native';
import AlbumRatingView from 'src/Core/Components/AlbumRatingView';
import { AllReviewRatingLevel } from 'src/Core/RatingUtils';

export const samples = [
  {
    title: 'Rating marks',
    render: (darkMode: boolean) => (
      <View style={styles.row}>
        {AllReviewRatingLevel.map((level) => (
          <View key={level} style={styles.mark}>
            <AlbumRatingView ratingLevel={level} darkMode={darkMode} />
          </View>
        ))}
      </View>
    ),
  },
];

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 24, paddingHorizontal: 18 },
  mark: { flexDirection: 'row', alignItems: 'center' },
});
