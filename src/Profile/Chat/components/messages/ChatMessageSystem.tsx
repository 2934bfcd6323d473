/*
 * Draws a centred system notice, with an optional icon in front of the text. The text may run over
 * several lines.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';

export default function ChatMessageSystem({ content, iconNode }: { content?: string; iconNode?: ReactNode }) {
  const styles = useEStyleSheetFix(sheet);
  return (
    <View style={styles.row}>
      <View style={styles.pill}>
        {iconNode}
        <LKText style={styles.text}>{content}</LKText>
      </View>
    </View>
  );
}

/**
 * Both the pill and the text need `flexShrink`. React Native does not shrink children of a row by
 * default, so a long text would run past the edges instead of wrapping.
 */
const sheet = EStyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', padding: 20 },
  pill: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 4,
    paddingHorizontal: 18,
    borderRadius: 8,
    backgroundColor: BaseColorsFunc(Colour.text, 0.04),
  },
  text: { flexShrink: 1, fontSize: 12, lineHeight: 16, color: BaseColorsFunc(Colour.description) },
});
