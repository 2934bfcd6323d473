import { type DependencyList, useEffect, useMemo, useSyncExternalStore } from 'react';
import { type CachedDataSource, createCachedData } from 'src/Core/utils/cachedData';

/**
 * Loads the stored answer, the server's answer and further pages for a component. The rules are in
 * `src/Core/utils/cachedData.ts`. It loads on mount, and again when a dependency changes.
 *
 *     const { data, status, load } = useCachedData(
 *       () => ({
 *         read: () => LKStorage.getAnswer<Topic[]>(keyOf(vid)),
 *         fetch: () => fetchTopics(vid),
 *         save: (topics) => LKStorage.setObject(keyOf(vid), topics),
 *         onError: (error) => console.log('[Topics]', error),
 *       }),
 *       [vid],
 *     );
 *
 * `createSource` runs only on mount and when a dependency changes, so its functions see the values of that
 * render. Keep the cursor for the next page in the data, not in a variable: an answer that is dropped would
 * still change the variable, and the next page would not follow the rows on screen. Callbacks that may run
 * before the next render read the current state with `getState`.
 */
export function useCachedData<Data, Page = Data>(
  createSource: () => CachedDataSource<Data, Page>,
  dependencies: DependencyList,
) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the linter checks the list at each call.
  const cached = useMemo(() => createCachedData(createSource()), dependencies);
  const state = useSyncExternalStore(cached.subscribe, cached.getState);
  useEffect(() => cached.open(), [cached]);
  const { getState, load, refresh, refreshQuietly, loadMore, update } = cached;
  return { ...state, getState, load, refresh, refreshQuietly, loadMore, update };
}
