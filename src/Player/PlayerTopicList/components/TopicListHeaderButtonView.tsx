/*
 * Offers the two ways to contribute to a topic album, side by side in the header. Recording opens
 * a URL with the album's id, whereas uploading sends the host an event on this screen's module, so
 * the work itself happens outside this component.
 */
import { View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import type { Id } from 'src/Common/hostRecords';
import type { AlbumInfo } from 'src/Common/NativeModelManager/records';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { FontWeightBold, ModuleName, RecorderOpenLink } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';

interface ButtonViewProps {
  rnAppId: Id;
  albumInfo: AlbumInfo | undefined;
}

/** Buttons to record or upload a track for a topic album. */
export default function TopicListHeaderButtonView({ rnAppId, albumInfo }: ButtonViewProps) {
  // Both actions share this id, so a recording and an upload go to the same album.
  const albumId = albumInfo?.albumId ?? '';
  const styles = useEStyleSheetFix(sheet);
  const record = () => BridgeManager.navigateToURL(RecorderOpenLink, { albumId });
  // Unlike recording, this is addressed to the app instance by `rnAppId`, and the data carries the
  // type `topic` next to the album id.
  const upload = () =>
    BridgeManager.onJSEvent({
      rnAppId,
      moduleName: ModuleName.playerTopicList,
      eventName: 'UploadLocalAudioTrack',
      data: { albumId, type: 'topic' },
    });
  return (
    <View style={styles.row}>
      <CustomTouchable style={[styles.button, styles.record]} accessibilityRole="button" onPress={record}>
        <LKImage imageKey="iconRecord" source={require('assets/icon_record_face.png')} style={styles.icon} />
        <LKText style={styles.recordText}>开麦聊聊</LKText>
      </CustomTouchable>
      <CustomTouchable style={[styles.button, styles.upload]} accessibilityRole="button" onPress={upload}>
        <LKImage
          imageKey="iconUpload"
          source={require('assets/icon_upload.png')}
          style={[styles.icon, styles.uploadIcon]}
        />
        <LKText style={styles.uploadText}>上传</LKText>
      </CustomTouchable>
    </View>
  );
}

/**
 * The row's height of 40 is part of the sum that makes up the header's height, so changing it
 * shifts the content in both the expanded and the collapsed header. Uploading has a fixed width
 * and recording takes the rest: a row of 350 leaves 350 - 90 - 10 = 250.
 */
const sheet = EStyleSheet.create({
  row: { height: 40, flexDirection: 'row', gap: 10 },
  button: { borderRadius: 10, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  record: { flex: 1, backgroundColor: BaseColorsFunc(Colour.accent) },
  upload: { width: 90, backgroundColor: BaseColorsFunc(Colour.neutralButton) },
  icon: { width: 18, height: 18, marginRight: 4 },
  uploadIcon: { tintColor: BaseColorsFunc(Colour.title) },
  recordText: { fontSize: 14, fontWeight: 'bold', color: 'white' },
  uploadText: { fontSize: 14, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.title) },
});
