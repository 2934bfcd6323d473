/*
 * Shows album covers in several sizes and styles. Each sample lists the cover data it wants, and
 * the helper turns the list into a wrapping row, taking the album for each cover from two fixed
 * ones.
 */
import { StyleSheet, View } from 'react-native';
import AlbumCover, { type CoverData } from 'src/Common/components/AlbumCover/AlbumCover';
import { harbour, nightRadio } from '../community/things';

/**
 * Adds the play badge to the cover data for the lists below. AlbumCover takes the badge as a prop
 * of its own, so the helper separates it from the data again.
 */
interface Cover extends CoverData {
  hasPlayImage?: boolean;
}

/**
 * Even positions show harbour and odd ones nightRadio. The view is a square of coverSize, so the
 * size is written once per cover.
 */
const covers = (darkMode: boolean, all: Cover[]) => (
  <View style={styles.row}>
    {all.map(({ hasPlayImage, ...coverData }, index) => (
      <AlbumCover
        // biome-ignore lint/suspicious/noArrayIndexKey: the covers never change.
        key={index}
        albumInfo={index % 2 ? nightRadio : harbour}
        coverData={coverData}
        hasPlayImage={hasPlayImage}
        darkMode={darkMode}
        style={{ width: coverData.coverSize, height: coverData.coverSize }}
      />
    ))}
  </View>
);

export const samples = [
  {
    title: 'Covers by size, two with a play badge',
    render: (darkMode: boolean) =>
      covers(darkMode, [
        { coverSize: 40, coverType: 'small' },
        { coverSize: 56, coverType: 'small', hasPlayImage: true },
        { coverSize: 88, hasPlayImage: true },
        { coverSize: 88 },
      ]),
  },
  {
    title: 'Covers: large, with round corners, without a shadow, without a picture',
    render: (darkMode: boolean) =>
      covers(darkMode, [
        { coverSize: 190, coverType: 'large' },
        { coverSize: 100, useCornerRadius: true, cornerRadius: 16 },
        { coverSize: 100, hideShadow: true },
        { coverSize: 100, coverUrl: '' },
      ]),
  },
];

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', gap: 18, paddingHorizontal: 18 },
});
