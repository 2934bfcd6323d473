/*
 * Turns the answer for a category into the typed rows of the page, where viewType decides which
 * content a row carries.
 */
import type { Category } from 'src/Core/Components/Category/categoryTiles';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import type { CategoryDetailData, CategoryProgram } from './networkModel';

export enum ItemViewTypes {
  ProgramRow = 'ProgramRow',
  CategoryList = 'CategoryList',
}

export type DetailRow =
  | { id: string; viewType: ItemViewTypes.ProgramRow; program: CategoryProgram }
  | { id: string; viewType: ItemViewTypes.CategoryList; categoryList: Category[] };

/** A row for each program with albums, followed by a row with the further categories. */
export function createSections(data: CategoryDetailData): DetailRow[] {
  // Nulls have to go first, because the filter destructures each program. The index counts after
  // the filter: if program a has no albums and b follows, b becomes "ProgramRow_b_0". It also
  // keeps the ids of two programs of one type apart.
  const rows = withoutNulls(data.datas)
    .filter(({ recommendAlbumList }) => recommendAlbumList?.length)
    .map(
      (program, index): DetailRow => ({
        id: `ProgramRow_${program.type}_${index}`,
        viewType: ItemViewTypes.ProgramRow,
        program,
      }),
    );
  const categoryList = withoutNulls(data.categoryList);
  return categoryList.length > 0
    ? [...rows, { id: 'CategoryList', viewType: ItemViewTypes.CategoryList, categoryList }]
    : rows;
}
