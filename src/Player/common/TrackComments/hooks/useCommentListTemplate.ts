// The part of a track's comments that is stored between visits: the local ids of its reviews, and the
// synckey.

import { useMemo } from 'react';
import LKStorage from 'src/Common/LKStorage';
import { normalize } from 'src/Common/NativeModelManager/normalize';
import { logFailure } from 'src/Core/utils/async';
import { union } from 'src/Core/utils/lists';
import { type CommentListAnswer, commentListLocalSchema } from '../api/comment';
import type { CommentOrder } from '../commentOrder';

/** Also contains the other fields of the answers, which are not used here. */
export interface CommentListTemplate {
  reviews?: string[];
  hotReviews?: string[];
  topReviews?: string[];
  /** Server ids. */
  delReviews?: string[];
  synckey?: number;
}

const idsIn = (list: unknown): string[] =>
  Array.isArray(list) ? list.filter((id) => id && typeof id !== 'object') : [];

/** Replaces the reviews of an answer by their local ids. */
export function templateOf(answer: CommentListAnswer): CommentListTemplate {
  const { result } = normalize<CommentListTemplate>(answer, commentListLocalSchema);
  const { reviews, hotReviews, topReviews, delReviews } = result;
  return {
    ...result,
    reviews: idsIn(reviews),
    hotReviews: idsIn(hotReviews),
    topReviews: idsIn(topReviews),
    delReviews: idsIn(delReviews),
  };
}

function mergePinned(next: CommentListTemplate, old: CommentListTemplate): string[] | undefined {
  if (next.topReviews?.length) {
    return next.topReviews;
  }
  const unpinned = union(next.reviews, next.hotReviews);
  if (unpinned.length === 0) {
    return old.topReviews;
  }
  const pinned = old.topReviews ?? [];
  return unpinned.includes(pinned[0]) ? [] : pinned;
}

/** Puts the new ids before the old ones, or after them with `append`. */
export function mergeTemplate({
  newTemplate: next = {},
  oldTemplate: old = {},
  append = false,
}: {
  newTemplate?: CommentListTemplate;
  oldTemplate?: CommentListTemplate;
  append?: boolean;
}): CommentListTemplate {
  const [first, second] = append ? [old, next] : [next, old];
  return {
    ...old,
    ...next,
    synckey: next.reviews?.length ? next.synckey : old.synckey,
    topReviews: mergePinned(next, old),
    reviews: union(first.reviews, second.reviews),
    hotReviews: union(first.hotReviews, second.hotReviews),
    delReviews: union(first.delReviews, second.delReviews),
  };
}

export function useCommentListTemplate(trackId: string | undefined, order: CommentOrder) {
  return useMemo(() => {
    // Each order has its own stored list.
    const key = `/comment/list_${order === 'lastRank' ? '' : order}${trackId}`;
    return {
      loadTemplate: async () => (await LKStorage.getAnswer<CommentListTemplate>(key)) ?? {},
      saveTemplate: (template: CommentListTemplate) =>
        logFailure(LKStorage.setObject(key, template), 'saveTemplate'),
      mergeTemplate,
    };
  }, [trackId, order]);
}
