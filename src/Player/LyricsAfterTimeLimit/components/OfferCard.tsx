/*
 * Draws the card that the offers have in common: an optional cover, two single-line texts and a
 * button, in a row of fixed height. The calling components supply the contents, the top margin and
 * the tap handler; the card keeps no state of its own. A warm card differs from a plain one in its
 * gradient and in the colours of its texts and button.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import LinearGradient from 'react-native-linear-gradient';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';

interface OfferCardProps {
  /** First line of the card: large digits with a unit, or a name. */
  figure?: { digits: string; unit: string };
  /**
   * Shown only if there is no `figure`.
   */
  name?: string;
  info?: string;
  /**
   * Stands before the texts. It has to bring its own size and right margin, since the card adds
   * none.
   */
  cover?: ReactNode;
  buttonText: string;
  onPress: () => void;
  /**
   * Set by the caller, because the gap can depend on the card's place in the list.
   */
  marginTop: number;
  /** White texts on a warm gradient. */
  isWarm?: boolean;
}

const WARM = ['#FF643E', '#FF117E'];
/**
 * Fractions of the card's size. Both points have the same `y`, so the gradient runs straight from
 * left to right.
 */
const [LEFT, RIGHT] = [
  { x: 0, y: 0 },
  { x: 1, y: 0 },
];

/** Card of an offer: two lines of text and a button. */
export default function OfferCard({
  figure,
  name,
  info,
  cover,
  buttonText,
  onPress,
  marginTop,
  isWarm,
}: OfferCardProps) {
  const styles = useEStyleSheetFix(sheet);
  // Falsy on a plain card, and a style array skips falsy entries. It stands last in the arrays
  // below, so that white wins over the theme colour.
  const ink = isWarm && styles.white;
  return (
    <View style={[styles.card, { marginTop }]}>
      {isWarm && <LinearGradient colors={WARM} start={LEFT} end={RIGHT} style={StyleSheet.absoluteFill} />}
      {cover}
      <View style={styles.texts}>
        <LKText numberOfLines={1} style={[styles.name, ink]}>
          {figure ? (
            <>
              <LKText style={styles.digits}>{figure.digits}</LKText>
              <LKText style={styles.unit}>{` ${figure.unit}`}</LKText>
            </>
          ) : (
            name
          )}
        </LKText>
        <LKText numberOfLines={1} style={[styles.info, ink]}>
          {info}
        </LKText>
      </View>
      <CustomTouchable
        style={[styles.button, isWarm && styles.whiteButton]}
        hitSlop={10}
        accessibilityRole="button"
        onPress={onPress}
      >
        <LKText numberOfLines={1} style={[styles.buttonText, isWarm && styles.warmText]}>
          {buttonText}
        </LKText>
      </CustomTouchable>
    </View>
  );
}

/**
 * The gradient fills the whole card, so `overflow: 'hidden'` is needed to clip it to the rounded
 * corners. `texts` takes the width that the cover and the button leave, so a long text is cut off
 * and does not push the button out.
 */
const sheet = EStyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'stretch',
    height: 64,
    paddingHorizontal: 14,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: BaseColorsFunc(Colour.text, 0.05),
  },
  texts: { flex: 1, marginRight: 8 },
  name: { fontSize: 15, lineHeight: 24, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.text) },
  digits: { fontSize: 22, fontFamily: 'DIN-Bold' },
  unit: { fontSize: 12 },
  info: { fontSize: 12, lineHeight: 18, color: BaseColorsFunc(Colour.subtitle) },
  white: { color: '#fff' },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 72,
    height: 28,
    borderRadius: 14,
    backgroundColor: BaseColorsFunc(Colour.accent, 0.08),
  },
  whiteButton: { backgroundColor: '#fff' },
  buttonText: { fontSize: 12, fontWeight: 'bold', color: BaseColorsFunc(Colour.accent) },
  warmText: { color: '#D8124F' },
});
