import { StyleSheet, View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import BusinessUtils from 'src/Core/BusinessUtils';
import { FontWeightBold, ModuleName, RecorderLink, RecorderOpenLink } from 'src/Core/Constant';
import { useDimensionInfo, useRNAppId } from 'src/Core/context/NativePropsContext';
import type { RoomInfo } from 'src/Core/hooks/useRoomInfo';
import type { HeaderControlProps } from '../../types';
import HeaderButton, { ButtonIcon } from './HeaderButton';

const microphone = require('assets/icon_record_face.png');

/** Screen width in points below which the start time and the listener count go on two lines. */
const NARROW = 375;

function RoomLine({ room: { create_time, members_num } }: { room: RoomInfo }) {
  const started = create_time ? BusinessUtils.formatTimeRelative(create_time * 1000, true) : '';
  const separator = useDimensionInfo().width < NARROW ? '\n' : '  ·  ';
  return (
    <View style={styles.room}>
      <LKText numberOfLines={2} style={styles.roomText}>
        {BusinessUtils.formatTextWithNumber(started, styles.digits)}
        {members_num ? `${started && separator}${members_num}人围观` : ''}
      </LKText>
      <LKImage
        imageKey="IconRecordArrow"
        source={require('assets/icon_record_arrow.png')}
        style={styles.arrow}
      />
    </View>
  );
}

export function RecordButton({
  albumInfo: { albumId },
  room,
  style,
}: HeaderControlProps & { room?: RoomInfo }) {
  const open = () =>
    room
      ? BridgeManager.navigateToURL(RecorderLink, { ps: 1, roomId: room.roomid })
      : BridgeManager.navigateToURL(RecorderOpenLink, { albumId });
  return (
    <HeaderButton
      style={style}
      icon={
        <View style={styles.holder}>
          <LKImage
            imageKey="AuthorRecordButtonIconBottom"
            source={microphone}
            style={[styles.layer, styles.lowerLayer]}
          />
          <LKImage imageKey="AuthorRecordButtonIconTop" source={microphone} style={styles.layer} />
        </View>
      }
      text={room ? '正在开麦' : '开麦录节目'}
      accessibilityLabel="录制"
      accessibilityHint="点击可以进行节目录制"
      testID="ViewID_PlayerDetailRecordButton"
      onPress={open}
    >
      {room && <RoomLine room={room} />}
    </HeaderButton>
  );
}

export function UploadButton({ albumInfo: { albumId = '' }, style }: HeaderControlProps) {
  const rnAppId = useRNAppId();
  const upload = () =>
    BridgeManager.onJSEvent({
      rnAppId,
      moduleName: ModuleName.playerAlbumDetail,
      eventName: 'UploadLocalAudioTrack',
      data: { type: 'album', albumId },
    });
  return (
    <HeaderButton
      style={style}
      icon={<ButtonIcon imageKey="AuthorUploadButtonIcon" source={require('assets/icon_upload.png')} />}
      text="上传"
      accessibilityLabel="上传"
      testID="ViewID_PlayerDetailUploadButton"
      onPress={upload}
    />
  );
}

const styles = StyleSheet.create({
  holder: { width: 20, height: 20, marginRight: 4 },
  layer: { position: 'absolute', width: 20, height: 20 },
  lowerLayer: { tintColor: 'rgba(255, 255, 255, 0.2)' },
  room: { flex: 1, marginLeft: 6, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  roomText: {
    flexShrink: 1,
    fontFamily: 'DIN-Medium',
    fontSize: 11,
    lineHeight: 14,
    textAlign: 'right',
    fontWeight: FontWeightBold,
    color: 'white',
  },
  digits: { fontFamily: 'DIN-Regular' },
  arrow: { width: 4, height: 7, marginLeft: 5 },
});
