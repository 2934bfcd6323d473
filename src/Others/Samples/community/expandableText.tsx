/*
 * Shows `ReadMoreText` limited to two lines in three settings. `Text` holds the shared defaults
 * and spreads the props of a sample last, so a sample states only what differs and can replace a
 * default.
 */
import { View } from 'react-native';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import ReadMoreText, { type ReadMoreTextProps } from 'src/Core/Components/ReadMoreText';
import { useDimensionInfo } from 'src/Core/context/NativePropsContext';

const long =
  '海雾封港的第七天，灯塔管理员收到一封没有寄信人的信。信里写着三十年前那条渡船的名字，和一段他以为只有自己记得的旋律。[思考]他把信读了三遍，关了灯，又把灯打开。第二天一早，码头上多了一个从没见过的人，撑着伞，问他渡船几点开。';

function Text({ darkMode, ...props }: Partial<ReadMoreTextProps> & { darkMode: boolean }) {
  // The text area is the screen width less the 18 points of padding on both sides: a width of 375
  // gives 339. Change the 36 together with `paddingHorizontal`.
  const { width } = useDimensionInfo();
  const theme = darkMode ? 'dark' : 'white';
  return (
    <View style={{ paddingHorizontal: 18 }}>
      <ReadMoreText
        content={long}
        numberOfLines={2}
        displayAreaWidth={width - 36}
        fontSize={16}
        style={{ fontSize: 16, lineHeight: 24, color: themeColors(theme, Colour.title) }}
        readMoreBtn="展开"
        readMoreColor={themeColors(theme, Colour.link)}
        headerComponentStyle={{ color: themeColors(theme, Colour.link) }}
        {...props}
      />
    </View>
  );
}

export const samples = [
  {
    title: 'Text that expands',
    render: (darkMode: boolean) => <Text darkMode={darkMode} canExpand />,
  },
  {
    title: 'Collapsed text after a name',
    render: (darkMode: boolean) => <Text darkMode={darkMode} headerComponentText="回复 晚睡的白鹿：" />,
  },
  {
    title: 'Text that fits',
    // Replaces the long default content with one short sentence.
    render: (darkMode: boolean) => <Text darkMode={darkMode} content="灯也不用开。" />,
  },
];
