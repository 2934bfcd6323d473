import { useLayoutEffect, useRef, useState } from 'react';
import { DataProvider } from 'recyclerlistview';

interface Rows<Row> {
  provider: DataProvider;
  data?: Row[];
  getStableId?: (index: number) => string;
}

/**
 * The recycling list's rows. The provider is replaced with the data and never changed. It is empty in the first render,
 * unless `isFilledAtOnce`: a list that is given its size then draws its rows in that render.
 * `getStableId` may be an inline function that reads `data`: the one that came with the provider's rows is used.
 */
export function useDataProvider<Row>(
  data: Row[],
  rowHasChanged: (one: Row, other: Row) => boolean,
  getStableId?: (index: number) => string,
  isFilledAtOnce = false,
): DataProvider {
  // While it takes a new provider, the list still asks the old one for the new rows' ids. So all share one function.
  const stableIdOf = (index: number): string =>
    (index < shown.current.provider.getSize() ? shown.current.getStableId?.(index) : undefined) ??
    `#${index}`;
  const [rows, setRows] = useState<Rows<Row>>(() => {
    const provider = new DataProvider(rowHasChanged, getStableId && stableIdOf);
    return isFilledAtOnce
      ? { provider: provider.cloneWithRows(data), data, getStableId }
      : { provider, getStableId };
  });
  const shown = useRef(rows);
  shown.current = rows;
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new inline getStableId alone is no reason for new rows
  useLayoutEffect(() => {
    setRows((previous) =>
      previous.data === data
        ? previous
        : { provider: previous.provider.cloneWithRows(data), data, getStableId },
    );
  }, [data]);
  return rows.provider;
}
