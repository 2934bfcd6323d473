// A user's timeline for an album. `origin` contains the server's pages. The list shows `origin` with the
// host's current reviews, below those that are being sent.

import { useEffect, useMemo, useRef, useState } from 'react';
import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import type { Id } from 'src/Common/hostRecords';
import { useMultiNativeModel, useNativeModel } from 'src/Common/NativeModelManager';
import type { Review } from 'src/Common/NativeModelManager/records';
import { useHostEvent } from 'src/Common/useHostEvent';
import { useSendingReivewLocalIds } from 'src/Core/hooks/useSendingReivewLocalIds';
import CommApi from 'src/Core/Network/CommApi';
import { selectRecord } from 'src/Core/Network/selectRecord';
import { latestRequest } from 'src/Core/utils/async';
import { createPaging } from 'src/Core/utils/paging';
import { shareStructureById } from 'src/Core/utils/structuralSharing';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import type { Listening } from '../api/records';
import { liveReviews, timelineReviewTypes, unlistedReviews } from '../api/reviews';
import {
  fetchTimelineDetailList,
  loadTimelineDetailList,
  saveTimelineDetailList,
  type TimelineRecord,
  timelineDetailListTemplate,
} from './api';

/** Milliseconds until the server lists a new like. */
const RELOAD_AFTER = 500;

const reviewIdOf = ({ reviewId }: Review) => reviewId;

