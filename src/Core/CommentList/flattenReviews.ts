// Converts the comments of a track to rows: pinned, hot and latest reviews, each followed by its replies.

import type { Comment, Review } from 'src/Common/NativeModelManager/records';
import { sameId } from 'src/Core/utils/ids';
import { rankOf } from './entities';
import { flattenComments } from './flattenComments';
import { belongsTo, insertCommentToReview } from './insertComment';
import { type CommentListItem, CommentListItemType, type Entries, type ExtraComments } from './types';

/**
 * The lists as they arrive. Each may be missing or contain null entries, which `present` drops.
 */
interface CommentListData {
  topReviews?: Entries<Review>;
  hotReviews?: Entries<Review>;
  reviews?: Entries<Review>;
  /** Server ids of deleted reviews. */
  delReviews?: readonly string[] | null;
}

interface SharedOptions {
  /** Reviews with a higher key come first. By default the key is their rank. */
  sortKeyOf?: (review: Review) => number | undefined;
  backendFlatten?: boolean;
  extraCommentsObj?: ExtraComments;
  unfoldReviewIds?: readonly string[];
}

interface SectionOptions extends SharedOptions {
  reviews?: Entries<Review>;
  /** Local ids of the reviews that an earlier section shows. */
  filterReviewLocalIds?: readonly string[];
  delReviews?: readonly string[] | null;
  forceUnfoldReviewId?: string;
}

/**
 * Returns a new array without null and undefined entries, so callers may sort the result in place.
 * A missing list gives an empty array.
 */
const present = <Entity>(entries?: Entries<Entity> | null) =>
  (entries ?? []).filter((entry): entry is Entity => Boolean(entry));

/**
 * Comparator for descending order. A missing key counts as 0, so the keys 5, undefined and 9 are
 * ordered 9, 5, undefined. Equal keys keep their order, because `sort` is stable.
 */
const highestFirst =
  <Entity>(sortKeyOf: (entity: Entity) => number | undefined) =>
  (one: Entity, other: Entity) =>
    (sortKeyOf(other) ?? 0) - (sortKeyOf(one) ?? 0);

/** The pinned, hot and other comments of a review, without duplicates. */
function gatherComments({ reviewComment }: Review): Comment[] {
  const { topComments, hotComments, comments } = reviewComment ?? {};
  const seen = new Set<string | undefined>();
  // The first copy of a comment wins, so one that is both pinned and hot keeps its pinned
  // position. `seen.add` returns the set, which is truthy, so a new id is recorded and let through
  // in one step. Of several comments without `_localId`, only the first remains.
  return [topComments, hotComments, comments]
    .flatMap(present)
    .filter(({ _localId }) => !seen.has(_localId) && seen.add(_localId));
}

function reviewRows(entity: Review, options: SectionOptions): CommentListItem[] {
  const { extraCommentsObj, backendFlatten, unfoldReviewIds, forceUnfoldReviewId } = options;
  const own = (comments?: Entries<Comment>) =>
    present(comments).filter((comment) => belongsTo(comment, entity));

  const fetched = own(extraCommentsObj?.extraComments);
  // Appending keeps the order of arrival. Each step returns a copy, so `entity` keeps the comments
  // it came with.
  let merged = fetched.reduce((review, comment) => insertCommentToReview(comment, review, true), entity);
  // Collected after the fetched comments are merged, so that a local comment which is also among
  // them is not inserted a second time.
  const listedIds = new Set(gatherComments(merged).map(({ _localId }) => _localId));
  const unlisted = own(entity._local_extra_data?.localComments).filter(
    ({ _localId }) => !listedIds.has(_localId),
  );
  // Goes from last to first because a comment that is not a reply is put at the front: with `[a,
  // b]` and the list `[x]`, `b` gives `[b, x]`, then `a` gives `[a, b, x]`. A reply to another
  // local comment is placed only if that comment comes later in `localComments` and so is already
  // in the list.
  merged = unlisted.reduceRight((review, comment) => insertCommentToReview(comment, review, false), merged);

  // Totals count only if this review has fetched comments. Otherwise its own `hasMore` and count
  // apply.
  const totals = fetched.length > 0 ? extraCommentsObj?.totals?.[entity.reviewId ?? ''] : undefined;
  const commentsCount = entity.reviewComment?.commentsCount ?? 0;
  const [commentRows] = flattenComments({
    comments: gatherComments(merged).sort(highestFirst(rankOf)),
    reviewId: entity.reviewId,
    localReviewId: entity._localId,
    limitCount: true,
    backendFlatten,
    unfoldReviewIds,
    forceUnfoldReviewId,
    // The host's count includes the viewer's new replies. The count of an older answer does not.
    commentsCount: Math.max(totals?.commentsCount ?? 0, commentsCount),
    hasMore: (totals ?? entity.reviewComment)?.hasMore,
    unlistedIds: new Set(unlisted.map(({ _localId }) => _localId)),
  });
  const row: CommentListItem = {
    type: CommentListItemType.Review,
    localId: entity._localId,
    isRoot: true,
    commentsCount,
    review: entity.review,
    reviewDetail: merged,
    likesCount: entity.reviewLike?.likesCount ?? 0,
    isLike: entity.reviewLike?.isLike ?? false,
    localReviewId: entity._localId,
  };
  return [row, ...commentRows];
}

