/*
 * Loads the likes of one album and turns the current answer into rows. `useCachedData` holds the
 * whole answer, because the next page is requested with its number of likes and its
 * `lastReadTime`. The caller gets the joined rows and a few fields instead of the answer.
 */
import { useMemo } from 'react';
import type { Id } from 'src/Common/hostRecords';
import { useCachedData } from 'src/Core/hooks/useCachedData';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import { logError, logInfo } from '../../MyPodcast/log';
import { podcastDetailApi } from '../api/api';
import type { LikesAnswer } from '../api/records';
import { creatData, withFurtherLikes } from './likeRows';

const PAGE = 20;

/**
 * Skips null entries just as `creatData` does, so the result equals the number of rows.
 */
const countOf = ({ likeInfos }: LikesAnswer) => withoutNulls(likeInfos).length;

export function useLikes(albumId: string, vid: Id) {
  const { data, ...list } = useCachedData<LikesAnswer>(
    () => ({
      read: () => podcastDetailApi.getPodcastLikeData(albumId, vid),
      async fetch(shown, kind) {
        // A quiet refresh replaces everything that is shown, so that the viewer keeps their place.
        const query =
          shown && kind === 'refreshQuietly'
            ? { count: Math.max(PAGE, countOf(shown)), synckey: 0 }
            : { count: PAGE, synckey: shown?.synckey ?? 0 };
        // With 45 likes shown, a quiet refresh requests 45 from offset 0, and with 5 shown it
        // requests 20. A missing answer becomes `{}`, which gives no rows.
        return (await podcastDetailApi.syncLikeData({ albumId, offset: 0, lastReadTime: 0, ...query })) ?? {};
      },
      // An answer without likes is shown, but the next visit starts with the likes of this one.
      save(answer) {
        if (countOf(answer) > 0) {
          logInfo('fetchDataRes', answer);
          podcastDetailApi.savePodcastLikeData(albumId, vid, answer);
        }
      },
      onError: (error) => logError(error),
      nextPage: {
        exists: ({ hasMore }) => hasMore,
        // The offset is the number of likes held so far, for example 40 after two full pages. This
        // relies on `withFurtherLikes` keeping the earlier likes in front.
        fetch: (likes) =>
          podcastDetailApi.syncLikeData({
            albumId,
            count: PAGE,
            offset: countOf(likes),
            lastReadTime: likes.lastReadTime,
          }),
        append: withFurtherLikes,
      },
    }),
    [albumId, vid],
  );
  // The join searches the users and tracks anew for each like, so it is repeated only when the
  // answer changes.
  const rows = useMemo(() => creatData(data), [data]);
  const { totalLikeCount, lastReadTime, albumInfo } = data ?? {};
  return { ...list, rows, totalLikeCount, lastReadTime, albumInfo, isEmpty: rows.length === 0 };
}
