import BridgeManager from 'src/Common/BridgeManager';

/**
 * Likes a review by its `_localId`, or takes the like back; a guest is asked to log in instead. The like shows once the
 * host has changed the review. Answers whether the host took it, and logs a failure itself.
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
