import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import type { Review } from 'src/Common/NativeModelManager/records';
import { reviewLocalSchema } from 'src/Core/dataSchema';

/**
 * For lists that store the local ids of reviews together with a `synckey`. Returns the reviews, or undefined
 * if the host no longer has all of them. In that case do not send the `synckey`: the server would report that
 * nothing has changed, and the missing rows would never return. The full answer then replaces the stored one.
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
