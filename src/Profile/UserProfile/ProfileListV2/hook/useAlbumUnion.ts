// The timeline of a profile, grouped by album: its pages, and the updates after the viewer writes, likes or
// deletes something.

import { useMemo, useState } from 'react';
import type { Id } from 'src/Common/hostRecords';
import { useMultiNativeModel } from 'src/Common/NativeModelManager';
import { normalize } from 'src/Common/NativeModelManager/normalize';
import {
  SendingState,
  SendingType,
} from 'src/Common/NativeModelManager/plugins/SendingModelEvent/iSendingInterface';
import { useHostEvent } from 'src/Common/useHostEvent';
import { useLatestRef } from 'src/Common/useLatestRef';
import { useSendingReivewLocalIds } from 'src/Core/hooks/useSendingReivewLocalIds';
import { selectRecord } from 'src/Core/Network/selectRecord';
import { sameId } from 'src/Core/utils/ids';
import { createPaging } from 'src/Core/utils/paging';
import { shareStructureById } from 'src/Core/utils/structuralSharing';
import ProfileApi, { albumUnionReviewTemplate } from '../../api/api';
import type { AlbumUnionAnswer, AlbumUnionEntry } from '../../api/records';
import { timelineReviewTypes } from '../../api/reviews';
import { albumIdOf, byRank, liveEntries, withSending } from './sections';

const PAGE = 10;
/** Milliseconds until the server lists a new like or review. */
const RELOAD_AFTER = 1000;

/**
 * The album whose new review was the last to reload a profile. It is shared by all profile pages, so that
 * only one of them reloads.
 */
let lastReloadAlbumId = '';

interface Timeline {
  albumUnionList: AlbumUnionEntry[];
  /** The server has no entries. Not set after a failed request. */
  albumUnionListIsEmpty: boolean;
  hasMore: boolean;
  /** The first page has failed, and no page has loaded since. */
  hasFailed: boolean;
  isSpUser: boolean;
}

const initialTimeline: Timeline = {
  albumUnionList: [],
  albumUnionListIsEmpty: false,
  hasMore: true,
  hasFailed: false,
  isSpUser: false,
};

