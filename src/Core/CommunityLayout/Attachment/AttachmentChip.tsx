/*
 * Draws the common frame of album attachments: a touchable row with the cover on the left and the
 * caller's texts on the right. The caller decides what a tap does and passes the texts as
 * children, styled with the exported `chipStyles` so that all chips look alike.
 */
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import AlbumCover from 'src/Common/components/AlbumCover/AlbumCover';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import type { AlbumInfo } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';

interface AttachmentChipProps {
  albumInfo: AlbumInfo;
  darkMode?: boolean;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
  /** Single-line texts. */
  children: ReactNode;
}

/**
 * Used both for the layout of the cover and for the size requested from `AlbumCover`, so the two
 * cannot drift apart.
 */
const COVER_SIZE = 40;

/** A tappable chip with an album's cover and a few lines of text. */
export default function AttachmentChip({
  albumInfo: { albumId, cover, coverBoxInfo },
  darkMode,
  style,
  onPress,
  children,
}: AttachmentChipProps) {
  return (
    <CustomTouchable style={style} accessibilityRole="button" onPress={onPress}>
      <View style={styles.row}>
        <AlbumCover
          style={styles.cover}
          darkMode={darkMode}
          coverData={{
            albumId,
            coverUrl: cover,
            coverType: 'middle',
            coverSize: COVER_SIZE,
            coverBoxInfo,
            hideShadow: true,
          }}
        />
        <View style={styles.texts}>{children}</View>
      </View>
    </CustomTouchable>
  );
}

/** Text styles that all chips share. */
export const chipStyles = EStyleSheet.create({
  title: { fontSize: 13, lineHeight: 18, color: BaseColorsFunc(Colour.title) },
  secondLine: { marginTop: 2, lineHeight: 16, color: BaseColorsFunc(Colour.subtitle) },
});

/**
 * The cover sets the height: title and second line need 18 + 2 + 16 = 36 points, less than its 40,
 * so with the padding the chip is 56 high. `flexShrink` lets a long text be cut off within the row
 * instead of running past its edge.
 */
const styles = EStyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: 8,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: BaseColorsFunc(Colour.text, 0.03),
  },
  cover: { width: COVER_SIZE, height: COVER_SIZE },
  texts: { flexShrink: 1, marginLeft: 10 },
});
