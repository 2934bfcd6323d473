/*
 * Lists the entries of Colour by name with a swatch, once for each theme, side by side. The
 * entries are read from Colour itself, so a new colour appears in both palettes without a change
 * here.
 */
import { StyleSheet, View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import type { Theme } from 'src/Common/styleSheet';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';

/**
 * Takes the theme as a prop instead of following the gallery's, so that both can show at once. The
 * border keeps a swatch visible when its colour equals the page colour behind it.
 */
function Palette({ theme }: { theme: Theme }) {
  return (
    <View style={[styles.palette, { backgroundColor: themeColors(theme, Colour.page) }]}>
      {Object.entries(Colour).map(([name, colour]) => (
        <View key={name} style={styles.row}>
          <View
            style={[
              styles.swatch,
              {
                backgroundColor: themeColors(theme, colour),
                borderColor: themeColors(theme, Colour.barLine),
              },
            ]}
          />
          <LKText style={[styles.name, { color: themeColors(theme, Colour.title) }]}>{name}</LKText>
        </View>
      ))}
    </View>
  );
}

export const samples = [
  {
    title: 'Colours of both themes',
    render: () => (
      <View style={styles.row}>
        <Palette theme="white" />
        <Palette theme="dark" />
      </View>
    ),
  },
];

/**
 * The row style serves both the pair of palettes and each line in them. The flex of 1 gives the
 * palettes equal halves of the width.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  palette: { flex: 1, gap: 6, paddingVertical: 16, paddingHorizontal: 18 },
  swatch: { width: 32, height: 20, marginRight: 10, borderWidth: 1, borderRadius: 6 },
  name: { flexShrink: 1, fontSize: 13, lineHeight: 20 },
});
