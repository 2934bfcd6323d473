/*
 * Shows the cover of an album as a small square without a shadow, at one fixed size.
 */
import { StyleSheet } from 'react-native';
import AlbumCover from 'src/Common/components/AlbumCover/AlbumCover';
import type { AlbumInfo } from 'src/Common/NativeModelManager/records';

const SIZE = 48;

export default function MessageCover({ albumInfo, darkMode }: { albumInfo: AlbumInfo; darkMode: boolean }) {
  const { albumId, cover, coverBoxInfo } = albumInfo;
  return (
    <AlbumCover
      style={styles.cover}
      darkMode={darkMode}
      coverData={{
        albumId,
        coverUrl: cover,
        coverType: 'middle',
        coverSize: SIZE,
        coverBoxInfo,
        hideShadow: true,
      }}
    />
  );
}

/**
 * The cover must not shrink: beside a long title, the text column gives way instead and the cover
 * stays square.
 */
const styles = StyleSheet.create({ cover: { width: SIZE, height: SIZE, flexShrink: 0 } });
