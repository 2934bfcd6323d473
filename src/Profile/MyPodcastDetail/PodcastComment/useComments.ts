import { useEffect, useMemo, useRef, useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import { useMultiNativeModel } from 'src/Common/NativeModelManager';
import type { Review } from 'src/Common/NativeModelManager/records';
import { useHostEvent } from 'src/Common/useHostEvent';
import { localIdsOf } from 'src/Core/CommentList/entities';
import CommApi, { type AlbumInfoAnswer } from 'src/Core/Network/CommApi';
import { readStoredReviews } from 'src/Core/Network/readStoredReviews';
import { sameId } from 'src/Core/utils/ids';
import { createPaging } from 'src/Core/utils/paging';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import { podcastDetailApi } from '../api/api';
import type { CommentsAnswer } from '../api/records';
import { byRank, hasComments, isShown, joinReviews, withFirstPage } from './storedComments';

/**
 * The `type` of "/review/list" for the comments on all tracks of an album. Not to be confused with
 * `IReviewType`.
 */
const ALBUM_COMMENTS = 5;
const PAGE = 20;

async function readAlbumName(albumId: string): Promise<string | undefined> {
  const [stored] = await BridgeManager.getModels<AlbumInfoAnswer | null>('albumInfo', [albumId]);
  // The host has only the albums that a screen has shown before.
  const album = stored?.albumInfo ? stored : await CommApi.syncAlbumInfo({ albumId });
  return album?.albumInfo?.name;
}

export function useComments(albumId: string, vid: Id) {
  // The comments from the server's answers. The rows come from the entity cache, which is updated after likes
  // and deletions.
  const [listed, setListed] = useState<Review[]>([]);
  const [status, setStatus] = useState('loading');
  const [isEmpty, setEmpty] = useState(true);
  const [hasMore, setHasMore] = useState(false);
  const [isLoadingMore, setLoadingMore] = useState(false);
  const [totalCount, setTotalCount] = useState(0);
  const [albumName, setAlbumName] = useState<string>();
  const [paging] = useState(() => createPaging(setLoadingMore));
  const lastReadTime = useRef(0);
  /**
   * Whether a further page has arrived before the first page's answer. That answer then replaces the list and
   * may lack the page.
   */
  const hasPaged = useRef(false);
  /** The `reviewId`s deleted during this visit. */
  const deletions = useRef<(Id | undefined)[]>([]);

  const ids = useMemo(() => listed.map(({ _localId }) => String(_localId)), [listed]);
  const [entities] = useMultiNativeModel('review', ids);
  const rows = useMemo(() => entities.filter(isShown), [entities]);

  const readStored = () => podcastDetailApi.getPodcastCommentData(albumId, vid);
  const store = (record: CommentsAnswer) => podcastDetailApi.savePodcastCommentData(albumId, vid, record);

  const withoutDeleted = (reviews: Review[]) =>
    reviews.filter(({ reviewId }) => !deletions.current.some((id) => sameId(id, reviewId)));

  /** Leaves out comments that were deleted while the request was running. */
  async function requestPage(query: object) {
    const before = deletions.current.length;
    const page = await podcastDetailApi.syncCommentData({
      type: ALBUM_COMMENTS,
      albumId,
      count: PAGE,
      ...query,
    });
    return {
      ...page,
      reviews: withoutDeleted(withoutNulls(page?.reviews)),
      totalCount: (page?.totalCount ?? 0) - (deletions.current.length - before),
    };
  }

  /** Returns whether the next page has to be requested again. A pending one is dropped. */
  function show(reviews: Review[]): boolean {
    setListed(reviews);
    setEmpty(reviews.length === 0);
    setStatus('idle');
    return paging.reset() || hasPaged.current;
  }

  async function showFirstPage(page: CommentsAnswer, storedAtStart: CommentsAnswer | null | undefined) {
    setTotalCount(page.totalCount ?? 0);
    lastReadTime.current = page.lastReadTime ?? 0;
    if (hasComments(page)) {
      setHasMore(Boolean(page.hasMore));
    } else if (!hasComments(storedAtStart)) {
      show([]);
      return;
    }
    // A further page or a deletion may have changed the stored comments in the meantime.
    const reviews = withoutDeleted(withFirstPage((await readStored()) ?? storedAtStart, page));
    const wasPaging = show(reviews);
    store({ ...page, reviews });
    // A page without comments means that there are no changes. The stored list then continues as before.
    if (wasPaging && (page.hasMore || !hasComments(page))) {
      loadNextPage(reviews.at(-1)?.rank);
    }
  }

  const readAtStart = () =>
    Promise.all([readStored(), podcastDetailApi.getPodcastCommentListVersionUpdate(albumId, vid)]);

  async function sync([stored, isMarked]: Awaited<ReturnType<typeof readAtStart>>) {
    hasPaged.current = false;
    try {
      const isComplete = Boolean(await readStoredReviews(localIdsOf(stored?.reviews)));
      const synckey = (isMarked && isComplete && hasComments(stored) && stored?.synckey) || 0;
      // The answer may replace the whole list. It then needs as many comments as are shown.
      const count = Math.max(PAGE, listed.length);
      const page = await requestPage({ synckey, lastReadTime: 0, lastRank: 0, count });
      await showFirstPage(isComplete ? page : { ...page, clearAll: true }, stored);
    } catch (error) {
      console.log('error is ', error);
      setStatus((shown) => (shown === 'idle' ? 'idle' : 'fail'));
    }
  }

  async function load() {
    setStatus('loading');
    readAlbumName(albumId).then(setAlbumName, (error) => console.log('fetch error:', error));
    const atStart = await readAtStart();
    const [stored, isMarked] = atStart;
    // Without the mark, the record may be from an older version of the app. Its `synckey` is not used then.
    if (stored && !isMarked) {
      podcastDetailApi.savePodcastCommentListVersionUpdate(albumId, vid, true);
    }
    if (stored && hasComments(stored)) {
      setHasMore(Boolean(stored.hasMore));
      setTotalCount(stored.totalCount ?? 0);
      show(byRank(joinReviews(stored.reviews)));
    }
    await sync(atStart);
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: loads only on mount
  useEffect(() => {
    load();
  }, []);

  function loadNextPage(lastRank: number | undefined) {
    if (!lastRank) {
      return;
    }
    paging.next({
      fetch: () => requestPage({ lastReadTime: lastReadTime.current, lastRank }),
      onPage: async ({ reviews, ...page }) => {
        hasPaged.current = true;
        setHasMore(reviews.length > 0 && Boolean(page.hasMore));
        if (reviews.length > 0) {
          setListed((previous) => byRank(joinReviews(previous, reviews)));
          const stored = await readStored();
          store({ ...stored, reviews: joinReviews(stored?.reviews, reviews) });
        }
      },
    });
  }

  useHostEvent('NativeModelUpdate', async ({ type, action, localId }) => {
    const [deleted] = localId ?? [];
    const review = listed.find(({ _localId }) => sameId(_localId, deleted));
    if (type !== 'review' || action !== 'delete' || !review) {
      return;
    }
    deletions.current.push(review.reviewId);
    const count = Math.max(0, totalCount - 1);
    setTotalCount(count);
    if (rows.every(({ _localId }) => sameId(_localId, deleted))) {
      setEmpty(true);
    }
    const stored = await readStored();
    store({ ...stored, reviews: withoutDeleted(joinReviews(stored?.reviews)), totalCount: count });
  });

  return {
    rows,
    status,
    isEmpty,
    hasMore,
    isLoadingMore,
    totalCount,
    albumName,
    load,
    /** For a viewer who returns to the screen. Shows a failure only if nothing has been loaded yet. */
    refresh: () => readAtStart().then(sync),
    loadMore: () => hasMore && loadNextPage(withoutDeleted(listed).at(-1)?.rank),
  };
}
