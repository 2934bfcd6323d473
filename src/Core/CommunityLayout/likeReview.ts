import BridgeManager from 'src/Common/BridgeManager';

/**
 * Likes a review, or removes the like. Guests are asked to log in instead. The like shows after the host has
 * updated the review. Returns whether the host accepted the change. Failures are logged here.
 */
export async function likeReview(localId: string | undefined, isLike: boolean): Promise<boolean> {
  if (!localId) {
    console.error('[ReviewCard] like failed missing localId');
    return false;
  }
  try {
    if (await BridgeManager.showGuestOrAccountLoginAlert()) {
      return false;
    }
    await BridgeManager.likeModel({ type: 'review', id: localId, isLike });
    return true;
  } catch (error) {
    console.error('[ReviewCard] like failed', error);
    return false;
  }
}
