/*
 * Renders a single tappable line with the number of people watching a recording, and opens the
 * recorder page with the room's id on a tap. Its data comes from the prop alone, which can be
 * partial or absent. The line is rendered even then, so the parent has to decide whether it
 * belongs on the screen.
 */
import BridgeManager from 'src/Common/BridgeManager';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import BusinessUtils from 'src/Core/BusinessUtils';
import { FontWeightBold, RecorderLink } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import type { RoomInfo } from 'src/Core/hooks/useRoomInfo';

/**
 * Enlarges the target of the low row: a text line of 15 points with 6 above and below can be
 * tapped over 27.
 */
const touchArea = { top: 6, bottom: 6, left: 4, right: 4 };

/** Link to the room in which a podcast is being recorded. */
export default function ProfileRecordTips({ roomInfo }: { roomInfo?: Partial<RoomInfo> }) {
  const styles = useEStyleSheetFix(sheet);
  // A missing count is treated as 0, and 0 selects the invitation 立即围观 instead of a number. A
  // count of 12 gives 12人围观.
  const watchers = roomInfo?.members_num ?? 0;
  return (
    <CustomTouchable
      style={styles.row}
      hitSlop={touchArea}
      accessibilityRole="button"
      onPress={() => BridgeManager.navigateToURL(RecorderLink, { ps: 1, roomId: roomInfo?.roomid })}
    >
      <LKImage imageKey="iconAudio" source={require('assets/icon_audio.png')} style={styles.icon} />
      <LKText numberOfLines={1} style={styles.text}>
        {BusinessUtils.formatTextWithNumber(
          `节目录制中 · ${watchers > 0 ? `${watchers}人围观` : '立即围观'}`,
        )}
      </LKText>
      <LKImage imageKey="iconArrow" source={require('assets/icon_arrow_small.png')} style={styles.arrow} />
    </CustomTouchable>
  );
}

/**
 * The row is as wide as its content, up to its parent's width. Beyond that only the text shrinks
 * and is cut off, while the icon and arrow keep their size.
 */
const sheet = EStyleSheet.create({
  row: {
    maxWidth: '100%',
    marginTop: 6,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
  },
  icon: { width: 12, height: 12, marginRight: 4, tintColor: BaseColorsFunc(Colour.accent) },
  text: {
    flexShrink: 1,
    fontSize: 11,
    lineHeight: 15,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.accent),
  },
  arrow: { width: 4, height: 7, marginLeft: 4, tintColor: BaseColorsFunc(Colour.accent) },
});
