// The user of a profile, with their statistics and podcasts, and the viewer's follow of them.

import { useEffect, useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import { useNativeModel } from 'src/Common/NativeModelManager';
import type { User } from 'src/Common/NativeModelManager/records';
import { useHostEvent } from 'src/Common/useHostEvent';
import { useBusEvent } from 'src/Core/hooks/useAppEvent';
import { useAskAcrossFollows } from 'src/Core/hooks/useAskAcrossFollows';
import { useOneAtATime } from 'src/Core/hooks/useOneAtATime';
import type { Identity } from 'src/Core/OssLog/writeReport';
import { forget } from 'src/Core/utils/async';
import { sameId } from 'src/Core/utils/ids';
import { keepIfSame, keepUnchanged } from 'src/Core/utils/records';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import ProfileApi from '../../api/api';
import type { PodcastEntry, UserInfoExtra } from '../../api/records';
import { useLiveRooms } from '../../hooks/useLiveRooms';
import { UserProfileReportCommon } from '../utils';
import { albumIdOf } from './sections';

const UNFOLLOW = 'attention';

export function useProfileUser(userVid: Id, rnAppId: Id, viewer: Identity) {
  const [userInfo, setUserInfo] = useState<User>();
  const [userInfoExtra, setExtra] = useState<UserInfoExtra>();
  const [podcasts, setPodcasts] = useState<PodcastEntry[]>([]);
  const { roomInfoMap, syncRooms } = useLiveRooms();
  const { askNewest } = useAskAcrossFollows();
  const alertId = `${rnAppId}_${userVid}`;

  const [actions] = useState(() => {
    let user: User | undefined;

    /** An absent record leaves the held user in place. */
    function holdUser(next: User | null | undefined): void {
      user = keepIfSame(user, next ?? user);
      setUserInfo(user);
    }

    const holdExtra = (extra: UserInfoExtra | null | undefined) =>
      setExtra((held) => keepIfSame(held, extra ?? held));

    const holdPodcasts = (list: PodcastEntry[]) =>
      setPodcasts((held) => keepUnchanged(held, list, albumIdOf));

    /** Shows the stored list, then each album as the host holds it now. */
    function updatePodcastList(stored: PodcastEntry[] | undefined): void {
      const list = withoutNulls(stored);
      if (list.length > 0) {
        holdPodcasts(list);
      }
      for (const albumId of list.map(albumIdOf)) {
        const replace = ([current]: PodcastEntry[]) => {
          const isIt = (entry: PodcastEntry) => current && albumIdOf(entry) === albumId;
          setPodcasts((held) =>
            keepUnchanged(
              held,
              held.map((entry) => (isIt(entry) ? { ...entry, ...current } : entry)),
              albumIdOf,
            ),
          );
        };
        forget(
          BridgeManager.getModels<PodcastEntry>('albumInfo', [albumId]).then(replace),
          '[UserProfile] getModels failed',
        );
      }
    }

    async function loadStored(): Promise<{ hasUser: boolean; hasPodcasts: boolean }> {
      const [stored, extra, list] = await Promise.all([
        ProfileApi.getUserInfo(userVid),
        ProfileApi.getUserInfoExtra(userVid),
        ProfileApi.getPublishPodcastList(userVid),
      ]);
      holdUser(stored);
      holdExtra(extra);
      updatePodcastList(list);
      return { hasUser: stored !== undefined, hasPodcasts: Boolean(list?.length) };
    }

    async function syncUserData(): Promise<void> {
      const answer = await askNewest(() => ProfileApi.syncUser(userVid));
      if (answer?.userInfo) {
        ProfileApi.saveUserInfo(userVid, answer.userInfo);
        holdUser(answer.userInfo);
      }
      if (answer?.userInfoExtra) {
        ProfileApi.saveUserInfoExtra(userVid, answer.userInfoExtra);
        holdExtra(answer.userInfoExtra);
      }
      const list = withoutNulls(answer?.publishPodcast);
      if (list.length > 0) {
        ProfileApi.savePublishPodcastList(userVid, list);
        for (const { albumInfo, albumInfoExtra } of list) {
          forget(
            BridgeManager.saveModels('albumInfo', [{ albumInfo, albumInfoExtra }]),
            '[UserProfile] saveModels failed',
          );
        }
        syncRooms(list);
        holdPodcasts(list);
      }
    }

    /** The request logs its own failure. */
    const refreshUserData = () => syncUserData().catch(() => {});

    /** The button flips at once, and back when the host refuses. */
    async function toggleFollow(): Promise<void> {
      const before = user?.isFollow;
      holdUser(user && { ...user, isFollow: !before });
      try {
        await BridgeManager.followUser([userVid], !before);
        refreshUserData();
      } catch (error) {
        console.log('[UserProfile] followUser failed', error);
        holdUser(user && { ...user, isFollow: before });
      }
    }

    async function clickAttentionButton(): Promise<void> {
      if (await BridgeManager.showGuestOrAccountLoginAlert().catch(() => true)) {
        return;
      }
      UserProfileReportCommon(viewer, 'follow', user?.vid);
      if (user?.isFollow) {
        BridgeManager.showAlert({
          rnAppId,
          alertId,
          desc: '取消关注后将不会再收到该用户的动态信息',
          actions: [
            { name: '关 闭', style: 0, actionId: 'cancel' },
            { name: '取消关注', style: 1, actionId: UNFOLLOW },
          ],
        });
      } else {
        await toggleFollow();
      }
    }

    return {
      holdUser,
      updatePodcastList,
      loadStored,
      syncUserData,
      refreshUserData,
      toggleFollow,
      clickAttentionButton,
    };
  });

  const [cachedUser, isReadingCache] = useNativeModel('user', String(userVid));
  useEffect(() => actions.holdUser(cachedUser), [actions, cachedUser]);

  const readUser = () => ProfileApi.getUserInfo(userVid).then(actions.holdUser);
  useHostEvent('NativeModelUpdate', ({ type, action, localId }) => {
    if (action !== 'follow') {
      return;
    }
    if (type === 'user' && String(localId) === String(userVid)) {
      actions.refreshUserData();
    }
    readUser();
  });
  useHostEvent('ProfileDidEditedNotifyEvent', ({ vid }) => sameId(vid, userVid) && readUser());
  useHostEvent('AlertSelectionEvent', rnAppId, (event) => {
    if (event.alertId === alertId && event.actionId === UNFOLLOW) {
      actions.toggleFollow();
    }
  });
  useBusEvent('updateAlbumInfoAfterSync', () =>
    ProfileApi.getPublishPodcastList(userVid).then(actions.updatePodcastList),
  );

  const clickAttentionButton = useOneAtATime(actions.clickAttentionButton);
  const shown = { userInfo, cachedUser, isReadingCache, userInfoExtra, podcasts, roomInfoMap };
  return { ...shown, ...actions, clickAttentionButton };
}
