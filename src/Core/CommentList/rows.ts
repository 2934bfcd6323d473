// Helpers for rows, shared by all comment lists.

import type { Picture, User } from 'src/Common/NativeModelManager/records';
import { toText } from 'src/Core/utils/toText';
import { type CommentListItem, CommentListItemType } from './types';

export interface CommentItemContent {
  remoteId?: string;
  localId?: string;
  content?: string;
  pictures?: Picture[];
  /** Seconds. */
  createTime?: number;
  author?: User | null;
  replyUser?: User | null;
  maxIdx?: number;
  rank?: number;
  isOwner?: boolean | number;
  isDiehardFansReview?: boolean | number;
}

const NO_PICTURES: Picture[] = [];

export function buildCommentItemContent(row: CommentListItem): CommentItemContent {
  const { review, comment } = row;
  const source = review ?? comment;
  if (!source) {
    return {};
  }
  return {
    remoteId: review ? review.reviewId : comment?.commentId,
    localId: row.localId ?? '',
    content: toText(source.content?.text).trim(),
    pictures: source.content?.pictures ?? NO_PICTURES,
    createTime: source.createTime,
    author: source.author,
    replyUser: comment?.replyUser,
    maxIdx: review ? 0 : comment?.idx,
    rank: (row.reviewDetail ?? comment)?.rank ?? 0,
    isOwner: source.isOwner ?? 0,
    isDiehardFansReview: source.isDiehardFansReview,
  };
}

export const isContentRow = ({ type }: CommentListItem): boolean =>
  type === CommentListItemType.Review || type === CommentListItemType.Comment;

/** The key does not contain the position, so that a row that moves keeps its unfolded text and its like. */
export function rowKey(row: CommentListItem): string {
  return isContentRow(row)
    ? `${row.type}_${row.localId}`
    : `${row.type}_${row.localId ?? row.reviewId}_${row.parentCommentId}`;
}

function haveSameFields(one: object, other: object): boolean {
  const [fields, others] = [one, other] as Record<string, unknown>[];
  return Object.keys({ ...fields, ...others }).every((name) => fields[name] === others[name]);
}

/**
 * The parts of a row that are visible. Entities are left out, because they also change with each of their
 * replies.
 */
function visiblePartsOf(row: CommentListItem): object {
  const { review, reviewDetail, comment, commentsCount, ...own } = row;
  return { ...own, ...buildCommentItemContent(row) };
}

/** For `memo`: every update creates new row objects, so rows are compared by their visible parts. */
export function sameRowProps<Props extends { flattenReview: CommentListItem }>(
  { flattenReview: row, ...props }: Props,
  { flattenReview: nextRow, ...nextProps }: Props,
): boolean {
  return (
    haveSameFields(props, nextProps) &&
    (row === nextRow || haveSameFields(visiblePartsOf(row), visiblePartsOf(nextRow)))
  );
}
