// The order of a track's comments. Another order is another `CommentOrder`, which `CommentList.tsx` gives to
// `useCommentListData`: the list loads anew when it changes. The stand-in server sorts its comments in
// `phone/server/answers/reviews.ts`.

import type { Review } from 'src/Common/NativeModelManager/records';
import { rankOf } from 'src/Core/CommentList/entities';

export interface CommentOrder {
  /** Each order has its own stored list. */
  storageKey: (trackId?: string) => string;
  /** Comments with a higher key come first. Those without one are new, and come before all others. */
  sortKeyOf: (review: Review) => number | undefined;
  /** Parameters of "/review/list" for the comments after this sort key, or for the first ones if it is 0. */
  queryAfter: (sortKey: number) => Record<string, string | number>;
}

export const byRank: CommentOrder = {
  storageKey: (trackId) => `/comment/list_${trackId}`,
  sortKeyOf: rankOf,
  queryAfter: (lastRank) => ({ lastRank }),
};
