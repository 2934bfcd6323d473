/*
 * Draws one rating level as an icon with a label, and reports a tap with its own level. Comparing
 * that level with the viewer's rating decides the wording, the selected state for screen readers
 * and the dimming.
 */
import { View } from 'react-native';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { getRatingText, ReviewRatingLevel } from 'src/Core/RatingUtils';

interface RatingButtonProps {
  level: ReviewRatingLevel;
  /**
   * The asset number that `require` returns for an image.
   */
  icon: number;
  /** The viewer's rating. The buttons of the other levels are dimmed. */
  myLevel: ReviewRatingLevel;
  /**
   * Receives the button's level, so one handler can serve all the buttons.
   */
  onPress: (level: ReviewRatingLevel) => void;
}

export default function RatingButton({ level, icon, myLevel, onPress }: RatingButtonProps) {
  const styles = useEStyleSheetFix(sheet);
  const label = getRatingText(level);
  const isMine = level === myLevel;
  // The face is dimmed only if the viewer has rated with another level. With a rating of Fair,
  // Good and Poor drop to an opacity of 0.65; with `Unknown` all buttons keep full strength.
  return (
    <CustomTouchable
      style={styles.button}
      accessibilityLabel={label}
      accessibilityRole="button"
      accessibilityState={{ selected: isMine }}
      testID={`ViewID_PlayerDetailRating_${level}`}
      onPress={() => onPress(level)}
    >
      <View style={[styles.face, !isMine && myLevel !== ReviewRatingLevel.Unknown && styles.steppedBack]}>
        <LKImage source={icon} imageKey={`AlbumRatingCard_icon_${level}`} style={styles.icon} />
        <LKText numberOfLines={1} style={styles.label}>
          {isMine ? `我认为${label}` : label}
        </LKText>
      </View>
    </CustomTouchable>
  );
}

const sheet = EStyleSheet.create({
  button: { flex: 1 },
  face: { alignItems: 'center' },
  steppedBack: { opacity: 0.65 },
  icon: { width: 40, height: 40, tintColor: BaseColorsFunc(Colour.reviewer) },
  label: { fontSize: 12, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.reviewer) },
});
