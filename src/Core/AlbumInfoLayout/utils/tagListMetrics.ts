// Layout of a page of tagged tracks, and the height of its section. Its texts ignore the system font scale.

import { hairline } from 'src/Common/kit/device';
import { ItemViewTypes } from 'src/Core/RecommendListSections/sections';
import { CalcSubTitleStyle, CalcTitleStyle, footerStyleConfig, TAIL_HEIGHT, TitleType } from './blockMetrics';
import {
  calcPaddingHorizontal,
  isBigScreen,
  isSuperBigScreen,
  kSectionListItemStyleConfig,
  type SpreadLayout,
} from './SizeCalcHelper';
import { FOOTER_MARGIN_TOP, type TrackListData } from './trackListMetrics';
import { getRecommendTracksCount } from './trackPage';

export const ROWS = getRecommendTracksCount();
/**
 * Counted twice per row, above and below the texts: 64 + 2 * 14 = 92 points.
 */
export const CELL_PADDING = 14;
export const TEXTS_HEIGHT = 64;
export const BOTTOM_WITHOUT_FOOTER = 14;

const { itemPaddingTop, itemPaddingBottom } = kSectionListItemStyleConfig;

export function Layout(width: number): SpreadLayout {
  // With two columns, each item gives up half of this gap, so both items and the gap together fill
  // the width between the paddings.
  const columnSpace = isSuperBigScreen(width) ? 50 : isBigScreen(width) ? 30 : 0;
  return {
    column: isBigScreen(width) ? 2 : 1,
    columnSpace,
    itemSize: (width - 2 * calcPaddingHorizontal(width)) / 2 - columnSpace / 2,
  };
}

/**
 * 3 tracks with one column, 6 with two.
 */
export const calcPageCount = (width: number): number => ROWS * Layout(width).column;

/** A section that can load more tracks keeps its button on the last page. */
export function hasTagListFooter({ trackList, section }: TrackListData, width: number): boolean {
  const changesBatches = section?.itemViewType === ItemViewTypes.TrackListBatch;
  // A very wide screen has no footer; `CalcTagListHeight` keeps at least `TAIL_HEIGHT` free in the
  // header instead.
  return !isSuperBigScreen(width) && (changesBatches || (trackList?.length ?? 0) > calcPageCount(width));
}

export function CalcTagListHeight(data: TrackListData, width: number): number {
  const { title, subTitle, titleType = TitleType.Middle, trackList } = data;
  const subTitleStyle = CalcSubTitleStyle();
  // An empty title or subtitle takes no space, and the subtitle's margin disappears with it.
  const titles =
    (title ? CalcTitleStyle(titleType).lineHeight : 0) +
    (subTitle ? subTitleStyle.lineHeight + subTitleStyle.marginTop : 0);
  // Tracks beyond the current page add no height.
  const shown = Math.min(trackList?.length ?? 0, calcPageCount(width));
  // An incomplete last row counts in full: 3 tracks in two columns take 2 rows.
  const rows = Math.ceil(shown / Layout(width).column);
  // Separators lie between rows, so 3 rows have 2. The lower bound of 0 keeps an empty list from
  // subtracting one.
  return (
    itemPaddingTop +
    Math.max(titles, isSuperBigScreen(width) ? TAIL_HEIGHT : 0) +
    rows * (TEXTS_HEIGHT + 2 * CELL_PADDING) +
    Math.max(0, rows - 1) * hairline() +
    (hasTagListFooter(data, width)
      ? FOOTER_MARGIN_TOP + footerStyleConfig.height + itemPaddingBottom
      : BOTTOM_WITHOUT_FOOTER)
  );
}
