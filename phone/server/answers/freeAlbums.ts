// Offers beside the lyrics when a track may not be played on, and the request that claims a free album.

import { MONTHLY_PRICE } from '../data/membership';
import type { Answers, RequestContext } from '../requestContext';
import { isLocked } from '../world/access';
import { findAlbum } from '../world/albumFacts';
import { albumInfo } from '../world/albums';
import { giftOfAlbum, hasReceived, receive } from '../world/receivedAlbums';
import { availableAlbums } from '../world/selection';
import { findTrack } from '../world/tracks';
import { giftFor, offersOf } from '../world/wallet';

/**
 * Decides what a listener is offered when playback stops, and carries out the claim of an album.
 * The offer combines up to three things: membership, extra time and a free album that freeAlbum
 * chooses among the locked ones. Claiming is a separate request that checks the album, the viewer
 * and earlier claims before it records the gift.
 */
const [DIRECTLY, BY_SHARING] = [1, 2];

const membership = {
  source: 1,
  info: '会员专辑随心听，不限时长',
  membercard: { price: MONTHLY_PRICE },
};
const timeToClaim = { source: 3, info: '做个小任务，今天接着听', freeTime: 30 };

/** Offers the current album if the viewer cannot play it, or else another album that they cannot play. */
function freeAlbum(context: RequestContext, recvType: number) {
  const { state, viewer, text } = context;
  const heard = findAlbum(state, text('albumId'));
  const locked = availableAlbums(state).filter((album) => isLocked(state, context, album));
  // With nothing locked there is nothing to give, and the pick below would have no candidates.
  if (locked.length === 0) {
    return undefined;
  }
  // The key contains the current album's id, so the substitute depends on that album and not on
  // the track.
  const { id } = locked.includes(heard) ? heard : state.dice.pick(`${heard.id}/free`, locked);
  return {
    source: 2,
    info: recvType === DIRECTLY ? '整张专辑免费听' : '分享给朋友，一起免费听',
    albumInfo: albumInfo(state, id, viewer),
    recvType,
    recvSource: 'lyrics',
    giftId: giftOfAlbum(id),
  };
}

export const freeAlbumAnswers: Answers = {
  /** The offers depend on the track's number. */
  '/welfare/aftertimelimit'(context) {
    const { state, viewer } = context;
    // Extra time is offered only while at least one of the viewer's offers still yields a gift.
    const moreTime = offersOf(state, viewer).some((_, idx) => giftFor(state, viewer, idx))
      ? [timeToClaim]
      : [];
    // Track 3 gives 0: no album. Track 4 gives 1: an album to claim directly, with membership
    // beside it. Track 5 gives 2: an album for sharing, with extra time if available.
    const turn = findTrack(context.state, context.text('trackId')).index % 3;
    const album = turn === 0 ? undefined : freeAlbum(context, turn === 1 ? DIRECTLY : BY_SHARING);
    // Reached on turn 0 and also when no album is locked.
    if (!album) {
      return { welfares: [membership, ...moreTime] };
    }
    return { welfares: [album, ...(album.recvType === DIRECTLY ? [membership] : moreTime)] };
  },

  '/album/free_recv'({ state, viewer, body }) {
    const album = state.album(String(body.albumId));
    if (!album) {
      return { succ: 0, errmsg: '专辑不存在' };
    }
    if (!state.person(viewer)) {
      return { succ: 0, errmsg: '请先登录' };
    }
    // Has to precede `receive`, so that a repeated claim is refused and not recorded again.
    if (hasReceived(state, viewer, album.id)) {
      return { succ: 0, errmsg: '已经领取过了' };
    }
    receive(state, viewer, album.id, 'lyrics');
    return { succ: 1 };
  },
};
