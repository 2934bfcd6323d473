import { useRef, useState } from 'react';
import type { HostEventOf } from 'src/Common/hostEvents';
import type { Id } from 'src/Common/hostRecords';
import { useSendingModelEvent } from 'src/Common/NativeModelManager/plugins/SendingModelEvent';
import {
  SendingState,
  SendingType,
} from 'src/Common/NativeModelManager/plugins/SendingModelEvent/iSendingInterface';
import { useHostEvent } from 'src/Common/useHostEvent';
import { IReviewType } from 'src/Core/Interface/iCommunity';
import { sameId } from 'src/Core/utils/ids';

type AlbumId = Id | undefined;

interface Options {
  targetAlbumIds: readonly Id[];
  reviewTypes: readonly IReviewType[];
  /** Called when the viewer likes a track of one of the albums. */
  likeActionCallback?: (albumId: AlbumId, localIds?: string[], remoteIds?: string[]) => void;
  /**
   * Called when the viewer writes a review of one of the types, for any album. `isNewElsewhere` is true if it
   * is not for one of `targetAlbumIds`, and not for the same album as the previous such review.
   */
  createReviewCallback?: (albumId: AlbumId, isNewElsewhere: boolean) => void;
}

/** Local ids of the reviews that the viewer has written for these albums since the mount, newest first. */
export function useSendingReivewLocalIds({
  targetAlbumIds,
  reviewTypes,
  likeActionCallback,
  createReviewCallback,
}: Options): { sendingLocalIds: string[] } {
  useSendingModelEvent();
  const [sendingLocalIds, setSendingLocalIds] = useState<string[]>([]);
  const lastOtherAlbum = useRef<AlbumId>('');

  const isTarget = (albumId: AlbumId) => targetAlbumIds.some((target) => sameId(target, albumId));

  function onLike({ type, action, albumId, localId, remoteId }: HostEventOf<'NativeModelUpdate'>) {
    const isTrackLike = type === 'trackInfoExtra' && action === 'like';
    if (isTrackLike && reviewTypes.includes(IReviewType.trackLike) && isTarget(albumId)) {
      likeActionCallback?.(albumId, localId, remoteId);
    }
  }

  function onCreate({ type, state, reviewType, albumId, _localId }: HostEventOf<'SendStateChange'>) {
    if (type !== SendingType.Review || state !== SendingState.Create) {
      return;
    }
    if (reviewType === undefined || !reviewTypes.includes(reviewType)) {
      return;
    }
    let isNewElsewhere = false;
    if (isTarget(albumId)) {
      if (_localId) {
        setSendingLocalIds((ids) => [_localId, ...ids.filter((id) => id !== _localId)]);
      }
    } else {
      console.log('useSendingReviewLocalIdList albumId', albumId, lastOtherAlbum.current);
      isNewElsewhere = !sameId(albumId, lastOtherAlbum.current);
      lastOtherAlbum.current = albumId;
    }
    createReviewCallback?.(albumId, isNewElsewhere);
  }

  useHostEvent(['NativeModelUpdate', 'SendStateChange'], (event) => {
    console.log('useSendingReviewLocalIdList props =', targetAlbumIds, reviewTypes);
    if (event.subevent === 'NativeModelUpdate') {
      onLike(event);
    } else {
      onCreate(event);
    }
  });

  return { sendingLocalIds };
}
