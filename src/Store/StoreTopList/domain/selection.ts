// What the classify page shows is fixed by a secondary category and the chosen filter and sort options.

import { withoutNulls } from 'src/Core/utils/withoutNulls';
import type { FilterOption, StoreTopListResponse } from './records';

export interface FilterRow {
  name?: string;
  type: 'filter' | 'sort';
  filter: FilterOption[];
}

/** The index of each row's chosen option. A row that was never touched has no entry. */
export type Choices = Readonly<Record<number, number>>;

export interface Selection {
  id: string;
  /** The sums of the chosen options' ids. */
  filter: number;
  sort: number;
}

/** The filters in their order, then the sort. */
export function filterRowsOf({ filterList, sortMethod }: StoreTopListResponse): FilterRow[] {
  const rows = withoutNulls(filterList).map(
    ({ name, filter }): FilterRow => ({ name, type: 'filter', filter: withoutNulls(filter) }),
  );
  return sortMethod
    ? [...rows, { name: sortMethod.name, type: 'sort', filter: withoutNulls(sortMethod.sort) }]
    : rows;
}

export function sumsOf(rows: FilterRow[], choices: Choices): Pick<Selection, 'filter' | 'sort'> {
  const sums = { filter: 0, sort: 0 };
  rows.forEach(({ type, filter }, index) => {
    sums[type] += filter[choices[index]]?.id ?? 0;
  });
  return sums;
}

/** Where the selection's synckey is stored. It also tells two selections apart. */
export const keyOf = ({ id, filter, sort }: Selection): string =>
  `store/categroy/top_list_synckey_${id}_filter_${filter}_sort_${sort}`;
