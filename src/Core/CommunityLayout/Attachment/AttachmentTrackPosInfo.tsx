import { type StyleProp, View, type ViewStyle } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import BusinessUtils from 'src/Core/BusinessUtils';
import { SchemeAction } from 'src/Core/Constant';

/** A quotation from a track, with its position. */
interface TrackPosInfo {
  /** Milliseconds from the start of the track. Negative if unknown. */
  absTime?: number | null;
  /** Passed to the lyrics page unchanged. */
  absPos?: unknown;
  absContent?: string;
}

interface AttachmentTrackPosInfoProps {
  trackPosInfo: TrackPosInfo;
  albumId?: string;
  trackId?: string;
  style?: StyleProp<ViewStyle>;
}

/** Average width in points of a character of the time text. */
const CHARACTER = 34 / '00:00'.length;

/** The words that a comment quotes from a track. A tap opens the lyrics at this position. */
export default function AttachmentTrackPosInfo({
  trackPosInfo: { absTime, absPos, absContent },
  albumId,
  trackId,
  style,
}: AttachmentTrackPosInfoProps) {
  const open = () => {
    if (!albumId || !trackId) {
      console.error('playTrack no albumId or trackId', albumId, trackId);
      return;
    }
    BridgeManager.navigateToURL(SchemeAction.lyrics, { albumId, trackId, absPos, absContent, ps: 1 });
  };
  const time = absTime != null && absTime >= 0 ? BusinessUtils.formatDuration(absTime) : '';
  return (
    <CustomTouchable style={[styles.box, style]} accessibilityRole="button" onPress={open}>
      <LKText numberOfLines={3} style={styles.text}>
        {time !== '' && <LKText style={styles.time}>{time}</LKText>}
        {time !== '' && ' '}
        {absContent}
      </LKText>
      {time !== '' && <View style={[styles.underline, { width: time.length * CHARACTER }]} />}
    </CustomTouchable>
  );
}

const styles = EStyleSheet.create({
  box: {
    paddingHorizontal: 12,
    paddingVertical: 10,
    borderRadius: 8,
    backgroundColor: BaseColorsFunc(Colour.text, 0.04),
  },
  text: { fontSize: 14, lineHeight: 20, color: BaseColorsFunc(Colour.figure) },
  time: { fontFamily: 'DIN-Medium', color: BaseColorsFunc(Colour.accent) },
  underline: {
    position: 'absolute',
    left: 12,
    top: 27,
    height: 1,
    backgroundColor: BaseColorsFunc(Colour.accent),
  },
});
