// Number of tracks in a section, and the section's height.

import type { recommendItem } from 'src/Core/RecommendListSections/records';
import type { StoreListSection } from 'src/Core/RecommendListSections/sections';
import { calcTitlesHeight, footerStyleConfig, TAIL_HEIGHT, TitleType } from './blockMetrics';
import { isSuperBigScreen, kSectionListItemStyleConfig } from './SizeCalcHelper';
import { getRecommendTracksCount } from './trackPage';

export interface TrackListData {
  title?: string;
  subTitle?: string;
  titleType?: TitleType;
  recType?: number;
  /** Link to the page with all tracks. Absent if the button shows the next batch instead. */
  scheme?: string;
  buttonText?: string;
  /** The tracks from the first one of the current page to the end. */
  trackList?: recommendItem[] | null;
  /** For tracks by a single podcaster: the rows are lower, and the header shows the first track's cover. */
  isSameAuthorStyle?: boolean;
  useAlbumNameAsSecondLine?: boolean;
  currentPageIndex?: number;
  /** Set for a section whose button shows the next batch. */
  section?: StoreListSection;
}

const ROW_HEIGHT = 80;
const SIMPLE_ROW_HEIGHT = 52;
const SAME_AUTHOR_TRACKS = 5;

export const AUTHOR_COVER_SIZE = 48;
export const HEADER_PADDING_BOTTOM = 4;
export const AUTHOR_HEADER_PADDING = 12;
export const FOOTER_MARGIN_TOP = 12;

const { itemPaddingTop, itemPaddingBottom } = kSectionListItemStyleConfig;

/** Row height in points. It does not depend on the system font scale. */
export const calcHeight = (isSimpleStyle?: boolean): number =>
  isSimpleStyle ? SIMPLE_ROW_HEIGHT : ROW_HEIGHT;

export const resolveShowCount = (isSameAuthorStyle?: boolean): number =>
  isSameAuthorStyle ? SAME_AUTHOR_TRACKS : getRecommendTracksCount();

export const CalcContentHeight = (count: number, isSameAuthorStyle?: boolean): number =>
  Math.min(count, resolveShowCount(isSameAuthorStyle)) * calcHeight(isSameAuthorStyle);

export function hasFooter({ trackList, isSameAuthorStyle }: TrackListData, width: number): boolean {
  return !isSuperBigScreen(width) && (trackList?.length ?? 0) > resolveShowCount(isSameAuthorStyle);
}

/** A section without a title still has a header for its subtitle, and on a very wide screen for its link. */
export const hasHeader = ({ title, subTitle }: TrackListData, width: number): boolean =>
  Boolean(title || subTitle) || isSuperBigScreen(width);

function calcHeaderHeight(data: TrackListData, width: number): number {
  if (!hasHeader(data, width)) {
    return 0;
  }
  const { title, subTitle, titleType = TitleType.Middle } = data;
  const missingTitle = title ? 0 : calcTitlesHeight(titleType, false);
  const titles = Math.max(
    calcTitlesHeight(titleType, Boolean(subTitle)) - missingTitle,
    isSuperBigScreen(width) ? TAIL_HEIGHT : 0,
  );
  if (!data.isSameAuthorStyle) {
    return titles + itemPaddingTop + HEADER_PADDING_BOTTOM;
  }
  const cover = data.trackList?.[0]?.albumInfo ? AUTHOR_COVER_SIZE : 0;
  return Math.max(titles, cover) + 2 * AUTHOR_HEADER_PADDING;
}

export function CalcContainerHeight(data: TrackListData, width: number): number {
  return (
    calcHeaderHeight(data, width) +
    CalcContentHeight(data.trackList?.length ?? 0, data.isSameAuthorStyle) +
    (hasFooter(data, width) ? footerStyleConfig.height + FOOTER_MARGIN_TOP : 0) +
    itemPaddingBottom
  );
}
