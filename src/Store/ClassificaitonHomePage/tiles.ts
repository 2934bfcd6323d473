// Sizes, order, colours and telemetry of the category tiles.

import type { Id } from 'src/Common/hostRecords';
import type { AlbumInfo } from 'src/Common/NativeModelManager/records';
import { calcPaddingHorizontal20 } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { getColorByKey } from 'src/Core/contexts/MainColorContext';
import { OvCatogoryActionReport } from 'src/Core/protos/category/OssReportCategoryAction';
import { OvCategoryAction, OvCategoryItemtype, OvCategoryScene } from 'src/Core/protos/reports';
import { toText } from 'src/Core/utils/toText';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import type { CategoryListSection, SubCategory, SubCategoryType } from './api';
import { CategoryMember, CategoryRecentHot, CategoryRecentNew } from './DiscoverClassifyPage/constants';

/** Gap between the two columns of tiles, in points. */
export const TILE_GAP = 12;

/**
 * Takes off both side margins and the gap, then halves the rest. With a margin of 20, a window of
 * 375 gives (375 - 40 - 12) / 2 = 161.5.
 */
export const tileWidthOf = (windowWidth: number): number =>
  (windowWidth - 2 * calcPaddingHorizontal20(windowWidth) - TILE_GAP) / 2;

/**
 * The first category decides for the whole section. The result is undefined if the list is missing
 * or empty, or if its first entry is null.
 */
export const sectionTypeOf = ({ subCategoryList }: CategoryListSection): SubCategoryType | undefined =>
  subCategoryList?.[0]?.type;

/**
 * Looks at the first album only: if that is null there is no cover, even if others follow. Null
 * becomes undefined, so callers have one empty value to handle.
 */
export const coverAlbumOf = ({ topAlbumInfos }: SubCategory): AlbumInfo | undefined =>
  topAlbumInfos?.[0] ?? undefined;

/** False if none of the section's categories has an album: such categories have no tile. */
export const hasTiles = ({ subCategoryList }: CategoryListSection): boolean =>
  withoutNulls(subCategoryList).some(coverAlbumOf);

/**
 * The element type includes undefined so that `includes` accepts a category without an id.
 */
const HEAD_IDS: (string | undefined)[] = [CategoryRecentNew, CategoryMember, CategoryRecentHot];

/** Separates the three fixed categories from the others. If one is missing, there is no head block. */
export function splitHead(subCategories: SubCategory[]): { head: SubCategory[]; rest: SubCategory[] } {
  // The head keeps the order of `subCategories`, not that of `HEAD_IDS`.
  const head = subCategories.filter(({ categoryId }) => HEAD_IDS.includes(categoryId));
  // If only two are found, they stay at their places in `rest`, which is then the input array
  // itself.
  return head.length === HEAD_IDS.length
    ? { head, rest: subCategories.filter((subCategory) => !head.includes(subCategory)) }
    : { head: [], rest: subCategories };
}

/**
 * The category's own colours count only as a pair. If the light one is set and the dark one is
 * blank, both modes take the colour from the cover album instead.
 */
export function tileColourOf(subCategory: SubCategory, darkMode: boolean): string | undefined {
  const light = toText(subCategory.coverColor?.coverColorLight).trim();
  const dark = toText(subCategory.coverColor?.coverColorDark).trim();
  if (light && dark) {
    return darkMode ? dark : light;
  }
  const colors = coverAlbumOf(subCategory)?.coverBoxInfo?.colors;
  return getColorByKey({ colors, key: '6/8', defaultColor: '#cccccc' });
}

export interface TileLogConfig {
  vid?: Id;
  appVersion?: string;
  sectionkey?: string;
}

export type TileAction = 'click' | 'exposure';

/** `module` defaults to the tile's title. */
export function reportTile(
  { vid, appVersion }: TileLogConfig,
  action: TileAction,
  { title }: SubCategory,
  indexOfPage: number,
  module?: string,
): void {
  // The `||` lets an empty `module` fall back to the title as well, not just a missing one.
  OvCatogoryActionReport(
    { vid, appVersion },
    {
      scene: OvCategoryScene.ov_category_list,
      action:
        action === 'click'
          ? OvCategoryAction.ov_category_click_item
          : OvCategoryAction.ov_category_exposure_item,
      itemtype: OvCategoryItemtype.ov_category_card,
      module: module || title,
      itemid: title,
      indexOfPage,
    },
  );
}
