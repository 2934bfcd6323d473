import { useLayoutEffect, useState } from 'react';
import { DataProvider } from 'recyclerlistview';

/** The recycling list's rows. The provider is replaced with the data and never changed; it is empty in the first draw. */
export function useDataProvider<Row>(
  data: Row[],
  rowHasChanged: (one: Row, other: Row) => boolean,
  getStableId?: (index: number) => string,
): DataProvider {
  const [provider, setProvider] = useState(() => new DataProvider(rowHasChanged, getStableId));
  useLayoutEffect(() => {
    setProvider((held) => held.cloneWithRows(data));
  }, [data]);
  return provider;
}
