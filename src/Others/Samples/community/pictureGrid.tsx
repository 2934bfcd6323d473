/*
 * Lays out picture grids for different counts, proportions and missing data. Each entry of
 * `samples` lists its grids as arrays of pictures, and `Grids` draws one `AttachmentPictureGrid`
 * for each array.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { Picture } from 'src/Common/NativeModelManager/records';
import AttachmentPictureGrid from 'src/Core/CommunityLayout/Attachment/AttachmentPictureGrid';
import { photo } from './things';

function Grids({ grids, darkMode }: { grids: Picture[][]; darkMode: boolean }) {
  // Grids fill the window between the paddings but stop at 343 points: a window of 375 gives 339,
  // one of 390 gives 343.
  const { width } = useWindowDimensions();
  return (
    <View style={styles.grids}>
      {grids.map((pictures, index) => (
        <AttachmentPictureGrid
          // biome-ignore lint/suspicious/noArrayIndexKey: the grids never change.
          key={index}
          pictures={pictures}
          width={Math.min(width - 36, 343)}
          darkMode={darkMode}
        />
      ))}
    </View>
  );
}

/**
 * Takes the data first and returns the `render` function, which gets only the theme.
 */
const grids = (all: Picture[][]) => (darkMode: boolean) => <Grids grids={all} darkMode={darkMode} />;
/**
 * `photos(3)` gives photos 0, 1 and 2, each 1000 by 1000. It takes only a count, so it can go
 * straight to `map`, whose extra arguments are ignored.
 */
const photos = (count: number) => Array.from({ length: count }, (_, index) => photo(index));

export const samples = [
  {
    title: 'One picture: tall, very tall, wide, very wide, square, of unknown size',
    render: grids([
      [photo(1, 600, 800)],
      [photo(4, 300, 1000)],
      [photo(0, 1200, 900)],
      [photo(1, 1000, 300)],
      [photo(2)],
      [{ url: photo(3).url }],
    ]),
  },
  { title: 'Two, three and four pictures', render: grids([photos(2), photos(3), photos(4)]) },
  { title: 'Five to nine pictures', render: grids([5, 6, 7, 8, 9].map(photos)) },
  {
    title: 'Pictures: animated, very tall, missing',
    render: grids([
      [
        { url: 'https://img.orvia.example/photo/s_moon-800x800.gif', width: 800, height: 800 },
        photo(4, 300, 1000),
        { url: 'https://img.orvia.example/photo/s_gone.jpg', width: 800, height: 800 },
      ],
    ]),
  },
];

const styles = StyleSheet.create({ grids: { gap: 18, paddingHorizontal: 18 } });
