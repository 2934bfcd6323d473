import { Animated, StyleSheet, View } from 'react-native';
import AlbumCover from 'src/Common/components/AlbumCover/AlbumCover';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { getTheme } from 'src/Core/BusinessUtils/colors';
import { albumOfRoom, openRoom, type Room, type RoomListModel, type RoomRelation } from '../rooms';

interface AlbumCoverRippleViewProps {
  darkMode: boolean;
  /** Side length of the cover, in points. `albumSpace` is the gap to its right. */
  albumSize: number;
  albumSpace: number;
  roomInfo: Room;
  roomRelated: RoomRelation;
  roomListModel: RoomListModel;
  /** One value for each ring; it runs from 0 to 1. */
  animations: Animated.Value[];
  animateColor?: string;
  /** How much a ring's diameter grows, in points. */
  animationExpand?: number;
  /** Width of the white rim around the cover, in points. */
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
  const discFrame = { width: disc, height: disc, top: -borderWidth, left: -borderWidth };
  const square = { width: albumSize, height: albumSize };

  const renderRing = (progress: Animated.Value, index: number) => {
    const interpolate = (from: number, to: number) =>
      progress.interpolate({ inputRange: [0, 1], outputRange: [from, to] });
    return (
      <Animated.View
        key={index}
        pointerEvents="none"
        testID="ViewID_CoverRipple"
        style={[
          styles.round,
          discFrame,
          {
            backgroundColor,
            opacity: interpolate(1, 0),
            transform: [{ scale: interpolate(1, 1 + animationExpand / disc) }],
          },
        ]}
      />
    );
  };

  return (
    <CustomTouchable
      style={[square, { marginRight: albumSpace }]}
      // The text beside the cover opens the room, too.
      accessible={false}
      focusable={false}
      onPress={() => openRoom(roomInfo, roomRelated)}
    >
      {props.animations.map(renderRing)}
      <View style={[styles.round, styles.rim, discFrame]} />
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
