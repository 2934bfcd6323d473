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

/** The ids and recommend info of a page. `size` includes entries without a user. */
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

/** Combines each user with their recommend info. A row keeps its identity while neither changes. */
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

/**
 * A relation list: first its stored first page, then the server's, then further pages. Nothing loads until
 * `initData` is called.
 */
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

  /**
   * Follows and unfollows since the first page was requested. They are applied to its answer, which can be
   * older.
   */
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

  /**
   * Resolves at once if there are stored ids, while the request continues. Otherwise it settles with the
   * request.
   */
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

      const showAnswer = (answer: FriendListAnswer | null) => {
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
        const wasPaging = paging.isLoading();
        saveFirstPage(type, userVid, fresh);
        show(fresh);
        cursor.sessionId = answer?.sessionId;
        setLastNewVid(answer?.lastNewVid ?? 0);
        expectMore(page.size >= pageSyncDataCount);
        setFirstPage('answered');
        // The pending next page has been dropped, and the list will not report its end again.
        if (wasPaging) {
          loadMoreData();
        }
      };
      const request = requestFirst(() =>
        Api.getFriendListData(type, userVid, 0, pageSyncDataCount, undefined, forced),
      ).then(showAnswer);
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
    /** The first page has failed, and there are no stored rows either. */
    hasFailedWithoutRows: firstPage === 'failed' && hasNoRows && !isReading,
    setVidList,
  };
}
