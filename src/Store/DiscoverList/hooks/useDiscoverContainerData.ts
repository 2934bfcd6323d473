import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import { SearchBarExtraHeight } from 'src/Core/Components/SearchBar/SearchBar';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { useLatestRequest } from 'src/Core/utils/async';
import { keepIfSame } from 'src/Core/utils/records';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import api from '../api/api';
import type { DiscoverTab } from '../api/interface';
import { retitle, seenMarkOf, tabsOf, unreadIndexes } from '../tabs';

/** What the tab strip adds to the bars' height, in points. */
const STRIP_HEIGHT = 55;

/** The tabs of the discover tab, the stored ones first, and which of them show a dot. */
export function useDiscoverContainerData() {
  const { vid, rnDebug, teenMode, closeRecommend, safeAreaInsets, statusBarHeight, navigationBarHeight } =
    useNativeProps();
  const [served, setServed] = useState<DiscoverTab[]>([]);
  const [unReads, setUnReads] = useState<number[]>([]);
  const [emptyViewStatus, setStatus] = useState<LoadingStatus>('loading');
  const seenMarks = useRef<string[]>([]);
  const requests = useLatestRequest();

  const loadAndSyncData = useCallback(async () => {
    const isLatest = requests.begin();
    const show = (tabs: DiscoverTab[]) => {
      // A tab that has not changed stays the same object, so its page does not render again.
      setServed((held) => tabs.map((tab, index) => keepIfSame(held[index], tab)));
      setUnReads(unreadIndexes(tabs, rnDebug ? [] : seenMarks.current));
      setStatus('idle');
    };

    setStatus('loading');
    const [marks, stored] = await Promise.all([
      api.getLocalUnReads(vid).catch(() => null),
      api.getLocalDiscoverTabs(vid).then(tabsOf, () => []),
    ]);
    if (!isLatest()) return;
    seenMarks.current = withoutNulls(marks);
    if (stored.length > 0) show(stored);

    try {
      const answer = await api.syncDiscoverTabs();
      const tabs = tabsOf(answer);
      // Also when the page has gone: the stored answer may be what broke it.
      if (tabs.length > 0) api.setLocalDiscoverTabs(vid, answer);
      if (!isLatest()) return;
      if (tabs.length > 0) show(tabs);
      setStatus('idle');
    } catch {
      if (isLatest() && stored.length === 0) setStatus('fail');
    }
  }, [requests, vid, rnDebug]);

  useEffect(() => {
    loadAndSyncData();
  }, [loadAndSyncData]);

  const tabs = useMemo(() => retitle(served, closeRecommend), [served, closeRecommend]);

  const resetUnRead = (index: number) => {
    if (!unReads.includes(index)) return;
    setUnReads((held) => held.filter((other) => other !== index));
    seenMarks.current = [...new Set([...seenMarks.current, seenMarkOf(tabs[index])])];
    api.setLocalUnReads(vid, seenMarks.current);
  };

  const isEmpty = tabs.length === 0;
  const insetTop =
    (safeAreaInsets.top || statusBarHeight) +
    navigationBarHeight +
    (teenMode && isEmpty ? SearchBarExtraHeight : STRIP_HEIGHT);
  return { tabs, insetTop, isEmpty, emptyViewStatus, unReads, resetUnRead, loadAndSyncData };
}
