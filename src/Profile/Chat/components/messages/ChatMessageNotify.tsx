/*
 * Draws a short notice as small text on a faintly tinted, rounded background. The text is kept to
 * one line, and the pill does not centre itself, so the parent has to place it.
 */
import { View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';

export default function ChatMessageNotify({ children }: { children: string }) {
  const styles = useEStyleSheetFix(sheet);
  return (
    <View style={styles.pill}>
      <LKText numberOfLines={1} style={styles.text}>
        {children}
      </LKText>
    </View>
  );
}

const sheet = EStyleSheet.create({
  pill: {
    marginTop: 16,
    paddingVertical: 4,
    paddingHorizontal: 19,
    borderRadius: 8,
    backgroundColor: BaseColorsFunc(Colour.text, 0.04),
  },
  text: { fontSize: 12, lineHeight: 16, color: BaseColorsFunc(Colour.description) },
});
