/*
 * Shows a picture message as a thumbnail that opens the host's image preview when tapped. The box
 * is sized from the picture and the width available to a message. If there is no address or
 * loading has failed, a box of the same size with a failure text takes its place. A failure lasts
 * until another picture comes in or the chat store notifies its subscribers.
 */
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { addressOf, getPictureThumbnail } from 'src/Core/CommunityLayout/Attachment/utils/pictureUtils';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import type { ChatPicture } from '../../domain/model';
import { PICTURE_MARGIN, pictureSize } from '../../domain/pictureSize';
import { useChatStore } from '../../store';

interface Props {
  darkMode: boolean;
  picture: ChatPicture;
  uuid: string;
  /** Maximum width of a message, in points. */
  width: number;
}

export default function ChatMessageImage({ darkMode, picture, uuid, width }: Props) {
  const styles = useEStyleSheetFix(sheet);
  const store = useChatStore();
  // Gives the preview the native tag of the image on screen.
  const image = useRef<LKImage>(null);
  // The picture that has failed to load. Another picture is tried again.
  const [failed, setFailed] = useState<ChatPicture>();
  // An unchanged picture keeps its identity when the conversation is read again, so each read has to reset
  // the failure.
  useEffect(() => failed && store.subscribe(() => setFailed(undefined)), [failed, store]);
  // Used for the failure box, the touchable and the image alike, so a failed load does not shift
  // the messages around it.
  const size = pictureSize(picture, width);
  const url = addressOf(picture);

  // Compared by identity: if picture A failed and B arrives, B is loaded. This return has to stay
  // below the hooks, which must run in the same order on each render.
  if (!url || failed === picture) {
    return (
      <View style={[styles.box, styles.failed, size]}>
        <LKText style={styles.failedText}>加载失败</LKText>
      </View>
    );
  }

  // Requested for the displayed size; the full address is used only for the preview.
  const thumbnail = getPictureThumbnail(url, size.width, size.height);
  // The arrays each describe the same single picture, hence index 0. The target size is that of
  // the picture itself, not of the box. If the image is not mounted, the tag falls back to 0.
  const preview = () =>
    BridgeManager.previewImages({
      urls: [url],
      thumbUrls: [image.current ? thumbnail : ''],
      reactTags: [image.current?._nativeTag ?? 0],
      targetIndex: 0,
      targetWidth: picture.width,
      targetHeight: picture.height,
    });
  return (
    <CustomTouchable
      style={[styles.box, size]}
      activeOpacity={0.7}
      accessibilityRole="button"
      accessibilityLabel="查看图片"
      onPress={preview}
    >
      <LKImage
        ref={image}
        imageKey={`ChatMsg_${uuid}`}
        source={{ uri: thumbnail }}
        darkMode={darkMode}
        style={size}
        onError={() => setFailed(picture)}
      />
    </CustomTouchable>
  );
}

/**
 * `overflow` is what clips the image to the rounded corners.
 */
const sheet = EStyleSheet.create({
  box: {
    marginHorizontal: PICTURE_MARGIN,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: BaseColorsFunc(Colour.text, 0.03),
  },
  failed: { marginBottom: 4, alignItems: 'center', justifyContent: 'center' },
  failedText: { fontSize: 11, color: BaseColorsFunc(Colour.text, 0.2) },
});
