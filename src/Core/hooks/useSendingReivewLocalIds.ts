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

interface Wanted {
  targetAlbumIds: readonly Id[];
  reviewTypes: readonly IReviewType[];
  /** A track of one of the albums was liked. */
  likeActionCallback?: (albumId: AlbumId, localIds?: string[], remoteIds?: string[]) => void;
  /**
   * A review was written. `isNewElsewhere`: for an album that the screen does not show, and not the one of the last
   * such review either.
   */
  createReviewCallback?: (albumId: AlbumId, isNewElsewhere: boolean) => void;
}

/** The reviews that the viewer writes for these albums while the screen lives, newest first, by local id. */
export function useSendingReivewLocalIds({
  targetAlbumIds,
  reviewTypes,
  likeActionCallback,
  createReviewCallback,
}: Wanted): { sendingLocalIds: string[] } {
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
