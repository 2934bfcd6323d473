/*
 * Supplies the subscribers of one album from a stored copy, a first page and further pages,
 * together with the action of subscribing. The storage and network functions go to
 * `useCachedData`, whose data and loading functions are passed on to the caller. `subscribe` works
 * beside them and starts `load` again once the host has accepted the subscription.
 */
import { useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import { useCachedData } from 'src/Core/hooks/useCachedData';
import { useFollowSafeRequests } from 'src/Core/hooks/useFollowSafeRequests';
import { useOneAtATime } from 'src/Core/hooks/useOneAtATime';
import type { AlbumInfoAnswer } from 'src/Core/Network/CommApi';
import { showError } from 'src/Core/utils/showError';
import { podcastDetailApi } from '../api/api';
import type { FansAnswer } from '../api/records';
import { hasNobody, listedOf, withFurtherPage } from './subscribers';

const PAGE = 20;
/** The `sessionId` for continuing a stored list, whose own session ended with the last visit. */
const NEW_SESSION = 1;

export function useSubscribers(albumId: string, authorVid: Id) {
  const [isSubscribed, setSubscribed] = useState(false);
  const { requestFirst } = useFollowSafeRequests();
  const { data, status, load, loadMore } = useCachedData<FansAnswer>(
    () => ({
      // A stored answer counts only if it has at least one row to show. Its `sessionId` is
      // replaced here because `nextPage` sends that field back to the server.
      async read() {
        const stored = await podcastDetailApi.getFansData(albumId, authorVid);
        return stored && listedOf(stored).length > 0 ? { ...stored, sessionId: NEW_SESSION } : null;
      },
      // A missing answer becomes `{}`, which has no rows and no `totalCnt`, so it ends as an empty
      // list. A `totalCnt` of 0 also empties the list, even if the answer still carries users.
      async fetch() {
        const query = { albumId, maxIdx: 0, count: PAGE, authorVid };
        const answer = (await requestFirst(() => podcastDetailApi.syncFansData(query))) ?? {};
        return hasNobody(answer) ? { ...answer, userList: [] } : answer;
      },
      // At the next visit, these subscribers are no longer new.
      save: (answer) => podcastDetailApi.saveFansData(albumId, authorVid, { ...answer, lastNewVid: 0 }),
      onError: (error, step) =>
        console.log(step === 'loadMore' ? 'loadMore fans error' : 'fetchData fans error', error),
      nextPage: {
        exists: ({ hasMore }) => hasMore,
        // `maxIdx` counts the raw entries, including those that `listedOf` hides: 20 entries with
        // 2 hidden give 20, not 18.
        fetch: ({ userList, sessionId }) =>
          podcastDetailApi.loadMoreFansData({
            albumId,
            maxIdx: userList?.length,
            count: PAGE,
            authorVid,
            sessionId,
          }),
        append: withFurtherPage,
      },
    }),
    [albumId, authorVid, requestFirst],
  );

  const subscribe = useOneAtATime(async () => {
    const id = data?.albumInfo?.albumId || albumId;
    try {
      await BridgeManager.subscribeAlbum({ albumId: id, subscribe: 1 });
    } catch (error) {
      console.log('subscribe album error', error);
      showError('订阅失败，请重试');
      // After a refusal, neither the list nor `isSubscribed` changes.
      return;
    }
    // Not awaited, so the album query below starts without waiting for the list.
    load();
    // A failure here gives an empty array. `album` is then undefined and `isSubscribed` keeps its
    // value, without a message to the user, because the subscription itself succeeded.
    const [album] = await BridgeManager.getModels<AlbumInfoAnswer>('albumInfo', [id]).catch((error) => {
      console.log('subscribe album error', error);
      return [];
    });
    if (album) {
      setSubscribed(Boolean(album.albumInfoExtra?.isSubscribed));
    }
  });

  // `isEmpty` is also true while there is no data yet, so read it together with `status`.
  return { data, status, isEmpty: !data || hasNobody(data), isSubscribed, load, loadMore, subscribe };
}
