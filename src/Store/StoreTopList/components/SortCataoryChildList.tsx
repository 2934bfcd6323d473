/*
 * Shows the options of one open filter in rows of three and marks the chosen one. It holds no
 * state: a tap goes to the parent, which has to pass back a new `selectedChildIndex` for the mark
 * to move. The same tap is logged under the names of both category levels. The parent also
 * receives the measured height of the list.
 */
import { View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { OvCategoryAction, OvCategoryItemtype, OvCategoryScene } from 'src/Core/protos/reports';
import OVCategoryOssLog from '../common/OVCategoryOssLog';
import type { FilterOption } from '../domain/records';
import CellGrid from './CellGrid';

interface Props {
  width: number;
  filterChilds?: FilterOption[];
  clickFilterChild: (option: FilterOption, index: number) => void;
  /**
   * Position in `filterChilds`; without it the first option counts as chosen.
   */
  selectedChildIndex?: number;
  /** Index of the open filter or sort. */
  filterId: number;
  /** Called with the list's height in points. */
  sortCataoryChildListLayoutCallBack?: (height: number) => void;
  classifyName: string;
  secondaryClassifyName: string;
}

/** The options of the open filter or sort. */
export default function SortCataoryChildList(props: Props) {
  const { width, filterChilds, selectedChildIndex = 0, filterId } = props;
  const styles = useEStyleSheetFix(sheet);
  // This return must stay below the hook, because React needs the same hooks in every render. With
  // no options there is no view to measure, so the height callback is not called either, and the
  // parent gets no height of 0.
  if (!filterChilds?.length) {
    return null;
  }
  // The log action is computed by adding `filterId` to the first enum value, so index 2 gives the
  // value two above it. The enum values must stay consecutive, and the filters must keep their
  // order.
  const choose = (option: FilterOption, index: number) => {
    props.clickFilterChild(option, index);
    OVCategoryOssLog({
      scene: OvCategoryScene.ov_subcategory_list,
      module: `${props.classifyName}_${props.secondaryClassifyName}`,
      itemtype: OvCategoryItemtype.ov_category_filter_tab,
      itemid: option.name,
      // The enum's actions are in the order of the filters: finished state, pay type, sort.
      action: OvCategoryAction.ov_category_choose_finishedtype + filterId,
      indexOfPage: 0,
    });
  };
  // `onLayout` fires after the first layout and again when the layout changes, for example when
  // another filter has more rows of options.
  return (
    <View
      style={styles.list}
      onLayout={({ nativeEvent }) => props.sortCataoryChildListLayoutCallBack?.(nativeEvent.layout.height)}
    >
      <CellGrid
        entries={filterChilds}
        countPerRow={3}
        width={width}
        renderCell={(option, index) => {
          // Compares positions, not names, so two options with equal names are not both marked.
          const isChosen = index === selectedChildIndex;
          return (
            <CustomTouchable
              testID="ViewID_FilterOption"
              style={[styles.option, isChosen && styles.chosen]}
              accessibilityRole="button"
              accessibilityState={{ selected: isChosen }}
              onPress={() => choose(option, index)}
            >
              <LKText
                numberOfLines={1}
                style={[styles.text, { fontSize: width <= 375 ? 12 : 13 }, isChosen && styles.chosenText]}
              >
                {option.name}
              </LKText>
            </CustomTouchable>
          );
        }}
      />
    </View>
  );
}

const sheet = EStyleSheet.create({
  list: { backgroundColor: BaseColorsFunc(Colour.page) },
  option: {
    height: 32,
    marginVertical: 15,
    paddingHorizontal: 8,
    borderRadius: 16,
    justifyContent: 'center',
    backgroundColor: BaseColorsFunc(Colour.text, [0.04, 0.08]),
  },
  chosen: { backgroundColor: BaseColorsFunc(Colour.accent, 0.1) },
  text: { textAlign: 'center', color: BaseColorsFunc(Colour.label) },
  chosenText: { color: BaseColorsFunc(Colour.accent) },
});
