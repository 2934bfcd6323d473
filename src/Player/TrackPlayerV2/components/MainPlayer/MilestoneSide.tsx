/*
 * Draws a card that lies exactly over the front of the cover and is turned by the style in `side`.
 * All measures derive from the cover's size and the colours from the album, with greys as
 * defaults. Whether the card faces the user is a separate flag, which controls touches and screen
 * readers but not the drawing.
 */
import { Animated, StyleSheet, View } from 'react-native';
import type { CoverColour } from 'src/Common/components/AlbumCover/coverData';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { getColorByKey } from 'src/Core/contexts/MainColorContext';
import type { MilestoneFace } from '../../hooks/useMilestone';
import { COVER_CORNER, milestoneSizes } from './coverSizes';
import type { CoverSide } from './useCoverFlip';

interface MilestoneSideProps {
  face: MilestoneFace;
  /** Width and height of the cover, in points. */
  size: number;
  colors?: readonly CoverColour[] | null;
  darkMode?: boolean;
  /**
   * Supplies the style that turns the card, so it must go to an animated view.
   */
  side: CoverSide;
  isFacing: boolean;
  onShare(): void;
}

/**
 * Back of the cover: the milestone that the listener has reached with this play list, and a share button.
 * Taps outside the button reach the view below.
 */
export default function MilestoneSide(props: MilestoneSideProps) {
  const { face, size, colors, darkMode, side, isFacing, onShare } = props;
  // The inset is used twice: as the space below the button and on both sides of it. With a size of
  // 300 and an inset of 20, the button is 260 wide.
  const { inset, buttonHeight, pictureHeight, abovePicture, text } = milestoneSizes(size);
  // One ink colours both the picture, as its tint, and the button's label, so they match for every
  // cover.
  const ink = getColorByKey({ colors, key: '2/8', defaultColor: '#333333' });
  const background = getColorByKey({ colors, key: '9/2', defaultColor: '#EEEEEE', alpha: 0.8 });
  // A hidden back face is only not drawn, so the card must also give up touches with `none` while
  // it is turned away. When it faces the user, `box-none` on the card and on its content lets taps
  // fall through to the cover, and only the button keeps them. The picture needs `none`, or it
  // would catch taps itself.
  return (
    <Animated.View
      aria-hidden={!isFacing}
      style={[
        styles.card,
        { width: size, height: size, pointerEvents: isFacing ? 'box-none' : 'none' },
        side.style,
      ]}
    >
      <View style={[styles.content, { paddingBottom: inset, backgroundColor: background }]}>
        <View style={[styles.picture, { marginTop: abovePicture }]}>
          <LKImage
            imageKey="MilestoneImage"
            source={face.image}
            darkMode={darkMode}
            style={{ width: size, height: pictureHeight, tintColor: ink }}
          />
        </View>
        <CustomTouchable
          style={[styles.button, { width: size - 2 * inset, height: buttonHeight }]}
          accessible
          accessibilityRole="button"
          accessibilityLabel="分享"
          testID="ViewId_PlayerMilestoneShare"
          onPress={onShare}
        >
          <LKText numberOfLines={1} style={[styles.text, text, { color: ink }]}>
            {face.buttonText}
          </LKText>
        </CustomTouchable>
      </View>
    </Animated.View>
  );
}

/**
 * The card's white lies under the translucent background colour and lightens it.
 */
const styles = StyleSheet.create({
  card: {
    position: 'absolute',
    top: 0,
    left: 0,
    borderRadius: COVER_CORNER,
    overflow: 'hidden',
    backfaceVisibility: 'hidden',
    backgroundColor: 'white',
  },
  content: { flex: 1, alignItems: 'center', justifyContent: 'space-between', pointerEvents: 'box-none' },
  picture: { pointerEvents: 'none' },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 44,
    backgroundColor: 'white',
  },
  text: { fontWeight: 'bold' },
});
