/*
 * Handles taps on comment rows by sending events to the host, asking the server to pin, unpin or
 * delete, and unfolding replies through the list's data. The actions read the owner from a ref at
 * the time of the tap, so they need no new closures when the track or the rows change. Managing a
 * comment is the one action that waits for an answer, and the viewer may have moved to another
 * track by then.
 */
import { useCallback, useMemo, useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import { useLatestRef } from 'src/Common/useLatestRef';
import type { ReplyRequest } from 'src/Core/CommentList/CommentListContentItem';
import { ManageType } from 'src/Core/CommentList/ManagePanel';
import { deleteOpinion } from 'src/Core/CommentList/rowDeletion';
import { type CommentListItem, CommentListItemType } from 'src/Core/CommentList/types';
import { ModuleName } from 'src/Core/Constant';
import { IReviewType } from 'src/Core/Interface/iCommunity';
import { placeTopReview } from '../api/comment';
import type { useCommentListData } from './useCommentListData';

interface Owner {
  rnAppId: Id;
  albumId?: string;
  trackId?: string;
  data: ReturnType<typeof useCommentListData>;
  /** Closes the comment's manage panel, but not that of another comment. */
  closeManagePanel(reviewId: string): void;
}

/** Actions for taps on the rows. They keep their identity, so that they do not make the rows render. */
export function useRowActions(owner: Owner) {
  const latest = useLatestRef(owner);

  /** Server ids of the comments that are being pinned, unpinned or deleted. */
  const [managedIds] = useState(() => new Set<string>());
  const manage = useCallback(
    async ({ review, localId = '' }: CommentListItem, type: ManageType) => {
      // Read before the request, so that `trackId` stays the track of the tap and can be compared
      // with the current one afterwards.
      const { trackId, data, closeManagePanel } = latest.current;
      const reviewId = review?.reviewId;
      // The panel stays open until the server has answered, so its buttons can be tapped twice.
      if (!reviewId || managedIds.has(reviewId)) {
        return;
      }
      managedIds.add(reviewId);
      try {
        const answer = await placeTopReview({ reviewId, trackId, type });
        // Also closes the panel after a refusal. If the request rejects, this is skipped and the
        // panel stays open for another try.
        closeManagePanel(reviewId);
        if (!answer?.succ) {
          console.log('fail PlaceTop', trackId, reviewId);
          return;
        }
        console.log('place review Top', trackId, reviewId, type, answer);
        if (type === ManageType.Delete) {
          // Needs no track check, because the deletion goes by the comment's local id and not by
          // the list on screen.
          deleteOpinion('review', localId);
        } else if (latest.current.trackId === trackId) {
          // Reached for a pin or unpin while the same track is shown; it schedules a refresh of
          // the first page.
          data.handleManageReviewToTop(type);
        }
      } catch (error) {
        console.log('fail PlaceTop', error);
      } finally {
        // Also runs after the early return for a refusal, otherwise the comment could not be
        // managed again.
        managedIds.delete(reviewId);
      }
    },
    [managedIds],
  );

  return useMemo(
    () => ({
      reply(request: ReplyRequest) {
        const { rnAppId, albumId, trackId } = latest.current;
        BridgeManager.onJSEvent({
          rnAppId,
          moduleName: ModuleName.playerTrackDetail,
          eventName: 'ShowInputLayout',
          data: { trackId, albumId, ...request, reviewType: IReviewType.Unknown },
        });
      },

      unfold({ type, reviewId, localId, maxIdx }: CommentListItem) {
        const { rnAppId, trackId = '', data } = latest.current;
        if (reviewId && type === CommentListItemType.CommentFoldDetail) {
          BridgeManager.onJSEvent({
            rnAppId,
            moduleName: ModuleName.playerTrackDetail,
            eventName: 'ShowCommentList',
            data: { listType: 'detail', trackId, reviewId },
          });
        } else if (reviewId && localId) {
          // Unfolds at once by local id, whereas the request below needs the server id. Without a
          // `maxIdx` nothing is requested, and only the replies already loaded appear.
          data.setUnfoldReviewIds((ids) => [...ids, localId]);
          if (type === CommentListItemType.CommentFoldMore) {
            data.fetchReviewSubComments(reviewId, localId, maxIdx);
          }
        } else {
          console.error('no reviewId to detail');
        }
      },

      manage,
    }),
    [manage],
  );
}