/** Without a user or an album, nothing is requested and the timeline is empty. */
export function useProfileTimelineDetailData(vid: Id, rnAppId: Id, userVid: Id, albumId: string) {
  const [timelineData, setTimelineData] = useState<TimelineRecord>();
  const [listening, setListening] = useState<Listening>({});
  // Starts as true, so the first render shows the loading state and not the text for an empty
  // timeline.
  const [isLoading, setIsLoading] = useState(true);
  const [hasFailed, setHasFailed] = useState(false);
  const loadingMore = useRef(false);

  // Created once per mount. The functions share `origin`, `shown` and `isSyncing` as plain
  // variables, so they see the current values at once and not those of an earlier render. The
  // price is that the ids are fixed here: a caller with other ids must remount.
  const [actions] = useState(() => {
    const key = `${vid}_${userVid}_${albumId}`;
    let origin: TimelineRecord | null = null;
    let shown: Review[] = [];
    let isSyncing = false;
    const readings = latestRequest();
    const paging = createPaging((isPaging) => {
      loadingMore.current = isPaging;
    });

    // Combines `origin` with the host's current records and publishes the result. Calls may
    // overlap, because selecting is asynchronous; only the one begun last may write, or a slow
    // older reading could bring back a deleted review.
    async function resolve(): Promise<void> {
      const isLatest = readings.begin();
      const selected = origin && (await selectRecord(origin, timelineDetailListTemplate, rnAppId));
      if (selected && isLatest()) {
        shown = shareStructureById(shown, liveReviews(selected.reviews, selected.delReviews), reviewIdOf);
        setTimelineData({ ...selected, reviews: shown });
      }
    }

    // Puts a new first page in place of all loaded pages. The reset comes first, so that a page
    // still under way for the old list cannot be appended to the new one.
    async function replace(record: TimelineRecord): Promise<void> {
      const wasPaging = paging.reset();
      origin = record;
      // The listening times come with the first review. An empty page has none, so the former
      // times stay.
      const [first] = withoutNulls(record.reviews);
      if (first) {
        setListening((first.review?.albumInfoExtra as Listening | undefined) ?? {});
      }
      // Must finish before a next page is requested, because that request takes its `lastRank`
      // from `shown`, which is updated here.
      await resolve();
      // The old rows stay on the screen until this point, so they may have requested a further page.
      const needsNextPage = paging.reset() || wasPaging;
      // The dropped page is requested again, because the list reports its end only once for these rows.
      if (needsNextPage && origin.hasMore) {
        syncNextPage();
      }
    }

    // Loads and stores the first page. A call made while another is running resolves with null at
    // once and sends nothing.
    async function syncFirstPage(): Promise<TimelineRecord | null> {
      if (isSyncing) {
        return null;
      }
      isSyncing = true;
      // Failures become null here, so `isSyncing` is reset in either case; a rejection passing
      // through would block later reloads.
      const answer = await fetchTimelineDetailList({ userVid, albumId, lastRank: 0 }).catch((error) => {
        console.log('[TimelineDetail] the first page failed', error);
        return null;
      });
      isSyncing = false;
      if (!answer) {
        // Counts as a failure only if there is nothing to show yet. An earlier failure is kept,
        // since the user or album request may have set it.
        setHasFailed((before) => before || !origin);
        return null;
      }
      saveTimelineDetailList(key, answer);
      await replace(answer);
      return origin;
    }

    // Appends the page after the last shown row. `merged` stays null if `onPage` is not called,
    // which tells the caller that the request failed or was dropped.
    async function syncNextPage(): Promise<TimelineRecord | null> {
      if (!origin) {
        console.log('[TimelineDetail] a next page without a first');
        return null;
      }
      let merged: TimelineRecord | null = null;
      await paging.next({
        fetch: () => fetchTimelineDetailList({ userVid, albumId, lastRank: shown.at(-1)?.rank ?? 0 }),
        onPage: (page) => {
          if (page) {
            // Reviews already in `origin` are skipped, because pages can overlap when the list has
            // shifted on the server. With r1 and r2 known, a page of r2 and r3 leads to r1, r2,
            // r3.
            const reviews = withoutNulls(origin?.reviews);
            const known = new Set(reviews.map(reviewIdOf));
            const added = withoutNulls(page.reviews).filter((review) => !known.has(review.reviewId));
            origin = { ...origin, reviews: [...reviews, ...added], hasMore: page.hasMore };
            // Not awaited; if another reading starts meanwhile, `isLatest` discards this one.
            resolve();
          }
          merged = origin;
        },
      });
      return merged;
    }

    // Shows the stored page first and then asks the server, so a repeated visit has rows before
    // the network answers.
    async function load(): Promise<void> {
      const stored = await loadTimelineDetailList(key);
      // `origin` may have been set by a reload while the storage was being read. The stored page
      // is older and must not replace it.
      if (stored && !origin) {
        await replace(stored);
      }
      const markFailure = () => setHasFailed(true);
      // Each request handles its own failure, so one that fails does not cut short the wait for
      // the others. The user and album answers are not used here; their records are read with
      // `useNativeModel` below.
      await Promise.all([
        syncFirstPage(),
        CommApi.templateGetUserInfo(userVid).catch(markFailure),
        CommApi.templateGetAlbumInfo(albumId).catch(markFailure),
      ]);
    }

    // Also serves as the retry, so it clears the old failure first. Loading ends on each path:
    // after success, after an error, and at once if the user or the album is missing.
    async function loadAndSyncData(): Promise<void> {
      setHasFailed(false);
      if (userVid && albumId) {
        setIsLoading(true);
        await load().catch((error) => {
          console.log('[TimelineDetail] reading failed', error);
          setHasFailed(true);
        });
      }
      setIsLoading(false);
    }

    return {
      resolve,
      loadAndSyncData,
      /** Never rejects. Resolves with `origin`, or with null if the request has failed or was dropped. */
      syncTimelineDetailListData: (loadMore: boolean) => (loadMore ? syncNextPage() : syncFirstPage()),
    };
  });

  useEffect(() => {
    actions.loadAndSyncData();
  }, [actions]);

  // A deletion needs no request: selecting again from `origin` with the host's current records is
  // enough to drop the row.
  useHostEvent('NativeModelUpdate', ({ type, action }) => {
    if (type === 'review' && action === 'delete') {
      actions.resolve();
    }
  });

  const { sendingLocalIds } = useSendingReivewLocalIds({
    targetAlbumIds: [albumId],
    reviewTypes: timelineReviewTypes,
    // Not cancelled on unmount, so that the stored first page is up to date at the next visit.
    likeActionCallback: () => setTimeout(() => actions.syncTimelineDetailListData(false), RELOAD_AFTER),
  });
  const [sending] = useMultiNativeModel('review', sendingLocalIds);
  const listed = timelineData?.reviews;
  // Reviews being sent come first. `listed` is passed along so that a review the server already
  // lists does not appear twice.
  const finalReviewList = useMemo(
    () => [...unlistedReviews(sending, listed ?? [], userVid), ...(listed ?? [])],
    [sending, listed, userVid],
  );
  const [targetUser] = useNativeModel('user', userVid ? String(userVid) : '');
  const [targetAlbumInfo] = useNativeModel('albumInfo', albumId);

  // Rows take precedence over both flags, so stored reviews stay visible if the refresh fails.
  // Without rows, a failure wins over loading, and with neither flag set the status is idle, which
  // stands for an empty timeline.
  let emptyViewStatus: LoadingStatus = 'idle';
  if (finalReviewList.length === 0 && (hasFailed || isLoading)) {
    emptyViewStatus = hasFailed ? 'fail' : 'loading';
  }

  return {
    loadingMore,
    emptyViewStatus,
    listenTime: listening.listenTime ?? 0,
    listenCreateTime: listening.listenCreateTime ?? 0,
    timelineData,
    finalReviewList,
    syncTimelineDetailListData: actions.syncTimelineDetailListData,
    loadAndSyncData: actions.loadAndSyncData,
    targetUser,
    targetAlbumInfo,
  };
}

/**
 * Derived from the hook's return value, so a field added there is available to the list without a
 * second declaration.
 */
export type TimelineDetailData = ReturnType<typeof useProfileTimelineDetailData>;
