// The pages of a ranking to swipe through, and their widths.

import { calcPaddingHorizontal20 } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { averageAssignFixLength } from 'src/Core/BusinessUtils/layout';
import type { recommendItem } from 'src/Core/RecommendListSections/records';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import type { CategoryListSection } from './api';

export const ROWS_ON_PAGE = 3;

/** Distance in points that the viewer must pull beyond the last page to open the full list. */
const RELEASE_DISTANCE = 50;

export interface SwipePage {
  list: recommendItem[];
  index: number;
  isLast: boolean;
}

/** Albums of the section's first category. The server sends plain albums or entries with an `albumInfo`. */
export function topAlbumsOf({ subCategoryList }: CategoryListSection): recommendItem[] {
  return withoutNulls(subCategoryList?.[0]?.topAlbumInfos)
    .map((album) => (album.albumId && !album.albumInfo ? { albumInfo: album } : album))
    .filter(({ albumInfo }) => albumInfo);
}

export function swipePagesOf(section: CategoryListSection): SwipePage[] {
  return averageAssignFixLength(ROWS_ON_PAGE, topAlbumsOf(section)).map((list, index, pages) => ({
    list,
    index,
    isLast: index === pages.length - 1,
  }));
}

/** All pages except the last are narrower than the window, so that the next page is partly visible. */
export function pageWidthOf(windowWidth: number, isLast: boolean): number {
  if (isLast) {
    return windowWidth - calcPaddingHorizontal20(windowWidth);
  }
  return windowWidth - (windowWidth > 640 ? 0.2 * windowWidth : 40);
}

export function isPulledToRelease(offset: number, contentWidth: number, windowWidth: number): boolean {
  return contentWidth > 0 && offset - (contentWidth - windowWidth) > RELEASE_DISTANCE;
}
