/*
 * Draws one row of equally wide buttons, in which the channel's own categories come first and the
 * link to all categories comes last. The width is calculated from the viewport, so the row fills
 * the space between the side margins however many categories there are. A press navigates and then
 * reports a click. Category pills also report when they become visible, which the last pill does
 * not, as it has no exposure wrapper.
 */
import { View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import LogReportWrapper from 'src/Common/components/LogReportWrapper';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { writeItemOssLog } from 'src/Core/BusinessUtils/reports';
import { FontWeightBold, SchemeAction } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { CommAction, ItemType, OvRecomScene } from 'src/Core/protos/reports';
import type { SubCategory } from 'src/Store/CategoryList/api';
import { logScopeOf, type RowContext } from 'src/Store/SectionList/rowContext';

interface CategoryPillsProps {
  subCategories: SubCategory[];
  channel: { id?: string; title: string };
  context: RowContext;
}

const SHOWN = 3;
const GAP = 10;
const ROW = 'SubStoreTopTab';

/**
 * Spreads a title of two characters, so that "AB" becomes "A B"; any other length is left as it
 * is.
 */
const spaced = (title: string) => (title.length === 2 ? `${title[0]} ${title[1]}` : title);

/** Links to the channel's first three categories and to the list of all categories. */
export default function CategoryPills({ subCategories, channel, context }: CategoryPillsProps) {
  const styles = useEStyleSheetFix(sheet);
  const { vid, appVersion, viewport } = context;
  const shown = subCategories.slice(0, SHOWN);
  // Without categories the whole row is left out, the link to all categories included. The style
  // hook has to stay above this return, because hooks must run in the same order on every render.
  if (shown.length === 0) {
    return null;
  }
  const side = calcPaddingHorizontal(viewport.width);
  // With n categories there are n + 1 pills and n gaps between them. For a viewport of 390, a side
  // margin of 20 and three categories this gives (390 - 40 - 30) / 4 = 80.
  const width = (viewport.width - 2 * side - GAP * shown.length) / (shown.length + 1);

  // Used for both clicks and exposures, which differ only in the action. A category without an id
  // is reported with an empty string.
  const report = (action: CommAction, { categoryId, hints, utm }: SubCategory) =>
    writeItemOssLog(
      { vid, appVersion },
      action,
      categoryId ?? '',
      ItemType.navigate,
      ROW,
      ROW,
      OvRecomScene.recom_sceneexplore,
      hints,
      utm,
    );
  // Builds category pills and the last pill alike. A pill without a link is disabled, so the empty
  // fallback in the press handler is never navigated to. `params` is empty for a category, while
  // the last pill passes on the channel's title and id.
  const pill = (title: string, category: SubCategory, params: object) => (
    <CustomTouchable
      style={[styles.pill, { width }]}
      accessibilityRole="button"
      disabled={!category.scheme}
      onPress={() => {
        BridgeManager.navigateToURL(category.scheme ?? '', params);
        report(CommAction.comm_action_click, category);
      }}
    >
      <LKText numberOfLines={1} style={styles.title}>
        {title}
      </LKText>
    </CustomTouchable>
  );

  return (
    <View style={[styles.row, { marginHorizontal: side }]}>
      {shown.map((category, index) => (
        <LogReportWrapper
          // biome-ignore lint/suspicious/noArrayIndexKey: pills have no state, and an id may repeat.
          key={index}
          logKey={category.categoryId}
          logScope={logScopeOf(context)}
          logData={category}
          logConfig={viewport}
          handleExposureReport={(_scope, _data, visible) =>
            visible && report(CommAction.comm_action_exposure, category)
          }
        >
          {pill(spaced(category.title ?? ''), category, {})}
        </LogReportWrapper>
      ))}
      {pill(
        '全部分类',
        { categoryId: 'SeeAll', scheme: SchemeAction.storeCategoryList },
        { title: channel.title, id: channel.id },
      )}
    </View>
  );
}

/**
 * The line height equals the pill's height of 32, which centres the single line vertically, and a
 * radius of 16, half the height, makes the ends round.
 */
const sheet = EStyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', marginTop: -2, marginBottom: 15 },
  pill: { height: 32, borderRadius: 16, backgroundColor: BaseColorsFunc(Colour.chip) },
  title: {
    fontSize: 13,
    lineHeight: 32,
    fontWeight: FontWeightBold,
    textAlign: 'center',
    color: BaseColorsFunc(Colour.label),
  },
});
