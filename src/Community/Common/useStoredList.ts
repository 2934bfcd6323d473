import { useState } from 'react';
import { useLatestRequest } from 'src/Core/utils/async';

export interface ListSource<Item> {
  /** For the log. */
  name: string;
  loadStored(): Promise<Item[]>;
  /** Asks the server and stores a usable answer. Resolves with nothing when the answer shall not replace a stored list. */
  sync(): Promise<Item[] | undefined>;
}

/** A picker's list: the stored one at once, then the server's. Gives the items and the props of the empty view. */
export function useStoredList<Item>({ name, loadStored, sync }: ListSource<Item>) {
  const [list, setList] = useState<{ items: Item[]; status: string }>({ items: [], status: 'loading' });
  const requests = useLatestRequest();

  async function load(): Promise<void> {
    const isLatest = requests.begin();
    const show = (items: Item[], status: string) => isLatest() && setList({ items, status });
    show([], 'loading');
    try {
      const stored = await loadStored();
      if (stored.length > 0) {
        show(stored, 'idle');
      }
      const fresh = await sync().catch((error) => console.log(`[${name}] request failed`, error));
      show(fresh ?? stored, 'idle');
    } catch (error) {
      console.log(`[${name}] stored list not readable`, error);
      show([], 'fail');
    }
  }

  const emptyView = {
    emptyViewFetch: load,
    emptyViewRetry: load,
    emptyViewLoadingStatus: list.status,
    emptyViewIsEmpty: list.items.length === 0,
  };
  return [list.items, emptyView] as const;
}
