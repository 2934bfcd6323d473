/*
 * Draws a button with an icon in a round field and a label below it. The caller supplies the press
 * handler and can override the outer style, which is applied last.
 */
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';

/**
 * Fixed, so that other layouts can count on it. Circle, gap and one line of label take 56 + 8 + 17
 * = 81 points, which leaves 23 for a second line.
 */
export const AlbumExtraModalButtonHeight = 104;

interface ModalActionButtonProps {
  style?: StyleProp<ViewStyle>;
  /**
   * Serves as the image key. React doesn't hand its own key to a component, so the value has to be
   * passed separately.
   */
  buttonKey: string;
  /**
   * The number that require returns for a bundled image.
   */
  icon: number;
  onPress: () => void;
  children: ReactNode;
}

export default function ModalActionButton({
  style,
  buttonKey,
  icon,
  onPress,
  children,
}: ModalActionButtonProps) {
  const styles = useEStyleSheetFix(sheet);
  return (
    <CustomTouchable style={[styles.button, style]} accessibilityRole="button" onPress={onPress}>
      <View style={styles.circle}>
        <LKImage imageKey={buttonKey} source={icon} style={styles.icon} />
      </View>
      <LKText style={styles.label}>{children}</LKText>
    </CustomTouchable>
  );
}

const sheet = EStyleSheet.create({
  button: { width: 80, height: AlbumExtraModalButtonHeight, alignItems: 'center' },
  circle: {
    width: 56,
    height: 56,
    borderRadius: 28,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: BaseColorsFunc(Colour.card),
  },
  icon: { width: 32, height: 32, tintColor: BaseColorsFunc(Colour.title) },
  label: { marginTop: 8, fontSize: 12, lineHeight: 17, color: BaseColorsFunc(Colour.author) },
});
