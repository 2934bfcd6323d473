// Shared by the promotional cards, which have fixed texts on a gradient.

import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import { FontWeightBold } from 'src/Core/Constant';

/**
 * The text is kept to one line because the strip has a fixed height of 40 points. `alignSelf:
 * 'stretch'` makes the strip span its parent even where the parent centres its children, as
 * `content` does.
 */
export function FooterStrip({ text }: { text: ReactNode }) {
  return (
    <View style={promotionStyles.strip}>
      <LKText numberOfLines={1} style={promotionStyles.stripText}>
        {text}
      </LKText>
      <LKImage
        imageKey="iconArrow"
        source={require('assets/icon_cell_arrow.png')}
        style={promotionStyles.arrow}
      />
    </View>
  );
}

/**
 * Both colours are required, since the shared `pill` and `pillText` styles set none.
 */
interface PillProps {
  label: string;
  color: string;
  backgroundColor: string;
  style?: StyleProp<ViewStyle>;
}

/** Looks like a button, but the tap is handled by the whole card. */
export function Pill({ label, color, backgroundColor, style }: PillProps) {
  // `style` comes last in the array, so a caller can override the size and even the background.
  return (
    <View style={[promotionStyles.pill, { backgroundColor }, style]}>
      <LKText style={[promotionStyles.pillText, { color }]}>{label}</LKText>
    </View>
  );
}

/**
 * These colours do not follow dark mode. The strip's translucent black lets the card's gradient
 * show through. The pill's radius of 18 is half its height of 36, which makes the ends round, so
 * change the two together.
 */
export const promotionStyles = StyleSheet.create({
  content: { alignItems: 'center', paddingTop: 20 },
  title: {
    fontFamily: 'SourceHanSerifCN-Bold',
    fontSize: 18,
    lineHeight: 26,
    textAlign: 'center',
    color: 'white',
  },
  subtitle: {
    marginTop: 4,
    marginHorizontal: 12,
    fontSize: 12,
    lineHeight: 17,
    textAlign: 'center',
    color: 'rgba(255, 255, 255, 0.85)',
  },
  strip: {
    alignSelf: 'stretch',
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.12)',
  },
  stripText: { fontSize: 12, fontWeight: FontWeightBold, color: 'white' },
  arrow: { width: 5, height: 9, marginLeft: 4, tintColor: 'white' },
  pill: { width: '80%', height: 36, borderRadius: 18, alignItems: 'center', justifyContent: 'center' },
  pillText: { fontSize: 13, fontWeight: 'bold' },
});
