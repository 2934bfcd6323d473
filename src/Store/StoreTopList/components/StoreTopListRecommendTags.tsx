/*
 * Lays out the tag chips in a wrapping grid of equal columns. The chip width is derived from the
 * page width so that four chips and their gaps fill a row, and invisible placeholders keep the
 * last chips aligned with the columns above. Taps and exposures share one `report` function; a tap
 * also opens the tag's link if it has one.
 */
import { View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import LogReportWrapper from 'src/Common/components/LogReportWrapper';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal20 } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import type { SectionLogConfig } from 'src/Core/AlbumInfoLayout/utils/sectionLog';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { whenSeen, writeItemAtPosition } from 'src/Core/OssLog/listReports';
import { CommAction, ItemType } from 'src/Core/protos/reports';
import { OssLogStoreTopList1Scope } from '../constants';
import type { RecommendTag } from '../domain/records';

interface Props {
  width: number;
  recommendTags: RecommendTag[];
  categoryId?: string;
  logConfig: SectionLogConfig;
}

const COLUMNS = 4;
const GAP = 9;

/** The chips of the category overview, in rows of four. */
export default function StoreTopListRecommendTags({
  width,
  recommendTags,
  categoryId = '',
  logConfig,
}: Props) {
  const styles = useEStyleSheetFix(sheet);
  const side = calcPaddingHorizontal20(width);
  // With a width of 375 and a side of 20, this is (375 - 40 - 27) / 4 = 77. `space-between` then
  // spreads the remaining 27 as three gaps of 9.
  const chipWidth = (width - 2 * side - GAP * (COLUMNS - 1)) / COLUMNS;
  // Six tags get 2 placeholders; without them, `space-between` would push the last two chips to
  // opposite edges.
  const placeholders = COLUMNS - (recommendTags.length % COLUMNS);

  const report = (action: CommAction, tag: RecommendTag, index: number) => {
    // The name keeps tags with the same id apart in the reports: id 12 and name Jazz give
    // `12_Jazz`.
    const itemid = `${tag.categoryId ?? ''}_${tag.tagName ?? ''}`;
    writeItemAtPosition(
      logConfig.logBaseInfo ?? {},
      action,
      itemid,
      ItemType.tag,
      'StoreTopListTags',
      categoryId,
      index,
    );
  };
  const open = (tag: RecommendTag, index: number) => {
    // A tag without a `scheme` opens nothing, but its click is still reported.
    if (tag.scheme) {
      BridgeManager.navigateToURL(tag.scheme);
    }
    report(CommAction.comm_action_click, tag, index);
  };

  // The horizontal padding must be the `side` used for `chipWidth`, or four chips would no longer
  // fit the row as calculated. The font size is 12 up to a width of 375 and 13 above it.
  return (
    <View style={[styles.block, { paddingHorizontal: side }]}>
      {recommendTags.map((tag, index) => (
        <LogReportWrapper
          // biome-ignore lint/suspicious/noArrayIndexKey: two tags may share an id.
          key={index}
          logKey={tag.categoryId}
          logScope={OssLogStoreTopList1Scope}
          logConfig={logConfig.itemLogConfig}
          handleExposureReport={whenSeen(OssLogStoreTopList1Scope, () =>
            report(CommAction.comm_action_exposure, tag, index),
          )}
        >
          <CustomTouchable
            style={[styles.chip, { width: chipWidth }]}
            accessibilityRole="button"
            onPress={() => open(tag, index)}
          >
            <LKText numberOfLines={1} style={[styles.text, { fontSize: width <= 375 ? 12 : 13 }]}>
              {tag.tagName}
            </LKText>
          </CustomTouchable>
        </LogReportWrapper>
      ))}
      {[...Array(placeholders).keys()].map((index) => (
        <View key={`placeholder${index}`} style={{ width: chipWidth, height: 1 }} />
      ))}
    </View>
  );
}

/**
 * The radius is half the chip's height, which gives round ends. Margins do not collapse in React
 * Native, so two rows of chips are 4 + 6 = 10 apart.
 */
const sheet = EStyleSheet.create({
  block: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', marginBottom: 10 },
  chip: {
    height: 32,
    marginTop: 6,
    marginBottom: 4,
    paddingHorizontal: 6,
    borderRadius: 16,
    justifyContent: 'center',
    backgroundColor: BaseColorsFunc(Colour.text, 0.04),
  },
  text: { textAlign: 'center', fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.label) },
});
