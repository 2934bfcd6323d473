/*
 * Shows tags as a grid of chips and tells the parent which one is selected. The selected position
 * is kept here as state, and the parent learns of it only through `clickTag`. A given `categoryId`
 * is looked up in the tags as soon as they contain it; after that only taps move the selection.
 * Taps are also logged, the initial selection is not.
 */
import { useEffect, useState } from 'react';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { OvCategoryAction, OvCategoryItemtype, OvCategoryScene } from 'src/Core/protos/reports';
import OVCategoryOssLog from '../common/OVCategoryOssLog';
import type { RecommendTag } from '../domain/records';
import CellGrid from './CellGrid';

interface Props {
  width: number;
  recommendTags: RecommendTag[];
  clickTag: (id: string, tagName: string) => void;
  classifyName: string;
  /** Id of the chip that is selected at first. */
  categoryId: string;
  countPerRow: number;
}

/**
 * Equals the result of `findIndex` for "not found", so one constant serves both tests in the
 * effect.
 */
const NONE = -1;

/** The chips of the secondary categories. If the chips are replaced, the same position stays selected. */
export default function SecondaryClassificationList(props: Props) {
  const { width, recommendTags, clickTag, classifyName, categoryId, countPerRow } = props;
  const styles = useEStyleSheetFix(sheet);
  // Without a `categoryId` the first chip is highlighted from the start, and `clickTag` is not
  // called for it.
  const [highlighted, setHighlighted] = useState(categoryId ? NONE : 0);

  // Runs again when the tags change, so the tags may arrive after the first render. With ids a, b,
  // c and `categoryId` b, it highlights index 1 and calls `clickTag` for b. `highlighted` is then
  // no longer `NONE`, so later tags or a new `categoryId` change nothing here.
  useEffect(() => {
    const index = recommendTags.findIndex(({ id }) => id === categoryId);
    if (highlighted === NONE && index !== NONE) {
      setHighlighted(index);
      clickTag(categoryId, recommendTags[index].tagName ?? '');
    }
  }, [highlighted, recommendTags, categoryId, clickTag]);

  // A tap on the chip that is already selected is reported and logged again. The logged position
  // counts from 1.
  const choose = ({ id, tagName }: RecommendTag, index: number) => {
    setHighlighted(index);
    clickTag(id ?? '', tagName ?? '');
    OVCategoryOssLog({
      scene: OvCategoryScene.ov_subcategory_list,
      module: classifyName,
      itemtype: OvCategoryItemtype.ov_category_tab,
      itemid: tagName,
      action: OvCategoryAction.ov_category_click_item,
      indexOfPage: index + 1,
    });
  };

  return (
    <CellGrid
      entries={recommendTags}
      countPerRow={countPerRow}
      width={width}
      renderCell={(tag, index) => (
        <CustomTouchable
          style={styles.chip}
          accessibilityRole="button"
          accessibilityState={{ selected: index === highlighted }}
          onPress={() => choose(tag, index)}
        >
          <LKText numberOfLines={1} style={[styles.text, index === highlighted && styles.highlighted]}>
            {tag.tagName}
          </LKText>
        </CustomTouchable>
      )}
    />
  );
}

const sheet = EStyleSheet.create({
  // Paddings instead of margins make the touch target larger.
  chip: { paddingTop: 6, paddingBottom: 4 },
  text: { fontSize: 14, lineHeight: 21, textAlign: 'center', color: BaseColorsFunc(Colour.label) },
  highlighted: { fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.accent) },
});
