import { useCallback, useEffect, useRef, useState } from 'react';
import { LayoutAnimation } from 'react-native';
import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import type { Id } from 'src/Common/hostRecords';
import { useLatestRequest } from 'src/Core/utils/async';
import { createPaging } from 'src/Core/utils/paging';
import * as api from '../api';
import type { ExploreItem, ExploreListPage } from '../interface';
import {
  findNoviceItem,
  getAlbumCountForWidth,
  insertExploreRelatedItem,
  itemsOf,
  mergeExploreListData,
  removeNoviceBenefitsCard,
} from '../utils';

type Page = ExploreListPage | null | undefined;

/** A refresh that is answered sooner than this many milliseconds keeps its spinner as long again. */
const QUICK_ANSWER = 500;
const SHORT_HOLD = 100;

const animateNextLayout = () =>
  LayoutAnimation.configureNext({ duration: 200, update: { type: 'easeInEaseOut', springDamping: 0.7 } });

/** The feed's page and everything that changes it. Each answer is applied to the page held when it arrives. */
export function useExploreList(vid: Id, width: number) {
  const [status, setStatus] = useState<LoadingStatus>('loading');
  const [page, setPage] = useState<Page>();
  const [noviceItem, setNoviceItem] = useState<ExploreItem>();
  const held = useRef<Page>(undefined);
  const [paging] = useState(() => createPaging());
  const requests = useLatestRequest();
  const albumCount = getAlbumCountForWidth(width);

  const hold = useCallback((next: Page) => {
    held.current = next;
    setPage(next);
  }, []);

  const loadMore = useCallback(() => {
    const last = itemsOf(held.current).at(-1);
    if (!last) return;
    paging.next({
      ask: () => api.loadMoreExploreList(last.itemId ?? '', last.pvTime ?? 0, albumCount),
      take: (next) => hold(mergeExploreListData(held.current, next)),
      fail: (error) => console.log('loadMoreExploreList', error),
    });
  }, [paging, hold, albumCount]);

  /** A page without items never replaces the held one. */
  const showFirstPage = useCallback(
    (first: Page) => {
      if (itemsOf(first).length === 0) return;
      const wasAtEnd = paging.reset();
      hold(first);
      setNoviceItem(findNoviceItem(first));
      setStatus('idle');
      if (wasAtEnd) loadMore();
    },
    [paging, hold, loadMore],
  );

  const askFirstPage = useCallback(async () => {
    const answer = await api.fetchExploreList(0, getAlbumCountForWidth(width));
    // Also when the page has gone: the stored answer may be what broke it.
    if (answer && itemsOf(answer).length > 0) api.saveExploreList(vid, answer);
    return answer;
  }, [vid, width]);

  const load = useCallback(async () => {
    const isLatest = requests.begin();
    const fail = (line: string, error: unknown) => {
      console.log(line, error);
      if (isLatest() && !held.current) setStatus('fail');
    };
    try {
      const stored = await api.loadExploreList(vid);
      if (!isLatest()) return;
      showFirstPage(stored);
    } catch (error) {
      return fail('loadExploreList error', error);
    }
    try {
      const answer = await askFirstPage();
      if (!isLatest()) return;
      showFirstPage(answer);
      setStatus('idle');
    } catch (error) {
      fail('fetchExploreList error', error);
    }
  }, [requests, vid, askFirstPage, showFirstPage]);

  useEffect(() => {
    load();
  }, [load]);

  const refresh = async () => {
    const started = Date.now();
    try {
      showFirstPage(await askFirstPage());
    } catch (error) {
      console.log('fetchExploreList error', error);
    }
    await new Promise<void>((resolve) =>
      setTimeout(resolve, Date.now() - started < QUICK_ANSWER ? QUICK_ANSWER : SHORT_HOLD),
    );
  };

  /** Puts cards like the opened card, or like the album opened from it, behind that card. */
  const addRelated = async (cardId: string, albumId?: string) => {
    const line = albumId ? 'checkRelateAlbum' : 'checkRelateItem';
    try {
      const pvTime = itemsOf(held.current).at(-1)?.pvTime ?? 0;
      const answer = await api.fetchRelatedExploreItem(albumId || cardId, pvTime, albumCount);
      console.log(`${line} res`, itemsOf(answer).length);
      const next = insertExploreRelatedItem(cardId, held.current, answer);
      if (next === held.current) return;
      animateNextLayout();
      hold(next);
    } catch (error) {
      console.log(line, error);
    }
  };

  /** Takes the benefit out of the feed once the viewer has taken an album. */
  const checkNovice = async () => {
    try {
      if (!(await api.fetchNewUserWelfareStat())?.recvAlbumCount) return;
      animateNextLayout();
      hold(removeNoviceBenefitsCard(held.current));
      setNoviceItem(findNoviceItem(held.current));
    } catch (error) {
      console.log('fetchNewUserWelfareStat error', error);
    }
  };

  return { status, page, noviceItem, load, refresh, loadMore, addRelated, checkNovice };
}
