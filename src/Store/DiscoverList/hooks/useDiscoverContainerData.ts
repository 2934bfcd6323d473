import { useLayoutEffect, useMemo, useRef, useState } from 'react';
import { SearchBarExtraHeight } from 'src/Core/Components/SearchBar/SearchBar';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { useCachedData } from 'src/Core/hooks/useCachedData';
import { shareStructure } from 'src/Core/utils/structuralSharing';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import api from '../api/api';
import type { DiscoverTabsAnswer } from '../api/interface';
import { retitle, seenMarkOf, unreadIndexes, withTabs } from '../tabs';

/** Height that the tabs add to the bars, in points. */
const STRIP_HEIGHT = 55;

/** The tabs of the discover tab, and which of them have a red dot. */
export function useDiscoverContainerData() {
  const { vid, rnDebug, teenMode, closeRecommend, safeAreaInsets, statusBarHeight, navigationBarHeight } =
    useNativeProps();
  const [unReads, setUnReads] = useState<number[]>([]);
  const seenMarks = useRef<string[]>([]);
  const { data, status, load } = useCachedData<DiscoverTabsAnswer>(
    () => ({
      async read() {
        const [marks, stored] = await Promise.all([
          api.getLocalUnReads(vid).catch(() => null),
          api.getLocalDiscoverTabs(vid).catch(() => null),
        ]);
        seenMarks.current = withoutNulls(marks);
        return stored && withTabs(stored);
      },
      fetch: async () => withTabs((await api.syncDiscoverTabs()) ?? {}),
      save: (answer) => api.setLocalDiscoverTabs(vid, answer),
      isUsable: ({ tabs }) => withoutNulls(tabs).length > 0,
      onError: () => {}, // The requests log their failures themselves.
    }),
    [vid],
  );

  // Unchanged tabs stay the same objects, so that their pages do not render again.
  const served = withoutNulls(data?.tabs);
  useLayoutEffect(() => {
    // Keeps the same array if nothing has changed, which avoids a render.
    setUnReads((previous) =>
      shareStructure(previous, unreadIndexes(served, rnDebug ? [] : seenMarks.current)),
    );
  }, [served, rnDebug]);

  const tabs = useMemo(() => retitle(served, closeRecommend), [served, closeRecommend]);

  const resetUnRead = (index: number) => {
    if (!unReads.includes(index)) {
      return;
    }
    setUnReads((previous) => previous.filter((other) => other !== index));
    seenMarks.current = [...new Set([...seenMarks.current, seenMarkOf(tabs[index])])];
    api.setLocalUnReads(vid, seenMarks.current);
  };

  const isEmpty = tabs.length === 0;
  const insetTop =
    (safeAreaInsets.top || statusBarHeight) +
    navigationBarHeight +
    (teenMode && isEmpty ? SearchBarExtraHeight : STRIP_HEIGHT);
  return { tabs, insetTop, isEmpty, emptyViewStatus: status, unReads, resetUnRead, loadAndSyncData: load };
}
