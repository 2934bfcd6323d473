// The orders of a track's comments. `CommentList.tsx` gives one to `useCommentListData`, and the list loads
// anew when it changes. The stand-in server sorts the comments in `phone/server/answers/reviews.ts`.

import type { Review } from 'src/Common/NativeModelManager/records';
import { rankOf } from 'src/Core/CommentList/entities';

/**
 * The sort key of each order. Comments with a higher key come first. Those without one are new, and come
 * before all others. Each order has the name of its parameter in "/review/list", whose value is the last sort
 * key that the app has, or 0.
 */
export const SORT_KEYS = {
  lastRank: rankOf,
} satisfies Record<string, (review: Review) => number | undefined>;

export type CommentOrder = keyof typeof SORT_KEYS;
