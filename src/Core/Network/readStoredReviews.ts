import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import type { Review } from 'src/Common/NativeModelManager/records';
import { reviewLocalSchema } from 'src/Core/dataSchema';

/**
 * For lists that store the local ids of reviews together with a `synckey`. Returns the reviews, or undefined unless the
 * host still has all of them. The `synckey` must not be sent then: the server would answer that nothing is new, and the
 * rows would stay missing. The full answer replaces what is stored.
 */
export async function readStoredReviews(
  localIds: readonly Id[] | null | undefined,
  rnAppId?: Id,
): Promise<Review[] | undefined> {
  if (!Array.isArray(localIds) || localIds.length === 0) {
    return undefined;
  }
  const found = await BridgeManager.selectObjects<Review | null>(
    'review',
    localIds,
    reviewLocalSchema,
    rnAppId,
  );
  const reviews = localIds.flatMap((id) => found?.[id] ?? []);
  return reviews.length === localIds.length ? reviews : undefined;
}