export function useAlbumUnion(userVid: Id, isOwn: boolean, rnAppId: Id, scrollToTop: () => void) {
  const [timeline, setTimeline] = useState(initialTimeline);
  const latest = useLatestRef({ scrollToTop });

  const [actions] = useState(() => {
    let current = initialTimeline;
    const firstPages = { sent: 0, shown: 0 };
    const paging = createPaging();
    let reload: ReturnType<typeof setTimeout>;
    let isAtTop = true;
    let isReloadDue = false;
    const query = (lastRank: number) => ({ userVid, synckey: 0, lastRank, count: PAGE });
    const select = (answer: AlbumUnionAnswer) => selectRecord(answer, albumUnionReviewTemplate, rnAppId);

    function update(change: Partial<Timeline>): void {
      current = { ...current, ...change };
      setTimeline(current);
    }

    function show(entries: AlbumUnionEntry[], change?: Partial<Timeline>): void {
      const albumUnionList = shareStructureById(current.albumUnionList, entries, albumIdOf);
      update({ albumUnionList, albumUnionListIsEmpty: entries.length === 0, ...change });
    }

    const flagsOf = ({ hasMore, isSpUser }: AlbumUnionAnswer) => ({
      hasMore: Boolean(hasMore),
      isSpUser: Boolean(isSpUser),
      hasFailed: false,
    });

    /**
     * Resolves with the stored page. It is only shown while the list is empty and the server has not
     * answered.
     */
    async function loadStored(showAfter: Promise<unknown>): Promise<AlbumUnionAnswer | undefined> {
      const stored = await ProfileApi.getAlbumUnionReview(userVid);
      await showAfter;
      const selected = stored && (await select(stored));
      if (selected && firstPages.shown === 0 && current.albumUnionList.length === 0) {
        show(liveEntries(selected), { isSpUser: Boolean(selected.isSpUser) });
      }
      return stored;
    }

    /** Never rejects. */
    async function syncFirstPage(): Promise<void> {
      const requestNumber = ++firstPages.sent;
      const answer = await ProfileApi.syncAlbumUnionReview(query(0)).catch((error) => {
        console.log('[UserProfile] syncAlbumUnionReview failed', error);
        return null;
      });
      const selected = answer && (await select(answer));
      if (requestNumber < firstPages.shown) {
        return;
      }
      if (!selected) {
        update({ hasFailed: true });
        return;
      }
      firstPages.shown = requestNumber;
      const wasPaging = paging.reset();
      show(liveEntries(selected), flagsOf(selected));
      if (wasPaging && selected.hasMore) {
        fetchLoadMore();
      }
      ProfileApi.saveAlbumUnionReview(userVid, normalize<object>(answer, albumUnionReviewTemplate).result);
    }

    function fetchLoadMore(): void {
      const lastRank = byRank(current.albumUnionList).at(-1)?.albumUnionRank;
      if (!lastRank) {
        return;
      }
      paging.next({
        fetch: async () => {
          const page = await ProfileApi.fetchLodMoreAlbumUnionReview(query(lastRank));
          return page?.albumUnion?.length ? select(page) : undefined;
        },
        onPage: (page) => {
          if (page) {
            const known = new Set(current.albumUnionList.map(albumIdOf));
            const added = liveEntries(page).filter((entry) => !known.has(albumIdOf(entry)));
            show([...current.albumUnionList, ...added], flagsOf(page));
          }
        },
      });
    }

    /** Not cancelled on unmount, so that the stored first page is up to date at the next visit. */
    function reloadLater(): void {
      clearTimeout(reload);
      reload = setTimeout(syncFirstPage, RELOAD_AFTER);
    }

    function reloadFromTop(): void {
      latest.current.scrollToTop();
      reloadLater();
    }

    /** A reload moves the rows, so it waits until a viewer who is reading them is back at the top. */
    function reloadAtTop(): void {
      isReloadDue = !isAtTop;
      if (isAtTop) {
        reloadLater();
      }
    }

    function followScrolling(offset: number): void {
      isAtTop = offset <= 0;
      if (isReloadDue) {
        reloadAtTop();
      }
    }

    async function dropDeleted(): Promise<void> {
      const before = current.albumUnionList;
      const selected = before.length > 0 && (await select({ albumUnion: before }));
      if (!selected) {
        return;
      }
      // A page can have arrived in the meantime, so only the entries that were looked up are replaced.
      const remaining = new Map(liveEntries(selected).map((entry) => [albumIdOf(entry), entry]));
      const now = current.albumUnionList;
      const entries = now.flatMap((entry) =>
        before.includes(entry) ? (remaining.get(albumIdOf(entry)) ?? []) : entry,
      );
      show(entries);
      if (entries.length < now.length) {
        reloadFromTop();
      }
    }

    return {
      loadStored,
      syncFirstPage,
      fetchLoadMore,
      reloadFromTop,
      reloadAtTop,
      followScrolling,
      dropDeleted,
    };
  });

  useHostEvent('NativeModelUpdate', ({ type, action }) => {
    if (type === 'review' && action === 'delete') {
      actions.dropDeleted();
    }
  });

  const { albumUnionList } = timeline;
  useHostEvent('SendStateChange', ({ type, state, reviewType, albumId }) => {
    const isSent = type === SendingType.Review && state === SendingState.Success;
    const isShown = reviewType !== undefined && timelineReviewTypes.includes(reviewType);
    // On a slow network, the reload at the review's creation comes before the server has it.
    if (isOwn && isSent && isShown && !albumUnionList.some((entry) => sameId(albumIdOf(entry), albumId))) {
      actions.reloadAtTop();
    }
  });
  const { sendingLocalIds } = useSendingReivewLocalIds({
    targetAlbumIds: albumUnionList.map(albumIdOf),
    reviewTypes: timelineReviewTypes,
    likeActionCallback: actions.reloadFromTop,
    createReviewCallback(albumId, isFirstForAlbum) {
      if (isFirstForAlbum && albumId && String(albumId) !== lastReloadAlbumId) {
        lastReloadAlbumId = String(albumId);
        actions.reloadFromTop();
      }
    },
  });
  const [sending] = useMultiNativeModel('review', sendingLocalIds);
  const shownEntries = useMemo(
    () => withSending(albumUnionList, sending, userVid),
    [albumUnionList, sending, userVid],
  );

  return { ...timeline, shownEntries, ...actions };
}
