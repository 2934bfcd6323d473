import { useCallback, useMemo, useRef, useState } from 'react';
import type { Id } from 'src/Common/hostRecords';
import { useMultiNativeModel } from 'src/Common/NativeModelManager';
import type { User } from 'src/Common/NativeModelManager/records';
import { useFollowSafeRequests } from 'src/Core/hooks/useFollowSafeRequests';
import { useLatestRequest } from 'src/Core/utils/async';
import { createPaging } from 'src/Core/utils/paging';
import { shareStructure } from 'src/Core/utils/structuralSharing';
import Api, { type FriendListAnswer, type RecommendInfo } from '../api';
import { type FirstPage, loadFirstPage, type RecommendInfos, saveFirstPage } from '../api/firstPage';
import type { FriendListKey } from '../constants';
import { createStickyForce } from './stickyForce';

export const pageSyncDataCount = 20;

type ChangeIds = (ids: readonly string[]) => readonly string[];

const INFO_FIELDS = ['recommendText', 'recommendSubText', 'recommendSubScheme', 'utm', 'hints'] as const;

/** The listed ids and their recommend info. `size` counts the entries without a user too. */
function readPage(answer: FriendListAnswer | null) {
  if (!Array.isArray(answer?.friendList)) {
    throw new Error('The answer holds no friendList.');
  }
  const infos = new Map<string, RecommendInfo>();
  for (const entry of answer.friendList) {
    if (entry?.user?._localId) {
      const given = INFO_FIELDS.filter((field) => typeof entry[field] === 'string');
      infos.set(entry.user._localId, Object.fromEntries(given.map((field) => [field, entry[field]])));
    }
  }
  const ids: readonly string[] = [...infos.keys()];
  return { ids, infos: Object.fromEntries(infos), size: answer.friendList.length };
}

/** Each user with their recommend info. A row keeps its identity while neither changes. */
function useRows(ids: readonly string[], infos: RecommendInfos) {
  const [users, isReading] = useMultiNativeModel('user', ids);
  const [built] = useState(() => new WeakMap<User, User>());
  const rows = useMemo(
    () =>
      users.flatMap((user) => {
        if (!user) {
          return [];
        }
        const row = shareStructure(built.get(user) ?? user, { ...user, ...infos[String(user.vid)] });
        built.set(user, row);
        return [row];
      }),
    [users, infos, built],
  );
  return { rows, isReading };
}

/** One relation list: its stored first page, then the server's, then further pages. Nothing loads before `initData`. */
export function useFriendListRemoteData(type: FriendListKey, userVid: string) {
  const [ids, setIds] = useState<readonly string[]>([]);
  const [infos, setInfos] = useState<RecommendInfos>({});
  const [hasMore, setHasMore] = useState(true);
  const [lastNewVid, setLastNewVid] = useState<Id>(0);
  const [firstPage, setFirstPage] = useState<'pending' | 'answered' | 'failed'>('pending');
  const [hasNextPageFailed, setNextPageFailed] = useState(false);
  const cursor = useRef<{ maxIdx: number; hasMore: boolean; sessionId?: Id }>({
    maxIdx: 0,
    hasMore: true,
  }).current;
  const [sticky] = useState(createStickyForce);
  const [paging] = useState(() => createPaging());
  const loads = useLatestRequest();
  const { requestFirst } = useFollowSafeRequests();

  /** Since the first page was asked for. Its answer may be older than they are. */
  const follows = useRef<ChangeIds[]>([]);
  const setVidList = useCallback((change: ChangeIds) => {
    follows.current.push(change);
    setIds(change);
  }, []);

  const expectMore = useCallback(
    (more: boolean) => {
      cursor.hasMore = more;
      setHasMore(more);
    },
    [cursor],
  );

  const loadMoreData = useCallback(async () => {
    if (!cursor.hasMore) {
      return;
    }
    await paging.next({
      fetch: () => {
        setNextPageFailed(false);
        return Api.getFriendListData(type, userVid, cursor.maxIdx, pageSyncDataCount, cursor.sessionId, 0);
      },
      onPage: (answer) => {
        const page = readPage(answer);
        expectMore(Boolean(answer?.hasMore));
        if (page.size > 0) {
          cursor.maxIdx = answer?.maxIdx ?? cursor.maxIdx;
          setInfos((previous) => ({ ...previous, ...page.infos }));
          setIds((previous) => [...new Set([...previous, ...page.ids])]);
        }
      },
      onError: () => setNextPageFailed(true),
    });
  }, [cursor, expectMore, paging, type, userVid]);

  /** With stored ids it resolves at once and the request goes on alone; otherwise it settles with the request. */
  const initData = useCallback(
    async (force?: number) => {
      const forced = sticky.begin(force);
      const isLatest = loads.begin();
      follows.current = [];
      const show = (page: FirstPage) => {
        paging.reset();
        cursor.maxIdx = page.maxIdx;
        setNextPageFailed(false);
        setInfos(page.infos);
        setIds(page.ids);
      };
      setFirstPage('pending');

      const stored = await loadFirstPage(type, userVid);
      if (isLatest()) {
        show(stored);
        expectMore(stored.ids.length >= pageSyncDataCount);
      }

      const take = (answer: FriendListAnswer | null) => {
        sticky.answered();
        const page = readPage(answer);
        if (!isLatest()) {
          return;
        }
        const fresh = {
          ids: follows.current.reduce((ids, change) => change(ids), page.ids),
          infos: { ...stored.infos, ...page.infos },
          maxIdx: answer?.maxIdx ?? 0,
        };
        const wasAtEnd = paging.isLoading();
        saveFirstPage(type, userVid, fresh);
        show(fresh);
        cursor.sessionId = answer?.sessionId;
        setLastNewVid(answer?.lastNewVid ?? 0);
        expectMore(page.size >= pageSyncDataCount);
        setFirstPage('answered');
        // The next page that was under way has been dropped, and the list will not report its end a second time.
        if (wasAtEnd) {
          loadMoreData();
        }
      };
      const request = requestFirst(() =>
        Api.getFriendListData(type, userVid, 0, pageSyncDataCount, undefined, forced),
      ).then(take);
      request.catch(() => isLatest() && setFirstPage('failed'));
      if (stored.ids.length === 0) {
        await request;
      }
    },
    [requestFirst, loads, cursor, expectMore, loadMoreData, paging, sticky, type, userVid],
  );

  const { rows, isReading } = useRows(ids, infos);
  const hasNoRows = rows.length === 0;
  return {
    displayUserDataList: rows,
    initData,
    loadMoreData,
    hasMore,
    hasNextPageFailed,
    lastNewVid,
    isModelLoading: isReading || (firstPage === 'pending' && hasNoRows),
    /** The first page has failed, and the stored one gives no row either. */
    hasFailedWithoutRows: firstPage === 'failed' && hasNoRows && !isReading,
    setVidList,
  };
}