/** Returns the rows of one section, and the local ids of its reviews. Reviews without a sort key come first. */
export function flattenSectionReviews(
  options: SectionOptions,
): [rows: CommentListItem[], localIds: string[]] {
  const { sortKeyOf = rankOf } = options;
  const reviews = present(options.reviews);
  // The two filters are complementary, so no review is lost. Keys of 0, 3, undefined and 8 give
  // the order 0, undefined, 8, 3: a key of 0 is treated like a missing one.
  const ordered = [
    ...reviews.filter((review) => !sortKeyOf(review)),
    ...reviews.filter(sortKeyOf).sort(highestFirst(sortKeyOf)),
  ];
  const deletedIds = new Set(options.delReviews?.map(String));
  // Both sides are compared as text. A missing id is ruled out first, or it would be looked up as
  // the text "undefined".
  const isDeleted = (id?: string) => Boolean(id) && deletedIds.has(String(id));

  const rows: CommentListItem[] = [];
  const localIds: string[] = [];
  for (const review of ordered) {
    const { _localId } = review;
    // A review without a local id is left out as well, since later sections recognise shown
    // reviews by that id.
    if (!_localId || review.isDel || isDeleted(review.reviewId) || isDeleted(review.review?.reviewId)) {
      continue;
    }
    if (options.filterReviewLocalIds?.includes(_localId)) {
      console.log('filter review in hotReview', review.reviewId);
      continue;
    }
    rows.push(...reviewRows(review, options));
    localIds.push(_localId);
  }
  return [rows, localIds];
}

/**
 * Positions in the flat list, where comment rows count too, or -1 if there is no match. For the
 * rows review A, its comment, review B, its comment, a target of B with that last comment gives
 * `[2, 3]`.
 */
function findTargetIndexes(target: Review, rows: CommentListItem[]): [review: number, comment: number] {
  const commentId = target.reviewComment?.targetComment?.commentId;
  return [
    rows.findIndex(({ review, reviewDetail }) =>
      sameId(review?.reviewId ?? reviewDetail?.reviewId, target.reviewId),
    ),
    rows.findIndex(({ comment }) => sameId(comment?.commentId, commentId)),
  ];
}

type FlattenedList = [
  /**
   * True if one of the sections contains the target review. Otherwise it is added before the latest reviews.
   */
  targetReviewExist: boolean,
  targetReviewIndex: number,
  targetCommentIndex: number,
  rows: CommentListItem[],
];

export function flattenCommentListData({
  data,
  targetReview,
  ...shared
}: SharedOptions & { data?: CommentListData | null; targetReview?: Review | null }): FlattenedList {
  if (!data) {
    return [false, -1, -1, []];
  }
  const shownIds: string[] = [];
  // The calls depend on their order: each one adds its ids to `shownIds`, so a review that is both
  // pinned and hot appears only among the pinned ones.
  const section = (reviews?: Entries<Review>) => {
    const [rows, localIds] = flattenSectionReviews({
      ...shared,
      reviews,
      filterReviewLocalIds: shownIds,
      delReviews: data.delReviews,
      forceUnfoldReviewId: targetReview?.reviewId,
    });
    shownIds.push(...localIds);
    return rows;
  };
  const pinned = section(data.topReviews).map((row) => ({ ...row, isTopping: true }));
  const hot = section(data.hotReviews);
  const latest = section(data.reviews);
  const listed = [...pinned, ...hot, ...latest];
  if (!targetReview) {
    return [false, -1, -1, listed];
  }
  if (targetReview.isDel) {
    console.log('targetReview isDel', targetReview);
  }
  const exists = findTargetIndexes(targetReview, listed)[0] >= 0;
  // The target goes through the same checks as any other review, so a deleted one adds no rows and
  // its index stays -1.
  const rows = exists ? listed : [...pinned, ...hot, ...section([targetReview]), ...latest];
  // Searched again in the final rows, because an added target shifts the latest reviews. After 2
  // pinned and 3 hot rows, its index is 5.
  return [exists, ...findTargetIndexes(targetReview, rows), rows];
}
