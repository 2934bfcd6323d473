/*
 * Lays out a post's pictures as a grid of thumbnails and opens the full-screen preview on a tap.
 * Null entries are removed first; from then on one index links a picture with its address,
 * thumbnail, mounted image and failure state. A picture that fails to load is replaced by a cell
 * that cannot be tapped, but it stays in the preview's lists so that the positions still match.
 */
import { memo, useRef, useState } from 'react';
import { Dimensions, type StyleProp, View, type ViewStyle } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import type { Picture } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import BusinessUtils from 'src/Core/BusinessUtils';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import { layOutPictures, ratioOf } from './utils/pictureLayout';
import { addressOf, getPictureThumbnail, isGif } from './utils/pictureUtils';

interface AttachmentPictureGridProps {
  pictures: readonly (Picture | null)[];
  /** Available width in points. */
  width: number;
  /** Identifies the post that owns the pictures. When it changes, failed pictures are tried again. */
  attachmentKey?: string | number;
  darkMode?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Whether the picture is proportionally taller than the screen in portrait. */
function isLong(picture: Picture): boolean {
  // Dividing the shorter side by the longer gives the portrait ratio even if the phone is on its
  // side. On a screen of 400 by 800 the limit is 0.5, so a picture of 300 by 1000 is long.
  const { width, height } = Dimensions.get('screen');
  return ratioOf(picture) < Math.min(width, height) / Math.max(width, height);
}

function markOf(picture: Picture, address: string): string | undefined {
  // Checked first, so a long GIF is marked as long and not as moving.
  if (isLong(picture)) {
    return '长图';
  }
  return isGif(address) ? '动图' : undefined;
}

/**
 * The pictures of a post as thumbnails. A tap opens all of them full-screen, starting with the tapped one.
 */
function AttachmentPictureGrid({
  pictures: given,
  width,
  attachmentKey,
  darkMode,
  style,
}: AttachmentPictureGridProps) {
  // The key is stored with the failures, so that a render can tell whether they belong to the
  // current post.
  const [failures, setFailures] = useState({ attachmentKey, indexes: [] as number[] });
  const images = useRef<(LKImage | null)[]>([]);
  const pictures = withoutNulls(given);
  // Must come before the thumbnails, whose URLs depend on the cell size.
  const { columns, gap, cellWidth, cellHeight, width: gridWidth } = layOutPictures(pictures, width);
  const addresses = pictures.map(addressOf).map((url) => url && BusinessUtils.fixLocalImageUrl(url));
  const thumbnails = addresses.map((address) => getPictureThumbnail(address, cellWidth, cellHeight));
  // Setting state while rendering makes React render again at once with the new value. The stored
  // key then matches, so this does not loop.
  if (failures.attachmentKey !== attachmentKey) {
    setFailures({ attachmentKey, indexes: [] });
  }

  // Builds on the previous state, because several pictures may fail before the next render.
  const markFailed = (index: number) =>
    setFailures((previous) => ({ ...previous, indexes: [...previous.indexes, index] }));

  const preview = (targetIndex: number) => {
    // Goes through `pictures` and not the ref's array, which may still have entries from a longer
    // earlier list. A picture without a mounted image gets an empty thumbnail and the tag 0.
    const shown = pictures.map((_, index) => images.current[index]);
    BridgeManager.previewImages({
      urls: addresses,
      thumbUrls: shown.map((image, index) => (image ? thumbnails[index] : '')),
      reactTags: shown.map((image) => image?._nativeTag ?? 0),
      targetIndex,
      targetWidth: pictures[targetIndex].width,
      targetHeight: pictures[targetIndex].height,
    });
  };

  const renderCell = (picture: Picture, index: number) => {
    // The last cell of a row has no right margin, or the row would be too wide and wrap early.
    // With 3 columns these are the indexes 2 and 5.
    const cell = {
      width: cellWidth,
      height: cellHeight,
      marginBottom: gap,
      marginRight: (index + 1) % columns === 0 ? 0 : gap,
    };
    if (failures.indexes.includes(index)) {
      return (
        <View key={index} style={[styles.cell, styles.failure, cell]}>
          <LKText style={styles.failureText}>加载失败</LKText>
        </View>
      );
    }
    const mark = markOf(picture, addresses[index]);
    return (
      <CustomTouchable
        key={index}
        style={[styles.cell, cell]}
        accessibilityRole="imagebutton"
        accessibilityLabel={`图片 ${index + 1}`}
        onPress={() => preview(index)}
      >
        <LKImage
          ref={(image) => {
            // React passes null when the image unmounts, for example when its cell turns into the
            // failure cell. `preview` relies on this.
            images.current[index] = image;
          }}
          source={{ uri: thumbnails[index] }}
          imageKey={thumbnails[index]}
          darkMode={darkMode}
          style={styles.picture}
          onError={() => markFailed(index)}
        />
        {mark && (
          <View style={styles.mark}>
            <LKText style={styles.markText}>{mark}</LKText>
          </View>
        )}
      </CustomTouchable>
    );
  };

  // Every cell has a bottom margin. The negative margin cancels that of the last row, so the
  // rounded, clipped grid ends at the pictures.
  return (
    <View style={style}>
      <View style={[styles.grid, { width: gridWidth }]}>
        <View style={[styles.cells, { marginBottom: -gap }]}>{pictures.map(renderCell)}</View>
      </View>
    </View>
  );
}

/**
 * `memo` compares props shallowly, so a caller avoids a render only by passing the same `pictures`
 * array and `style` again.
 */
export default memo(AttachmentPictureGrid);

const styles = EStyleSheet.create({
  grid: { borderRadius: 8, overflow: 'hidden' },
  cells: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { overflow: 'hidden', backgroundColor: BaseColorsFunc(Colour.text, 0.03) },
  picture: { width: '100%', height: '100%' },
  failure: { alignItems: 'center', justifyContent: 'center' },
  failureText: { fontSize: 11, color: BaseColorsFunc(Colour.text, 0.2) },
  mark: {
    position: 'absolute',
    left: 0,
    bottom: 0,
    width: 30,
    height: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  markText: { fontSize: 10, color: '#fff' },
});
