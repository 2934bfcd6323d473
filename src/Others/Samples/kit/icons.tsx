/*
 * Shows the pictures of the generated list, one sample per group. Icons draws a group's pictures
 * on both theme backgrounds with their names, while the milestones are larger cards and get a
 * sample without backgrounds or names.
 */
import { Image, StyleSheet, View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { pictures } from './pictures.generated';

const themes = ['white', 'dark'] as const;

/** Shows each icon on a light and a dark background. Icons that screens tint have the colour of titles. */
function Icons({ group, darkMode }: { group: string; darkMode: boolean }) {
  // The name is the key, so it must be unique within a group. An icon that is not tinted gets
  // undefined as its tint and keeps its own colours. The backgrounds ignore darkMode, which only
  // colours the name.
  return (
    <View style={styles.icons}>
      {pictures
        .filter((one) => one.group === group)
        .map(({ name, isTinted, picture }) => (
          <View key={name} style={styles.cell}>
            <View style={styles.pair}>
              {themes.map((theme) => (
                <View
                  key={theme}
                  style={[styles.background, { backgroundColor: themeColors(theme, Colour.card) }]}
                >
                  <Image
                    source={picture}
                    resizeMode="contain"
                    style={styles.icon}
                    tintColor={isTinted ? themeColors(theme, Colour.title) : undefined}
                  />
                </View>
              ))}
            </View>
            <LKText
              numberOfLines={1}
              style={[styles.name, { color: themeColors(darkMode ? 'dark' : 'white', Colour.subtitle) }]}
            >
              {name.replace('icon_', '')}
            </LKText>
          </View>
        ))}
    </View>
  );
}

/**
 * Has to match the group name in the generated list. Otherwise the cards would appear among the
 * icons, and the last sample would be empty.
 */
const MILESTONES = 'milestones';

/**
 * A Set keeps the order of first appearance, so the samples follow the order of the pictures, and
 * a new group gets its own sample without a change here.
 */
export const samples = [
  ...[...new Set(pictures.map(({ group }) => group))]
    .filter((group) => group !== MILESTONES)
    .map((group) => ({
      title: `Icons on light and dark: ${group}`,
      render: (darkMode: boolean) => <Icons group={group} darkMode={darkMode} />,
    })),
  {
    title: 'Cards of the milestones',
    render: () => (
      <View style={styles.icons}>
        {pictures
          .filter(({ group }) => group === MILESTONES)
          .map(({ name, picture }) => (
            <Image key={name} source={picture} style={styles.milestone} />
          ))}
      </View>
    ),
  },
];

/**
 * On a screen 390 wide, 354 remain inside the padding: four cells need 4 * 77 + 3 * 10 = 338 and
 * fit, five do not. The two backgrounds share a cell, 38.5 each, which is why an icon may be at
 * most 36 wide.
 */
const styles = StyleSheet.create({
  icons: { flexDirection: 'row', flexWrap: 'wrap', gap: 10, paddingHorizontal: 18 },
  cell: { width: 77 },
  pair: { flexDirection: 'row', borderRadius: 8, overflow: 'hidden' },
  background: { flex: 1, height: 64, alignItems: 'center', justifyContent: 'center' },
  icon: { maxWidth: 36, maxHeight: 60 },
  name: { marginTop: 4, fontSize: 9, lineHeight: 12, textAlign: 'center' },
  milestone: { width: 137, height: 82 },
});
