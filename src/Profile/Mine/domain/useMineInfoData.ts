/*
 * Keeps the state of the me tab for one viewer and fills it from the stored record, the server and
 * the host. A load shows the stored record first and then asks the server, whose answer is
 * normalized, stored and resolved back into full records by the same path as the stored one.
 * Member info, guest flag and features load beside it and fail on their own. The loaders are made
 * anew for each viewer, and every state change they make passes a check that the viewer is still
 * logged in and the tab mounted.
 */
import { useCallback, useEffect, useMemo, useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import type { Features as HostFeatures, Id } from 'src/Common/hostRecords';
import { normalize } from 'src/Common/NativeModelManager/normalize';
import { useHostEvent } from 'src/Common/useHostEvent';
import { useLatestRef } from 'src/Common/useLatestRef';
import { useBusEvent } from 'src/Core/hooks/useAppEvent';
import { useWhenSeen } from 'src/Core/hooks/useWhenSeen';
import { selectRecord } from 'src/Core/Network/selectRecord';
import { newestAnswer, useIsMounted } from 'src/Core/utils/async';
import { shareStructure } from 'src/Core/utils/structuralSharing';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import Api, { mineInfoNetworkTemplate } from '../api/api';
import type { Features, MemberInfo, MineInfo, NormalizedMineInfo, RedPoints } from './records';

/**
 * These keys serve both to request the features and to read them from the answer.
 */
const DISABLE_APPLY_PODCAST = 'compliance_apply_podcast_disable';
const PODCAST_PROFILE_AUTHOR_VID = 'podcast_profile_author_vid';

interface State extends Features, RedPoints {
  /** The viewer to whom this state belongs. */
  vid: Id;
  isGuest: boolean;
  mineInfoData?: MineInfo;
  memberInfoData?: MemberInfo;
  isLoading: boolean;
  /**
   * Stays set until handleAllData runs again or the viewer changes.
   */
  hasFailed: boolean;
}

/**
 * Loading starts as true, so that the first render, which comes before the effect that loads,
 * already has the status 'loading'.
 */
const initialState = (vid: Id): State => ({
  vid,
  isGuest: false,
  isLoading: true,
  hasFailed: false,
  timeWalletRedPoint: false,
  followRedPoint: false,
  followJumpTab: 2,
  activitiesRedPoint: [],
  featureDisableApplyPodcast: false,
  featurePodcastProfileAuthorVid: '',
});

const logMineError = (action: string) => (error: unknown) => console.log(`[Mine] ${action} failed`, error);

/**
 * Without an answer both features are off. The text "0" is truthy and is turned off only by the
 * parsed number, while "true" gives NaN, which is not 0, and so means on.
 */
function readFeatures(answer?: HostFeatures | null): Features {
  const disable = answer?.[DISABLE_APPLY_PODCAST];
  return {
    // A value that is not a number means "on".
    featureDisableApplyPodcast: Boolean(disable) && Number.parseInt(String(disable), 10) !== 0,
    featurePodcastProfileAuthorVid: answer?.[PODCAST_PROFILE_AUTHOR_VID] || '',
  };
}

/**
 * Loads the data of one viewer. Answers are ignored after another viewer has logged in or the tab has
 * unmounted.
 */
function createLoaders(
  vid: Id,
  rnAppId: Id,
  isSameViewer: () => boolean,
  isMounted: () => boolean,
  change: (part: Partial<State>) => void,
) {
  const isCurrent = () => isMounted() && isSameViewer();
  const update = (part: Partial<State>) => isCurrent() && change(part);

  // Replaces the ids in a record by the user and the albums they stand for. Podcasts that lack
  // either half are dropped, so the length of the list, by which podcastMode chooses its card,
  // counts complete ones only. The viewer is checked again after the wait, before the state and
  // the host receive the result.
  async function resolveMineInfo(record: NormalizedMineInfo): Promise<void> {
    const origin = { ...record, userInfo: String(record.userInfo) };
    const answer = await selectRecord<MineInfo, NormalizedMineInfo>(origin, mineInfoNetworkTemplate, rnAppId);
    if (!answer) {
      throw new Error('The host answered nothing.');
    }
    const albumListInfo = withoutNulls(answer.albumListInfo).filter(
      (own) => own.albumInfo && own.albumInfoExtra,
    );
    const mineInfo = { ...answer, albumListInfo };
    if (isCurrent()) {
      change({ mineInfoData: mineInfo });
      BridgeManager.setMineInfo({ mineInfo });
    }
  }

  const show = (record: NormalizedMineInfo) => resolveMineInfo(record).catch(logMineError('resolveMineInfo'));

  // Shared by all refreshes of these loaders. Events can start a refresh while another one is
  // running, and an answer that has been overtaken must not replace a newer one.
  const answers = newestAnswer();

  async function refreshMineInfo(): Promise<void> {
    const isNewest = answers.begin();
    try {
      const answer = await Api.fetchMineInfo();
      if (answer?.userInfo && isSameViewer() && isNewest()) {
        const { result } = normalize<NormalizedMineInfo>(answer, mineInfoNetworkTemplate);
        // Stored even after the tab has unmounted. Otherwise a stored record that crashes the tab would do so
        // at every visit.
        Api.saveMineInfo(vid, result);
        // A failure in here is logged by show itself and does not reach the catch below, so it
        // does not set hasFailed.
        show(result);
      }
      // Also reached when the answer was empty or overtaken, so that the spinner ends in those
      // cases too.
      update({ isLoading: false });
    } catch (error) {
      logMineError('refreshMineInfo')(error);
      update({ isLoading: false, hasFailed: true });
    }
  }

  // Resolves with the raw record, without waiting until it is shown. The caller only needs to know
  // whether there is one.
  async function readCachedMineInfo(): Promise<NormalizedMineInfo | null> {
    const record = await Api.loadMineInfo(vid);
    if (record) {
      show(record);
    }
    return record;
  }

  // An answer without the flag leaves the earlier value in place.
  const loadGuestFlag = () =>
    BridgeManager.getAppInfo().then(
      (info) => info?.isGuest != null && update({ isGuest: Boolean(info.isGuest) }),
      logMineError('getAppInfo'),
    );

  const loadMemberInfo = () =>
    BridgeManager.getMemberInfo<MemberInfo>({}).then(
      (memberInfoData) => memberInfoData && update({ memberInfoData }),
      logMineError('getMemberInfo'),
    );

  const loadFeatures = () =>
    BridgeManager.getFeatures({ keys: [DISABLE_APPLY_PODCAST, PODCAST_PROFILE_AUTHOR_VID] }).then(
      (answer) => update(readFeatures(answer)),
      () => update(readFeatures()),
    );

  // The three side loads are not awaited, so a slow one does not delay the record. The server is
  // asked only after the stored record has been read, and with no stored record the loading status
  // lasts until the server's answer. If the reading fails, the load ends there, and another call
  // starts it from the beginning.
  async function handleAllData(): Promise<void> {
    update({ isLoading: true, hasFailed: false });
    loadGuestFlag();
    const cached = readCachedMineInfo();
    loadMemberInfo();
    loadFeatures();
    try {
      if (await cached) {
        update({ isLoading: false });
      }
    } catch (error) {
      logMineError('readCachedMineInfo')(error);
      update({ hasFailed: true });
      return;
    }
    await refreshMineInfo();
  }

  return { update, handleAllData, refreshMineInfo, loadMemberInfo, loadGuestFlag };
}

/**
 * The failure is tested first, because a failed read of the stored record leaves isLoading true.
 */
function statusOf({ hasFailed, isLoading }: State): LoadingStatus {
  if (hasFailed) {
    return 'fail';
  }
  return isLoading ? 'loading' : 'idle';
}

/** All data of the me tab: first the stored record, then the server's. Events keep it up to date. */
export function useMineInfoData(vid: Id, rnAppId: Id) {
  const [state, setState] = useState(() => initialState(vid));
  // Setting the state during the render makes React render again at once, before anything is
  // painted, so the previous viewer's data does not appear under the new vid.
  if (state.vid !== vid) {
    setState(initialState(vid));
  }

  // The loaders keep the vid they were made with and compare it with this one, which tells them
  // that another viewer has logged in while they waited.
  const latestVid = useLatestRef(vid);
  const isMounted = useIsMounted();
  const loaders = useMemo(() => {
    // Most refreshes return the same data. They then do not render anything.
    const change = (part: Partial<State>) =>
      setState((previous) => shareStructure(previous, { ...previous, ...part }));
    return createLoaders(vid, rnAppId, () => latestVid.current === vid, isMounted, change);
  }, [vid, rnAppId, isMounted]);

  // Runs on mount and again for each new set of loaders, that is, when the vid or the rnAppId
  // changes.
  useEffect(() => {
    loaders.handleAllData();
    BridgeManager.syncMemberInfo({});
  }, [loaders]);

  const refreshWithMember = useCallback(() => {
    loaders.refreshMineInfo();
    BridgeManager.syncMemberInfo({});
  }, [loaders]);

  useBusEvent('updateLikeListUnreadCount', refreshWithMember);
  useBusEvent('updateAlbumInfoAfterSync', refreshWithMember);
  useHostEvent('MemberInfoUpdateEvent', loaders.loadMemberInfo);
  useHostEvent('SyncMineInfo', loaders.refreshMineInfo);
  // None of the events above reloads the guest flag, so it is read again here.
  useWhenSeen(rnAppId, () => {
    refreshWithMember();
    loaders.loadGuestFlag();
  });
  // Replaces all four values together. One that the event lacks becomes undefined and does not
  // keep its old value.
  useHostEvent('MineRedPointToRN', ({ follow, timeWallet, followJumpTab, activityBundles }) =>
    loaders.update({
      followRedPoint: follow,
      timeWalletRedPoint: timeWallet,
      followJumpTab,
      activitiesRedPoint: activityBundles,
    }),
  );

  // The raw flags are taken out, so that callers get the loading state only as emptyViewStatus.
  const { vid: _vid, isLoading: _isLoading, hasFailed: _hasFailed, ...shown } = state;
  return { ...shown, emptyViewStatus: statusOf(state), handleAllData: loaders.handleAllData };
}
