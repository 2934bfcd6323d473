/** One review's comment list stops after this many rows. */
export const MaxCommentCountToShow = 200;

// Sizes in points. The small avatar is a reply's.
export const CommentListAvatarSize = 28;
export const CommentListAvatarSmallSize = 24;
export const CommentListAvatarMarginRight = 10;
export const CommentListAvatarSmallMarginRight = 8;
export const CommentListFoldItemHeight = 42;

/** A reply's avatar stands under the text of what it answers. */
export const ReplyIndent = CommentListAvatarSize + CommentListAvatarMarginRight;
