import { useCallback, useEffect, useState } from 'react';
import type { Id } from 'src/Common/hostRecords';
import LKStorage from 'src/Common/LKStorage';
import { useHostEvent } from 'src/Common/useHostEvent';
import BusinessUtils from 'src/Core/BusinessUtils';
import { useFollowSafeRequests } from 'src/Core/hooks/useFollowSafeRequests';
import Api, { type FriendListMeta } from '../api';
import { type FriendListKey, FriendListType } from '../constants';
import { followChange } from '../followChange';
import { createStickyForce } from './stickyForce';

type Counts = Record<FriendListKey, number>;

const countsOf = (meta: FriendListMeta): Counts => ({
  following: Number(meta.followingCount) || 0,
  follower: Number(meta.followerCount) || 0,
  mutual: Number(meta.mutualFriendCount) || 0,
  mvFriend: Number(meta.mivoFriendCount) || 0,
});

/** Data of the header: first the stored record, then the server's. */
export function useFollowerListMeta(userVid: string, selfVid: Id) {
  const [meta, setMeta] = useState<FriendListMeta>({});
  const [listUserCounts, setCounts] = useState(() => countsOf({}));
  const [sticky] = useState(createStickyForce);
  const { requestNewest } = useFollowSafeRequests();

  const initFollowerListMeta = useCallback(
    async (force?: number) => {
      const show = (record: FriendListMeta) => {
        setMeta(record);
        setCounts(countsOf(record));
      };
      const forced = sticky.begin(force);
      const key = `friendList/meta/${userVid}`;
      const stored = await LKStorage.getAnswer<FriendListMeta>(key);
      if (stored) {
        show(stored);
      }
      const answer = await requestNewest(() => Api.getFriendMeta(userVid, forced));
      sticky.answered();
      if (answer && Object.keys(answer).length > 0) {
        LKStorage.setObject(key, answer);
        show(answer);
      }
    },
    [requestNewest, sticky, userVid],
  );

  useEffect(() => {
    initFollowerListMeta().catch((error) => console.log('[FollowerList] initFollowerListMeta failed', error));
  }, [initFollowerListMeta]);

  // The counts are updated here and not in the lists, because lists that have not been opened yet are not
  // mounted.
  useHostEvent('NativeModelUpdate', (event) => {
    for (const list of [FriendListType.following, FriendListType.follower]) {
      const change = followChange(event, list, userVid, selfVid);
      if (change) {
        setCounts((previous) => ({ ...previous, [list]: Math.max(0, previous[list] + change.step) }));
      }
    }
  });

  return {
    subTitle: BusinessUtils.removeTextWraps(String(meta.subTitle ?? '')),
    sex: meta.userInfoExtra?.sex,
    listUserCounts,
    initFollowerListMeta,
  };
}
