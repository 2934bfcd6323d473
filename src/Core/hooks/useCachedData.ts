import { type DependencyList, useEffect, useMemo, useSyncExternalStore } from 'react';
import { type CachedDataSource, createCachedData } from 'src/Core/utils/cachedData';

/**
 * What a component shows of the stored answer, the server's answer and further pages; the rules are in
 * `src/Core/utils/cachedData.ts`. It loads by itself, and anew when a dependency changes.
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
 * The source keeps the values of the render that made it. Variables of its own can hold what belongs to one list, such
 * as the cursor of the last answer. `getState` gives the current state to callbacks, which may run before the next render.
 */
export function useCachedData<Data, Page = Data>(
  createSource: () => CachedDataSource<Data, Page>,
  dependencies: DependencyList,
) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the linter checks the caller's list.
  const cached = useMemo(() => createCachedData(createSource()), dependencies);
  const state = useSyncExternalStore(cached.subscribe, cached.getState);
  useEffect(() => cached.open(), [cached]);
  const { getState, load, refresh, refreshQuietly, loadMore, update } = cached;
  return { ...state, getState, load, refresh, refreshQuietly, loadMore, update };
}
