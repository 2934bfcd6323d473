/*
 * Renders specimens of text for comparing fonts and sizes by eye. The first sample crosses the
 * list of fonts with two weights, and the second runs one sentence through the list of sizes. Both
 * limit the text to one line, so a specimen that is too wide is cut instead of wrapping.
 */
import { StyleSheet, View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';

/** The fonts that screens use. Undefined is the system font. */
const fonts = [
  undefined,
  'DIN-Regular',
  'DIN-Medium',
  'DIN',
  'DIN-Bold',
  'SharpGroteskMedium18',
  'SourceHanSerifCN-Medium',
  'SourceHanSerifCN-Bold',
  'SourceHanSerifCN-Heavy',
  'ReeJi-BigRuixain-BlackGB',
];

/**
 * Each size also serves as the React key of its line, so the values must stay unique.
 */
const sizes = [10, 11, 12, 13, 14, 15, 16, 17, 18, 20, 24];

export const samples = [
  {
    title: 'Fonts, regular and bold',
    // Each font gets its name above a normal and a bold specimen. The undefined entry uses an
    // empty string as its key and a readable label instead of a name.
    render: (darkMode: boolean) => {
      const color = (colour: Colour) => themeColors(darkMode ? 'dark' : 'white', colour);
      return (
        <View style={styles.list}>
          {fonts.map((fontFamily) => (
            <View key={fontFamily ?? ''}>
              <LKText style={[styles.name, { color: color(Colour.hint) }]}>
                {fontFamily ?? 'system font'}
              </LKText>
              <View style={styles.line}>
                {(['normal', 'bold'] as const).map((fontWeight) => (
                  <LKText
                    key={fontWeight}
                    numberOfLines={1}
                    style={[styles.words, { fontFamily, fontWeight, color: color(Colour.title) }]}
                  >
                    雾港 · 128 集 03:45
                  </LKText>
                ))}
              </View>
            </View>
          ))}
        </View>
      );
    },
  },
  {
    title: 'Font sizes',
    // No line height is set here, so the height of each line follows from the font size.
    render: (darkMode: boolean) => (
      <View style={styles.list}>
        {sizes.map((fontSize) => (
          <LKText
            key={fontSize}
            numberOfLines={1}
            style={{ fontSize, color: themeColors(darkMode ? 'dark' : 'white', Colour.title) }}
          >
            {fontSize} 海雾封港的第七天，灯塔管理员收到一封没有寄信人的信
          </LKText>
        ))}
      </View>
    ),
  },
];

/**
 * In words, flex: 1 gives both weights equal halves: a window 390 wide leaves 354 after the
 * padding, and 171 for each after the gap of 12. The fixed line height keeps rows equal although
 * font metrics differ.
 */
const styles = StyleSheet.create({
  list: { gap: 10, paddingHorizontal: 18 },
  name: { fontSize: 10, lineHeight: 14 },
  line: { flexDirection: 'row', gap: 12 },
  words: { flex: 1, fontSize: 17, lineHeight: 26 },
});
