/*
 * Chooses between two layouts. If a recording is in progress, on this phone or in a room, one wide
 * bar shows its status and opens it in the recorder. Otherwise there are two buttons, one that
 * opens the recorder for the album and one that sends an upload event. `Bar` gives both layouts
 * the same gradient, and `Status` words the live line according to whether the viewer is the
 * album's author. Nothing is stored here: the layout follows from the props on each render.
 */
import type { ReactNode } from 'react';
import { type ImageSourcePropType, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import LinearGradient from 'react-native-linear-gradient';
import BridgeManager from 'src/Common/BridgeManager';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import type { Id } from 'src/Common/hostRecords';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import BusinessUtils from 'src/Core/BusinessUtils';
import { FontWeightBold, RecorderLink, RecorderOpenLink } from 'src/Core/Constant';
import type { RoomInfo } from 'src/Core/hooks/useRoomInfo';
import { sameId } from 'src/Core/utils/ids';

export interface RecordButtonViewProps {
  /** The viewer's id. The album's author sees when the recording began; others are invited to join. */
  vid: Id;
  /**
   * Sent with the upload event, together with `moduleName`. Neither affects what is drawn.
   */
  rnAppId: Id;
  moduleName: string;
  /**
   * Passed to the images only. The upload button's colours follow the app's theme.
   */
  darkMode?: boolean;
  /** The room in which the album is being recorded, or an empty object. */
  roomInfo: Partial<RoomInfo>;
  /** A recording on this phone, with `createTime` in seconds. It takes precedence over a room. */
  localRecordingData?: { id?: Id; createTime?: number } | null;
  albumInfo?: { albumId?: Id; authorVid?: Id };
  style?: StyleProp<ViewStyle>;
}

/**
 * The gradient runs from left to right. A live bar aligns its content to the left instead of
 * centring it, to make room for the status at the other end.
 */
function Bar({ live, children }: { live?: boolean; children: ReactNode }) {
  return (
    <LinearGradient
      colors={['#FF117E', '#FF6939']}
      start={{ x: 0, y: 0.5 }}
      end={{ x: 1, y: 0.5 }}
      style={[styles.bar, live && styles.liveBar]}
    >
      {children}
    </LinearGradient>
  );
}

function Icon({ name, source, darkMode }: { name: string; source: ImageSourcePropType; darkMode?: boolean }) {
  return <LKImage imageKey={name} source={source} darkMode={darkMode} style={styles.icon} />;
}

/**
 * One line of up to two parts, with a dot between them only if both exist. For an author without a
 * known start or any watchers it is empty.
 */
function Status({ roomInfo, localRecordingData, isOwner }: RecordButtonViewProps & { isOwner: boolean }) {
  // A count of 0 is left out, like a missing one. The null also keeps a bare 0 from being shown.
  const watchers = roomInfo.members_num ? (
    <LKText style={styles.figures}>{roomInfo.members_num}人围观</LKText>
  ) : null;
  // `||` rather than `??`, so that a local `createTime` of 0 falls back to the start of the room.
  const startTime = localRecordingData?.createTime || roomInfo.create_time;
  // Start times are in seconds, hence the factor of 1000 for milliseconds.
  const start = startTime ? (
    <LKText>
      开始于{' '}
      <LKText style={styles.figures}>
        {BusinessUtils.formatTextWithNumber(BusinessUtils.formatTimeRelative(startTime * 1000, true), {
          fontFamily: 'DIN-Regular',
        })}
      </LKText>
    </LKText>
  ) : null;
  // An author sees "start · watchers", a guest "watchers · invitation". The invitation is always
  // there, so a guest who would be the first sees it alone, without a dot.
  const [first, second] = isOwner ? [start, watchers] : [watchers, '立即围观'];
  return (
    <LKText numberOfLines={1} style={styles.status}>
      {first}
      {first && second && '  ·  '}
      {second}
    </LKText>
  );
}

/**
 * Buttons that start a recording for an album or upload one. During a recording, a single button opens it.
 */
export default function RecordButtonView(props: RecordButtonViewProps) {
  const { vid, rnAppId, moduleName, darkMode, roomInfo, localRecordingData, albumInfo = {}, style } = props;
  const theme = useTheme();
  const { albumId } = albumInfo;
  // Shared by both layouts, of which only one is rendered at a time.
  const recordIcon = (
    <Icon name="iconRecordFace" source={require('assets/icon_record_face.png')} darkMode={darkMode} />
  );

  // An empty `roomInfo` has no `roomid`, so without a local recording it leads to the two buttons
  // below.
  if (localRecordingData?.id || roomInfo.roomid) {
    // The local recording wins if there is a room as well. An id of 5 opens the recorder with
    // `type=1&id=5&ps=1`, while room `r1` gives `ps=1&roomId=r1`. The ids must not be mixed, since
    // each belongs to its own parameter.
    const recording = localRecordingData?.id
      ? { type: 1, id: localRecordingData.id, ps: 1 }
      : { ps: 1, roomId: roomInfo.roomid };
    return (
      <View style={[styles.row, style]}>
        <CustomTouchable
          style={styles.wide}
          accessibilityRole="button"
          onPress={() => BridgeManager.navigateToURL(RecorderLink, recording)}
        >
          <Bar live>
            {recordIcon}
            <LKText style={styles.label}>正在开麦</LKText>
            <View style={styles.wide} />
            <Status {...props} isOwner={sameId(albumInfo.authorVid, vid)} />
            <LKImage
              imageKey="iconRecordArrow"
              source={require('assets/icon_record_arrow.png')}
              darkMode={darkMode}
              style={styles.arrow}
            />
          </Bar>
        </CustomTouchable>
      </View>
    );
  }

  // The upload is not a link: the event goes to the module that the props name. `albumId` falls
  // back to an empty string, so the field is present even if the album has no id.
  const upload = () =>
    BridgeManager.onJSEvent({
      rnAppId,
      moduleName,
      eventName: 'UploadLocalAudioTrack',
      data: { albumId: albumId ?? '', type: 'album' },
    });
  // Used for both the icon and the label of the upload button, so that they keep the same colour
  // in either theme.
  const ink = themeColors(theme, Colour.figure);
  // A translucent white or black, so the page behind the button shows through.
  const background = theme === 'dark' ? 'rgba(255, 255, 255, 0.08)' : 'rgba(0, 0, 0, 0.04)';
  return (
    <View style={[styles.row, style]}>
      <CustomTouchable
        style={styles.wide}
        accessibilityRole="button"
        onPress={() => BridgeManager.navigateToURL(RecorderOpenLink, { albumId })}
      >
        <Bar>
          {recordIcon}
          <LKText style={styles.label}>开麦录节目</LKText>
        </Bar>
      </CustomTouchable>
      <CustomTouchable
        style={[styles.upload, { backgroundColor: background }]}
        accessibilityRole="button"
        onPress={upload}
      >
        <LKImage
          imageKey="iconUpload"
          source={require('assets/icon_upload.png')}
          darkMode={darkMode}
          style={[styles.uploadIcon, { tintColor: ink }]}
        />
        <LKText style={[styles.label, { color: ink }]}>上传</LKText>
      </CustomTouchable>
    </View>
  );
}

/**
 * `wide` has two uses: it stretches a button across the free space of the row, and as an empty
 * view in the live bar it pushes the status to the right. `liveBar` must come after `bar` in the
 * style array to replace its `justifyContent`. `bar` and `upload` share a height of 40 and a
 * radius of 8, so change them together to keep the two buttons matching. `status` may shrink,
 * which truncates a long status instead of letting it push the arrow out.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginBottom: 8 },
  wide: { flex: 1 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    height: 40,
    borderRadius: 8,
  },
  liveBar: { justifyContent: 'flex-start', paddingHorizontal: 12 },
  icon: { width: 20, height: 20, marginRight: 6 },
  label: { fontSize: 14, fontWeight: FontWeightBold, color: 'white' },
  status: { flexShrink: 1, fontSize: 11, fontWeight: FontWeightBold, color: 'white' },
  figures: { fontFamily: 'DIN-Medium' },
  arrow: { width: 4, height: 7, marginLeft: 5 },
  upload: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    width: 88,
    height: 40,
    marginLeft: 8,
    borderRadius: 8,
  },
  uploadIcon: { width: 20, height: 20, marginRight: 5 },
});
