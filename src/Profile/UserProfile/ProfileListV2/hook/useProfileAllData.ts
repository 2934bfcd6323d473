import { useEffect, useMemo, useRef, useState } from 'react';
import { Platform } from 'react-native';
import type { Id } from 'src/Common/hostRecords';
import { afterRender } from 'src/Core/utils/async';
import { sameId } from 'src/Core/utils/ids';
import { buildSections } from './sections';
import { useAlbumUnion } from './useAlbumUnion';
import { useProfileUser } from './useProfileUser';

/**
 * All data of a profile page, which starts loading at mount. The page never waits behind a spinner: it shows what there
 * is and fills in. Only a user request that fails with nothing stored puts the failure view in its place.
 */
export function useProfileAllData(
  userVid: Id,
  vid: Id,
  rnAppId: Id,
  scrollToTop: () => void,
  appVersion?: string,
) {
  const user = useProfileUser(userVid, rnAppId, { vid, appVersion });
  const timeline = useAlbumUnion(userVid, rnAppId, scrollToTop);
  const [emptyViewLoadingStatus, setStatus] = useState<'idle' | 'fail'>('idle');
  const { userInfo, cachedUser, isReadingCache, podcasts } = user;
  const { shownEntries: entries } = timeline;

  const [loadData] = useState(() => async () => {
    const storedUser = user.loadStored();
    // Under podcasts the timeline begins out of sight, so the top of the page does not wait for its cards.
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

  // A user record that reaches the host's store later clears the failure. The entity cache's first read does not.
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
    /** The first page has failed, so nothing is known to be on its way. */
    hasFailed: timeline.hasFailed,
    fetchLoadMore: timeline.fetchLoadMore,
    loadData,
    emptyViewLoadingStatus,
  };
}

export type ProfileData = ReturnType<typeof useProfileAllData>;
