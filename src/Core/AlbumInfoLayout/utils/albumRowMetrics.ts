// Sizes of a horizontally scrolling row of albums and of its section.

import type { recommendItem } from 'src/Core/RecommendListSections/records';
import { calcTitlesHeight, footerStyleConfig, TitleType } from './blockMetrics';
import { type AlbumInfoItemSecondLineType, calcGridItemHeight } from './gridItemMetrics';
import {
  calcPaddingHorizontal,
  calcSpreadLayoutSize,
  isSuperBigScreen,
  kRowLayoutDefaultAlbumSpace,
  kRowLayoutDefaultAlbumWidth,
  kSectionListItemStyleConfig,
  type SpreadLayout,
} from './SizeCalcHelper';

export interface AlbumRowData {
  title?: string;
  titleType?: TitleType;
  subTitle?: string;
  buttonText?: string;
  /** Link to the page with all albums. */
  scheme?: string;
  albumList?: recommendItem[] | null;
  /** Hides the link to all albums. */
  hideFooter?: boolean;
  hideSecondLine?: boolean;
  secondLineType?: AlbumInfoItemSecondLineType;
  isItemLine1MultipleLines?: boolean;
}

/** Points left free at the right edge, where part of the next cover shows that the row scrolls. */
const NEXT_ALBUM = 80;

export const HEADER_PADDING_BOTTOM = 16;

const { itemPaddingTop, itemPaddingBottom, itemFooterMarginTop } = kSectionListItemStyleConfig;

export const Layout = (width: number): SpreadLayout =>
  calcSpreadLayoutSize(
    width - calcPaddingHorizontal(width) - NEXT_ALBUM,
    kRowLayoutDefaultAlbumWidth,
    kRowLayoutDefaultAlbumSpace,
  );

/** Height of the albums without header and footer. Their texts are small on every screen. */
export const InnerContentHeight = (
  { isItemLine1MultipleLines, hideSecondLine }: AlbumRowData,
  { itemSize }: SpreadLayout,
): number =>
  calcGridItemHeight({
    coverHeight: itemSize,
    big: false,
    isLine1MultipleLines: isItemLine1MultipleLines,
    hasSecondLine: !hideSecondLine,
  });

export function CalcContainerHeight(albumData: AlbumRowData, width: number): number {
  const { title, titleType = TitleType.Middle, subTitle, hideFooter } = albumData;
  const headerHeight = title
    ? calcTitlesHeight(titleType, Boolean(subTitle)) + itemPaddingTop + HEADER_PADDING_BOTTOM
    : 0;
  const hasFooter = !hideFooter && !isSuperBigScreen(width);
  return (
    headerHeight +
    InnerContentHeight(albumData, Layout(width)) +
    (hasFooter ? footerStyleConfig.height + itemFooterMarginTop : 0) +
    itemPaddingBottom
  );
}
