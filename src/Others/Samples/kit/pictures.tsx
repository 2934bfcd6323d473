/*
 * Renders one wrapping row of small pictures that puts the ways of fitting, tinting and replacing
 * an image side by side. The sample's render function receives the dark mode flag, turns it into
 * theme colours and hands one shared style to the images, so that they differ only in source,
 * resize mode, tint and fallback.
 */
import { StyleSheet, View } from 'react-native';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { photo } from '../community/things';

/**
 * Shared by the last two images, which differ only in their fallback: one passes a defaultSource,
 * the other a text as its child.
 */
const missing = { uri: 'https://img.orvia.example/photo/s_missing.jpg' };

export const samples = [
  {
    title: 'Pictures: cover, contain, tinted, missing with a default picture, missing with a text',
    render: (darkMode: boolean) => {
      const color = (colour: Colour) => themeColors(darkMode ? 'dark' : 'white', colour);
      // The placeholder colour stays visible wherever the picture leaves the square uncovered. A
      // 3:2 landscape picture contained in 58 by 58, for example, is about 38.7 high.
      const style = [styles.picture, { backgroundColor: color(Colour.imagePlaceholder) }];
      return (
        <View style={styles.row}>
          <LKImage imageKey="filling" source={{ uri: photo(0, 1200, 800).url }} style={style} />
          <LKImage
            imageKey="whole"
            source={{ uri: photo(1, 1200, 800).url }}
            resizeMode="contain"
            style={style}
          />
          <LKImage
            imageKey="tinted"
            source={require('assets/icon_player_like.png')}
            resizeMode="center"
            style={[style, { tintColor: color(Colour.accent) }]}
          />
          <LKImage
            imageKey="missing"
            source={missing}
            defaultSource={require('assets/icon_default_avatar.png')}
            style={style}
          />
          <LKImage imageKey="missing" source={missing} style={style}>
            <LKText style={[styles.words, { color: color(Colour.subtitle) }]}>图片</LKText>
          </LKImage>
        </View>
      );
    },
  },
];

/**
 * The line height of words equals the picture height of 58, which centres a single line
 * vertically, so change the two together.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, paddingHorizontal: 18 },
  picture: { width: 58, height: 58, borderRadius: 6 },
  words: { fontSize: 12, lineHeight: 58, textAlign: 'center' },
});
