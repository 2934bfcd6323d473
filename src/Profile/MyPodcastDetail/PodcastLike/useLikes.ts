import { useEffect, useState } from 'react';
import type { Id } from 'src/Common/hostRecords';
import { useLatestRequest } from 'src/Core/utils/async';
import { createPaging } from 'src/Core/utils/paging';
import { logError, logInfo } from '../../MyPodcast/log';
import { podcastDetailApi } from '../api/api';
import type { LikesAnswer } from '../api/records';
import { creatData, type LikeRow } from './likeRows';

const PAGE = 20;

interface Likes extends Pick<LikesAnswer, 'hasMore' | 'totalLikeCount' | 'lastReadTime' | 'albumInfo'> {
  rows: LikeRow[];
}

export function useLikes(albumId: string, vid: Id) {
  const [likes, setLikes] = useState<Likes>({ rows: [] });
  const [status, setStatus] = useState('loading');
  const [isEmpty, setEmpty] = useState(true);
  const [isLoadingMore, setLoadingMore] = useState(false);
  const [paging] = useState(() => createPaging(setLoadingMore));
  const requests = useLatestRequest();

  /** Shows a first page that has likes, and answers whether it had any. */
  function show(answer: LikesAnswer | null | undefined): boolean {
    const rows = creatData(answer);
    if (!answer || rows.length === 0) {
      return false;
    }
    const { hasMore, totalLikeCount, lastReadTime, albumInfo } = answer;
    const shown = { rows, hasMore, totalLikeCount, lastReadTime, albumInfo };
    const wasAtEnd = paging.reset();
    setLikes(shown);
    setEmpty(false);
    setStatus('idle');
    if (wasAtEnd) {
      loadMore(shown);
    }
    return true;
  }

  async function load() {
    const isLatest = requests.begin();
    setStatus('loading');
    const cached = await podcastDetailApi.getPodcastLikeData(albumId, vid);
    const showsCached = show(cached);
    try {
      const query = { albumId, count: PAGE, offset: 0, synckey: cached?.synckey ?? 0, lastReadTime: 0 };
      const answer = await podcastDetailApi.syncLikeData(query);
      if (answer && creatData(answer).length > 0) {
        logInfo('fetchDataRes', answer);
        // Also when the screen has gone: it may have failed on what was stored.
        podcastDetailApi.savePodcastLikeData(albumId, vid, answer);
      }
      if (isLatest() && !show(answer)) {
        setEmpty(true);
        setStatus('idle');
      }
    } catch (error) {
      logError(error);
      if (isLatest() && !showsCached) {
        setStatus('fail');
      }
    }
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: later loads are the retry button's.
  useEffect(() => {
    load();
  }, []);

  function loadMore(shown: Likes) {
    const { rows, hasMore, lastReadTime } = shown;
    if (!hasMore) {
      return;
    }
    paging.next({
      ask: () => podcastDetailApi.syncLikeData({ albumId, count: PAGE, offset: rows.length, lastReadTime }),
      take: (page) => {
        const more = creatData(page);
        if (page && more.length > 0) {
          setLikes({ ...shown, rows: [...rows, ...more], hasMore: page.hasMore, albumInfo: page.albumInfo });
        }
      },
      fail: logError,
    });
  }

  return { ...likes, status, isEmpty, isLoadingMore, load, loadMore: () => loadMore(likes) };
}
