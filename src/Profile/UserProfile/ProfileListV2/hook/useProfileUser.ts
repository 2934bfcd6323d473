// The user of a profile with their statistics and podcasts, and the follow button's action.

import { useEffect, useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import { useNativeModel } from 'src/Common/NativeModelManager';
import type { User } from 'src/Common/NativeModelManager/records';
import { useHostEvent } from 'src/Common/useHostEvent';
import { useBusEvent } from 'src/Core/hooks/useAppEvent';
import { useFollowSafeRequests } from 'src/Core/hooks/useFollowSafeRequests';
import { DOUBLE_TAP_TIME, useOneAtATime } from 'src/Core/hooks/useOneAtATime';
import type { Identity } from 'src/Core/OssLog/writeReport';
import { logFailure } from 'src/Core/utils/async';
import { sameId } from 'src/Core/utils/ids';
import { shareStructure, shareStructureById } from 'src/Core/utils/structuralSharing';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import ProfileApi from '../../api/api';
import type { PodcastEntry, UserInfoExtra } from '../../api/records';
import { useLiveRooms } from '../../hooks/useLiveRooms';
import { UserProfileReportCommon } from '../utils';
import { albumIdOf } from './sections';

/**
 * Sent to the host as the id of the confirming button and compared when the dialog's answer comes
 * back as an event.
 */
const UNFOLLOW = 'attention';

/**
 * The user comes from four places: the stored copy, the server, the host's entity cache and the
 * button's own change. All of them pass through showUser, and the latest call wins. The actions
 * are created once and keep the userVid, rnAppId and viewer of the first render, so another
 * profile needs a new mount.
 */
export function useProfileUser(userVid: Id, rnAppId: Id, viewer: Identity) {
  const [userInfo, setUserInfo] = useState<User>();
  const [userInfoExtra, setExtra] = useState<UserInfoExtra>();
  const [podcasts, setPodcasts] = useState<PodcastEntry[]>([]);
  const { roomInfoMap, syncRooms } = useLiveRooms();
  const { requestNewest } = useFollowSafeRequests();
  // Contains the page and the profile, so that the answer to another page's dialog is not taken
  // for this one's.
  const alertId = `${rnAppId}_${userVid}`;

  const [actions] = useState(() => {
    // Holds the same user as the state, but can be read at once, without waiting for a render.
    // Only showUser may assign it, or the two would drift apart.
    let user: User | undefined;

    /** Without a record, the current user stays. */
    function showUser(next: User | null | undefined): void {
      user = shareStructure(user, next ?? user);
      setUserInfo(user);
    }

    const showExtra = (extra: UserInfoExtra | null | undefined) =>
      setExtra((previous) => shareStructure(previous, extra ?? previous));

    const showPodcasts = (list: PodcastEntry[]) =>
      setPodcasts((previous) => shareStructureById(previous, list, albumIdOf));

    /** Shows the stored list, then replaces each album by the host's current record. */
    function updatePodcastList(stored: PodcastEntry[] | undefined): void {
      const list = withoutNulls(stored);
      // An empty stored list leaves the podcasts on the screen as they are.
      if (list.length > 0) {
        showPodcasts(list);
      }
      // Each album has its own request, so one that fails is logged and does not hold back the
      // others.
      for (const albumId of list.map(albumIdOf)) {
        // The replies arrive in any order, so each changes the list as it is by then. The host's
        // fields win and the entry's other fields stay. If the host returns no record, no entry
        // matches and the list stays the same.
        const replace = ([current]: PodcastEntry[]) => {
          const isSameAlbum = (entry: PodcastEntry) => current && albumIdOf(entry) === albumId;
          setPodcasts((previous) =>
            shareStructureById(
              previous,
              previous.map((entry) => (isSameAlbum(entry) ? { ...entry, ...current } : entry)),
              albumIdOf,
            ),
          );
        };
        logFailure(
          BridgeManager.getModels<PodcastEntry>('albumInfo', [albumId]).then(replace),
          '[UserProfile] getModels failed',
        );
      }
    }

    // Has to finish before syncUserData starts, as useProfileAllData ensures. Otherwise the older
    // stored values could replace the server's.
    async function loadStored(): Promise<{ hasUser: boolean; hasPodcasts: boolean }> {
      const [stored, extra, list] = await Promise.all([
        ProfileApi.getUserInfo(userVid),
        ProfileApi.getUserInfoExtra(userVid),
        ProfileApi.getPublishPodcastList(userVid),
      ]);
      showUser(stored);
      showExtra(extra);
      updatePodcastList(list);
      return { hasUser: stored !== undefined, hasPodcasts: Boolean(list?.length) };
    }

    // A part that the answer lacks keeps its stored and shown value. Failures reach the caller,
    // which needs them to choose the failure view.
    async function syncUserData(): Promise<void> {
      const answer = await requestNewest(() => ProfileApi.syncUser(userVid));
      if (answer?.userInfo) {
        ProfileApi.saveUserInfo(userVid, answer.userInfo);
        showUser(answer.userInfo);
      }
      if (answer?.userInfoExtra) {
        ProfileApi.saveUserInfoExtra(userVid, answer.userInfoExtra);
        showExtra(answer.userInfoExtra);
      }
      const list = withoutNulls(answer?.publishPodcast);
      if (list.length > 0) {
        ProfileApi.savePublishPodcastList(userVid, list);
        for (const { albumInfo, albumInfoExtra } of list) {
          logFailure(
            BridgeManager.saveModels('albumInfo', [{ albumInfo, albumInfoExtra }]),
            '[UserProfile] saveModels failed',
          );
        }
        syncRooms(list);
        showPodcasts(list);
      }
    }

    /** The request logs its failure itself. */
    const refreshUserData = () => syncUserData().catch(() => {});

    /** The button changes at once, and changes back if the host refuses. */
    async function follow(isFollow: boolean): Promise<void> {
      // Has to be read before showUser, which overwrites it.
      const before = user?.isFollow;
      showUser(user && { ...user, isFollow });
      try {
        await BridgeManager.followUser([userVid], isFollow);
        // Not awaited. It handles its own failure, so a failed refresh does not undo the follow.
        refreshUserData();
      } catch (error) {
        console.log('[UserProfile] followUser failed', error);
        // Starts from the current user instead of a saved copy, so that other changes made during
        // the request survive. Only isFollow goes back, for example from true to false after a
        // refused follow.
        showUser(user && { ...user, isFollow: before });
      }
    }

    async function clickAttentionButton(): Promise<void> {
      // A failed check counts like a shown login alert, and the tap ends here.
      if (await BridgeManager.showGuestOrAccountLoginAlert().catch(() => true)) {
        return;
      }
      UserProfileReportCommon(viewer, 'follow', user?.vid);
      // Unfollowing only opens the dialog. The change itself is made by the AlertSelectionEvent
      // handler below, while following starts at once.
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
        await follow(true);
      }
    }

    return {
      showUser,
      updatePodcastList,
      loadStored,
      syncUserData,
      refreshUserData,
      follow,
      clickAttentionButton,
    };
  });

  const [cachedUser, isReadingCache] = useNativeModel('user', String(userVid));
  // Until the cache has a record, showUser keeps the user from the other sources.
  useEffect(() => actions.showUser(cachedUser), [actions, cachedUser]);

  const readUser = () => ProfileApi.getUserInfo(userVid).then(actions.showUser);
  // Any follow change rereads the stored user, but only one of this profile also asks the server.
  // The ids are compared as strings, since either may be a number.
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
      // Not a toggle: the user may have been unfollowed elsewhere while the dialog was open.
      actions.follow(false);
    }
  });
  // Runs the whole update again, including the requests for the host's album records.
  useBusEvent('updateAlbumInfoAfterSync', () =>
    ProfileApi.getPublishPodcastList(userVid).then(actions.updatePodcastList),
  );

  const clickAttentionButton = useOneAtATime(actions.clickAttentionButton, DOUBLE_TAP_TIME);
  const shown = { userInfo, cachedUser, isReadingCache, userInfoExtra, podcasts, roomInfoMap };
  // The guarded clickAttentionButton has to come last, because the spread actions contain the
  // unguarded one under the same name.
  return { ...shown, ...actions, clickAttentionButton };
}
