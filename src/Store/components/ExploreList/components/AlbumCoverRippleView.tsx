import { Animated, StyleSheet, View } from 'react-native';
import AlbumCover from 'src/Common/components/AlbumCover/AlbumCover';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { getTheme } from 'src/Core/BusinessUtils/colors';
import { albumOfRoom, openRoom, type Room, type RoomListModel, type RoomRelation } from '../rooms';

interface AlbumCoverRippleViewProps {
  darkMode: boolean;
  /** The cover's side and the gap to its right, in points. */
  albumSize: number;
  albumSpace: number;
  roomInfo: Room;
  roomRelated: RoomRelation;
  roomListModel: RoomListModel;
  /** One progress from 0 to 1 for each ring. */
  animations: Animated.Value[];
  animateColor?: string;
  /** How much a ring's diameter grows. */
  animationExpand?: number;
  /** Of the white rim around the cover. */
  borderWidth?: number;
}

/** A round cover with rings that grow and fade behind it. A tap opens the room. */
export default function AlbumCoverRippleView(props: AlbumCoverRippleViewProps) {
  const {
    darkMode,
    albumSize,
    albumSpace,
    roomInfo,
    roomRelated,
    animationExpand = 14,
    borderWidth = 2,
  } = props;
  const backgroundColor = props.animateColor ?? themeColors(getTheme(darkMode), Colour.accent);
  const disc = albumSize + 2 * borderWidth;
  const square = { width: albumSize, height: albumSize };

  const renderRing = (progress: Animated.Value, index: number) => {
    const along = (from: number, to: number) =>
      progress.interpolate({ inputRange: [0, 1], outputRange: [from, to] });
    const side = along(disc, disc + animationExpand);
    const offset = along(-borderWidth, -borderWidth - animationExpand / 2);
    return (
      <Animated.View
        key={index}
        pointerEvents="none"
        testID="ViewID_CoverRipple"
        style={[
          styles.round,
          { backgroundColor, width: side, height: side, top: offset, left: offset, opacity: along(1, 0) },
        ]}
      />
    );
  };

  return (
    <CustomTouchable
      style={[square, { marginRight: albumSpace }]}
      onPress={() => openRoom(roomInfo, roomRelated)}
    >
      {props.animations.map(renderRing)}
      <View
        style={[
          styles.round,
          styles.rim,
          { width: disc, height: disc, top: -borderWidth, left: -borderWidth },
        ]}
      />
      <AlbumCover
        style={square}
        darkMode={darkMode}
        albumInfo={albumOfRoom(props.roomListModel, roomInfo)}
        coverData={{
          coverType: 'middle',
          coverSize: albumSize,
          cornerRadius: albumSize / 2,
          useCornerRadius: true,
          hideShadow: true,
          hideBorder: true,
        }}
      />
    </CustomTouchable>
  );
}

const styles = StyleSheet.create({
  round: { position: 'absolute', borderRadius: 999 },
  rim: { backgroundColor: '#fff' },
});
