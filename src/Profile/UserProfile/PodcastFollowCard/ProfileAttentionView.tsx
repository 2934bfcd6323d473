/*
 * Shows the profile header of one user with a follow button, and keeps it in step with the host
 * and the server. `useShownUser` first reads the stored statistics, then looks the user up in the
 * native store and asks the server for both. The follow button sends the change to the host and
 * syncs again, so the new state arrives through the same path as the first load. The panel actions
 * start from the props and are replaced by host events.
 */
import { useCallback, useEffect, useState } from 'react';
import { View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import type { Id } from 'src/Common/hostRecords';
import { useMultiNativeModel } from 'src/Common/NativeModelManager';
import { useHostEvent } from 'src/Common/useHostEvent';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { ModuleName } from 'src/Core/Constant';
import { useFollowSafeRequests } from 'src/Core/hooks/useFollowSafeRequests';
import { DOUBLE_TAP_TIME, useOneAtATime } from 'src/Core/hooks/useOneAtATime';
import { useReturn } from 'src/Core/hooks/useReturn';
import { latestRequest, useLatestRequest } from 'src/Core/utils/async';
import { showError } from 'src/Core/utils/showError';
import ProfileApi from '../api/api';
import type { ProfilePanelAction, UserInfoExtra } from '../api/records';
import type { HeaderProps } from '../ProfileList/components/headerProps';
import ProfileListHeader from '../ProfileList/components/ProfileListHeader';

interface Props extends HeaderProps {
  /** 0 if the host has passed no user. */
  userVid: Id;
  rnAppId: Id;
  insetBottom: number;
}

/** The user from the host's store, and their statistics: first the stored ones, then the server's. */
function useShownUser(userVid: Id, rnAppId: Id) {
  // Empty until the stored statistics have been read, so the native store is asked for no user
  // before that.
  const [ids, setIds] = useState<string[]>([]);
  const [userInfoExtra, setExtra] = useState<UserInfoExtra>();
  const [userStatus, setStatus] = useState<LoadingStatus>('idle');
  const [[userInfo]] = useMultiNativeModel('user', ids);
  // Two counters with different duties: `requests` decides what may be shown, `savedRequests` what
  // may be stored. The effect below advances only the first. After a change of user, an answer for
  // the previous one is therefore no longer shown, but it can still be stored under its own
  // `userVid`.
  const requests = useLatestRequest();
  const [savedRequests] = useState(latestRequest);
  const { requestNewest } = useFollowSafeRequests();

  // A failed request becomes null and runs through the same checks as an answer. The statistics
  // and the user are handled separately, because an answer can hold one without the other.
  const syncUser = useCallback(async () => {
    const isLatest = requests.begin();
    const isNewest = savedRequests.begin();
    // The request logs its failure itself.
    const answer = await requestNewest(() => ProfileApi.syncUser(userVid)).catch(() => null);
    if (answer?.userInfoExtra && isNewest()) {
      // Stored even after the card has unmounted. Otherwise a stored record that crashes the card would do so
      // at every visit.
      ProfileApi.saveUserInfoExtra(userVid, answer.userInfoExtra);
      if (isLatest()) {
        setExtra(answer.userInfoExtra);
      }
    }
    if (answer?.userInfo && isLatest()) {
      // A new array makes the entity cache read the user again, because the host may not have stored them
      // before.
      setIds([String(userVid)]);
    }
    // The status depends on the user alone: an answer with statistics but no `userInfo` still ends
    // as a failure.
    if (isLatest()) {
      setStatus(answer?.userInfo ? 'idle' : 'fail');
    }
  }, [userVid, requests, savedRequests, requestNewest]);

  useEffect(() => {
    // Begun even when `userVid` is 0, so that requests for an earlier user lose their right to
    // update the card.
    const isLatest = requests.begin();
    if (userVid) {
      ProfileApi.getUserInfoExtra(userVid).then((stored) => {
        // The sync starts only after the stored statistics are set, so they can't overwrite the
        // server's. If a retry begins during this read, the read sets nothing and starts no second
        // sync.
        if (isLatest()) {
          setExtra(stored);
          setIds([String(userVid)]);
          syncUser();
        }
      });
    }
  }, [userVid, requests, syncUser]);

  // Shows the loading state first; the other callers of `syncUser` leave the current status
  // visible until the answer is there.
  function onRetryUser(): void {
    setStatus('loading');
    syncUser();
  }
  // With a `userVid` of 0 the refresh does nothing, as there is no user to ask for.
  useReturn(rnAppId, { status: userStatus, load: onRetryUser, refresh: () => userVid && syncUser() });

  return { shown: { userInfo: userInfo ?? undefined, userInfoExtra, userStatus, onRetryUser }, syncUser };
}

export default function ProfileAttentionView({ userVid, rnAppId, insetBottom, ...header }: Props) {
  const { shown, syncUser } = useShownUser(userVid, rnAppId);
  const { userInfo } = shown;
  // The prop only gives the first value; from then on the list changes through the event below,
  // and an event without `actions` keeps the current one.
  const [actions, setActions] = useState(header.actions);

  useHostEvent('UpdateProfilePanelActionEvent', rnAppId, (event) => {
    if (event.actions) {
      setActions(event.actions as ProfilePanelAction[]);
    }
  });

  /** The button does not change on tap, but once the host has reported the new state. */
  const clickAttentionButton = useOneAtATime(async () => {
    // A login check that fails counts as blocked, so no follow request is sent. Without `userInfo`
    // the current follow state is unknown and there is nothing to invert.
    if ((await BridgeManager.showGuestOrAccountLoginAlert().catch(() => true)) || !userInfo) {
      return;
    }
    // The wanted state, not the current one: a user with `isFollow` true gives false here, and the
    // error text below follows from the same value.
    const follow = !userInfo.isFollow;
    try {
      await BridgeManager.followUser([userVid], follow);
      // Not awaited, so the tap is finished once the host has accepted the change. A failure of
      // the sync shows in the user status and not as a failed follow.
      syncUser();
    } catch (error) {
      console.log('[FollowUser] follow user failed', error);
      showError(follow ? '关注失败，请重试' : '取关失败，请重试');
    }
  }, DOUBLE_TAP_TIME);

  function onClickAction(action: ProfilePanelAction) {
    console.log('clickAction', action);
    BridgeManager.onJSEvent({
      rnAppId,
      moduleName: ModuleName.podcastFollowCard,
      eventName: 'OnProfilePanelActionClick',
      data: { actionId: action.actionId, data: action.data },
    });
  }

  // `actions` stands after the spread of `header`, so the list from the state wins over the one in
  // the props. The strip below fills the bottom inset with the card colour of the same theme.
  return (
    <View style={{ flexGrow: 1, justifyContent: 'flex-end' }}>
      <ProfileListHeader
        {...header}
        {...shown}
        actions={actions}
        onClickAction={onClickAction}
        clickAttentionButton={clickAttentionButton}
        clickAvatar={() =>
          userInfo?.avatar && BridgeManager.previewImages({ urls: [userInfo.avatar], targetIndex: 0 })
        }
      />
      <View
        style={{
          height: insetBottom,
          backgroundColor: themeColors(header.darkMode ? 'dark' : 'white', Colour.card),
        }}
      />
    </View>
  );
}
