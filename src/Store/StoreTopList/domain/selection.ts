// The selection on the classify page: a secondary category, and an option of each filter and of the sort.

import { withoutNulls } from 'src/Core/utils/withoutNulls';
import type { FilterOption, StoreTopListResponse } from './records';

export interface FilterRow {
  name?: string;
  type: 'filter' | 'sort';
  filter: FilterOption[];
}

/** Index of the chosen option, by index of the filter. Missing if the viewer has not chosen one. */
export type Choices = Readonly<Record<number, number>>;

export interface Selection {
  id: string;
  /** Sum of the ids of the chosen filter options. `sort` is the same for the sort. */
  filter: number;
  sort: number;
}

/** The filters, followed by the sort. */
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

/** Storage key for the selection's synckey. It is also used to compare selections. */
export const keyOf = ({ id, filter, sort }: Selection): string =>
  `store/categroy/top_list_synckey_${id}_filter_${filter}_sort_${sort}`;
