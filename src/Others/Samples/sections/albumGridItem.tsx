/*
 * Renders single album cells outside a grid to compare their second lines, sizes and missing
 * parts. FromStore supplies real albums, which the samples pick by fixed index, so the store has
 * to return at least five for the cells to have data. One cell uses a handmade record instead,
 * because it needs an album that surely has no cover.
 */
import { StyleSheet, View } from 'react-native';
import AlbumInfoGridItem, { AlbumInfoItemSecondLineType } from 'src/Core/AlbumInfoLayout/AlbumInfoGridItem';
import FromStore from './FromStore';

/**
 * The position selects the album as well: the cell without a second line shows albums[0], the
 * author cell albums[1] and the track count cell albums[2]. Undefined gets the key 'none'.
 */
const secondLines = [undefined, AlbumInfoItemSecondLineType.Author, AlbumInfoItemSecondLineType.TrackCount];

export const samples = [
  {
    title: 'Album cells: title, author, tracks',
    render: (darkMode: boolean) => (
      <FromStore>
        {({ albums }) => (
          <View style={styles.cells}>
            {secondLines.map((secondLineType, i) => (
              <AlbumInfoGridItem
                key={secondLineType ?? 'none'}
                albumData={albums[i]}
                albumWidth={81}
                albumHeight={81}
                isLine1MultipleLines
                secondLineType={secondLineType}
                darkMode={darkMode}
              />
            ))}
          </View>
        )}
      </FromStore>
    ),
  },
  {
    title: 'Album cells: on a big screen, only a cover, without a cover',
    // The cells are 122, 56 and 81 points wide. The sizes are passed explicitly, so bigScreenMode
    // can be seen on a small window too.
    render: (darkMode: boolean) => (
      <FromStore>
        {({ albums }) => (
          <View style={styles.cells}>
            <AlbumInfoGridItem
              albumData={albums[3]}
              albumWidth={122}
              albumHeight={122}
              bigScreenMode
              isLine1MultipleLines
              secondLineType={AlbumInfoItemSecondLineType.TrackCount}
              darkMode={darkMode}
            />
            <AlbumInfoGridItem
              albumData={albums[4]}
              albumWidth={56}
              albumHeight={56}
              hideTitle
              darkMode={darkMode}
            />
            <AlbumInfoGridItem
              albumData={{ albumInfo: { name: '还没有封面的书', albumId: 'none' } }}
              albumWidth={81}
              albumHeight={81}
              darkMode={darkMode}
            />
          </View>
        )}
      </FromStore>
    ),
  },
];

/**
 * Aligning to the start keeps cells of different heights from stretching to the tallest one in
 * their line.
 */
const styles = StyleSheet.create({
  cells: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start', gap: 18, paddingHorizontal: 18 },
});
