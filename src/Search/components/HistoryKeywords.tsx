/*
 * Draws the search history as chips under a title with a button to clear it. The parent owns the
 * keywords and both actions; a tap is passed up first and then reported with its position. All the
 * keywords given are rendered, and the styles alone limit what is visible: the chips wrap, and the
 * fixed height of their box cuts off every line after the first.
 */
import { View } from 'react-native';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { FontWeightBold } from 'src/Core/Constant';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { writeItemAtPosition } from 'src/Core/OssLog/listReports';
import { CommAction, ItemType } from 'src/Core/protos/reports';

interface Props {
  /**
   * The keywords have to be distinct, because each one is the React key of its chip.
   */
  historyKeywords: string[];
  handleClickHistoryKeyword: (keyword: string) => void;
  handleClearHistoryKeyword: () => void;
}

/** The latest keywords, as many as fit on one line. */
export default function HistoryKeywords({
  historyKeywords,
  handleClickHistoryKeyword,
  handleClearHistoryKeyword,
}: Props) {
  const styles = useEStyleSheetFix(sheet);
  const { vid, appVersion } = useNativeProps();
  // Without keywords the title and the clear button disappear too. The return has to stay below
  // the hooks, which React needs to run in the same order on each render.
  if (historyKeywords.length === 0) {
    return null;
  }
  // The index counts from 0 in the full list. The keyword goes into the report twice, once as the
  // id of the item and once as a further value.
  const handleItemClick = (keyword: string, index: number) => {
    handleClickHistoryKeyword(keyword);
    writeItemAtPosition(
      { vid, appVersion },
      CommAction.comm_action_click,
      keyword,
      ItemType.tag,
      'HistoryKey',
      keyword,
      index,
    );
  };
  return (
    <View style={styles.block}>
      <View style={styles.titleRow}>
        <LKText style={styles.title}>搜索历史</LKText>
        <CustomTouchable
          style={styles.trash}
          accessibilityRole="button"
          accessibilityLabel="清空搜索历史"
          onPress={() => handleClearHistoryKeyword()}
        >
          <LKImage
            source={require('assets/icon_search_clear_history.png')}
            imageKey="IconTrash"
            style={styles.trashIcon}
          />
        </CustomTouchable>
      </View>
      <View style={styles.chips}>
        {historyKeywords.map((keyword, index) => (
          <CustomTouchable
            key={keyword}
            style={styles.chip}
            accessibilityRole="button"
            onPress={() => handleItemClick(keyword, index)}
          >
            <LKText numberOfLines={1} style={styles.keyword}>
              {keyword}
            </LKText>
          </CustomTouchable>
        ))}
      </View>
    </View>
  );
}

/**
 * The height of chips hides the second line completely. A line takes 8 + 32 = 40 points, so the
 * next chips would begin at 40 + 8 = 48, below the limit of 42. A change to the height or top
 * margin of a chip needs a new limit. The negative margin of trash moves its picture outwards: the
 * 16-point picture has 8 points free on each side of its 32-point button, and 7 of them are taken
 * back, which leaves it 1 point from the edge.
 */
const sheet = EStyleSheet.create({
  block: { marginBottom: 18 },
  titleRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontSize: 16, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.sectionTitle) },
  trash: { width: 32, height: 32, marginRight: -7, alignItems: 'center', justifyContent: 'center' },
  // 16 points, because the picture has no margin, unlike the other 24-point icons.
  trashIcon: { width: 16, height: 16, tintColor: BaseColorsFunc(Colour.subtitle) },
  chips: { height: 42, flexDirection: 'row', flexWrap: 'wrap', overflow: 'hidden' },
  chip: {
    height: 32,
    maxWidth: 160,
    marginTop: 8,
    marginRight: 8,
    paddingHorizontal: 14,
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: BaseColorsFunc(Colour.chip),
  },
  keyword: { fontSize: 13, color: BaseColorsFunc(Colour.label) },
});
