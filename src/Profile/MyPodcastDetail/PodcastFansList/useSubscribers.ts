import { useEffect, useRef, useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import { useAskAcrossFollows } from 'src/Core/hooks/useAskAcrossFollows';
import type { AlbumInfoAnswer } from 'src/Core/Network/CommApi';
import { latestRequest, useLatestRequest } from 'src/Core/utils/async';
import { createPaging } from 'src/Core/utils/paging';
import { podcastDetailApi } from '../api/api';
import type { FansAnswer } from '../api/records';
import { listedOf, withFurtherPage } from './subscribers';

const PAGE = 20;

export function useSubscribers(albumId: string, authorVid: Id) {
  const [data, setData] = useState<FansAnswer>({});
  const [status, setStatus] = useState('loading');
  const [isEmpty, setEmpty] = useState(true);
  const [isSubscribed, setSubscribed] = useState(false);
  const requests = useLatestRequest();
  const [savedRequests] = useState(latestRequest);
  const [paging] = useState(() => createPaging());
  // Taken from answers only: the stored list's paging run ended with an earlier visit.
  const sessionId = useRef(1);
  const { askFirst } = useAskAcrossFollows();

  function show(answer: FansAnswer, hasNobody: boolean) {
    setData(answer);
    setEmpty(hasNobody);
    setStatus('idle');
  }

  async function load() {
    const isLatest = requests.begin();
    const isNewest = savedRequests.begin();
    setStatus('loading');
    const cached = await podcastDetailApi.getFansData(albumId, authorVid);
    const showsCached = listedOf(cached).length > 0;
    if (cached && showsCached) {
      show(cached, false);
    } else if (cached?.userList) {
      setData(cached);
    }
    try {
      const query = { albumId, maxIdx: 0, count: PAGE, authorVid };
      const answer = (await askFirst(() => podcastDetailApi.syncFansData(query))) ?? {};
      const hasNobody = (answer.totalCnt ?? listedOf(answer).length) === 0;
      const page = hasNobody ? { ...answer, userList: [] } : answer;
      // Those who are new now will not be at the next visit. A screen that has failed on what was stored needs this too.
      if (isNewest()) {
        podcastDetailApi.saveFansData(albumId, authorVid, { ...page, lastNewVid: 0 });
      }
      if (isLatest()) {
        const wasAtEnd = paging.reset();
        sessionId.current = answer.sessionId ?? 0;
        show(page, hasNobody);
        if (wasAtEnd) {
          loadMore(page);
        }
      }
    } catch (error) {
      console.log('fetchData fans error', error);
      if (isLatest() && !showsCached) {
        setStatus('fail');
      }
    }
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: the screen loads once, and again after a subscribe.
  useEffect(() => {
    load();
  }, []);

  /** Further pages may overlap: merging them drops whoever is listed already. */
  function loadMore(shown: FansAnswer) {
    if (!shown.hasMore) {
      return;
    }
    paging.next({
      ask: () =>
        podcastDetailApi.loadMoreFansData({
          albumId,
          maxIdx: shown.userList?.length,
          count: PAGE,
          authorVid,
          sessionId: sessionId.current,
        }),
      take: (page) => {
        sessionId.current = page?.sessionId ?? 0;
        if (page?.totalCnt) {
          setData((held) => withFurtherPage(held, page));
        }
      },
      fail: (error) => console.log('loadMore fans error', error),
    });
  }

  async function subscribe() {
    const id = data.albumInfo?.albumId || albumId;
    try {
      await BridgeManager.subscribeAlbum({ albumId: id, subscribe: 1 });
      load();
      const [album] = await BridgeManager.getModels<AlbumInfoAnswer>('albumInfo', [id]);
      if (album) {
        setSubscribed(Boolean(album.albumInfoExtra?.isSubscribed));
      }
    } catch (error) {
      console.log('subscribe album error', error);
    }
  }

  return { data, status, isEmpty, isSubscribed, loadMore: () => loadMore(data), subscribe };
}
