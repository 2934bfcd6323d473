import { useEffect, useMemo, useRef, useState } from 'react';
import { Platform } from 'react-native';
import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import type { Id } from 'src/Common/hostRecords';
import { useReturn } from 'src/Core/hooks/useReturn';
import { afterRender } from 'src/Core/utils/async';
import { sameId } from 'src/Core/utils/ids';
import { buildSections } from './sections';
import { useAlbumUnion } from './useAlbumUnion';
import { useProfileUser } from './useProfileUser';

/**
 * All data of a profile page. Loading starts on mount. The page fills up as the data arrives. The failure view
 * is only shown if the user request fails and nothing is stored, and the spinner only while that is retried.
 */
export function useProfileAllData(
  userVid: Id,
  vid: Id,
  rnAppId: Id,
  scrollToTop: () => void,
  appVersion?: string,
) {
  const user = useProfileUser(userVid, rnAppId, { vid, appVersion });
  const timeline = useAlbumUnion(userVid, sameId(userVid, vid), rnAppId, scrollToTop);
  const [emptyViewLoadingStatus, setStatus] = useState<LoadingStatus>('idle');
  const { userInfo, cachedUser, isReadingCache, podcasts } = user;
  const { shownEntries: entries } = timeline;

  const [loadData] = useState(() => async () => {
    setStatus((previous) => (previous === 'fail' ? 'loading' : previous));
    const storedUser = user.loadStored();
    // Below podcasts, the timeline starts outside the screen. The top of the page is then rendered first.
    const topIsShown = storedUser.then(({ hasPodcasts }) => (hasPodcasts ? afterRender() : undefined));
    const [{ hasUser }, storedPage] = await Promise.all([storedUser, timeline.loadStored(topIsShown)]);
    const hasStored = storedPage !== undefined && (hasUser || Boolean(storedPage.albumUnion?.length));
    if (hasStored) {
      await afterRender();
    }
    try {
      await Promise.all([user.syncUserData(), timeline.syncFirstPage()]);
      setStatus('idle');
    } catch {
      setStatus(hasStored ? 'idle' : 'fail');
    }
  });

  useEffect(() => {
    loadData();
  }, [loadData]);
  useReturn(rnAppId, {
    // A retry that is still running counts as failed, because it may have started without a network.
    status: emptyViewLoadingStatus === 'idle' ? 'idle' : 'fail',
    load: loadData,
    refresh() {
      user.refreshUserData();
      // Below a known user, a failed timeline has no retry button.
      if (timeline.hasFailed) {
        timeline.syncFirstPage();
      }
    },
  });

  // If the host's store gets the user later, the failure is cleared. The first read of the entity cache does
  // not count.
  const wasRead = useRef(false);
  useEffect(() => {
    if (cachedUser && wasRead.current) {
      setStatus('idle');
    }
    wasRead.current ||= !isReadingCache;
  }, [cachedUser, isReadingCache]);

  const sectionListData = useMemo(
    () =>
      buildSections({
        hasBanner: Platform.OS !== 'ios',
        isOwn: sameId(userVid, vid),
        userInfo,
        podcasts,
        entries,
      }),
    [userVid, vid, userInfo, podcasts, entries],
  );

  return {
    userInfo,
    userInfoExtra: user.userInfoExtra,
    roomInfoMap: user.roomInfoMap,
    clickAttentionButton: user.clickAttentionButton,
    hasPodcast: podcasts.length > 0,
    sectionListData,
    albumUnionListIsEmpty: timeline.albumUnionListIsEmpty,
    isSpUser: timeline.isSpUser,
    hasMore: timeline.hasMore,
    /** The first page of the timeline has failed, so no further page will load. */
    hasFailed: timeline.hasFailed,
    fetchLoadMore: timeline.fetchLoadMore,
    followScrolling: timeline.followScrolling,
    loadData,
    emptyViewLoadingStatus,
  };
}

export type ProfileData = ReturnType<typeof useProfileAllData>;
