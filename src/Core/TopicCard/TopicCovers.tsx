/*
 * Draws a topic's covers in a box sized by `useTopicCardStyle`, which works from the card's width
 * and height. One or two albums give a single cover.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import AlbumCover from 'src/Common/components/AlbumCover/AlbumCover';
import type { AlbumInfo } from 'src/Common/NativeModelManager/records';
import { SubCoverOverlap, useTopicCardStyle } from './hooks/useTopicCardStyle';

interface TopicCoversProps {
  albums: AlbumInfo[];
  cardWidth: number;
  cardHeight: number;
  darkMode: boolean;
}

const PAY_TYPE_OF_ALL = 1;

/** The cover of the first album. With three albums, the other two are shown behind it. */
export default memo(function TopicCovers({ albums, cardWidth, cardHeight, darkMode }: TopicCoversProps) {
  const sizes = useTopicCardStyle(cardWidth, cardHeight);
  const { MainAlbumCoverHeight: main, SubAlbumCoverHeight: sub } = sizes;
  // The album is copied to override `payType`, so the caller's record stays unchanged.
  const cover = (album: AlbumInfo, side: number, marginLeft = 0) => (
    <AlbumCover
      // Covers are shown without a pay badge, because the topic itself is free.
      albumInfo={{ ...album, payType: PAY_TYPE_OF_ALL }}
      darkMode={darkMode}
      coverData={{ coverType: 'middle', coverSize: side }}
      style={{ width: side, height: side, marginLeft }}
    />
  );
  // The pair comes first so that the main cover is painted over it. On a card of 163 by 206 each
  // is 64.5 wide, and 2 * 64.5 - 6 fills the box of 123 exactly.
  return (
    <View style={[styles.box, { width: sizes.AlbumCoverModuleWidth, height: sizes.AlbumCoverModuleHeight }]}>
      {albums.length >= 3 && (
        <View style={[styles.behind, { top: (16 * main) / 88, height: sub }]}>
          {cover(albums[1], sub)}
          {cover(albums[2], sub, -SubCoverOverlap)}
        </View>
      )}
      {cover(albums[0], main)}
    </View>
  );
});

/**
 * `behind` is positioned absolutely, so the pair does not push the main cover off centre.
 */
const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  behind: { position: 'absolute', left: 0, right: 0, flexDirection: 'row', justifyContent: 'space-between' },
});
