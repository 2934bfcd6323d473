/*
 * Draws a square album cover in the current theme, turning an album record into the cover data
 * that `AlbumCover` expects.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import AlbumCover from 'src/Common/components/AlbumCover/AlbumCover';
import type { CoverData } from 'src/Common/components/AlbumCover/coverData';
import type { AlbumInfo } from 'src/Common/NativeModelManager/records';
import { useTheme } from 'src/Common/styleSheet/useTheme';

interface CardCoverProps extends CoverData {
  album: AlbumInfo | null | undefined;
  /**
   * Edge length in points, used for both the layout and the cover data.
   */
  size: number;
  hasPlayImage?: boolean;
  style?: StyleProp<ViewStyle>;
}

/**
 * `more` is spread last, so a `coverBoxInfo` or other cover field from the caller replaces the
 * value taken from the album.
 */
export default function CardCover({ album, size, hasPlayImage, style, ...more }: CardCoverProps) {
  return (
    <AlbumCover
      darkMode={useTheme() === 'dark'}
      hasPlayImage={hasPlayImage}
      style={[{ width: size, height: size }, style]}
      coverData={{
        albumId: album?.albumId,
        coverUrl: album?.cover,
        coverType: 'middle',
        coverSize: size,
        coverBoxInfo: album?.coverBoxInfo,
        ...more,
      }}
    />
  );
}
