import { useLayoutEffect, useRef, useState } from 'react';
import { DataProvider } from 'recyclerlistview';

interface Rows<Row> {
  provider: DataProvider;
  data?: Row[];
  getStableId?: (index: number) => string;
}

/**
 * Returns the data provider of a recycling list. New data creates a new provider; a provider is never
 * modified. It is empty in the first render, unless `isFilledAtOnce`: a list whose size is known then draws
 * its rows in that render. `getStableId` may be an inline function that reads `data`: the one passed with the
 * provider's rows is used.
 */
export function useDataProvider<Row>(
  data: Row[],
  rowHasChanged: (one: Row, other: Row) => boolean,
  getStableId?: (index: number) => string,
  isFilledAtOnce = false,
): DataProvider {
  // While the list switches providers, it asks the old one for the ids of the new rows. So all providers
  // share this function.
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
  // biome-ignore lint/correctness/useExhaustiveDependencies: only new data needs new rows
  useLayoutEffect(() => {
    setRows((previous) =>
      previous.data === data
        ? previous
        : { provider: previous.provider.cloneWithRows(data), data, getStableId },
    );
  }, [data]);
  return rows.provider;
}
