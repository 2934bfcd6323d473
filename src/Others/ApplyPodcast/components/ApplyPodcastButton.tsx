/*
 * A button with a bold white label on a gradient, used by the application form. The touchable
 * handles the press, the disabled state and the outer shape, while the gradient inside fills it
 * and centres the label.
 */
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import LinearGradient from 'react-native-linear-gradient';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { FontWeightBold } from 'src/Core/Constant';

/**
 * `style` applies to the touchable and `textStyle` to the label. Both are merged last, so they
 * override the defaults, including the disabled opacity.
 */
interface Props {
  children: string;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  onPress(): void;
}

const COLORS = ['#FF643E', '#FF117E'];
/**
 * Fractions of the gradient's size; the equal `y` makes it run horizontally.
 */
const LEFT = { x: 0, y: 0.5 };
const RIGHT = { x: 1, y: 0.5 };

export default function ApplyPodcastButton({ children, disabled, style, textStyle, onPress }: Props) {
  return (
    <CustomTouchable
      accessibilityRole="button"
      style={[styles.button, disabled && styles.disabled, style]}
      disabled={disabled}
      onPress={onPress}
    >
      <LinearGradient style={styles.gradient} colors={COLORS} start={LEFT} end={RIGHT}>
        <LKText style={[styles.label, textStyle]}>{children}</LKText>
      </LinearGradient>
    </CustomTouchable>
  );
}

/**
 * `overflow` clips the gradient to the button's rounded corners.
 */
const styles = StyleSheet.create({
  button: { height: 48, overflow: 'hidden', borderRadius: 12 },
  disabled: { opacity: 0.5 },
  gradient: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  label: { fontSize: 16, fontWeight: FontWeightBold, color: '#FFFFFF' },
});
