/*
 * Floats a coloured tip for one live room above the bottom of the screen, with a rippling cover,
 * two lines of text and a close button. The parent owns the room, the ring animations and the
 * decision to hide the tip; this component places it, measures it and passes taps on. The measured
 * height flows back through `onCoverChange`, so that the parent knows how much space the tip
 * takes.
 */
import { useEffect, useState } from 'react';
import { type Animated, View } from 'react-native';
import LinearGradient from 'react-native-linear-gradient';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import EStyleSheet from 'src/Common/styleSheet';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { DOUBLE_TAP_TIME, useOneAtATime } from 'src/Core/hooks/useOneAtATime';
import { LEFT_TO_RIGHT } from 'src/Store/common/gradients';
import { openRoom, type Room, type RoomListModel, type RoomRelation, roomTipTexts } from '../rooms';
import { pageSide } from '../styles';
import AlbumCoverRippleView from './AlbumCoverRippleView';

interface ExploreBottomRoomEntranceProps {
  darkMode: boolean;
  /**
   * Moves the tip up but is not part of the value given to `onCoverChange`.
   */
  insetBottom: number;
  roomListModel: RoomListModel;
  displayRoom: Room;
  displayRoomRelated: RoomRelation;
  /**
   * Only handed on to the cover, one ring for each value; nothing here starts or stops them.
   */
  animations: Animated.Value[];
  showBottomPlayer: boolean;
  onCloseRoom: () => void;
  /** Called shortly after a tap has opened the room. */
  onClickRoom: () => void;
  /** Called with the points that the tip covers above the bottom inset, and with 0 when it unmounts. */
  onCoverChange?: (height: number) => void;
}

const GAP = 12;
const MINI_PLAYER_HEIGHT = 68;
/** Milliseconds until the opened room covers the tip, which may then change. */
const OPENING_TIME = 250;
const COLOURS = ['#FF117E', '#FF6939'];

/** The tip that leads to a live recording room. */
export default function ExploreBottomRoomEntrance(props: ExploreBottomRoomEntranceProps) {
  const { darkMode, roomListModel, displayRoom, displayRoomRelated, onCoverChange } = props;
  const styles = useEStyleSheetFix(sheet);
  const { title, subTitle } = roomTipTexts(roomListModel, displayRoom, displayRoomRelated);
  // 12 points, or 12 + 68 = 80 with the mini player. For a tip 56 points high, `onCoverChange`
  // then gets 68 or 136.
  const lift = GAP + (props.showBottomPlayer ? MINI_PLAYER_HEIGHT : 0);
  // Stays 0 until the first layout, so the first value reported is the lift alone.
  const [height, setHeight] = useState(0);
  // The next room's tip appears in the same place.
  const close = useOneAtATime(props.onCloseRoom, DOUBLE_TAP_TIME);
  // React runs the cleanup before each new run as well, so a changed height or lift sends 0 and
  // then the new sum. Pass a stable callback: a new function on each render would send both values
  // each time.
  useEffect(() => {
    onCoverChange?.(lift + height);
    return () => onCoverChange?.(0);
  }, [onCoverChange, lift, height]);
  // `onClickRoom` follows a press only if `openRoom` returns something truthy. Its timer is not
  // tied to this component, so the call can arrive after the tip has gone.
  return (
    <CustomTouchable
      testID="ViewID_RoomTip"
      style={[styles.roomTipWrap, { bottom: props.insetBottom + lift }]}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      activeOpacity={1}
      accessible={false}
      onPress={() => openRoom(displayRoom, displayRoomRelated) && setTimeout(props.onClickRoom, OPENING_TIME)}
    >
      <LinearGradient {...LEFT_TO_RIGHT} colors={COLOURS} style={styles.roomTipContainer}>
        <AlbumCoverRippleView
          darkMode={darkMode}
          albumSize={24}
          albumSpace={16}
          roomInfo={displayRoom}
          roomRelated={displayRoomRelated}
          roomListModel={roomListModel}
          animations={props.animations}
          animateColor="rgba(255, 255, 255, 1)"
          animationExpand={20}
          borderWidth={0}
        />
        <View style={styles.tipContentWrap}>
          <LKText numberOfLines={2} style={styles.roomTipTitle}>
            {title}
          </LKText>
          <LKText numberOfLines={1} style={styles.roomTipSubTitle}>
            {subTitle}
          </LKText>
        </View>
        <CustomTouchable hitSlop={16} accessibilityRole="button" accessibilityLabel="关闭" onPress={close}>
          <LKImage
            source={require('assets/icon_tips_close.png')}
            imageKey="iconTipsClose"
            style={styles.iconTipsClose}
          />
        </CustomTouchable>
      </LinearGradient>
    </CustomTouchable>
  );
}

/**
 * `overflow` clips the gradient to the round corners, and the rings with it. By these numbers, a
 * one-line title makes the tip 18 + 4 + 14 + 2 * 10 = 56 points high, so a ring grown to 24 + 20 =
 * 44 points still fits in its height.
 */
const sheet = EStyleSheet.create({
  roomTipWrap: {
    position: 'absolute',
    left: pageSide,
    right: pageSide,
    borderRadius: 12,
    overflow: 'hidden',
  },
  roomTipContainer: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: pageSide,
    paddingVertical: 10,
  },
  tipContentWrap: { flex: 1, marginRight: 6 },
  roomTipTitle: { fontSize: 13, lineHeight: 18, fontWeight: FontWeightBold, color: '#fff' },
  roomTipSubTitle: {
    marginTop: 4,
    fontFamily: 'DIN-Medium',
    fontSize: 11,
    lineHeight: 14,
    fontWeight: FontWeightBold,
    color: 'rgba(255, 255, 255, 0.8)',
  },
  iconTipsClose: { width: 10, height: 10, tintColor: '#fff' },
});
