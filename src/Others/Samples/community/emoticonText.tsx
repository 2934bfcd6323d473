/*
 * Puts strings with bracketed emoticon codes or a web address through `EmotionTextView`. Both
 * samples go through `text`, which nests the view in an `LKText` that sets font size, line height
 * and themed colour, and hands the remaining props on unchanged.
 */
import { StyleSheet, View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import EmotionTextView, { type EmotionTextViewProps } from 'src/Core/Components/EmotionTextView';

const text = (darkMode: boolean, props: EmotionTextViewProps) => (
  <View style={styles.box}>
    <LKText style={[styles.text, { color: themeColors(darkMode ? 'dark' : 'white', Colour.title) }]}>
      <EmotionTextView {...props} />
    </LKText>
  </View>
);

export const samples = [
  {
    title: 'Emoticons in a text',
    // The string repeats one code back to back and ends with a code whose name says that the
    // emoticon does not exist yet.
    render: (darkMode: boolean) =>
      text(darkMode, {
        text: '听到第三集就笑了[大笑]，第四集又哭了[流泪][流泪]。今晚早点睡[困]，明天接着听。[还没有的表情]',
      }),
  },
  {
    title: 'Web addresses in a text',
    render: (darkMode: boolean) =>
      text(darkMode, {
        text: '原著可以在 https://books.example/fog-harbour 读到[微笑]，别处没有。',
        parseUrl: true,
        size: 24,
        offset: 2,
      }),
  },
];

const styles = StyleSheet.create({
  box: { paddingHorizontal: 18 },
  text: { fontSize: 16, lineHeight: 24 },
});
