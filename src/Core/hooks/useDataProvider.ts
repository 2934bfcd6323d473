import { useLayoutEffect, useRef, useState } from 'react';
import { DataProvider } from 'recyclerlistview';

/**
 * The recycling list's rows. The provider is replaced with the data and never changed; it is empty in the first render.
 * `getStableId` may be an inline function that reads `data`: the one that came with the provider's rows is used.
 */
export function useDataProvider<Row>(
  data: Row[],
  rowHasChanged: (one: Row, other: Row) => boolean,
  getStableId?: (index: number) => string,
): DataProvider {
  // While it takes a new provider, the list still asks the old one for the new rows' ids. So all share one function.
  const stableIdOf = (index: number): string =>
    (index < shown.current.provider.getSize() ? shown.current.getStableId?.(index) : undefined) ??
    `#${index}`;
  const [rows, setRows] = useState(() => ({
    provider: new DataProvider(rowHasChanged, getStableId && stableIdOf),
    getStableId,
  }));
  const shown = useRef(rows);
  shown.current = rows;
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new inline getStableId alone is no reason for new rows
  useLayoutEffect(() => {
    setRows(({ provider }) => ({ provider: provider.cloneWithRows(data), getStableId }));
  }, [data]);
  return rows.provider;
}
