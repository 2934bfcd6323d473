/*
 * Describes the server's answer for a category and decides whether an id can be loaded and whether
 * an answer has anything to show.
 */
import type { Category } from 'src/Core/Components/Category/categoryTiles';
import type { program } from 'src/Core/RecommendListSections/records';

export interface CategoryProgram extends program {
  type?: string;
}

export interface CategoryDetailData {
  synckey?: number;
  title?: string;
  subTitle?: string;
  /** Colours of the header. */
  coverInfo?: { color0?: string; color1?: string; cover?: string } | null;
  /** Programs, each with a row of albums. */
  datas?: (CategoryProgram | null)[] | null;
  /** Further categories. */
  categoryList?: (Category | null)[] | null;
}

export type CategoryId = string | number | undefined;

export const modelHelper = {
  // An empty string and the number 0 are as invalid as a missing id.
  isInitPropsValid: (categoryId: CategoryId): boolean => Boolean(categoryId),
  // Missing, null and zero-length lists count alike, and one filled list is enough.
  isEmpty: (data: CategoryDetailData | null | undefined): boolean =>
    !data?.datas?.length && !data?.categoryList?.length,
};
