/*
 * Samples of author names with badges and highlighted keywords. Each sample lists only what is
 * special about its names, and `lines` adds the shared props and stacks the results.
 */
import { StyleSheet, View } from 'react-native';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import AuthorTitleView, { type AuthorTitleViewProps } from 'src/Core/Components/AuthorTitleView';
import { FontWeightBold } from 'src/Core/Constant';

const everyBadge = { showSupportTag: true, isDiehardFans: true, isOwner: true, isTopping: true };

/**
 * Each line is spread last, so it can override any default, even the user id that the lines
 * otherwise share. The name's colour is looked up here because it depends on `darkMode`, which the
 * static styles below cannot know.
 */
const lines = (darkMode: boolean, all: AuthorTitleViewProps[]) => (
  <View style={styles.lines}>
    {all.map((line, index) => (
      <AuthorTitleView
        // biome-ignore lint/suspicious/noArrayIndexKey: the lines never change.
        key={index}
        userVid={1053}
        iconSize={14}
        darkMode={darkMode}
        textStyle={[styles.name, { color: themeColors(darkMode ? 'dark' : 'white', Colour.reviewer) }]}
        {...line}
      />
    ))}
  </View>
);

export const samples = [
  {
    title: 'Names with badges',
    render: (darkMode: boolean) =>
      lines(darkMode, [
        { userName: '周野' },
        { userName: '晚睡的白鹿', showSupportTag: true },
        { userName: '沈一舟', ...everyBadge },
        { userName: '住在码头边上每天都要听完一整本书才肯去睡觉的灯塔管理员老林', ...everyBadge },
      ]),
  },
  {
    title: 'Names with highlighted keywords, badges in one colour',
    // The keyword `lin` is in lower case while the name has `Lin`, so this line shows how case is
    // treated.
    render: (darkMode: boolean) =>
      lines(darkMode, [
        { userName: 'Lin 的夜航船', highlightKeywords: ['lin', '夜航'] },
        {
          userName: '林溪',
          ...everyBadge,
          blockIconColor: themeColors(darkMode ? 'dark' : 'white', Colour.accent),
        },
      ]),
  },
];

/**
 * Aligned to the start, so that a line is as wide as its content and not stretched to the column.
 */
const styles = StyleSheet.create({
  lines: { gap: 14, paddingHorizontal: 18, alignItems: 'flex-start' },
  name: { fontSize: 15, lineHeight: 20, fontWeight: FontWeightBold },
});
